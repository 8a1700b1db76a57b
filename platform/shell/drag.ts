interface Point {
  /** Where the finger touched, in the page. */
  clientX: number;
  target: EventTarget | null;
}

interface Drag {
  /** Whether a movement that starts here, in this direction, is meant. */
  begins(start: Point, dx: number, dy: number): boolean;
  moves(dx: number, dy: number): void;
  /** `isDone` is false when the phone took the movement over. */
  ends(dx: number, dy: number, isDone: boolean): void;
}

/** Below this many pixels a movement is still a tap. */
const slack = 5;

/**
 * Tells a movement of the finger or the mouse in a page. Measured on the screen, since the page
 * itself may move along.
 */
export function onDrag(view: Window, drag: Drag): void {
  let start: (Point & { x: number; y: number }) | undefined;
  let isTaken = false;
  let dx = 0;
  let dy = 0;

  const press = (event: Event, at: Touch | MouseEvent) => {
    isTaken = false;
    start = event.defaultPrevented
      ? undefined
      : { x: at.screenX, y: at.screenY, clientX: at.clientX, target: event.target };
  };
  const move = (event: Event, at: Touch | MouseEvent) => {
    if (!start) return;
    dx = at.screenX - start.x;
    dy = at.screenY - start.y;
    if (!isTaken) {
      if (Math.hypot(dx, dy) < slack) return;
      // Prevented: the page, or another drag, has use for the movement itself.
      isTaken = event.cancelable && !event.defaultPrevented && drag.begins(start, dx, dy);
      if (!isTaken) start = undefined;
    }
    if (!isTaken) return;
    event.preventDefault();
    drag.moves(dx, dy);
  };
  const release = (isDone: boolean) => {
    if (isTaken) drag.ends(dx, dy, isDone);
    start = undefined;
    isTaken = false;
  };

  view.addEventListener('touchstart', event => {
    if (event.touches.length === 1) press(event, event.touches[0]!);
    else release(false);
  });
  view.addEventListener('touchmove', event => move(event, event.touches[0]!), { passive: false });
  view.addEventListener('touchend', () => release(true));
  view.addEventListener('touchcancel', () => release(false));

  view.addEventListener('mousedown', event => {
    if (event.button === 0) press(event, event);
  });
  view.addEventListener('mousemove', event => {
    if (event.buttons === 1) move(event, event);
    if (isTaken) view.getSelection()?.removeAllRanges();
  });
  view.addEventListener('mouseup', () => {
    // The click that follows belongs to the drag.
    if (isTaken) view.addEventListener('click', stop, { capture: true, once: true });
    setTimeout(() => view.removeEventListener('click', stop, true));
    release(true);
  });
}

function stop(event: Event): void {
  event.stopPropagation();
  event.preventDefault();
}
