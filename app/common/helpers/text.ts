/** Values as the screens show them, and tests of typed texts. */

/** A missing value as empty text. */
export const transNullundefined = <Value>(value: Value) => value ?? '';

/** A missing or empty value, 0 included, as "-". */
export const transNullundefinedToline = <Value>(value: Value) => value || '-';

/** A code without blanks around it. */
export const trimmed = <Code extends string | undefined>(code: Code) => code?.trim() as Code;

/** Where a device hangs on its control host. */
export function wiringText({ laMake, laLoop, laPoint, twoCode }: Wiring) {
  const [host, loop, point] = [laMake, laLoop, laPoint].map(transNullundefinedToline);
  return `${host}号主机${loop}回路${point}点位${twoCode ? `${twoCode}二次码` : ''}`;
}

type Wiring = Partial<Record<'laMake' | 'laLoop' | 'laPoint' | 'twoCode', string>>;

/** A missing count as "0". */
export const transNullundefinedTolineZero = <Value>(value: Value) => value || '0';

/** Parts with " / " between them; a missing one leaves its place empty. */
export const slashed = (...parts: unknown[]) => parts.map(transNullundefined).join(' / ');

export const transMarkupIllegal = (markup: string) => markup.replace(/undefined|null/g, '');

/** A floor number with three digits. */
export const getForMatFloorNum = (floor: number) =>
  floor < 100 ? String(floor).padStart(3, '0') : floor;

/** The level of a safety score: 10 risk, 20 high risk, 30 safe. */
export function getScore(score: number | string) {
  const rounded = Number(Number(score).toFixed(1));
  if (rounded > 79.9 && rounded < 89.9) return 10;
  return rounded < 80 ? 20 : 30;
}

export const isMobile = (text: string) => /^1[3-9]\d{9}$/.test(text);

export const RegExp_userName = (text: string) => /^[A-Za-z0-9]{1,29}$/.test(text);

export const RegExp_password = RegExp_userName;

/** Makes a text usable as an element id in a selector. */
export function escapeSelector(text: string, removeBlanks = false) {
  const escaped = text.replace(/[\\^$*?.+()[\]|{}~`@#%&='":;<>,/]/g, '\\$&');
  return removeBlanks ? escaped.replace(/\s/g, '') : escaped;
}

const LETTERS = 'abcdefghijklmnopqrstuvwxyz';
const DIGITS = '0123456789';

export function createString(length: number) {
  const signs = LETTERS.toUpperCase() + LETTERS + DIGITS;
  return Array.from({ length }, () => signs[Math.floor(Math.random() * signs.length)]).join('');
}

/** Digits and small letters: `min` of them, or up to `max` when the length may vary. */
export function randomWord(variableLength: boolean, min: number, max = min) {
  const signs = DIGITS + LETTERS;
  const length = variableLength ? min + Math.round(Math.random() * (max - min)) : min;
  return Array.from({ length }, () => signs[Math.round(Math.random() * 35)]).join('');
}

/** A text as the filters of map services write it. */
export const literal = (text: string) => `'${text.replaceAll("'", "''")}'`;
