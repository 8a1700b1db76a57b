import type EngineMap from 'ol/Map';

/** Whether something happens in a box over the map: a tooltip, a host's field, a button that zooms. */
export const isInBox = (map: EngineMap, { target }: Event) =>
  [map.getOverlayContainer(), map.getOverlayContainerStopEvent()].some(boxes =>
    boxes?.contains(target as Node),
  );

/**
 * A tap on the map may open a box beneath the finger. The browser then makes a mouse's press and click of
 * the tap there, for a field or a button that nobody has seen yet.
 */
export function keepTapsOutOfBoxes(map: EngineMap) {
  const viewport = map.getViewport() as HTMLElement;
  const onWayDown = true;
  let isPressInBox = false;
  const onPress = (event: Event) => {
    isPressInBox = isInBox(map, event);
  };
  const keepOut = (event: MouseEvent) => {
    // Keys, screen readers and scripts click without a press.
    if (!event.detail || isPressInBox || !isInBox(map, event)) return;
    event.preventDefault();
    event.stopPropagation();
    // Else a phone's keyboard would stay over the map. The host may have led the cursor into the box.
    const hasCursor = (event.target as Element).closest('.ol-overlay-container:focus-within');
    if (event.type === 'mousedown' && !hasCursor) focusQuietly(viewport);
  };
  viewport.addEventListener('pointerdown', onPress, onWayDown);
  viewport.addEventListener('mousedown', keepOut, onWayDown);
  viewport.addEventListener('click', keepOut, onWayDown);
}

/**
 * To show a field out of sight in which somebody types, browsers scroll even what doesn't scroll, and the
 * map would lie beside the places that are pressed. Instead the field's box comes, until the map or another
 * box is used.
 */
export function keepFromScrolling(map: EngineMap) {
  const viewport = map.getViewport() as HTMLElement;
  const moved = new Set<HTMLElement>();
  const move = (box: HTMLElement, right: number, down: number) => {
    const { offsetLeft, offsetTop } = box;
    Object.assign(box.style, { left: `${offsetLeft + right}px`, top: `${offsetTop + down}px` });
    moved.add(box);
  };
  const sendBack = (box: HTMLElement) => {
    Object.assign(box.style, { left: '', top: '' });
    moved.delete(box);
  };
  viewport.addEventListener('scroll', () => {
    const { scrollLeft, scrollTop } = viewport;
    viewport.scrollTo(0, 0);
    const box = viewport.querySelector<HTMLElement>('.ol-overlay-container:focus-within');
    if (box) move(box, -scrollLeft, -scrollTop);
  });
  for (const name of ['pointerdown', 'keyup']) {
    viewport.addEventListener(name, ({ target }) => {
      for (const box of moved) if (!box.contains(target as Node)) sendBack(box);
    });
  }

  // A phone's keyboard makes the map smaller. What then lies above it or to its left, browsers can't reach.
  map.on('change:size', () => {
    const field = viewport.querySelector('.ol-overlay-container :read-write:focus');
    if (field) moved.add(field.closest<HTMLElement>('.ol-overlay-container')!);
  });
  const wayIn = (part: Element, room = viewport): [right: number, down: number] => {
    const [edge, place] = [room.getBoundingClientRect(), part.getBoundingClientRect()];
    return [
      Math.max(edge.left - place.left, Math.min(0, edge.right - place.right)),
      Math.max(edge.top - place.top, Math.min(0, edge.bottom - place.bottom)),
    ];
  };
  /** Once the map has moved, a box lies at its place again, or as near as its field can be seen. */
  const placeAnew = () => {
    for (const box of [...moved]) {
      sendBack(box);
      const field = box.querySelector(':focus');
      if (!field) continue;
      // In a box that is larger than the map it may be scrolled out of sight.
      const content = field.closest<HTMLElement>('.popup-content');
      if (content) {
        const [right, down] = wayIn(field, content);
        content.scrollBy(-right, -down);
      }
      if (!wayIn(field).some(Boolean)) continue;
      // The whole box, where there is room.
      for (const part of [box.firstElementChild!, field]) move(box, ...wayIn(part));
    }
  };
  map.on('moveend', () => map.once('postrender', placeAnew));
}

/** As a press does: once something was typed, browsers draw a ring around what a script focuses. */
function focusQuietly(element: HTMLElement) {
  element.style.outline = 'none';
  element.addEventListener('blur', () => element.style.removeProperty('outline'), { once: true });
  element.focus({ preventScroll: true });
}
