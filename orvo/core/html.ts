import { textOf } from './text-of';

/** Markup that is meant as such. */
class Markup {
  constructor(readonly text: string) {}
}

const written = (value: unknown): string => {
  if (value instanceof Markup) return value.text;
  if (Array.isArray(value)) return value.map(written).join('');
  return textOf(value).replace(/[&<>"']/g, sign => `&#${sign.charCodeAt(0)};`);
};

/**
 * Makes HTML: ``html`<b>${name}</b>` ``. Values are text, whatever signs they have; only what this
 * function made itself, and what `markup` lets through, goes in as it is.
 */
export const html = (pieces: TemplateStringsArray, ...values: unknown[]) =>
  new Markup(String.raw({ raw: pieces }, ...values.map(written)));

export const markup = (text: string) => new Markup(text);
