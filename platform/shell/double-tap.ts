import { windowsBox } from './dom.ts';

/** The longest pause between the taps of a double tap, in milliseconds. */
const pause = 300;
let timer = 0;

/**
 * Something closed: what lay below it takes no taps for a moment. The second tap of a double tap was
 * meant for what is gone, and could send a form or leave it.
 */
export function skipDoubleTap(): void {
  windowsBox.style.pointerEvents = 'none';
  clearTimeout(timer);
  timer = window.setTimeout(takeTaps, pause);
}

/** Something new opened: it takes taps at once. */
export function takeTaps(): void {
  clearTimeout(timer);
  windowsBox.style.pointerEvents = '';
}
