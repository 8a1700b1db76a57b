import type { Coordinate } from 'ol/coordinate';
import { type Extent, getCenter } from 'ol/extent';
import type Interaction from 'ol/interaction/Interaction';
import EngineMap from 'ol/Map';
import type { Pixel } from 'ol/pixel';
import View from 'ol/View';
import type { Class } from '../core/sdk-object';
import { Envelope } from '../geometry/envelope';
import type { Geometry } from '../geometry/geometry';
import { projectionWithin } from './engine-projections';
import type { IMap } from './i-map';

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

/** How far a finger may wander that presses, in pixels. */
const WANDERING = 8;

const MOST_ZOOM = 15;
const LEAST_ZOOM = 2;

/** What part of the world a map shows, and how large: places, extents, zoom levels. */
/* @__NO_SIDE_EFFECTS__ */
export function withView(Base: Class<IMap>) {
  return class extends Base {
    declare spatialReference: number;
    _fullExtent?: Opening | Extent;
    /** The engine's. */
    declare map: EngineMap;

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
        moveTolerance: matchMedia('(any-pointer: coarse)').matches ? WANDERING : undefined,
        interactions,
        view: new View({
          projection: projectionWithin(system, extent),
          center: center || [0, 0],
          zoom: level ?? 6,
          maxZoom: maxZoom ?? MOST_ZOOM,
          minZoom: minZoom ?? LEAST_ZOOM,
        }),
      });
      // Browsers would flash the whole map at each tap.
      this.viewport.style.setProperty('-webkit-tap-highlight-color', 'transparent');
    }

    protected get viewport() {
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
      this.map.getView().setViewportSize([width, height]);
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
      if (Array.isArray(whole)) return this.fit(whole, () => view.fit(whole));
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
      const padding = margins ?? [10, 10, 10, 10];
      const [top = 0, right = 0, bottom = 0, left = 0] = padding;
      this.fit(extent, ([width, height]) => {
        const room = [Math.max(width - left - right, 1), Math.max(height - top - bottom, 1)];
        const zoom = view.getZoomForResolution(view.getResolutionForExtent(extent, room)) ?? 0;
        // Rounding would otherwise make what fits exactly a level smaller.
        const level = Math.floor(zoom + 1e-9);
        const minResolution = atLevel === false ? 0 : view.getResolutionForZoom(level);
        view.fit(extent, { size: [width, height], padding, minResolution });
      });
    }

    /**
     * Shows an extent. A hidden map has no size that it could fit into: it does so once it is seen, unless
     * it was moved elsewhere by then.
     */
    protected fit(extent: Extent, show: (size: [width: number, height: number]) => void) {
      const { map } = this;
      const [width = 0, height = 0] = map.getSize() ?? [];
      if (width && height) return show([width, height]);
      const view = map.getView();
      const place = () => `${view.getCenter()} ${view.getResolution()}`;
      view.setCenter(getCenter(extent));
      const left = place();
      map.once('change:size', () => {
        if (place() === left) this.fit(extent, show);
      });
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
  };
}
