import type MapBrowserEvent from 'ol/MapBrowserEvent';
import type { Pointer } from './i-map';
import type { withInteractions } from './interactions';

/**
 * Tells the current tool what the pointer does. A mouse or a pen it hears at once. A finger also moves the
 * map, and at first nobody knows what it will do: the tool hears of a press when the finger is lifted where
 * it came down, and of no pan and no pinch. Only what the tool drags it hears of at once; see `MapTool.drags`.
 * Listeners hear of everything as it happens.
 */
/* @__NO_SIDE_EFFECTS__ */
export function withGestures(Base: ReturnType<typeof withInteractions>) {
  return class extends Base {
    /** What the first finger on the map does: it may still press, it moves the map, or the tool hears it. */
    private finger?: 'waits' | 'pans' | 'works';
    private cameDown!: Pointer;
    /** The fingers, pens and mice that press. */
    private pressing: PointerEvent[] = [];
    /** Whether the last press was a finger's. */
    isTouched = false;

    override onMouseDown(event: MapBrowserEvent) {
      this.pressing = pressesIn(event);
      if (!isFirst(event)) return this.endFinger();
      // The hand that lies beside a pen presses nothing.
      const isPenDown = this.pressing.some(({ pointerType }) => pointerType === 'pen');
      if (isPenDown) this.endFinger();
      // Only what can have the focus hears keys.
      this.viewport.tabIndex = 1;
      const pointer = pointerOf(event);
      this.cameDown = pointer;
      this.isTouched = isTouch(event);
      if (this.isTouched && isPenDown) this.finger = 'pans';
      else if (this.isTouched) this.finger = this.isDragged(pointer) ? 'works' : 'waits';
      if (this.isHeard(event)) super.onMouseDown(...pointer);
      else this.tell('mousedown', ...pointer);
    }

    override onMouseMove(event: MapBrowserEvent) {
      this.hideHover(event.originalEvent as PointerEvent);
      if (!isFirst(event)) return;
      // A finger drags something on the map then, and must not scroll the page.
      const drags = !this.draggpanFlag && !this.removeInteractionsFlag;
      if (drags && !scrollsTooltip(event)) event.preventDefault();
      if (this.finger === 'waits' && event.dragging) this.finger = 'pans';
      const pointer = pointerOf(event);
      // A finger that presses wanders a little, and drags nothing yet.
      const isStill = isTouch(event) && !event.dragging;
      if (this.isHeard(event) && !isStill) super.onMouseMove(...pointer);
      else this.tell('mousemove', ...pointer);
    }

    override onMouseUp(event: MapBrowserEvent) {
      this.pressing = pressesIn(event);
      if (!isFirst(event)) return;
      const pointer = pointerOf(event);
      // The browser has taken the finger for a gesture of its own.
      if (event.originalEvent.type === 'pointercancel') this.endFinger();
      if (this.finger === 'waits' && isTouch(event)) {
        this.finger = 'works';
        // As a mouse does: it comes to a place before it presses.
        this.tool?.onMouseMove(...pointer);
        this.tool?.onMouseDown(...pointer);
      }
      if (this.isHeard(event)) super.onMouseUp(...pointer);
      else this.tell('mouseup', ...pointer);
      this.finger = undefined;
    }

    /**
     * While something presses, the engine looks for further fingers on the whole page, and would take a pen
     * that hovers for one that never leaves.
     */
    private hideHover(event: PointerEvent) {
      if (event.buttons) return;
      // The browser's menu may have kept its release.
      this.pressing = this.pressing.filter(({ pointerId }) => pointerId !== event.pointerId);
      if (this.pressing.length) event.stopPropagation();
    }

    private isHeard(event: MapBrowserEvent) {
      return this.finger === 'works' || !isTouch(event);
    }

    private isDragged([, , x, y]: Pointer) {
      // Tools of a host may drag something without a word.
      const isDrag = this.tool?.drags?.(x, y) ?? true;
      // Who has stopped the map for good means to hear of everything.
      return isDrag || !this.draggpanFlag;
    }

    /** What the finger has begun goes back; from now on it moves the map. */
    private endFinger() {
      const { tool, cameDown } = this;
      if (tool && this.finger === 'works') {
        if (tool.undoDrag) tool.undoDrag();
        else tool.onMouseMove(...cameDown);
        tool.onMouseUp(...cameDown);
      }
      if (this.finger) this.finger = 'pans';
    }
  };
}

const isTouch = ({ originalEvent }: MapBrowserEvent) =>
  (originalEvent as PointerEvent).pointerType === 'touch';

/** The engine's list may name some that only hover. */
const pressesIn = ({ activePointers = [] }: MapBrowserEvent) =>
  activePointers.filter(({ buttons }) => buttons);

/** Whether the pointer is on a tooltip that is too large for the map. */
const scrollsTooltip = ({ originalEvent }: MapBrowserEvent) => {
  const content = (originalEvent.target as Element).closest<HTMLElement>('.popup-content');
  return content?.style.overflow === 'auto';
};

const isFirst = ({ originalEvent }: MapBrowserEvent) =>
  (originalEvent as PointerEvent).isPrimary !== false;

export function pointerOf({ originalEvent, pixel, coordinate }: MapBrowserEvent): Pointer {
  const { button = 0 } = originalEvent as MouseEvent;
  const [[screenX = 0, screenY = 0], [mapX = 0, mapY = 0]] = [pixel, coordinate];
  return [button, false, screenX, screenY, mapX, mapY, false];
}
