/*
 * Puts further pages into a page's window as layers, alone or in groups of which one page shows at
 * a time. A single frame loads when it opens, a page of a group when it is first shown, and then
 * it stays in the group. Requests go by name: opening what is open already brings it to the front.
 * The window keeps the list of layers, and a group remembers its loaded pages and the shown one.
 */
import type { Bridge, FrameGroupRequest, FramePlace } from '../bridge.ts';
import { element, safeArea } from './dom.ts';
import { Page } from './page.ts';
import { type AppWindow, type Layer, windowNamed } from './windows.ts';

export interface Group extends Layer {
  request: FrameGroupRequest;
  onShow?: (index: number) => void;
}

const pixels = (value: number | undefined) => (value === undefined ? 'auto' : `${value}px`);

/** A header covers the notch, a footer the home bar: the frame between them follows when those change. */
const beside = (bar: number | undefined, side: 'top' | 'bottom') =>
  bar ? `calc(${bar - safeArea()[side]}px + env(safe-area-inset-${side}))` : pixels(bar);

/** A box at the place asked for. The opposite margins keep it there when the screen changes its size. */
function boxAt(place: FramePlace = {}, background = '', kind = ''): HTMLElement {
  const box = element('div', `layer ${kind}`);
  const { top, left, right, bottom, width, height } = place;
  // Without a height the box stretches from top 0 to bottom 0. A height of 50 alone puts it at the
  // top with bottom `auto`; with bottom 0 as well, top becomes `auto` and it sits at the lower
  // edge. Widths work alike. A top of 64 under a notch of 20 becomes 44px plus the inset.
  Object.assign(box.style, {
    background,
    width: pixels(width),
    height: pixels(height),
    top: beside(top ?? (height !== undefined && bottom !== undefined ? undefined : 0), 'top'),
    left: pixels(left ?? (width !== undefined && right !== undefined ? undefined : 0)),
    bottom: beside(bottom ?? (height === undefined ? 0 : undefined), 'bottom'),
    right: pixels(right ?? (width === undefined ? 0 : undefined)),
  });
  return box;
}

/**
 * Single frames are added without a `request`, which tells the two kinds of layer apart.
 */
const isGroup = (layer: Layer): layer is Group => 'request' in layer;

export const groupOf = (window: AppWindow, page: Page) =>
  window.layers.filter(isGroup).find(({ pages }) => pages.includes(page));

/** Shows a frame of a group, and loads it when it shows for the first time. */
export function showInGroup(window: AppWindow, group: Group, index: number): void {
  // An index outside the group's list changes nothing.
  const request = group.request.frames[index];
  if (!request) return;
  let page = group.pages.find(({ frameName }) => frameName === request.name);
  if (!page) {
    page = new Page(window.name, request.name, request);
    // Pages are appended in the order they are first shown, so each carries its index in the
    // group.
    page.iframe.style.setProperty('--place', String(index));
    group.pages.push(page);
    group.box.append(page.iframe);
  }
  // Showing the same page again doesn't call `onShow` a second time.
  if (page === group.shown) return;
  for (const other of group.pages) other.iframe.inert = other !== page;
  group.box.style.setProperty('--shown', String(index));
  group.shown = page;
  group.onShow?.(index);
}

export function frames(
  page: Page,
): Pick<
  Bridge,
  'openFrame' | 'closeFrame' | 'openFrameGroup' | 'showInFrameGroup' | 'closeFrameGroup'
> {
  // Looked up at each call: once the page is closed, its calls find no window and do nothing.
  const ownWindow = () => (page.closed ? undefined : windowNamed(page.windowName));
  const groupNamed = (name: string) =>
    ownWindow()
      ?.layers.filter(isGroup)
      .find(group => group.name === name);

  return {
    openFrame(request) {
      const window = ownWindow();
      if (!window) return;
      // For a group, `shown` is its front page, so a group showing a page of this name comes
      // forward, too.
      const open = window.layers.find(({ shown }) => shown?.frameName === request.name);
      if (open) return window.toFront(open);
      const frame = new Page(window.name, request.name, request);
      const box = boxAt(request.place, request.background);
      box.append(frame.iframe);
      window.add({ name: request.name, box, pages: [frame], shown: frame });
    },
    closeFrame(name = page.frameName) {
      const window = ownWindow();
      const frame = window?.layers.find(layer => !isGroup(layer) && layer.name === name);
      // The window's own page has no frame name, and stays.
      if (name !== undefined && frame) window?.remove(frame);
    },
    openFrameGroup(request, onShow) {
      const window = ownWindow();
      if (!window) return;
      const open = groupNamed(request.name);
      if (open) return window.toFront(open);
      const group: Group = {
        name: request.name,
        box: boxAt(request.place, '#fff', 'group'),
        pages: [],
        request,
        // The group belongs to the window and can outlive the page that opened it.
        onShow: index => {
          if (onShow && !page.closed) page.call(onShow, index);
        },
      };
      window.add(group);
      // The group starts without pages; this loads the first one and reports its index to
      // `onShow`.
      showInGroup(window, group, request.index ?? 0);
    },
    showInFrameGroup(name, index) {
      const window = ownWindow();
      const group = groupNamed(name);
      if (window && group) showInGroup(window, group, index);
    },
    closeFrameGroup(name) {
      const group = groupNamed(name);
      if (group) ownWindow()?.remove(group);
    },
  };
}
