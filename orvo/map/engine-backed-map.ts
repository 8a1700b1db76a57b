import type { Coordinate } from 'ol/coordinate';
import type { Extent } from 'ol/extent';
import DoubleClickZoom from 'ol/interaction/DoubleClickZoom';
import DragPan from 'ol/interaction/DragPan';
import type Interaction from 'ol/interaction/Interaction';
import KeyboardPan from 'ol/interaction/KeyboardPan';
import MouseWheelZoom from 'ol/interaction/MouseWheelZoom';
import PinchZoom from 'ol/interaction/PinchZoom';
import Kinetic from 'ol/Kinetic';
import type { FrameState } from 'ol/Map';
import EngineMap from 'ol/Map';
import type MapBrowserEvent from 'ol/MapBrowserEvent';
import type MapEvent from 'ol/MapEvent';
import type { ObjectEvent } from 'ol/Object';
import type { Pixel } from 'ol/pixel';
import View from 'ol/View';
import { lastBase } from '../core/mix';
import type { Class } from '../core/sdk-object';
import { Envelope } from '../geometry/envelope';
import type { Geometry } from '../geometry/geometry';
import type { EngineBacked } from '../layers/engine-layer';
import type { ILayer } from '../layers/layer';
import { projectionWithin } from './engine-projections';
import type { Bounds, IMap, Pointer } from './i-map';
import { pictureOf, savePage, savePicture } from './picture';

/** How a map opens: around a place at a zoom level. */
export interface Opening {
  center?: Coordinate;
  level?: number | null;
  maxZoom?: number | null;
  minZoom?: number | null;
  /** "EPSG:" and a code. */
  projection?: string;
  /** Of the projection. */
  extent?: Extent;
}

const MOST_ZOOM = 15;
const LEAST_ZOOM = 2;
/** After a double click, in milliseconds: what comes back at once would still take it. */
const CLICKS_ARE_OVER = 300;
/** Smaller ways outside the projection's extent, in map units, are rounding. */
const ROUNDING = 1e-5;

