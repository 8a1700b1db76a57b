import { goBack } from './back.ts';
import { screen } from './dom.ts';
import { onDrag } from './drag.ts';
import { groupOf, showInGroup } from './frames.ts';
import type { Page } from './page.ts';
import { rootWindow, windowNamed } from './windows.ts';

/** How near to the left edge a swipe back has to begin. */
const edge = 24;

/** A swipe from the left edge does what the back key does, and shows the window leaving. */
export function swipeBack(page: Page): void {
  const window = windowNamed(page.windowName);
  if (!window?.swipeBack || window === rootWindow()) return;
  const moveTo = (offset: number, transition = '') => {
    window.box.style.transition = transition;
    window.box.style.transform = offset > 0 ? `translateX(${offset}px)` : '';
  };
  onDrag(page.view, {
    begins({ clientX }, dx, dy) {
      const left = page.iframe.getBoundingClientRect().left - screen.getBoundingClientRect().left;
      return left + clientX < edge && dx > Math.abs(dy);
    },
    moves: dx => moveTo(dx),
    ends(dx, _, isDone) {
      if (isDone && dx > screen.clientWidth / 3) goBack();
      moveTo(0, 'transform 0.2s');
    },
  });
}

/** Sideways swipes turn the frames of a group like pages. */
export function swipeGroup(page: Page): void {
  const window = windowNamed(page.windowName);
  const group = window && groupOf(window, page);
  if (!window || !group?.request.swipe) return;
  const frames = group.request.frames;
  const index = frames.findIndex(({ name }) => name === page.frameName);
  const moveBy = (offset: number) => {
    group.box.classList.toggle('dragged', offset !== 0);
    group.box.style.setProperty('--drag', `${offset}px`);
  };
  onDrag(page.view, {
    begins: (_, dx, dy) => Math.abs(dx) > Math.abs(dy) && !!frames[index - Math.sign(dx)],
    moves: dx => moveBy(dx),
    ends(dx, _, isDone) {
      moveBy(0);
      if (isDone && Math.abs(dx) > 60) showInGroup(window, group, index - Math.sign(dx));
    },
  });
}
