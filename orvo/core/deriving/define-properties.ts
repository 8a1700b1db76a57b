type Property<T> = { get(this: T): unknown; set?(this: T, value: never): void };

/** Gives a class's member table computed properties; one without `set` is read-only. */
export function DefineProperties<T extends object>(
  table: T,
  properties: Record<string, Property<T>>,
) {
  for (const [name, { get, set }] of Object.entries(properties)) {
    Object.defineProperty(table, name, { get, set, configurable: true, enumerable: true });
  }
}
