import { bridge, type FrameRequest } from 'platform';
import { type PagePath, pageOf, type WindowName } from '../pages.ts';
import type { Events, Frames, WindowParams } from './index.ts';

type Argument<Offered> = Offered extends (...args: infer Args) => void ? Args : never;

/** What the own window was opened with. */
export const pageParam = <Name extends keyof WindowParams>(_window: Name) =>
  bridge.pageParam as WindowParams[Name];

export function openWindow<Name extends keyof WindowParams & WindowName>(
  name: Name,
  ...[pageParam]: undefined extends WindowParams[Name]
    ? [WindowParams[Name]?]
    : [WindowParams[Name]]
) {
  const { page, swipeBack } = pageOf(name);
  bridge.openWindow({ name, page, pageParam, bounces: false, swipeBack });
}

export const openFrame = (frame: FrameRequest & { page: PagePath }) => bridge.openFrame(frame);

/** Offers functions to the other pages: all that the frame's contract lists. */
export function offer<Frame extends keyof Frames>(_frame: Frame, functions: Frames[Frame]) {
  // Other pages find them by name in this page's global scope.
  Object.assign(globalThis, functions);
}

/*
 * A page that was left is over: it hands nothing back and tells nobody, whatever its script still does.
 */

/** Runs a function that a frame of an open window offers. */
export function run<Frame extends keyof Frames, Name extends keyof Frames[Frame] & string>(
  window: keyof WindowParams,
  frame: Frame,
  name: Name,
  ...[argument]: Argument<Frames[Frame][Name]>
) {
  if (!bridge.closed) bridge.run({ window, frame }, name, argument);
}

/** Hands a result to the page that asked, and closes back to its window. */
export function answer<Frame extends keyof Frames, Name extends keyof Frames[Frame] & string>(
  { name: window, frameName }: { name: keyof WindowParams; frameName: Frame },
  name: Name,
  ...args: Argument<Frames[Frame][Name]>
) {
  run(window, frameName, name, ...args);
  bridge.closeToWindow(window);
}

export function sendEvent<Name extends keyof Events>(
  name: Name,
  ...[extra]: undefined extends Events[Name] ? [] : [Events[Name]]
) {
  if (!bridge.closed) bridge.sendEvent(name, extra);
}

export function onEvent<Name extends keyof Events>(
  name: Name,
  listener: (extra: Events[Name]) => void,
) {
  bridge.onEvent(name, listener as (extra: unknown) => void);
}
