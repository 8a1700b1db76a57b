import { type Address, Escaped } from '../core/http/escaped';

/** Names and values in the order in which they are written; absent values are left out. */
export type Query = { [name: string]: unknown };

/** Text that stands as it is, or steps that may be anything, such as names of layers. */
export type Path = string | readonly string[];

/** Makes the address of a request. Values are escaped once, whatever they hold. */
export function addressOf(base: string, path: Path, query: Query = {}): Address {
  const steps =
    typeof path === 'string' ? path : path.map(step => escaped(step, /[&#+/?]/g)).join('/');
  const values = Object.entries(query)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${name}=${escaped(value, /[&#+]/g)}`)
    .join('&');
  let address = encodeURI(base);
  if (steps) address += `/${steps}`;
  if (values) address += (address.includes('?') ? '&' : '?') + values;
  // Plain text suits every HTTP client, so it is the form of all addresses that survive it. One with
  // a percent sign doesn't: clients may take that for an escape.
  const plain = decodeURI(address);
  const survives = encodeURI(plain) === address && !plain.includes('%');
  return survives ? plain : new Escaped(address);
}

/** @param meaningful what would end the value or be read as something else */
function escaped(value: unknown, meaningful: RegExp): string {
  return value instanceof Escaped
    ? String(value)
    : encodeURI(String(value)).replace(meaningful, encodeURIComponent);
}

/** For values of which a service wants every sign escaped that can be. */
export const wholly = (value: unknown) => new Escaped(encodeURIComponent(String(value)));
