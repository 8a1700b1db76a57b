/*
 * Carries calls and events between pages that each have a script context of their own. The value
 * becomes text at once, so what the sender changes afterwards doesn't travel, and every receiver
 * parses a copy in its own context. Receivers are looked up only when the microtask runs.
 */
import type { Bridge } from '../bridge.ts';
import type { Page } from './page.ts';
import { openPages, windowNamed } from './windows.ts';

/** What pages say to one another travels as text and arrives after the sender's script has run. */
export function events(page: Page): Pick<Bridge, 'run' | 'sendEvent' | 'onEvent'> {
  return {
    run(target, functionName, argument) {
      const text = JSON.stringify(argument);
      queueMicrotask(() => {
        const receiver = windowNamed(target.window)?.pageOf(target.frame);
        const named = (receiver?.view as unknown as Record<string, unknown>)?.[functionName];
        if (receiver && typeof named === 'function') {
          receiver.call(named as (value: unknown) => void, receiver.read(text));
        } else if (import.meta.env.DEV) {
          const { window, frame = 'its own page' } = target;
          console.warn(`Nothing answers to ${functionName}() in ${window}, ${frame}`);
        }
      });
    },
    sendEvent(name, extra) {
      const text = JSON.stringify(extra);
      queueMicrotask(() => {
        for (const receiver of openPages()) {
          for (const heard of receiver.eventListeners) {
            // A listener may close its page. That gives the page a new, empty list, but this loop
            // still runs over the old one.
            if (heard.name === name && !receiver.closed)
              receiver.call(heard.listener, receiver.read(text));
          }
        }
      });
    },
    onEvent(name, listener) {
      if (!page.closed) page.eventListeners.push({ name, listener });
    },
  };
}
