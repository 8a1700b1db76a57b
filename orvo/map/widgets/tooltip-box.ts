/*
 * Builds a tooltip's page element: an optional header with title and close button, then a body
 * with the content. It only reports the click through `close`; taking the box off the map is left
 * to the caller.
 */
import type { Tooltip } from './records';

/**
 * Encoded because a bare `#`, as in the stroke's colour, would end the data URL there.
 */
const cross = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="36" height="36" stroke="#666" stroke-width="3"><path d="M11 11 25 25M25 11 11 25"/></svg>',
)}`;

const frame = { background: '#fff', borderRadius: '4px', boxShadow: '0 1px 6px #0006' };

/** Makes the box of a tooltip; with a title there is a button that closes it. */
export function tooltipBox({ title, content, className }: Tooltip, close: () => void): HTMLElement {
  const box = document.createElement('div');
  box.className = className ?? '';
  if (title) {
    // A class name leaves the look to the host's styles.
    if (!className) Object.assign(box.style, frame);
    box.append(header(title, close));
  }
  const body = document.createElement('div');
  // `keepSmall` finds the part that scrolls by this class, as a direct child of the box.
  body.className = 'popup-content';
  body.innerHTML = content ?? '';
  box.append(body);
  return box;
}

function header(title: string, close: () => void): HTMLElement {
  const [header, text, button, icon] = [
    ...['div', 'div', 'button'].map(name => document.createElement(name)),
    new Image(36, 36),
  ] as [HTMLElement, HTMLElement, HTMLButtonElement, HTMLImageElement];
  header.className = 'div-header1';
  // Encloses the floating title and button, which would otherwise give the header no height.
  Object.assign(header.style, { display: 'flow-root' });
  text.textContent = title;
  text.style.cssFloat = 'left';
  button.className = 'close right1';
  button.type = 'button';
  Object.assign(button.style, { float: 'right', border: 0, background: 'none' });
  icon.src = cross;
  button.append(icon);
  button.addEventListener('click', close, { once: true });
  header.append(text, button);
  return header;
}
