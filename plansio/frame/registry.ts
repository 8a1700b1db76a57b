type Namespace = Record<string, unknown>;

/** The tree that the library exports; on a page that imports the library, it is no global. */
export const root: object = {};

const library: Namespace = { Plansio: root };

const scopeOf = (first: string) => (Object.hasOwn(library, first) ? library : globalThis);

/**
 * Enters a value under a dotted name, making the namespaces on the way: "Plansio" and what follows
 * in the library's own tree, any other below the global scope. A name registered twice holds the
 * later value; without a value the name is a namespace.
 */
export function RegisterName(name: string, value?: unknown): void {
  const path = name.split('.');
  let scope = scopeOf(path[0]) as Namespace;
  const last = value === undefined ? undefined : path.pop();
  for (const component of path) {
    // What every object has by default (`toString`) is no namespace.
    if (!Object.hasOwn(scope, component)) scope[component] = {};
    scope = scope[component] as Namespace;
  }
  if (last !== undefined) scope[last] = value;
}

/** The value that the library's tree holds under a dotted name now; undefined without one. */
export function registered(name: string): unknown {
  let value: unknown = library;
  for (const component of name.split('.')) value = (value as Namespace | undefined)?.[component];
  return value;
}
