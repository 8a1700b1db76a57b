/*
 * Puts page elements on the engine's map and keeps their records beside it. A record and the
 * engine's overlay are joined by `id` alone: `add` makes the second from the first, `update` and
 * `remove` look it up again. Count and index come from the records, not from the map.
 */
import type EngineMap from 'ol/Map';
import Overlay from 'ol/Overlay';
import type { LayerMap } from '../../layers/engine-layer';
import { panOnceDrawn } from './auto-pan';
import { IOverlayWare } from './interfaces';
import type { OverLay } from './records';

/** Shows page elements at places of a map. */
export class OverlayWare extends IOverlayWare {
  map: EngineMap;
  /** In the order of addition. */
  overlays: OverLay[] = [];

  constructor(options: { map?: LayerMap } = {}) {
    super(options);
    this.map = options.map?.map as EngineMap;
  }

  add(overlay: OverLay) {
    const { autoPanAnimation: animation, autoPanMargin: margin, autoPan, position } = overlay;
    const { id, element, offset, positioning, stopEvent } = overlay;
    const shown = new Overlay({
      ...{ id, element, offset, positioning, stopEvent },
      position: position && [position.x, position.y],
    });
    // Has to listen before `addOverlay`, which sets the overlay's map and so fires the first
    // `change:map`.
    if (autoPan) panOnceDrawn(shown, () => shown.panIntoView({ animation, margin }));
    this.map.addOverlay(shown);
    this.overlays.push(overlay);
  }

  /** Shows an element anew whose record has changed. */
  update({ id, element, offset, position, positioning }: OverLay) {
    const shown = this.map.getOverlayById(id);
    if (!shown) return;
    shown.setElement(element);
    shown.setOffset(offset);
    // Without a position the engine hides the element.
    shown.setPosition(position && [position.x, position.y]);
    shown.setPositioning(positioning);
  }

  remove(id: string) {
    // Makes a new array, so that the loop in `clear` still runs over the old one.
    this.overlays = this.overlays.filter(overlay => overlay.id !== id);
    const shown = this.map.getOverlayById(id);
    if (shown) this.map.removeOverlay(shown);
  }

  getCount(): number {
    return this.overlays.length;
  }

  get(index: number): OverLay | undefined {
    return this.overlays[index];
  }

  clear() {
    for (const { id } of this.overlays) this.remove(id);
  }
}
