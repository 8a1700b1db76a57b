let isLost = false;

/**
 * Code that a page needs only by and by; nothing when it got lost. Older browsers don't ask again for a
 * module that got lost, so at the next try the page starts anew.
 */
export async function lateCode<Code>(load: () => Promise<Code>): Promise<Code | undefined> {
  if (isLost) {
    location.reload();
    // The page that leaves waits: what it still showed or took would go with it.
    return new Promise(() => {});
  }
  return load().catch(() => {
    isLost = true;
    return undefined;
  });
}
