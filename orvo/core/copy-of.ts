type Copied = { copy(): unknown };

/**
 * A new object of the same class with the same fields. Members that have copies are copied, in lists
 * too; everything else is shared.
 */
export function copyOf<T extends object>(source: T): T {
  const copy: T = Reflect.construct(source.constructor, []);
  for (const name of Object.keys(copy) as (keyof T)[]) {
    copy[name] = copyOfMember(source[name]) as T[typeof name];
  }
  return copy;
}

function copyOfMember(member: unknown): unknown {
  if (Array.isArray(member)) return member.map(copyOfMember);
  return isCopied(member) ? member.copy() : member;
}

const isCopied = (member: unknown): member is Copied =>
  typeof (member as Copied | undefined)?.copy === 'function';
