import type { Bridge } from '../bridge.ts';
import { backKey } from './back.ts';
import { dialogs } from './dialogs.ts';
import { events } from './events.ts';
import { frames } from './frames.ts';
import type { Page } from './page.ts';
import { protectedStore } from './protected-store.ts';
import { requests } from './requests.ts';
import { scrolling } from './scroll.ts';
import { files, store } from './store.ts';
import { toasts } from './toast.ts';
import { windows } from './windows.ts';

const isApple =
  /iPhone|iPad|iPod/.test(navigator.userAgent) ||
  (navigator.userAgent.includes('Macintosh') && navigator.maxTouchPoints > 1);

export function createBridge(page: Page): Bridge {
  return {
    system: isApple ? 'ios' : 'android',
    windowName: page.windowName,
    frameName: page.frameName,
    pageParam: page.pageParam,
    ...windows(page),
    ...frames(page),
    ...events(page),
    ...backKey(page),
    ...scrolling(page),
    ...requests(page),
    store,
    protectedStore: {
      get: name => page.hold(protectedStore.get(name)),
      set: (name, value) => page.hold(protectedStore.set(name, value)),
    },
    ...files(page),
    ...toasts(page),
    ...dialogs(page),
  } as Bridge;
}
