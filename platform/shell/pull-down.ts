/*
 * Moves a page's iframe down under the finger to uncover a header, and calls the listener when it
 * is let go far enough. onDrag reports the gesture through begins, moves and ends; isRefreshing is
 * set at the release and blocks further pulls until endRefresh clears it and glides the page back.
 */
import type { Bridge } from '../bridge.ts';
import { element } from './dom.ts';
import { onDrag } from './drag.ts';
import type { Page } from './page.ts';

/** Height of the header, which is also how far one has to pull. */
const height = 60;

const clock = () =>
  new Date().toLocaleTimeString('zh-CN', { hour: '2-digit', minute: '2-digit', hour12: false });

/** The header lies behind the page, which moves down to show it. */
export function pullDown(page: Page): Pick<Bridge, 'onPullDown' | 'endRefresh'> {
  let isRefreshing = false;
  let refreshed = clock();
  let header: HTMLElement | undefined;

  const moveTo = (offset: number, isGliding: boolean) => {
    page.iframe.style.transition = isGliding ? 'transform 0.2s' : '';
    page.iframe.style.transform = offset > 0 ? `translateY(${offset}px)` : '';
  };

  return {
    onPullDown({ pulling, ready }, listener) {
      if (page.closed) return;
      const mark = element('span', 'mark');
      const title = element('strong');
      const time = element('small');
      header?.remove();
      header = element('div', 'pull-down', mark, element('div', '', title, time));
      page.iframe.before(header);

      const show = (kind: 'pulling' | 'ready' | 'loading', text: string) => {
        mark.className = `mark ${kind}`;
        title.textContent = text;
        time.textContent = `上次刷新 ${refreshed}`;
      };
      // The page follows at half the finger's way: 120 pixels of pull give the offset 60, which
      // counts as ready.
      const offset = (dy: number) => Math.max(0, dy / 2);
      onDrag(page.view, {
        // Only a mostly downward drag counts, with the page and the parts around the touched place
        // at their top; otherwise it is ordinary scrolling.
        begins: ({ target }, dx, dy) =>
          !isRefreshing && dy > Math.abs(dx) && page.view.scrollY <= 0 && isAtTop(target),
        moves(_, dy) {
          const isReady = offset(dy) >= height;
          show(isReady ? 'ready' : 'pulling', isReady ? ready : pulling);
          moveTo(offset(dy), false);
        },
        ends(_, dy, isDone) {
          isRefreshing = isDone && offset(dy) >= height;
          moveTo(isRefreshing ? height : 0, true);
          if (!isRefreshing) return;
          show('loading', '正在刷新...');
          page.call(listener);
        },
      });
    },
    endRefresh() {
      // Without a refresh under way, the time shown as the last one must stay.
      if (!isRefreshing) return;
      isRefreshing = false;
      refreshed = clock();
      moveTo(0, true);
    },
  };
}

/** Whether no part of the page around the touched place is scrolled down itself. */
function isAtTop(target: EventTarget | null): boolean {
  let part = target as Element | null;
  // Climbs until it meets a scrolled part or passes the root; a null target counts as at the top.
  while (part && part.scrollTop === 0) part = part.parentElement;
  return !part;
}
