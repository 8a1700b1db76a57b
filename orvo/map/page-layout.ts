import type Collection from 'ol/Collection';
import type Interaction from 'ol/interaction/Interaction';
import PinchRotate from 'ol/interaction/PinchRotate';
import type MapBrowserEvent from 'ol/MapBrowserEvent';
import type RenderEvent from 'ol/render/Event';
import type { Geometry } from '../geometry/geometry';
import { engineBackedMap } from './engine-backed-map';
import { pointerOf } from './gestures';
import { IPageLayout } from './i-page-layout';
import { pictureOf } from './picture';
import type { Opening } from './view';

export interface PageLayoutOptions {
  defaultExtent?: Opening;
  /** What `fullExtent` goes back to. */
  fullExtent?: Opening;
}

const PIXELS_PER_INCH = 72;
const INCHES_PER_METRE = 39.3701;

/** The sheet on which a map is put together with title, legend and the like, and from which it is printed. */
export class PageLayout extends engineBackedMap(IPageLayout) {
  interactions: Collection<Interaction>;
  pinchRotate = new PinchRotate();

  constructor(options: PageLayoutOptions = {}) {
    super(options);
    const { level, maxZoom, minZoom, ...opening } = options.defaultExtent ?? {};
    // Here a zero stands for the default, too.
    const zooms = { level: level || null, maxZoom: maxZoom || null, minZoom: minZoom || null };
    this.open({ ...opening, ...zooms }, [
      this.dragPan,
      this.mouseWheelZoom,
      this.doubleClickZoom,
      this.pinchZoom,
      this.pinchRotate,
      this.keyboardPan,
    ]);
    this.interactions = this.map.getInteractions();
  }

  /** Shows the sheet in the page's element of that id. */
  init({ targetId }: { targetId: string }) {
    this.map.setTarget(targetId);
    this.map.updateSize();
    // They would be printed.
    this.map.getControls().clear();
    this.bindEvents();
    this.bindKeyEvent();
  }

  override bindEvents() {
    super.bindEvents();
    this.map.on('click', event => this.onClick(event));
    this.map.on('postcompose', event => this.onTick(event));
  }

  onClick(event: MapBrowserEvent) {
    this.onMouseClick(...pointerOf(event));
  }

  override onDblclick(event: MapBrowserEvent) {
    const pointer = pointerOf(event);
    this.tool?.onDblclick(...pointer);
    super.onDblclick(...pointer.slice(2, 6));
  }

  override onTick({ frameState }: RenderEvent) {
    super.onTick(frameState?.time);
  }

  /** Glides to a place. */
  setCenter({ x, y }: { x: number; y: number }) {
    this.map.getView().animate({ center: [x, y], duration: 100 });
  }

  /** Shows a geometry, as large as the margins let it be. */
  override pan(geometry: Geometry, padding?: number[]) {
    super.pan(geometry, padding, false);
  }

  /** How many metres of the map lie in one of the sheet. */
  override getScale() {
    const metresPerUnit = this.map.getView().getProjection().getMetersPerUnit() ?? 1;
    const metresPerPixel = (this.getResolution() ?? 0) * metresPerUnit;
    return Math.trunc(metresPerPixel * PIXELS_PER_INCH * INCHES_PER_METRE);
  }

  /** Hands over the sheet as a page element that holds its picture. Rejects when the browser refuses. */
  override async toHtml(callback: (sheet: HTMLElement) => void) {
    const sheet = document.createElement('div');
    sheet.append(await pictureOf(this.map));
    callback(sheet);
  }

  /** @param done runs once the picture is saved */
  override async export(name: string, type?: string | null, done?: () => void) {
    await super.export(name, type);
    done?.();
  }
}
