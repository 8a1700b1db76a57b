/** What a tooltip says of something, line by line. */
export type Description = [key: string, value: unknown][];

const label = 'display:block;white-space:nowrap;height:20px;min-width:120px';

/**
 * The content of a tooltip. Keys and values are texts, whatever they hold.
 * @param between stands between key and value
 */
export function contentOf(description: Description, between = ''): string {
  const labels = description.map(
    ([key, value]) => `<label style="${label}">${escaped(`${key}${between}${value}`)}</label>`,
  );
  return `<div>${labels.join('')}</div>`;
}

const escaped = (text: string) => text.replace(/[&<>"']/g, sign => `&#${sign.charCodeAt(0)};`);
