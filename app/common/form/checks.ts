import { fail } from '../feedback.ts';

/** Something that a form can miss; `say` is for a message that shows in another way than the others. */
export type Check = [missing: boolean, message: string, say?: (message: string) => unknown];

/** Says the first thing that is missing, and shows where. Gives whether nothing is. */
export function complete(checks: Check[], say: (message: string) => unknown = fail) {
  const first = checks.find(([missing]) => missing);
  showMissing(first?.[1]);
  if (first) (first[2] ?? say)(first[1]);
  return !first;
}

/** Brings the field that a message names into sight, tinted until it is touched or the next check. */
export function showMissing(message = '') {
  for (const field of document.querySelectorAll('.missing')) field.classList.remove('missing');
  const named = [...document.querySelectorAll('.van-field, .mark')]
    .filter(field => message.includes(labelOf(field)))
    .sort((a, b) => labelOf(b).length - labelOf(a).length)[0];
  if (!named) return;
  named.classList.add('missing');
  named.addEventListener('click', () => named.classList.remove('missing'), { once: true });
  named.scrollIntoView();
}

/** By its label, be it in sight or not; a button by its own text. */
const labelOf = (field: Element) =>
  field.querySelector('.van-field__label')?.textContent ||
  field.querySelector('[aria-label]')?.getAttribute('aria-label') ||
  field.textContent?.trim() ||
  '?';

/** The fields that hold something; a request leaves the others out. */
export const filled = <Fields extends Record<string, unknown>>(fields: Fields): Partial<Fields> =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value || value === 0)) as never;
