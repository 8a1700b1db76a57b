import type { Bridge, Toast } from '../bridge.ts';
import { element, overlays, wait } from './dom.ts';
import type { Page } from './page.ts';
import { windowNamed } from './windows.ts';

const marks: Partial<Record<Toast['kind'], string>> = { loading: '', success: '✓', fail: '!' };

/** How long a toast can be read unless told otherwise, in milliseconds. */
const SHORT = 2000;

/** The screen has room for one toast: the latest, whichever page shows it. */
let toast: { page: Page; kind: Toast['kind']; hide: () => void } | undefined;
/** Takes away the toast that waits for a touch. It lies over what tells that something loads. */
let waiting = () => {};
let message: (() => void) | undefined;

let onTouch = () => {};
const nextTouch = () =>
  new Promise<void>(resolve => {
    onTouch = resolve;
  });
/** A finger came down on the screen, whichever page lies there. */
export const touched = () => onTouch();

function show(box: HTMLElement, duration: number | undefined, place = overlays): () => void {
  place.append(box);
  const timer = duration === undefined ? undefined : setTimeout(() => box.remove(), duration);
  return () => {
    clearTimeout(timer);
    box.remove();
  };
}

/** A short message at the lower edge; the next one takes its place. */
export function showMessage(text: string): void {
  message?.();
  const box = element('div', 'message', text);
  box.setAttribute('role', 'status');
  message = show(box, 2500);
}

export function toasts(page: Page): Pick<Bridge, 'showToast' | 'hideToast' | 'showMessage'> {
  const hideToast = () => {
    if (toast?.page !== page) return;
    toast.hide();
    toast = undefined;
  };
  page.endings.add(() => {
    // A result may finish its time: many pages close as soon as they have succeeded.
    if (toast?.kind === 'loading') hideToast();
  });

  return {
    showToast({ kind, title, duration, untilTouched }) {
      if (page.closed && kind === 'loading') return;
      toast?.hide();
      if (kind !== 'loading') waiting();
      const mark = marks[kind];
      const box = element('div', 'toast', element('span', '', title));
      if (mark !== undefined) box.prepend(element('span', `mark ${kind}`, mark));
      box.setAttribute('role', 'status');
      const hide =
        kind === 'loading'
          ? // It lies in its own window: another one that opens covers it.
            show(box, duration, windowNamed(page.windowName)?.box)
          : show(box, untilTouched ? undefined : (duration ?? SHORT));
      toast = untilTouched ? undefined : { page, kind, hide };
      if (!untilTouched) return;
      waiting = hide;
      Promise.all([nextTouch(), wait(duration ?? SHORT)]).then(hide);
    },
    hideToast,
    showMessage: text => {
      if (!page.closed) showMessage(text);
    },
  };
}
