import type { Bridge, WindowRequest } from '../bridge.ts';
import { element, windowsBox } from './dom.ts';
import { skipDoubleTap, takeTaps } from './double-tap.ts';
import { Page } from './page.ts';

/** What lies in a window: its own page, a frame, a group of frames or the photo viewer. */
export interface Layer {
  name?: string;
  box: HTMLElement;
  /** The loaded pages; in a group only one of them shows. */
  pages: Page[];
  shown?: Page;
  /** What the back key does when this layer is in front and its page doesn't listen. */
  onBackKey?: () => void;
}

export class AppWindow {
  readonly box = element('section', 'window');
  /** From the back to the front. */
  layers: Layer[] = [];

  constructor(
    readonly name: string,
    readonly swipeBack: boolean,
  ) {}

  get pages(): Page[] {
    return this.layers.flatMap(layer => layer.pages);
  }

  /** The page of a frame, or without a frame's name the window's own page. */
  pageOf(frameName?: string): Page | undefined {
    return this.pages.find(page => page.frameName === frameName);
  }

  add(layer: Layer): void {
    this.box.append(layer.box);
    this.toFront(layer);
  }

  /** Moves by stacking order: an iframe that moves in the document would load again. */
  toFront(layer: Layer): void {
    this.layers = [...this.layers.filter(other => other !== layer), layer];
    this.layers.forEach(({ box }, index) => {
      box.style.zIndex = String(index);
    });
  }

  async remove(layer: Layer): Promise<void> {
    this.layers = this.layers.filter(other => other !== layer);
    layer.box.style.display = 'none';
    await Promise.all(layer.pages.map(page => page.close()));
    layer.box.remove();
  }

  async close(): Promise<void> {
    this.box.style.display = 'none';
    await Promise.all(this.layers.map(layer => this.remove(layer)));
    this.box.remove();
  }
}

/** From the root window to the top one. */
let stack: AppWindow[] = [];

export const topWindow = (): AppWindow | undefined => stack.at(-1);
export const rootWindow = (): AppWindow | undefined => stack[0];
export const windowNamed = (name: string) => stack.find(window => window.name === name);
export const openPages = (): Page[] => stack.flatMap(window => window.pages);

function restack(windows: AppWindow[]): void {
  stack = windows;
  stack.forEach(({ box }, index) => {
    box.style.zIndex = String(index);
    // Only the top window can be reached by the keyboard or a screen reader.
    box.inert = index < stack.length - 1;
  });
}

export function openWindow(request: WindowRequest): void {
  const open = windowNamed(request.name);
  if (open) {
    if (open !== rootWindow()) restack([...stack.filter(window => window !== open), open]);
    return;
  }
  const window = new AppWindow(request.name, request.swipeBack ?? true);
  const page = new Page(window.name, undefined, request);
  window.add({ box: element('div', 'layer', page.iframe), pages: [page], shown: page });
  restack([...stack, window]);
  windowsBox.append(window.box);
  takeTaps();
}

function closeWindows(closing: AppWindow[]): void {
  if (!closing.length) return;
  skipDoubleTap();
  restack(stack.filter(window => !closing.includes(window)));
  for (const window of closing) window.close();
}

export function closeWindow(name: string): void {
  closeWindows(stack.slice(1).filter(window => window.name === name));
}

export function closeAll(): void {
  closeWindows(stack);
}

export function windows(page: Page): Pick<Bridge, 'openWindow' | 'closeWindow' | 'closeToWindow'> {
  return {
    openWindow: request => {
      if (!page.closed && topWindow()?.name === page.windowName) openWindow(request);
    },
    closeWindow: (name = page.windowName) => {
      if (!page.closed) closeWindow(name);
    },
    closeToWindow: name => {
      const index = stack.findIndex(window => window.name === name);
      if (!page.closed && index >= 0) closeWindows(stack.slice(index + 1));
    },
  };
}
