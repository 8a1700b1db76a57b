import { lastBase } from '../core/mix';
import type { Class } from '../core/sdk-object';
import type { Pointer } from '../map/i-map';
import type { EngineBacked, LayerMap } from './engine-layer';
import type { ILayer, Listener } from './layer';

/** Gets the place on the screen and on the map, and what lies there. */
type PointerListener = (
  screenX: number,
  screenY: number,
  mapX: number,
  mapY: number,
  hit: unknown,
) => unknown;

/** Which event of the map stands behind each of the layer's. */
const sources: Record<string, string> = {
  click: 'click',
  dblclick: 'dblclick',
  mousedown: 'mousedown',
  mouseup: 'mouseup',
  mouseover: 'mousemove',
  mouseout: 'mousemove',
};

interface Registration {
  name: string;
  listener: Listener;
  relay: Listener;
  /** The one that tells it. */
  map?: LayerMap | null;
}

/** What layers share whose listeners are told of the pointer where it meets what the layer draws. */
export interface PointerRelay {
  handleEvent(name: string, listener: Listener): void;
  /** What lies at a pixel of the map, as listeners get it; several things as a list. */
  hitAt(x: number, y: number): unknown;
}

/* @__NO_SIDE_EFFECTS__ */
export function relaysPointer<Base extends Class<ILayer & EngineBacked>>(
  Base: Base,
): new (
  ...options: ConstructorParameters<Base>
) => InstanceType<Base> & PointerRelay {
  class Relaying extends (Base as Class<ILayer & EngineBacked>) {
    static readonly [lastBase] = Base;
    private registrations: Registration[] = [];
    private hasLeft = false;

    hitAt(x: number, y: number): unknown {
      const hit = this.hitTest(x, y);
      return hit?.element ?? hit?.feature;
    }

    override on(name: string, listener: Listener) {
      this.handleEvent(name, listener);
    }

    handleEvent(name: string, listener: Listener) {
      const source = sources[name];
      if (!source) return super.on(name, listener);
      const tell = listener as PointerListener;
      const relay = source === 'mousemove' ? this.hover(name, tell) : this.press(tell);
      const registration = { name, listener, relay };
      this.registrations.push(registration);
      listenTo(this.map, registration);
    }

    override un(name: string, listener: Listener) {
      if (!sources[name]) return super.un(name, listener);
      this.registrations = this.registrations.filter(registration => {
        const stays = registration.name !== name || registration.listener !== listener;
        if (!stays) listenTo(null, registration);
        return stays;
      });
    }

    /** Listeners may have come before the map. */
    override init() {
      super.init();
      this.hasLeft = false;
      for (const registration of this.registrations) listenTo(this.map, registration);
    }

    /** The map would go on looking for what lies under the pointer, and keep the layer for it. */
    override leave() {
      super.leave();
      this.hasLeft = true;
      // A listener may be taking the layer off: the map would pass over the next one.
      queueMicrotask(() => {
        if (!this.hasLeft) return;
        for (const registration of this.registrations) listenTo(null, registration);
      });
    }

    private press(listener: PointerListener) {
      return (...[, , screenX, screenY, mapX, mapY]: Pointer) => {
        const hit = this.hitAt(screenX, screenY);
        if (hit) listener(screenX, screenY, mapX, mapY, hit);
      };
    }

    /** Tells once when the pointer comes onto something, or when it leaves it. */
    private hover(name: string, listener: PointerListener) {
      let selectedObj: unknown;
      return (...[, , screenX, screenY, mapX, mapY]: Pointer) => {
        const hit = this.hitAt(screenX, screenY);
        if (isSame(hit, selectedObj)) return;
        const deselectedObj = selectedObj;
        selectedObj = hit;
        const told = name === 'mouseover' ? selectedObj : deselectedObj;
        if (told) listener(screenX, screenY, mapX, mapY, told);
      };
    }
  }
  return Relaying as never;
}

function listenTo(map: LayerMap | null | undefined, registration: Registration) {
  const source = sources[registration.name] as string;
  registration.map?.un(source, registration.relay);
  registration.map = map;
  map?.on(source, registration.relay);
}

/** Two lists are the same when they hold the same at the same places. */
const isSame = (one: unknown, other: unknown) =>
  one === other ||
  (Array.isArray(one) &&
    Array.isArray(other) &&
    one.length === other.length &&
    one.every((member, place) => member === other[place]));
