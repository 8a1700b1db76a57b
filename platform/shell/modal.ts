import './overlays.css';
import { element, overlays, windowsBox } from './dom.ts';
import { skipDoubleTap } from './double-tap.ts';
import type { Page } from './page.ts';

interface Cover {
  goBack?: () => void;
}

const covers: Cover[] = [];

/** Lays a box over the app, which then gets neither taps nor keys. Gives what takes it away. */
export function cover(box: HTMLElement, goBack?: () => void): () => void {
  const added: Cover = { goBack };
  const update = () => {
    windowsBox.inert = covers.length > 0;
  };
  covers.push(added);
  update();
  overlays.append(box);
  return () => {
    skipDoubleTap();
    box.remove();
    covers.splice(covers.indexOf(added), 1);
    update();
  };
}

/** Gives the back key to the front cover; false when there is none. */
export function goBackInCover(): boolean {
  const front = covers.at(-1);
  front?.goBack?.();
  return !!front;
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
      page.endings.delete(close);
      ended.abort();
      uncover();
    };
    const answer = (value: T) => {
      if (ended.signal.aborted) return;
      close();
      resolve(value);
    };
    const goBack = dismissed && (() => answer(dismissed.answer));
    const panel = build(answer, ended.signal);
    const shade = element('div', 'shade', panel);
    shade.addEventListener('click', event => {
      if (event.target === shade) goBack?.();
    });
    const uncover = cover(shade, goBack);
    page.endings.add(close);
    panel.setAttribute('role', 'dialog');
    panel.ariaModal = 'true';
    panel.tabIndex = -1;
    panel.focus();
  });
}
