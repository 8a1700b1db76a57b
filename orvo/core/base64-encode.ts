export const Base64Encode = {
  /** The Base64 text of a list of bytes: hosts know the encoder by this name. */
  decode: (bytes: ArrayLike<number>) =>
    btoa(Array.from(bytes, byte => String.fromCharCode(byte)).join('')),
};
