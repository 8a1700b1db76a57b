/**
 * Builds SVG markup as plain strings. The shape helpers hand their arguments to one shared
 * attribute writer, and callers join the results and wrap them here.
 */
export const svg = (width: number, height: number, content: string, viewBox?: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${
    viewBox ?? `0 0 ${width} ${height}`
  }" font-family="sans-serif" text-anchor="middle">${content}</svg>`;

type Attributes = Record<string, string | number>;

/**
 * `toFixed` gives text, and the plus drops needless zeros: 250 stays 250, while 823.23 becomes
 * 823.2.
 */
const written = (attributes: Attributes) =>
  Object.entries(attributes)
    .map(([name, value]) => ` ${name}="${typeof value === 'number' ? +value.toFixed(1) : value}"`)
    .join('');

/**
 * `more` is spread last, so an entry of the same name replaces the argument.
 */
export const box = (x: number, y: number, width: number, height: number, more: Attributes = {}) =>
  `<rect${written({ x, y, width, height, ...more })}/>`;

export const path = (d: string, more: Attributes = {}) => `<path${written({ d, ...more })}/>`;

/** A text around its middle. */
export const label = (x: number, y: number, size: number, text: string, more: Attributes = {}) =>
  `<text${written({ x, y: y + size * 0.35, 'font-size': size, ...more })}>${escapeText(text)}</text>`;

const escapeText = (text: string) => text.replace(/[&<>"]/g, sign => `&#${sign.charCodeAt(0)};`);
