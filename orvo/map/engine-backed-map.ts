import type { Extent } from 'ol/extent';
import type { FrameState } from 'ol/Map';
import type MapBrowserEvent from 'ol/MapBrowserEvent';
import type MapEvent from 'ol/MapEvent';
import type { ObjectEvent } from 'ol/Object';
import { lastBase } from '../core/mix';
import type { Class } from '../core/sdk-object';
import type { EngineBacked } from '../layers/engine-layer';
import type { ILayer } from '../layers/layer';
import { isInBox, keepFromScrolling, keepTapsOutOfBoxes } from './boxes';
import { withGestures } from './gestures';
import type { Bounds, IMap } from './i-map';
import { withInteractions } from './interactions';
import { pictureOf, savePage, savePicture } from './picture';
import { withView } from './view';

/** Smaller ways outside the projection's extent, in map units, are rounding. */
const ROUNDING = 1e-5;

/** What maps that the engine draws share: the one in the host's page, and the page layout. */
/* @__NO_SIDE_EFFECTS__ */
export function engineBackedMap<Base extends Class<IMap>>(Base: Base) {
  class Backed extends withGestures(withInteractions(withView(Base))) {
    static readonly [lastBase] = Base;
    /** The place in the drawing order of the next layer, once layers were moved. */
    private nextPlace = 0;
    /** What the map gave to layers; hosts may have given them others since. */
    private readonly places = new Map<ILayer, number>();
    private readonly whenMoved = (event: MapEvent) => this.onExtentChanged(event);

    bindKeyEvent() {
      const listen = (name: 'keydown' | 'keyup', hear: (keyCode: number, shift: boolean) => void) =>
        this.viewport.addEventListener(name, event => {
          // What is typed into a field over the map isn't meant for the map.
          if (!isInBox(this.map, event)) hear(event.keyCode, event.shiftKey);
        });
      listen('keydown', (...key) => this.onKeyDown(...key));
      listen('keyup', (...key) => this.onKeyUp(...key));
    }

    bindEvents() {
      const { map } = this;
      // The engine's types leave two of the names out.
      const onPointer = (name: string, hear: (event: MapBrowserEvent) => void) =>
        map.on(name as never, hear);
      onPointer('pointermove', event => this.onMouseMove(event));
      onPointer('pointerdown', event => this.onMouseDown(event));
      onPointer('pointerup', event => this.onMouseUp(event));
      // The right button is the tool's where the map hears of it, so on charts, too.
      this.viewport.addEventListener('contextmenu', event => {
        const isBeside = !map.getOverlayContainerStopEvent()?.contains(event.target as Node);
        if (this.tool && isBeside) event.preventDefault();
      });
      keepTapsOutOfBoxes(map);
      keepFromScrolling(map);
      map.on('dblclick', event => this.onDblclick(event));
      map.on('moveend', this.whenMoved);
      map.on('change:size', event => this.onResize(event));
      map.getView().on('change:resolution', event => this.onResolutionChanged(event));
    }

    override onResize({ oldValue }: ObjectEvent) {
      super.onResize(this.getViewSize(), oldValue);
    }

    override onResolutionChanged({ oldValue }: ObjectEvent) {
      super.onResolutionChanged(this.getResolution(), oldValue, this.getZoomLevel());
    }

    /** The end of a move. A centre outside the projection's extent comes back to its edge. */
    override onExtentChanged(event: MapEvent) {
      const view = this.map.getView();
      const limits = view.getProjection().getExtent() as Extent | null;
      const [left, top, right, bottom] = boundsOf(event);
      const [x, y] = [(left + right) / 2, (top + bottom) / 2];
      const inside = limits && [held(x, limits[0], limits[2]), held(y, limits[1], limits[3])];
      if (inside && (inside[0] !== x || inside[1] !== y)) {
        // Coming back is no move of its own.
        this.map.un('moveend', this.whenMoved);
        view.setCenter(inside);
        setTimeout(() => this.map.on('moveend', this.whenMoved), 500);
      }
      super.onExtentChanged(left, top, right, bottom);
    }

    override addLayer(layer?: (ILayer & Partial<EngineBacked>) | null) {
      if (!layer) return;
      const isNew = !this.layers.includes(layer);
      super.addLayer(layer);
      const drawn = layer.getLayer();
      // The engine refuses a layer that it shows already.
      if (drawn && !this.map.getLayers().getArray().includes(drawn)) this.map.addLayer(drawn);
      // Else it would lie beneath all that were moved.
      if (isNew && this.nextPlace && !layer.getZIndex?.()) this.place(layer, this.nextPlace++);
      // It may come from another map.
      if ('map' in layer) layer.map = this;
      layer.init();
    }

    override removeLayer(layer?: ILayer | null) {
      if (!layer) return;
      const isHere = this.layers.includes(layer);
      layer.clear();
      super.removeLayer(layer);
      const drawn = layer.getLayer();
      if (drawn) this.map.removeLayer(drawn);
      // It would bring its former place along, to this map or another.
      const place = this.places.get(layer);
      if (place !== undefined && place === layer.getZIndex()) layer.setZIndex(0);
      this.places.delete(layer);
      // Layers of a host's own kind may have nothing to do then.
      if (isHere) layer.leave?.();
    }

    /** Gives a layer another place in the order of drawing. */
    moveLayer(layer: ILayer, index: number) {
      const place = this.layers.indexOf(layer);
      if (place < 0 || !(index >= 0 && index < this.layers.length)) return;
      this.layers.splice(place, 1);
      this.layers.splice(index, 0, layer);
      for (const [zIndex, each] of this.layers.entries()) this.place(each, zIndex);
      this.nextPlace = this.layers.length;
    }

    private place(layer: ILayer, zIndex: number) {
      layer.setZIndex(zIndex);
      this.places.set(layer, zIndex);
    }

    /** Saves what the map shows as a picture. Rejects when the browser refuses. */
    async export(name: string, type?: string | null) {
      await savePicture(await pictureOf(this.map), name, type || 'png');
    }

    /** Saves what the map shows as a page. Rejects when the browser refuses. */
    async exportPDF(name: string) {
      await savePage(await pictureOf(this.map), name);
    }
  }
  return Backed as unknown as new (
    ...options: ConstructorParameters<Base>
  ) => InstanceType<Base> & Backed;
}

export function boundsOf({ frameState }: MapEvent): Bounds {
  const { extent } = frameState as FrameState;
  const [left, bottom, right, top] = extent as [number, number, number, number];
  return [left, top, right, bottom];
}

const held = (value: number, least = 0, most = 0) => {
  if (value > most + ROUNDING) return most;
  return value < least - ROUNDING ? least : value;
};
