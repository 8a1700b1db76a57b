import type { Bridge } from '../bridge.ts';
import type { Page } from './page.ts';

export function scrolling(page: Page): Pick<Bridge, 'onScrollToBottom'> {
  return {
    onScrollToBottom(threshold, listener) {
      const { view } = page;
      const root = view.document.documentElement;
      let lastTop = view.scrollY;
      /** The page's height when the end was last told: told again when the page has grown. */
      let toldAt = 0;

      const lookAtEnd = (isPushing: boolean) => {
        const isDown = isPushing || view.scrollY > lastTop;
        lastTop = view.scrollY;
        const isNear = root.scrollHeight - view.innerHeight - view.scrollY <= threshold;
        if (!isNear) toldAt = 0;
        if (!isNear || !isDown || toldAt === root.scrollHeight || page.closed) return;
        toldAt = root.scrollHeight;
        page.call(listener);
      };
      view.addEventListener('scroll', () => lookAtEnd(false), { passive: true });

      // A list that doesn't fill the screen, or is at its end already, can't scroll; pushing it up
      // means the same.
      const isAtEnd = () => root.scrollHeight - view.innerHeight - view.scrollY <= 1;
      const push = () => {
        toldAt = 0;
        lookAtEnd(true);
      };
      let start: number | undefined;
      view.addEventListener('touchstart', event => {
        start = isAtEnd() ? event.touches[0]!.screenY : undefined;
      });
      view.addEventListener('touchend', event => {
        if (start !== undefined && start - event.changedTouches[0]!.screenY > 40) push();
      });
      let lastWheel = 0;
      view.addEventListener(
        'wheel',
        ({ deltaY, timeStamp }) => {
          const isNewTurn = timeStamp - lastWheel > 300;
          lastWheel = timeStamp;
          if (deltaY > 0 && isNewTurn && isAtEnd()) push();
        },
        { passive: true },
      );
    },
  };
}
