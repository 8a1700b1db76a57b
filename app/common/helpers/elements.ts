type Field = HTMLInputElement | HTMLSelectElement | HTMLTextAreaElement | HTMLButtonElement;

const fields = (form: HTMLElement) =>
  form.querySelectorAll<Field>('input, select, textarea, button');

const isTick = (field: Field): field is HTMLInputElement =>
  field.type === 'checkbox' || field.type === 'radio';

/** Selects one radio button of a group. */
export function selectedRadio(group: string, id: string) {
  for (const radio of document.getElementsByName(group)) {
    (radio as HTMLInputElement).checked = radio.id === id;
  }
}

/** Empties every field, hidden ones and the values of check boxes included. */
export function formclear(form: HTMLElement) {
  for (const field of fields(form)) {
    if (['button', 'submit', 'reset'].includes(field.type)) continue;
    field.value = '';
    if (isTick(field)) field.checked = false;
  }
}

/** The named fields of a form; fields that share a name give a list. */
export function serializeObject(form: HTMLElement) {
  const record = new Map<string, string | string[]>();
  for (const field of fields(form)) {
    if (!field.name || (isTick(field) && !field.checked)) continue;
    const earlier = record.get(field.name);
    record.set(field.name, earlier ? [earlier, field.value].flat() : field.value);
  }
  return Object.fromEntries(record);
}

/** Puts the focus on the first element, with the caret after its text. */
export function setFocus([element]: Iterable<HTMLInputElement | HTMLTextAreaElement>) {
  if (!element) return;
  element.focus();
  const text = element.value;
  element.value = '';
  element.value = text;
}

/** Loads a script at the end of the page's `head` or `body`. */
export function importScript(address: string, place: string) {
  const script = document.createElement('script');
  script.src = address;
  (document.getElementsByTagName(place)[0] ?? document.head).append(script);
}
