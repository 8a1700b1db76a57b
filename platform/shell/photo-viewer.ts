/*
 * Shows a page's pictures enlarged in a layer over its window. Opening, the back key, the page's
 * end and the bridge all go through one close, so a page has at most one viewer at a time. Within
 * a picture, fingers, double taps, the wheel and a change of size all end in zoom, which limits
 * the shift and writes the style.
 */
import './photo-viewer.css';
import type { Bridge } from '../bridge.ts';
import { element } from './dom.ts';
import { skipDoubleTap } from './double-tap.ts';
import type { Page } from './page.ts';
import { type Layer, windowNamed } from './windows.ts';

export function photoViewer(page: Page): Pick<Bridge, 'photoViewer'> {
  let layer: Layer | undefined;
  let closed: (() => void) | undefined;
  const window = () => windowNamed(page.windowName);
  const close = () => {
    if (!layer) return;
    skipDoubleTap();
    window()?.remove(layer);
    // Cleared before the listener is told, so a further close finds nothing left to do.
    layer = undefined;
    if (closed && !page.closed) page.call(closed);
  };
  page.endings.add(close);

  return {
    photoViewer: {
      open({ pictures, background, onTap, onClose }) {
        close();
        if (page.closed) return;
        const tap = () => onTap && page.call(onTap);
        const box = element('div', 'layer photos', ...pictures.map(src => zoomable(src, tap)));
        box.style.background = background;
        layer = { box, pages: [], onBackKey: close };
        closed = onClose;
        window()?.add(layer);
      },
      close,
    },
  };
}

const largest = 6;
const doubleTap = 250;

interface Finger {
  x: number;
  y: number;
}

const middle = (fingers: Finger[]) => ({
  x: fingers.reduce((sum, { x }) => sum + x, 0) / fingers.length,
  y: fingers.reduce((sum, { y }) => sum + y, 0) / fingers.length,
});

const spread = ([a, b]: Finger[]) => (a && b ? Math.hypot(a.x - b.x, a.y - b.y) : 1);

/** A picture that two fingers, a double tap or the wheel enlarge and one finger then moves. */
function zoomable(address: string, onTap: () => void): HTMLElement {
  const picture = element('img');
  picture.src = address;
  picture.draggable = false;
  const box = element('div', '', picture);

  const fingers = new Map<number, Finger>();
  let scale = 1;
  let x = 0;
  let y = 0;
  let moved = 0;
  let tapTimer = 0;

  /** Places count from the middle of the box, like the picture's own shift. */
  const place = ({ clientX, clientY }: MouseEvent): Finger => {
    const { left, top, width, height } = box.getBoundingClientRect();
    return { x: clientX - left - width / 2, y: clientY - top - height / 2 };
  };
  // At scale 2.5 a box 400 wide leaves 300 of room each way; at scale 1 there is none, which
  // centres the picture.
  const limit = (shift: number, size: number) => {
    const room = ((scale - 1) * size) / 2;
    return Math.max(-room, Math.min(room, shift));
  };
  // The point of the picture that lies at the given place stays there. From scale 1 and shift 0, a
  // zoom to 2.5 at 100 gives the shift 100 - 100 * 2.5 = -150, and 100 * 2.5 - 150 is 100 again,
  // unless the limit then cuts the shift.
  const zoom = (wanted: number, at: Finger) => {
    const next = Math.max(1, Math.min(largest, wanted));
    x = at.x - ((at.x - x) * next) / scale;
    y = at.y - ((at.y - y) * next) / scale;
    scale = next;
    x = limit(x, box.clientWidth);
    y = limit(y, box.clientHeight);
    picture.style.transform = `translate(${x}px, ${y}px) scale(${scale})`;
    // While it is small, a sideways movement turns to the next picture.
    box.style.touchAction = scale > 1 ? 'none' : 'pan-x';
  };

  box.addEventListener('pointerdown', event => {
    box.setPointerCapture(event.pointerId);
    fingers.set(event.pointerId, place(event));
    // A second finger rules out a tap until a new first finger comes down: no later movement makes
    // infinity small again.
    moved = fingers.size > 1 ? Number.POSITIVE_INFINITY : 0;
  });
  box.addEventListener('pointermove', event => {
    if (!fingers.has(event.pointerId)) return;
    const before = [...fingers.values()];
    fingers.set(event.pointerId, place(event));
    const after = [...fingers.values()];
    const [from, to] = [middle(before), middle(after)];
    moved += Math.hypot(to.x - from.x, to.y - from.y);
    x += to.x - from.x;
    y += to.y - from.y;
    // With one finger both spreads are 1, so the scale stays and only the shift changes.
    zoom((scale * spread(after)) / spread(before), to);
  });
  box.addEventListener('pointercancel', event => fingers.delete(event.pointerId));
  box.addEventListener('pointerup', event => {
    fingers.delete(event.pointerId);
    if (moved > 8) return;
    // The second tap within 250 ms stops the first one's timer, so neither of the two reaches
    // onTap.
    if (tapTimer) {
      clearTimeout(tapTimer);
      tapTimer = 0;
      zoom(scale > 1 ? 1 : 2.5, place(event));
      return;
    }
    tapTimer = window.setTimeout(() => {
      tapTimer = 0;
      onTap();
    }, doubleTap);
  });
  box.addEventListener('wheel', event => zoom(scale * 0.998 ** event.deltaY, place(event)), {
    passive: true,
  });
  // A phone that is turned has its edges elsewhere.
  new ResizeObserver(() => zoom(scale, { x, y })).observe(box);
  return box;
}
