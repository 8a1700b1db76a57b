import type { Bridge, KeyValueStore } from '../bridge.ts';
import { loadText } from './load-text.ts';
import { addressOf } from './manifest.ts';
import type { Page } from './page.ts';

// The pages' own local storage lives in the same place.
const prefix = 'store:';

/** Read once: a login in another tab of the browser is none of this one's. */
const values = new Map<string, string>();
keep(() => {
  for (const [key, value] of Object.entries(localStorage)) {
    if (key.startsWith(prefix)) values.set(key.slice(prefix.length), value);
  }
});

export const store: KeyValueStore = {
  get: key => values.get(key),
  set(key, value) {
    values.set(key, value);
    keep(() => localStorage.setItem(prefix + key, value));
  },
  remove(key) {
    values.delete(key);
    keep(() => localStorage.removeItem(prefix + key));
  },
};

/** A browser may refuse its storage, or have no room left: values then last as long as the app runs. */
function keep(work: () => void): void {
  try {
    work();
  } catch (reason) {
    console.warn('This browser keeps no values:', reason);
  }
}

/** Where the browser finds a packaged file. */
export const resolve = (address: string) => {
  const [, file] = address.split(/^widget:\/\//);
  return new URL(file === undefined ? address : addressOf(file), document.baseURI).href;
};

export function files(page: Page): Pick<Bridge, 'readFile' | 'resolve'> {
  return { resolve, readFile: address => page.hold(loadText(resolve(address))) };
}
