import type Control from 'ol/control/Control';
import ScaleLine from 'ol/control/ScaleLine';
import type { Extent } from 'ol/extent';
import type Interaction from 'ol/interaction/Interaction';
import type MapBrowserEvent from 'ol/MapBrowserEvent';
import type MapEvent from 'ol/MapEvent';
import { removeItem } from '../geometry/point-list';
import { boundsOf, engineBackedMap } from './engine-backed-map';
import { pointerOf } from './gestures';
import { IMap } from './i-map';
import { clusterScatter } from './scatter';
import type { Opening } from './view';

export interface MapOptions {
  /** A place with a zoom level, or the part of the world to show. */
  defaultExtent?: Opening | Extent | null;
  /** What `fullExtent` goes back to, in the same form. */
  fullExtent?: Opening | Extent;
  /** For a map that opens on an extent: its system, that system's extent, and the zoom levels. */
  srid?: number;
  extent?: Extent;
  maxZoom?: number | null;
  minZoom?: number | null;
}

/** The map in the host's page. Its engine's map is the field `map`. */
export class SdkMap extends engineBackedMap(IMap) {
  mode: 0 | 1;
  defaultExtent?: Extent;
  interactions: Interaction[];
  select = clusterScatter();
  tempControl: Control[] = [];
  clusterScatterFlag = false;

  constructor(options: MapOptions = {}) {
    super(options);
    const { defaultExtent, srid } = options;
    const opening = placeOf(defaultExtent);
    this.mode = opening ? 0 : 1;
    if (!opening && Array.isArray(defaultExtent)) this.defaultExtent = defaultExtent;
    const { maxZoom, minZoom, extent } = options;
    this.open(opening ?? { projection: `EPSG:${srid || 3857}`, maxZoom, minZoom, extent }, [
      this.dragPan,
      this.mouseWheelZoom,
      this.doubleClickZoom,
      this.pinchZoom,
      this.keyboardPan,
    ]);
    this.interactions = this.map.getInteractions().getArray();
    this.map.setSize([innerWidth, innerHeight]);
  }

  /** Shows the map in the page's element of that id. */
  init({ targetId }: { targetId: string }) {
    this.map.setTarget(targetId);
    // The engine tells it only of a size that changes, not of one as large as the window.
    this.map.getView().setViewportSize(this.map.getSize());
    for (const control of this.tempControl) this.map.addControl(control);
    const { defaultExtent } = this;
    if (defaultExtent) this.fit(defaultExtent, () => this.map.getView().fit(defaultExtent));
    this.bindKeyEvent();
    this.bindEvents();
    // By then the page has laid out the element.
    setTimeout(() => this.map.updateSize(), 200);
  }

  /** Controls come onto the map with `init`. */
  addControl(control: Control) {
    this.tempControl.push(control);
  }

  addScaleLineControl(className: string) {
    this.map.addControl(new ScaleLine({ className }));
  }

  override bindEvents() {
    super.bindEvents();
    this.map.on('click', event => this.onMouseClick(event));
    this.map.on('pointerdrag', event => this.onDrag(event));
    this.map.on('postrender', event => this.onPostRender(event));
  }

  override onMouseClick(event: MapBrowserEvent) {
    super.onMouseClick(...pointerOf(event));
  }

  override onDblclick(event: MapBrowserEvent) {
    super.onDblclick(...pointerOf(event));
  }

  override onDrag(event: MapEvent) {
    super.onDrag(...boundsOf(event));
  }

  setCenter({ x, y }: { x: number; y: number }) {
    this.map.getView().setCenter([x, y]);
  }

  rotate(degrees: number) {
    this.map.getView().animate({ rotation: ((degrees % 360) * Math.PI) / 180 });
  }

  /** Whether picking a cluster shows its members. */
  setClusterScatter(on: boolean) {
    if (on === this.clusterScatterFlag) return;
    this.clusterScatterFlag = on;
    if (on) return this.map.getInteractions().insertAt(0, this.select);
    this.map.removeInteraction(this.select);
    removeItem(this.removed, this.select);
  }
}

/** A map opens around a place when it is told one, or a level; else it fits an extent. */
const placeOf = (opening?: Opening | Extent | null): Opening | undefined =>
  opening && !Array.isArray(opening) && (opening.center || opening.level) ? opening : undefined;
