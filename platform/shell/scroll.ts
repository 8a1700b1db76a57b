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

      // A list that doesn't fill the screen can't scroll; pushing it up means the same.
      const fits = () => root.scrollHeight <= view.innerHeight;
      const push = () => {
        if (!fits()) return;
        toldAt = 0;
        lookAtEnd(true);
      };
      let from = 0;
      view.addEventListener('touchstart', event => {
        from = event.touches[0]!.screenY;
      });
      view.addEventListener('touchend', event => {
        if (from - event.changedTouches[0]!.screenY > 40) push();
      });
      let lastWheel = 0;
      view.addEventListener('wheel', ({ deltaY, timeStamp }) => {
        const isNewTurn = timeStamp - lastWheel > 300;
        lastWheel = timeStamp;
        if (deltaY > 0 && isNewTurn) push();
      });
    },
  };
}
