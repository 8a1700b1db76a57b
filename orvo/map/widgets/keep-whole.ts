import type Overlay from 'ol/Overlay';

/** Boxes that reach over the edge of the map move inwards, until none of them would show. */
export function keepWhole(overlays: Overlay[]) {
  // All are measured before one moves: else the browser would arrange the page anew for each.
  const ways = overlays.map(wayInwards);
  for (const [place, overlay] of overlays.entries()) {
    overlay.getElement()!.style.transform = ways[place]!;
  }
}

function wayInwards(overlay: Overlay): string {
  const map = overlay.getMap();
  const position = overlay.getPosition();
  const pixel = position && map?.getPixelFromCoordinate(position);
  if (!pixel) return '';
  // In pixels of the map, also where the page shows it smaller.
  const { offsetWidth, offsetHeight, offsetLeft, offsetTop } = overlay.getElement()!;
  const moves = map!.getSize()!.map((room, axis) => {
    const size = [offsetWidth, offsetHeight][axis]!;
    // Hosts' styles may put the box beside or above its place.
    const start = pixel[axis]! + overlay.getOffset()[axis]! + [offsetLeft, offsetTop][axis]!;
    const isAway = start >= room || start + size <= 0;
    return isAway ? 0 : Math.max(0, Math.min(start, room - size)) - start;
  });
  return `translate(${moves.map(move => `${move}px`).join()})`;
}

/** Of boxes larger than the map: what gives their parts back the styles of the host. */
const returns = new WeakMap<HTMLElement, (() => void)[]>();

/** What a box larger than the map holds scrolls below the title: the button there has to be in sight. */
export function keepSmall(box: HTMLElement, [width, height]: number[] = []) {
  // Hosts may fill the box themselves.
  const content = box.querySelector<HTMLElement>(':scope > .popup-content');
  if (!content || !width || !height || !box.offsetWidth) return;
  const { scrollLeft, scrollTop } = content;
  for (const giveBack of returns.get(box) ?? []) giveBack();
  returns.delete(box);
  const tooWide = box.offsetWidth - width;
  if (tooWide <= 0 && box.offsetHeight <= height) return;
  const changes = [set(content, 'overflowX', 'auto'), set(content, 'overflowY', 'auto')];
  returns.set(box, changes);
  if (tooWide > 0) {
    // The box itself stays as wide as its host may want it.
    const parts = [...box.children] as HTMLElement[];
    const widths = parts.map(part => less(part, 'width', tooWide));
    changes.push(...parts.map((part, place) => set(part, 'maxWidth', widths[place]!)));
  }
  // Texts may have more lines now.
  const tooHigh = box.offsetHeight - height;
  if (tooHigh > 0) changes.push(set(content, 'maxHeight', less(content, 'height', tooHigh)));
  content.scrollTo(scrollLeft, scrollTop);
}

const less = (part: Element, side: 'width' | 'height', excess: number) =>
  `${Math.floor(Number.parseFloat(getComputedStyle(part)[side]) - excess)}px`;

type Limit = 'overflowX' | 'overflowY' | 'maxWidth' | 'maxHeight';

function set({ style }: HTMLElement, name: Limit, value: string) {
  const own = style[name];
  style[name] = value;
  return () => {
    // The host may have set another since.
    if (style[name] === value) style[name] = own;
  };
}
