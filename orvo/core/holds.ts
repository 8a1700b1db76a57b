import { lastBase } from './mix';
import type { Class } from './sdk-object';

interface Holder<Member> {
  add(member: Member): void;
  /** Takes this very member out; nothing happens when it isn't held. */
  remove(member: Member): void;
  getCount(): number;
  getItem(index: number): Member | undefined;
}

type MemberOf<List> = List extends (infer Member)[] ? Member : never;

/** A class that is a list in the first place: the operations on its field of that name. */
/* @__NO_SIDE_EFFECTS__ */
export function holds<Base extends Class, Name extends keyof InstanceType<Base>>(
  Base: Base,
  name: Name,
): new (
  ...options: ConstructorParameters<Base>
) => InstanceType<Base> & Holder<MemberOf<InstanceType<Base>[Name]>> {
  const listOf = (holder: object) => (holder as Record<Name, unknown[]>)[name];
  class Holding extends (Base as Class) implements Holder<unknown> {
    static readonly [lastBase] = Base;

    add(member: unknown) {
      listOf(this).push(member);
    }

    remove(member: unknown) {
      const place = listOf(this).indexOf(member);
      if (place >= 0) listOf(this).splice(place, 1);
    }

    getCount() {
      return listOf(this).length;
    }

    getItem(index: number) {
      return listOf(this)[index];
    }
  }
  return Holding as never;
}
