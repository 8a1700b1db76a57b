/** A value as people read it: dates as they are written where they live. */
export const textOf = (value: unknown): string =>
  value instanceof Date ? value.toLocaleString() : String(value ?? '');
