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

/** The form's fields, and the buttons that mark a point. */
const formFields = () => [...document.querySelectorAll('.van-field, .mark')];

/** Brings the field that a message names into sight. */
export function showMissing(message = '') {
  const [named] = formFields()
    .filter(field => message.includes(labelOf(field)))
    .sort((a, b) => labelOf(b).length - labelOf(a).length);
  point(named);
}

/** Brings a field into sight, tinted until it is touched or the next check. */
function point(field: Element | undefined) {
  for (const other of document.querySelectorAll('.missing')) other.classList.remove('missing');
  if (!field) return;
  field.classList.add('missing');
  field.addEventListener('click', () => field.classList.remove('missing'), { once: true });
  field.scrollIntoView();
}

/** By its label, be it in sight or not; a button by its own text. */
const labelOf = (field: Element) =>
  field.querySelector('.van-field__label')?.textContent ||
  field.getAttribute('aria-label') ||
  field.querySelector('[aria-label]')?.getAttribute('aria-label') ||
  field.textContent?.replace('✓', '').trim() ||
  '?';

/** What each field of the form shows. That a point is marked now is no change that anybody must see. */
const shown = () => new Map(formFields().map(field => [field, textOf(field)]));

function textOf(field: Element) {
  const control = field.querySelector<HTMLInputElement | HTMLSelectElement>(
    'input, textarea, select',
  );
  return control instanceof HTMLSelectElement
    ? control.selectedOptions[0]?.textContent
    : control?.value;
}

/**
 * Notes what the form shows now, and gives a check for later: whether it still shows that. What was filled
 * in, changed or added by itself meanwhile is said and brought into sight.
 */
export function watchForm(say: (message: string) => unknown = fail) {
  const before = shown();
  return () => {
    const change = [...shown()].find(
      ([field, text]) => !before.has(field) || before.get(field) !== text,
    );
    if (!change) return true;
    point(change[0]);
    say(`请核对${labelOf(change[0])}`);
    return false;
  };
}

/** The fields that hold something; a request leaves the others out. */
export const filled = <Fields extends Record<string, unknown>>(fields: Fields): Partial<Fields> =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value || value === 0)) as never;
