/*
 * Hands messages from one server-sent event stream to the listeners of all open pages. The first
 * listener opens the stream, with a device id that is made once and kept in the store; without an
 * address in the manifest nothing connects.
 */
import type { Bridge } from '../bridge.ts';
import { manifest } from './manifest.ts';
import type { Page } from './page.ts';
import { store } from './store.ts';
import { openPages } from './windows.ts';

const idKey = 'pushDeviceId';
const address = manifest.push?.address;
let source: EventSource | undefined;

function deviceId(): string {
  const known = store.get(idKey);
  if (known) return known;
  // 16 bytes become 32 hex digits; the padding turns the byte 10 into 0a.
  const id = Array.from(crypto.getRandomValues(new Uint8Array(16)), byte =>
    byte.toString(16).padStart(2, '0'),
  ).join('');
  store.set(idKey, id);
  return id;
}

/** Connects at the first listener; one connection serves the whole app. */
function connect(): void {
  // While the browser is reconnecting the state is not CLOSED, so the call ten seconds after an
  // error opens no second stream.
  if (!address || (source && source.readyState !== EventSource.CLOSED)) return;
  source = new EventSource(`${address}?device=${deviceId()}`);
  source.addEventListener('message', ({ data }) => {
    for (const page of openPages()) {
      for (const listener of page.pushListeners) page.call(listener, data);
    }
  });
  // The browser tries again by itself, except after a refusal.
  source.addEventListener('error', () => setTimeout(connect, 10_000));
}

export function push(page: Page): Pick<Bridge, 'push'> {
  return {
    push: {
      deviceId: async () => (address ? deviceId() : undefined),
      onMessage(listener) {
        if (page.closed) return;
        page.pushListeners.push(listener);
        connect();
      },
    },
  };
}
