import type { Bridge } from '../bridge.ts';
import { listenForBackKey } from './back.ts';
import { createBridge } from './bridge.ts';
import { safeArea, windowsBox } from './dom.ts';
import { knowInert } from './inert.ts';
import { manifest } from './manifest.ts';
import type { Page } from './page.ts';
import { swipeBack, swipeGroup } from './swipe.ts';
import { touched } from './toast.ts';
import { openPages } from './windows.ts';

declare global {
  interface Window {
    /** How a page finds its bridge. A page that loads again gets a new one. */
    bridgeOf(view: Window): Bridge;
  }
}

const bridges = new WeakMap<Document, Bridge>();

/** Makes a freshly loaded document part of the app, once. */
function adopt(page: Page): Bridge {
  const { view } = page;
  const known = bridges.get(view.document);
  if (known) return known;
  if (!isWhole(view.document))
    throw new Error('Parts of this page are missing, or of another build');

  page.arrival.done();
  page.reset();
  knowInert(view);
  listenForBackKey(view);
  view.addEventListener('pointerdown', touched, true);
  // Pictures and links stay where they are, so that a mouse can drag the page.
  view.addEventListener('dragstart', event => event.preventDefault());
  // The keyboard takes its part of the screen: what is being typed stays in sight.
  view.addEventListener('resize', () => {
    const field = view.document.activeElement;
    if (field?.matches('input, textarea')) field.scrollIntoView({ block: 'nearest' });
  });
  swipeBack(page);
  swipeGroup(page);
  holdForRequests(page);

  if (!page.bounces) view.document.documentElement.style.overscrollBehavior = 'none';
  tellSafeArea(view.document);

  const bridge = createBridge(page);
  bridges.set(view.document, bridge);
  return bridge;
}

/** Browsers tell the phone's notch and home bar to the outer document only. */
function tellSafeArea({ documentElement: { style } }: Document): void {
  const { top, bottom } = safeArea();
  style.setProperty('--safe-top', `${top}px`);
  style.setProperty('--safe-bottom', `${bottom}px`);
}

/**
 * Whether the page's styles have come, and it is of this build: while the app is open, the server may
 * get a new one, whose pages don't fit to those that are there.
 */
function isWhole(page: Document): boolean {
  const styles = page.querySelectorAll<HTMLLinkElement>('link[rel=stylesheet]');
  return (
    page.documentElement.dataset.build === manifest.version &&
    [...styles].every(({ sheet }) => sheet?.cssRules.length)
  );
}

/** Libraries that a page carries send requests past the bridge; they too may outlive the page. */
function holdForRequests(page: Page): void {
  const { view } = page;
  const { fetch } = view;
  view.fetch = (...request) => page.hold(fetch.apply(view, request));
}

export function adoptDocuments(): void {
  knowInert(window);
  window.addEventListener('pointerdown', touched, true);
  const pageIn = (iframe: unknown) => openPages().find(page => page.iframe === iframe);
  window.bridgeOf = view => {
    const page = pageIn(view.frameElement);
    if (!page) throw new Error('This document is no page of the app');
    return adopt(page);
  };
  window.addEventListener('resize', () => {
    for (const { iframe } of openPages()) {
      if (iframe.contentDocument) tellSafeArea(iframe.contentDocument);
    }
  });
  // Every page asks for its bridge before its script does anything else.
  windowsBox.addEventListener(
    'load',
    ({ target }) => {
      const page = pageIn(target);
      // The browser's own error page is closed to scripts.
      const document = page?.iframe.contentDocument;
      if (page && !(document && bridges.has(document))) page.arrival.failed();
    },
    true,
  );
}