/** What maps that the engine draws share: the one in the host's page, and the page layout. */
/* @__NO_SIDE_EFFECTS__ */
export function engineBackedMap<Base extends Class<IMap>>(Base: Base) {
  class Backed extends (Base as Class<IMap>) {
    static readonly [lastBase] = Base;
    declare spatialReference: number;
    _fullExtent?: Opening | Extent;
    /** The engine's. */
    declare map: EngineMap;
    dragPan = new DragPan({ kinetic: new Kinetic(-0.005, 0.05, 100) });
    mouseWheelZoom = new MouseWheelZoom();
    doubleClickZoom = new DoubleClickZoom();
    pinchZoom = new PinchZoom();
    keyboardPan = new KeyboardPan();
    draggpanFlag = true;
    dbClickFlag = true;
    mouseWheelZoomFlag = true;
    removeInteractionsFlag = false;
    /** What `removeInteractions` took off. */
    protected removed: Interaction[] = [];
    private resuming?: ReturnType<typeof setTimeout>;
    private readonly whenMoved = (event: MapEvent) => this.onExtentChanged(event);

    constructor(options: { fullExtent?: Opening | Extent }) {
      super(options as never);
      this._fullExtent = options.fullExtent;
    }

    /** Makes the engine's map. The own constructor does it. */
    protected open(opening: Opening, interactions: Interaction[]) {
      const { projection, extent, center, level, maxZoom, minZoom } = opening;
      const system = projection || 'EPSG:3857';
      this.spatialReference = Number.parseInt(system.split(':')[1] as string, 10);
      this.map = new EngineMap({
        controls: [],
        interactions,
        view: new View({
          projection: projectionWithin(system, extent),
          center: center || [0, 0],
          zoom: level ?? 6,
          maxZoom: maxZoom ?? MOST_ZOOM,
          minZoom: minZoom ?? LEAST_ZOOM,
        }),
      });
    }

    bindKeyEvent() {
      const viewport = this.viewport;
      viewport.addEventListener('keydown', event => this.onKeyDown(event.keyCode, event.shiftKey));
      viewport.addEventListener('keyup', event => this.onKeyUp(event.keyCode, event.shiftKey));
    }

    bindEvents() {
      const { map } = this;
      map.on('pointermove', event => isFirst(event) && this.onMouseMove(event));
      // The engine raises these two as well, but its types leave them out.
      map.on('pointerdown' as never, (event: MapBrowserEvent) => {
        if (isFirst(event)) this.onMouseDown(event);
      });
      map.on('pointerup' as never, (event: MapBrowserEvent) => {
        if (isFirst(event)) this.onMouseUp(event);
      });
      map.on('dblclick', event => this.onDblclick(event));
      map.on('moveend', this.whenMoved);
      map.on('change:size', event => this.onResize(event));
      map.getView().on('change:resolution', event => this.onResolutionChanged(event));
    }

    override onMouseMove(event: MapBrowserEvent) {
      // A finger drags something on the map then, and must not scroll the page.
      if (!this.draggpanFlag && !this.removeInteractionsFlag) event.preventDefault();
      super.onMouseMove(...pointerOf(event));
    }

    override onMouseDown(event: MapBrowserEvent) {
      // Only what can have the focus hears keys.
      this.viewport.tabIndex = 1;
      super.onMouseDown(...pointerOf(event));
    }

    override onMouseUp(event: MapBrowserEvent) {
      super.onMouseUp(...pointerOf(event));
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
      super.addLayer(layer);
      const drawn = layer.getLayer();
      // The engine refuses a layer that it shows already.
      if (drawn && !this.map.getLayers().getArray().includes(drawn)) this.map.addLayer(drawn);
      if ('map' in layer) layer.map ??= this;
      layer.init();
    }

    override removeLayer(layer?: ILayer | null) {
      if (!layer) return;
      layer.clear();
      super.removeLayer(layer);
      const drawn = layer.getLayer();
      if (drawn) this.map.removeLayer(drawn);
    }

    /** Gives a layer another place in the order of drawing. */
    moveLayer(layer: ILayer, index: number) {
      const place = this.layers.indexOf(layer);
      if (place < 0 || !(index >= 0 && index < this.layers.length)) return;
      this.layers.splice(place, 1);
      this.layers.splice(index, 0, layer);
      for (const [zIndex, each] of this.layers.entries()) each.setZIndex(zIndex);
    }

    private get viewport() {
      return this.map.getViewport() as HTMLElement;
    }

    getSrid() {
      return this.spatialReference;
    }

    getMapControl() {
      return this.map;
    }

    getExtent() {
      const [minx, miny, maxx, maxy] = this.map.getView().calculateExtent(this.map.getSize());
      return new Envelope({ minx, miny, maxx, maxy, spatialReference: this.spatialReference });
    }

    /** The upper left corner of the projection's extent. */
    getOrigin(): Coordinate {
      const [left, , , top] = this.map.getView().getProjection().getExtent() as Extent;
      return [left, top] as Coordinate;
    }

    getViewSize() {
      return this.map.getSize();
    }

    setViewSize(width: number, height: number) {
      this.map.setSize([width, height]);
    }

    getZoomLevel() {
      return this.map.getView().getZoom();
    }

    getResolution() {
      return this.map.getView().getResolution();
    }

    setResolution(resolution: number) {
      this.map.getView().setResolution(resolution);
    }

    setMaxZoom(zoom?: number) {
      this.map.getView().setMaxZoom(zoom || MOST_ZOOM);
    }

    getMaxZoom() {
      return this.map.getView().getMaxZoom();
    }

    setMinZoom(zoom?: number) {
      this.map.getView().setMinZoom(zoom || LEAST_ZOOM);
    }

    getMinZoom() {
      return this.map.getView().getMinZoom();
    }

    zoomIn() {
      this.zoomTo((this.getZoomLevel() as number) + 1);
    }

    zoomOut() {
      this.zoomTo((this.getZoomLevel() as number) - 1);
    }

    zoomTo(zoom: number) {
      this.map.getView().setZoom(zoom);
    }

    getCenter() {
      return this.map.getView().getCenter();
    }

    fullExtent() {
      const whole = this._fullExtent;
      if (!whole) return;
      const view = this.map.getView();
      if (Array.isArray(whole)) return view.fit(whole);
      if (whole.center) view.setCenter(whole.center);
      if (whole.level != null) view.setZoom(whole.level);
    }

    /**
     * Shows a geometry, unless it is empty, with a margin around it, in pixels: top, right, bottom, left.
     * @param atLevel whether only whole zoom levels will do
     * @param growth how much of its size is added on each side
     */
    pan(
      geometry?: Geometry | null,
      margins?: number[] | null,
      atLevel?: boolean | null,
      growth?: number | null,
    ) {
      const box = geometry?.envelope()?.expand(growth ?? 0);
      if (!box || !(box.minx <= box.maxx)) return;
      const extent = [box.minx, box.miny, box.maxx, box.maxy];
      const view = this.map.getView();
      const [width = 0, height = 0] = this.map.getSize() ?? [];
      const padding = margins ?? [10, 10, 10, 10];
      const [top = 0, right = 0, bottom = 0, left = 0] = padding;
      const room = [Math.max(width - left - right, 1), Math.max(height - top - bottom, 1)];
      const zoom = view.getZoomForResolution(view.getResolutionForExtent(extent, room)) ?? 0;
      // Rounding would otherwise make what fits exactly a level smaller.
      const level = Math.floor(zoom + 1e-9);
      const minResolution = atLevel === false ? 0 : view.getResolutionForZoom(level);
      view.fit(extent, { size: [width, height], padding, minResolution });
    }

    getPixelFromCoordinate(coordinate: Coordinate) {
      return this.map.getPixelFromCoordinate(coordinate);
    }

    getCoordinateFromPixel(pixel: Pixel) {
      return this.map.getCoordinateFromPixel(pixel);
    }

    /** Of the mouse over the map, by its name in CSS. */
    setCursor(cursor?: string) {
      this.viewport.style.cursor = cursor || 'pointer';
    }

    /** Saves what the map shows as a picture. Rejects when the browser refuses. */
    async export(name: string, type: string) {
      await savePicture(await pictureOf(this.map), name, type);
    }

    /** Saves what the map shows as a page. Rejects when the browser refuses. */
    async exportPDF(name: string) {
      await savePage(await pictureOf(this.map), name);
    }

    stopDragPan() {
      this.draggpanFlag = this.without(this.dragPan);
    }

    resumeDragPan() {
      if (this.removeInteractionsFlag) return;
      this.draggpanFlag = this.with(this.dragPan);
      this.setCursor('pointer');
    }

    stopDbClick() {
      clearTimeout(this.resuming);
      this.dbClickFlag = this.without(this.doubleClickZoom);
    }

    resumeDbClick() {
      if (this.removeInteractionsFlag) return;
      clearTimeout(this.resuming);
      this.resuming = setTimeout(() => {
        // All may have been taken off in the meantime.
        if (!this.removeInteractionsFlag) this.dbClickFlag = this.with(this.doubleClickZoom);
      }, CLICKS_ARE_OVER);
    }

    stopMouseWheelZoom() {
      this.mouseWheelZoomFlag = this.without(this.mouseWheelZoom);
    }

    resumeMouseWheelZoom() {
      if (!this.removeInteractionsFlag) this.mouseWheelZoomFlag = this.with(this.mouseWheelZoom);
    }

    /** Takes off everything that moves the map; nothing resumes alone until `resumeInteractions`. */
    removeInteractions() {
      for (const interaction of [...this.map.getInteractions().getArray()]) {
        this.map.removeInteraction(interaction);
        this.removed.push(interaction);
      }
      this.dbClickFlag = false;
      this.draggpanFlag = false;
      this.removeInteractionsFlag = true;
    }

    resumeInteractions() {
      this.dbClickFlag = true;
      this.draggpanFlag = true;
      this.removeInteractionsFlag = false;
      setTimeout(() => {
        if (this.removeInteractionsFlag) return;
        for (const interaction of this.removed.splice(0)) this.with(interaction);
      }, CLICKS_ARE_OVER);
    }

    private with(interaction: Interaction) {
      const shown = this.map.getInteractions().getArray();
      if (!shown.includes(interaction)) this.map.addInteraction(interaction);
      return true;
    }

    private without(interaction: Interaction) {
      this.map.removeInteraction(interaction);
      return false;
    }
  }
  return Backed as unknown as new (
    ...options: ConstructorParameters<Base>
  ) => InstanceType<Base> & Backed;
}

/** A second finger zooms; it presses nothing. */
const isFirst = ({ originalEvent }: MapBrowserEvent) =>
  (originalEvent as PointerEvent).isPrimary !== false;

export function pointerOf({ originalEvent, pixel, coordinate }: MapBrowserEvent): Pointer {
  const { button = 0 } = originalEvent as MouseEvent;
  const [[screenX = 0, screenY = 0], [mapX = 0, mapY = 0]] = [pixel, coordinate];
  return [button, false, screenX, screenY, mapX, mapY, false];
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
