/**
 * What a device's message says, as rows in the order of the text. Services send it as the JSON text of an
 * object, in the field `resolve`; any other text says nothing.
 */
export function readResolve(resolve: string | undefined): [name: string, value: unknown][] {
  if (!resolve || !/^\s*{/.test(resolve)) return [];
  try {
    // Names that look like whole numbers would come first: with a sign before them, none does.
    const message = JSON.parse(renamed(resolve, name => `_${name}`));
    return Object.entries(message).map(([name, value]) => [name.slice(1), shown(value)]);
  } catch {
    return [];
  }
}

/** A value within the value is shown as its JSON text. */
const shown = (value: unknown) =>
  value && typeof value === 'object'
    ? renamed(JSON.stringify(value), name => name.slice(1))
    : value;

/** A JSON text with other names for the members of its objects. */
const renamed = (json: string, rename: (name: string) => string) =>
  json.replace(/"((?:[^"\\]|\\.)*)"(\s*:)?/g, (text, name, colon) =>
    colon ? `"${rename(name)}":` : text,
  );
