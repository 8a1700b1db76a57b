const namespaceUri = 'urn:orvo:sdk';

/** The `$type` of a class whose instances travel; it tells the reader which class to rebuild. */
export const typeTag = /* @__NO_SIDE_EFFECTS__ */ (name: string) => `${name},${namespaceUri}`;

export function tagName(tag: unknown): string {
  const text = String(tag);
  const comma = text.indexOf(',');
  return (comma < 0 ? text : text.slice(0, comma)).trim();
}
