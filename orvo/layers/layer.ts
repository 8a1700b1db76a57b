import type EngineLayer from 'ol/layer/Base';
import { optional, record } from '../core/record';
import { SdkObject } from '../core/sdk-object';
import type { Graphic } from './graphic';
import type { GraphicSelectionSet } from './graphic-selection-set';

export type Listener = (...args: never[]) => unknown;

/** What a layer tells of; the order is that of its table. */
const eventNames = [
  ...['click', 'mouseout', 'mouseover', 'mousedown', 'mouseup', 'dblclick', 'visible', 'opacity'],
];

/** Made before all other fields: assigning those tells listeners. */
class Listening extends SdkObject {
  events: Record<string, Listener[]>;

  constructor(options?: object) {
    super(options);
    this.events = Object.fromEntries(eventNames.map(name => [name, []]));
  }
}

/**
 * What every layer has, whatever draws it: name, place in the drawing order, visibility, listeners.
 * The operations that do nothing here are supplied by the kinds of layers.
 */
export class ILayer extends record(Listening, {
  name: optional<string>(),
  id: optional<string | number>(),
  opacity: optional<number>(),
  visible: optional<boolean>(),
  zIndex: optional<number>(),
}) {
  declare _minZoom?: number;
  declare _maxZoom?: number;

  /** The map calls it once the layer is on it. */
  init() {
    if (this._minZoom !== undefined) this.setMinZoom(this._minZoom);
    if (this._maxZoom !== undefined) this.setMaxZoom(this._maxZoom);
  }

  /** The map calls it once the layer is off it. */
  leave() {}

  setSource(_source?: object) {}

  getLayerId() {
    return this.id;
  }

  getZIndex() {
    return this.zIndex;
  }

  setZIndex(zIndex: number) {
    this.zIndex = zIndex;
  }

  getLayerName() {
    return this.name;
  }

  /** A code of `LayerType`. */
  getLayerType(): number | undefined {
    return undefined;
  }

  /** What the layer draws at a pixel of the map. */
  hitTest(_x: number, _y: number): Graphic | null | undefined {
    return undefined;
  }

  hitTestList(_x: number, _y: number): GraphicSelectionSet | Graphic[] | undefined {
    return undefined;
  }

  select(_graphic: Graphic) {}

  unSelect(_graphic: Graphic) {}

  /** Drops what the layer shows; the map calls it when the layer is removed. */
  clear(_fast?: boolean) {}

  /** How far the layer draws its content from its place, in pixels. */
  getOffset(): [x: number, y: number] | undefined {
    return undefined;
  }

  /** The engine's layer, which the map shows. */
  getLayer(): EngineLayer | undefined {
    return undefined;
  }

  setVisible(visible: boolean) {
    this.visible = visible;
  }

  setOpacity(opacity: number) {
    this.opacity = opacity;
  }

  setMinZoom(_zoom: number) {}

  setMaxZoom(_zoom: number) {}

  getMinZoom(): number | undefined {
    return undefined;
  }

  getMaxZoom(): number | undefined {
    return undefined;
  }

  on(name: string, listener: Listener) {
    const listeners = this.events[name];
    if (listeners && !listeners.includes(listener)) listeners.push(listener);
  }

  un(name: string, listener: Listener) {
    const listeners = this.events[name];
    const place = listeners?.indexOf(listener) ?? -1;
    if (place >= 0) listeners?.splice(place, 1);
  }

  onVisible(layer: ILayer, visible: boolean) {
    this.tell('visible', layer, visible);
  }

  onOpacity(layer: ILayer, opacity: number) {
    this.tell('opacity', layer, opacity);
  }

  onMouseOver(...values: unknown[]) {
    this.tell('mouseover', ...values);
  }

  onMouseOut(...values: unknown[]) {
    this.tell('mouseout', ...values);
  }

  private tell(name: string, ...values: unknown[]) {
    for (const listener of this.events[name] ?? []) Reflect.apply(listener, undefined, values);
  }
}
