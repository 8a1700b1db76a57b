/**
 * A text whose escapes stand already. It can be used like any text; as an address, the HTTP client
 * sends it as it is, whereas it escapes plain addresses as a whole.
 */
export class Escaped extends String {}

export type Address = string | Escaped;

/** What a browser can be given. */
export const escapedAddress = (address: Address): string =>
  address instanceof Escaped ? String(address) : encodeURI(address);
