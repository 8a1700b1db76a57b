const namespaceUri = 'urn:orvo:sdk';

/** The `$type` of a class whose instances travel; it tells the reader which class to rebuild. */
export const typeTag = (name: string) => `${name},${namespaceUri}`;

export const tagName = (tag: unknown) => String(tag).split(',', 1)[0]!.trim();
