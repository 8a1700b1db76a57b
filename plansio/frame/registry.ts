type Namespace = Record<string, unknown>;

/**
 * Enters a value under a dotted name below the global scope, making the namespaces on the way.
 * A name registered twice holds the later value; without a value the name is a namespace.
 */
export function RegisterName(name: string, value?: unknown): void {
  const path = name.split('.');
  const last = value === undefined ? undefined : path.pop();
  let scope = globalThis as Namespace;
  for (const component of path) {
    // What every object has by default (`toString`) is no namespace.
    if (!Object.hasOwn(scope, component)) scope[component] = {};
    scope = scope[component] as Namespace;
  }
  if (last !== undefined) scope[last] = value;
}
