import type { Bridge } from '../bridge.ts';
import { goBackInCover } from './modal.ts';
import type { Page } from './page.ts';
import { closeWindow, topWindow } from './windows.ts';

export function backKey(page: Page): Pick<Bridge, 'onBackKey'> {
  return {
    onBackKey(listener) {
      if (!page.closed) page.backKeyListener = listener;
    },
  };
}

/** The back key goes to what is in front: an overlay, else the front layer of the top window that cares. */
export function goBack(): void {
  const window = topWindow();
  if (!window || goBackInCover()) return;
  const layer = window.layers.findLast(
    ({ shown, onBackKey }) => shown?.backKeyListener ?? onBackKey,
  );
  if (layer?.shown?.backKeyListener) layer.shown.call(layer.shown.backKeyListener);
  else if (layer?.onBackKey) layer.onBackKey();
  else closeWindow(window.name);
}

// The browser's back button walks through history entries that all show the app. A browser skips
// entries made without a touch of the user, and one touch must serve several steps back.
const reserve = 8;
let depth = 0;

export function fillHistory(entries = reserve): void {
  while (depth < entries) history.pushState(++depth, '');
}

export function startBackKey(): void {
  depth = history.state ?? 0;
  fillHistory(depth + 1);
  addEventListener('popstate', ({ state }) => {
    const isBack = (state ?? 0) < depth;
    depth = state ?? 0;
    if (depth === 0) fillHistory(1);
    if (isBack) goBack();
  });
  listenForBackKey(window);
}

/** The keyboard and the user's touches go to the document that has the focus. */
export function listenForBackKey(view: Window): void {
  view.addEventListener('pointerup', () => fillHistory(), true);
  view.addEventListener('keydown', event => {
    if (event.key !== 'Escape' || event.defaultPrevented || event.isComposing) return;
    event.preventDefault();
    goBack();
  });
}
