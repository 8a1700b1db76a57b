/** Makes identifiers that serve as keys and as file names. */
export const Guid = {
  newGuid(): string {
    // `crypto.randomUUID` is missing in pages that are not served securely, such as packaged ones.
    const bytes = crypto.getRandomValues(new Uint8Array(16));
    return Array.from(bytes, byte => byte.toString(16).padStart(2, '0')).join('');
  },
};
