import './overlays.css';
import { element, overlays, windowsBox } from './dom.ts';
import type { Page } from './page.ts';

interface Modal {
  goBack?: () => void;
}

const open: Modal[] = [];

/** Gives the back key to the front overlay; false when there is none. */
export function goBackInModal(): boolean {
  const modal = open.at(-1);
  modal?.goBack?.();
  return !!modal;
}

export interface ModalOptions<T> {
  /** Fills the overlay; `ended` fires when it goes away, for whatever reason. */
  build: (answer: (value: T) => void, ended: AbortSignal) => HTMLElement;
  /** The answer of the back key and of a tap beside the panel; without it both do nothing. */
  dismissed?: { answer: T };
}

/** Lays a panel over the app until it has an answer. When its page closes first, none comes. */
export function modal<T>(page: Page, { build, dismissed }: ModalOptions<T>): Promise<T> {
  return new Promise(resolve => {
    if (page.closed) return;
    const ended = new AbortController();
    const close = () => {
      ended.abort();
      page.endings.delete(close);
      shade.remove();
      open.splice(open.indexOf(modal), 1);
      windowsBox.inert = open.length > 0;
    };
    const answer = (value: T) => {
      if (ended.signal.aborted) return;
      close();
      resolve(value);
    };
    const goBack = dismissed && (() => answer(dismissed.answer));
    const modal: Modal = { goBack };
    const panel = build(answer, ended.signal);
    const shade = element('div', 'shade', panel);
    shade.addEventListener('click', event => {
      if (event.target === shade) goBack?.();
    });
    panel.role ??= 'dialog';
    panel.ariaModal = 'true';
    page.endings.add(close);
    open.push(modal);
    windowsBox.inert = true;
    overlays.append(shade);
    panel.querySelector<HTMLElement>('[autofocus], button')?.focus();
  });
}
