/** An interface is only a dotted name; `T` is what an object that carries it offers. */
export type InterfaceName<T = unknown> = string & { readonly offers?: T };

const marks = Symbol('interfaces');

interface Marked {
  [marks]?: Record<string, true>;
}

/** Marks an object or, through its prototype, every object of a class. Marks are inherited. */
export function MarkInterface(object: object, ...names: InterfaceName[]): void {
  const marked = object as Marked;
  if (!Object.hasOwn(marked, marks)) marked[marks] = Object.create(marked[marks] ?? null);
  for (const name of names) marked[marks]![name] = true;
}

/** Whether the object carries the mark; false for null and undefined. */
export function HasInterface<T>(object: unknown, name: InterfaceName<T>): object is T {
  return (object as Marked | null | undefined)?.[marks]?.[name] === true;
}
