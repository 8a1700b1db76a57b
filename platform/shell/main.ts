import type { Bridge } from '../bridge.ts';
import { listenForBackKey, startBackKey } from './back.ts';
import { createBridge } from './bridge.ts';
import { manifest } from './manifest.ts';
import { openPages, openWindow } from './windows.ts';

declare global {
  interface Window {
    /** How a page finds its bridge; a document gets one, and a page that loads again a new one. */
    bridgeOf(view: Window): Bridge;
  }
}

const bridges = new WeakMap<Document, Bridge>();

window.bridgeOf = view => {
  const known = bridges.get(view.document);
  if (known) return known;
  const page = openPages().find(({ iframe }) => iframe === view.frameElement);
  if (!page) throw new Error('This document is no page of the app');
  page.reset();
  listenForBackKey(view);
  const bridge = createBridge(page);
  bridges.set(view.document, bridge);
  return bridge;
};

document.title = manifest.name;
startBackKey();
openWindow({ name: 'root', page: manifest.start });
