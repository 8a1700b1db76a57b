/*
 * Puts together the one object through which a page reaches the shell. Most parts come from
 * functions that take the page and return their share of the bridge, so their methods know who is
 * calling. A few, such as `store`, `permissions` and `closeApp`, are handed over without the page.
 */
import type { Bridge } from '../bridge.ts';
import { backKey } from './back.ts';
import { datePicker } from './date-picker.ts';
import { dialogs } from './dialogs.ts';
import { events } from './events.ts';
import { frames } from './frames.ts';
import { closeApp, toLauncher } from './launcher.ts';
import { clearCache } from './packaged.ts';
import type { Page } from './page.ts';
import { permissions } from './permissions.ts';
import { photoViewer } from './photo-viewer.ts';
import { photos } from './photos.ts';
import { protectedStore } from './protected-store.ts';
import { pullDown } from './pull-down.ts';
import { push } from './push.ts';
import { requests } from './requests.ts';
import { scanner } from './scanner.ts';
import { scrolling } from './scroll.ts';
import { files, store } from './store.ts';
import { toasts } from './toast.ts';
import { windows } from './windows.ts';

/**
 * An iPad may present itself as a Macintosh; more than one touch point tells it from a desktop
 * computer.
 */
const isApple =
  /iPhone|iPad|iPod/.test(navigator.userAgent) ||
  (navigator.userAgent.includes('Macintosh') && navigator.maxTouchPoints > 1);

export function createBridge(page: Page): Bridge {
  return {
    system: isApple ? 'ios' : 'android',
    windowName: page.windowName,
    frameName: page.frameName,
    pageParam: page.pageParam,
    // A getter, because the page may close after the bridge was made; a plain property would keep
    // the value from the start.
    get closed() {
      return page.closed;
    },
    ...windows(page),
    ...frames(page),
    ...events(page),
    ...backKey(page),
    ...scrolling(page),
    ...requests(page),
    store,
    protectedStore: {
      // The store itself knows no page, so its promises pass through the `hold` of the page that
      // asked.
      get: name => page.hold(protectedStore.get(name)),
      set: (name, value) => page.hold(protectedStore.set(name, value)),
    },
    ...files(page),
    clearCache,
    ...toasts(page),
    ...dialogs(page),
    ...datePicker(page),
    ...pullDown(page),
    ...photos(page),
    ...scanner(page),
    ...photoViewer(page),
    ...push(page),
    permissions,
    toLauncher,
    closeApp,
  };
}
