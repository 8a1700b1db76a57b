/** The page's own address, and what the browser tells about itself. */

/**
 * A parameter of the page address, or null. The name is a regular expression. Texts escaped the older
 * way (`%uXXXX`) are read too.
 */
export function getUrlParam(name: string) {
  const found = new RegExp(`(?:^|&)(?:${name})=([^&]*)`).exec(location.search.slice(1));
  const value = found?.at(-1)?.replace(/%u([\da-f]{4})|(?:%[\da-f]{2})+/gi, decode);
  return value === undefined || value === 'undefined' ? null : value;
}

function decode(escaped: string, unit?: string) {
  if (unit) return String.fromCharCode(Number.parseInt(unit, 16));
  try {
    return decodeURIComponent(escaped);
  } catch {
    return escaped.replace(/%(..)/g, (_, code) => String.fromCharCode(Number.parseInt(code, 16)));
  }
}

/** The page address up to its host. */
export const getRootPath = () => /^.*?\/\/[^/]*/.exec(location.href)?.[0] ?? '';

/** An address that no cache has an answer for. */
export const timestamp = (address: string) =>
  `${address}${address.includes('?') ? '&' : '?'}timestamp=${Date.now()}`;

/** A file's path in an address, which a "#" would end. Buildings are called "3#楼", and so are files. */
export const inAddress = (path: string) => path.replaceAll('#', '%23');

/** 2 Android, 1 iOS, 0 something else. */
export function checkMobile() {
  if (/Android|Linux/.test(navigator.userAgent)) return 2;
  return /iPhone|iPad/.test(navigator.userAgent) ? 1 : 0;
}

const BROWSERS: [name: string, mark: RegExp][] = [
  ['IE', /msie ([\d.]+)/],
  ['Firefox', /firefox\/([\d.]+)/],
  ['Chrome', /chrome\/([\d.]+)/],
  ['Opera', /opera.([\d.]+)/],
  ['Safari', /version\/([\d.]+).*safari/],
];

/** Name and version of the browser, such as "Chrome: 120.0". */
export function getBrowserAttr() {
  for (const [name, mark] of BROWSERS) {
    const version = mark.exec(navigator.userAgent.toLowerCase())?.[1];
    if (version) return `${name}: ${version}`;
  }
}
