import type { Bridge, KeyValueStore } from '../bridge.ts';
import type { Page } from './page.ts';

// The pages' own local storage lives in the same place.
const prefix = 'store:';

export const store: KeyValueStore = {
  get: key => localStorage.getItem(prefix + key) ?? undefined,
  set: (key, value) => localStorage.setItem(prefix + key, value),
  remove: key => localStorage.removeItem(prefix + key),
};

/** Where the browser finds a packaged file. */
export const resolve = (address: string) =>
  new URL(address.replace(/^widget:\/\//, 'widget/'), document.baseURI).href;

export function files(page: Page): Pick<Bridge, 'readFile' | 'resolve'> {
  const read = async (address: string) => {
    const answer = await fetch(resolve(address)).catch(() => undefined);
    return answer?.ok ? answer.text() : undefined;
  };
  return { resolve, readFile: address => page.hold(read(address)) };
}
