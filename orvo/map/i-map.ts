import { interfaceOf } from '../core/interface-of';
import type { ILayer, Listener } from '../layers/layer';

/** Button, shift, place on the screen and on the map; the last flag says nothing. */
export type Pointer = [
  button: number,
  shift: boolean,
  screenX: number,
  screenY: number,
  mapX: number,
  mapY: number,
  flag: boolean,
];

/** The visible part of the map. */
export type Bounds = [left: number, top: number, right: number, bottom: number];

/** What the map asks of its current tool. */
export interface MapTool {
  /** Name of the cursor that goes with it. */
  cursor?: string;
  deactivate(): void;
  onMouseClick(...pointer: Pointer): void;
  onMouseMove(...pointer: Pointer): void;
  /** Few tools have it. */
  onMouseOver?(value: unknown): void;
  onMouseDown(...pointer: Pointer): void;
  onMouseUp(...pointer: Pointer): void;
  onDblclick(...pointer: Pointer): void;
  onKeyDown(keyCode: number, shift: boolean): void;
  onKeyUp(keyCode: number, shift: boolean): void;
  /**
   * Whether a press there drags something. A finger's press anywhere else is told when the finger is
   * lifted: until then it may move the map. A tool that doesn't say hears of every press at once.
   */
  drags?(screenX: number, screenY: number): boolean;
  /** A second finger has come, or the browser has taken the first: what it drags goes back. */
  undoDrag?(): void;
  /** Layers were emptied. Tools that work on elements have it. */
  onClearLayers?(layers: ILayer[]): void;
}

const eventNames = [
  ...['click', 'mousemove', 'mouseout', 'mouseover', 'mousedown', 'mouseup', 'drag', 'dblclick'],
  ...['extentchanged', 'resize', 'resolutionchanged', 'postrender', 'prerender', 'wheel'],
  ...['position3d', 'addlayer', 'removelayer', 'keydown', 'keyup'],
];

/** What a map with a drawing engine supplies. */
const MapOperations = interfaceOf(
  ...['init', 'getExtent', 'setCursor', 'getViewSize', 'setViewSize', 'getZoomLevel'],
  ...['getResolution', 'setResolution', 'getOrigin', 'moveLayer', 'fullExtent', 'zoomOut'],
  ...['zoomIn', 'zoomTo', 'setMaxZoom', 'getMaxZoom', 'setMinZoom', 'getMinZoom', 'pan', 'rotate'],
  ...['setCenter', 'getPixelFromCoordinate', 'getCoordinateFromPixel', 'export', 'dragPan'],
  ...['exportPDF', 'stopDragPan', 'resumeDragPan', 'stopDbClick', 'resumeDbClick'],
  ...['stopMouseWheelZoom', 'resumeMouseWheelZoom', 'addControl', 'getMapControl'],
  ...['removeInteractions', 'resumeInteractions', 'setClusterScatter', 'getSrid'],
);

/**
 * What every map has, whatever draws it: its layers, its current tool, and who listens to it. The tool
 * hears of everything first.
 */
export class IMap extends MapOperations {
  layers: ILayer[] = [];
  tool?: MapTool;
  cursor?: string;
  events: Record<string, Listener[]> = Object.fromEntries(eventNames.map(name => [name, []]));

  addLayer(layer: ILayer) {
    this.layers.push(layer);
    this.onAddLayer(layer);
  }

  removeLayer(layer: ILayer) {
    const place = this.layers.indexOf(layer);
    if (place < 0) return;
    this.layers.splice(place, 1);
    this.onRemoveLayer(layer);
  }

  getLayerCount(): number {
    return this.layers.length;
  }

  getLayer(index: number): ILayer | undefined {
    return this.layers[index];
  }

  /** The list itself, not a copy. */
  getLayers(): ILayer[] {
    return this.layers;
  }

  /** The first layer of that name or id; a number finds an id that is its text. */
  findLayer(key: string | number): ILayer | undefined {
    // biome-ignore lint/suspicious/noDoubleEquals: see above
    return this.layers.find(({ name, id }) => name == key || id == key);
  }

  /** A listener that is added twice is told twice. */
  on(name: string, listener: Listener) {
    this.events[name]?.push(listener);
  }

  un(name: string, listener: Listener) {
    const listeners = this.events[name];
    if (!listeners) return;
    // In place: the list may be walked right now.
    for (let place = listeners.length - 1; place >= 0; place--) {
      if (listeners[place] === listener) listeners.splice(place, 1);
    }
  }

  currentTool(tool?: MapTool) {
    if (tool === this.tool) return;
    this.tool?.deactivate();
    this.tool = tool;
    if (tool) this.cursor = tool.cursor;
  }

  /*
   * What happens on the map. Maps take their engine's event here, and hand these operations a `Pointer`,
   * `Bounds` or whatever else the listeners get.
   */

  onMouseClick(...pointer: unknown[]) {
    this.tool?.onMouseClick(...(pointer as Pointer));
    this.tell('click', ...pointer);
  }

  onMouseOver(value: unknown) {
    this.tool?.onMouseOver?.(value);
  }

  onMouseDown(...pointer: unknown[]) {
    this.tool?.onMouseDown(...(pointer as Pointer));
    this.tell('mousedown', ...pointer);
  }

  onMouseUp(...pointer: unknown[]) {
    this.tool?.onMouseUp(...(pointer as Pointer));
    this.tell('mouseup', ...pointer);
  }

  onMouseMove(...pointer: unknown[]) {
    this.tool?.onMouseMove(...(pointer as Pointer));
    this.tell('mousemove', ...pointer);
  }

  onKeyDown(keyCode: number, shift: boolean) {
    this.tool?.onKeyDown(keyCode, shift);
    this.tell('keydown', keyCode, shift);
  }

  onKeyUp(keyCode: number, shift: boolean) {
    this.tool?.onKeyUp(keyCode, shift);
    this.tell('keyup', keyCode, shift);
  }

  onDrag(...bounds: unknown[]) {
    this.tell('drag', ...bounds);
  }

  onExtentChanged(...bounds: unknown[]) {
    this.tell('extentchanged', ...bounds);
  }

  onDblclick(...pointer: unknown[]) {
    this.tool?.onDblclick(...(pointer as Pointer));
    this.tell('dblclick', ...pointer);
  }

  /** The new resolution, the one before, the zoom level. */
  onResolutionChanged(...resolutions: unknown[]) {
    this.tell('resolutionchanged', ...resolutions);
  }

  /** The new size and the one before. */
  onResize(...sizes: unknown[]) {
    this.tell('resize', ...sizes);
  }

  onPostRender(event: unknown) {
    this.tell('postrender', event);
  }

  onWheel(event: unknown) {
    this.tell('wheel', event);
  }

  onAddLayer(layer: ILayer) {
    this.tell('addlayer', layer);
  }

  onRemoveLayer(layer: ILayer) {
    this.tell('removelayer', layer);
  }

  /** The list may change while it is walked: who comes in meanwhile is told, too. */
  protected tell(name: string, ...values: unknown[]) {
    const listeners = this.events[name] ?? [];
    for (let place = 0; place < listeners.length; place++) {
      Reflect.apply(listeners[place] as Listener, undefined, values);
    }
  }
}
