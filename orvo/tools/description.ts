import { html } from '../core/html';
import { textOf } from '../core/text-of';

/** What a tooltip says of something, line by line. */
export type Description = [key: string, value: unknown][];

const label = 'display:block;white-space:nowrap;height:20px;min-width:120px';

/**
 * The content of a tooltip. Keys and values are texts, whatever they hold.
 * @param between stands between key and value
 */
export function contentOf(description: Description, between = ''): string {
  const labels = description.map(
    ([key, value]) => html`<label style="${label}">${`${key}${between}${textOf(value)}`}</label>`,
  );
  return html`<div>${labels}</div>`.text;
}
