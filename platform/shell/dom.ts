/** A new element with its class and what stands in it; texts go in as text. */
export function element<K extends keyof HTMLElementTagNameMap>(
  tag: K,
  className = '',
  ...content: (Node | string)[]
): HTMLElementTagNameMap[K] {
  const made = document.createElement(tag);
  if (className) made.className = className;
  made.append(...content);
  return made;
}

export function button(className: string, text: string, onTap: () => void): HTMLButtonElement {
  const made = element('button', className, text);
  made.type = 'button';
  made.addEventListener('click', onTap);
  return made;
}

export const wait = (milliseconds: number) =>
  new Promise<void>(resolve => setTimeout(resolve, milliseconds));

export const screen = document.getElementById('screen')!;
export const overlays = document.getElementById('overlays')!;
export const windowsBox = document.getElementById('windows')!;

/** What the phone's notch and home bar take, in pixels. It changes when the phone is turned. */
export function safeArea(): { top: number; bottom: number } {
  const { paddingTop, paddingBottom } = getComputedStyle(overlays);
  return { top: Number.parseFloat(paddingTop), bottom: Number.parseFloat(paddingBottom) };
}
