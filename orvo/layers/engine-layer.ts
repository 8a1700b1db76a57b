import type { FeatureLike } from 'ol/Feature';
import type EngineLayer from 'ol/layer/Base';
import type EngineMap from 'ol/Map';
import { zoomMargin } from '../core/differences';
import { lastBase } from '../core/mix';
import type { Class } from '../core/sdk-object';
import type { ILayer, Listener } from './layer';

/** As much of the map as a layer needs. */
export interface LayerMap {
  map: EngineMap;
  /** EPSG code of the coordinates. */
  getSrid(): number;
  on(name: string, listener: Listener): void;
  un(name: string, listener: Listener): void;
}

/** What layers that the engine draws share. */
export interface EngineBacked {
  /** The engine's layer; absent until the layer's constructor has made it. */
  _layer?: EngineLayer;
  /** The same for hosts. */
  layer?: EngineLayer;
  /** Edge of the layer's tiles in pixels, where it isn't 256: larger ones show more at each level. */
  _tileSize?: number;
  /** The map that shows the layer. */
  map?: LayerMap | null;
  _visible: boolean;
  _opacity: number;
  _zIndex: number;
  /** What the own constructor does last: gives the engine's layer its values, or the defaults. */
  showAsAsked(): void;
  /** In map units a pixel; nothing without a map. */
  resolutionOf(zoom: number): number | undefined;
  zoomOf(resolution?: number): number | undefined;
  /** What the layer draws at a pixel of the map, the uppermost first; `most` are enough. */
  featuresAt(x: number, y: number, most?: number): FeatureLike[];
  /** Whether a feature is still on the layer: the engine also finds what left since it last drew. */
  holds(feature: FeatureLike): boolean;
}

const USUAL_TILE = 256;

/**
 * A kind of layer that the engine draws: visibility, opacity, place in the order and zoom limits reach
 * the engine's layer, and can be had before there is one.
 */
/* @__NO_SIDE_EFFECTS__ */
export function engineBacked<Base extends Class<ILayer>>(
  Base: Base,
): new (
  ...options: ConstructorParameters<Base>
) => InstanceType<Base> & EngineBacked {
  class Backed extends (Base as Class<ILayer>) {
    static readonly [lastBase] = Base;
    declare _layer?: EngineLayer;
    declare _tileSize?: number;
    declare map?: LayerMap | null;
    declare _visible?: boolean;
    declare _opacity?: number;
    declare _zIndex?: number;

    get layer() {
      return this._layer;
    }

    set layer(layer: EngineLayer | undefined) {
      this._layer = layer;
    }

    // Loosely: a number and its text are the same.
    // biome-ignore-start lint/suspicious/noDoubleEquals: see above
    override get visible(): boolean | undefined {
      return this._visible;
    }

    override set visible(visible: boolean | undefined) {
      if (visible == this._visible) return;
      this._visible = visible;
      this._layer?.setVisible(Boolean(visible));
      this.onVisible(this, visible as boolean);
    }

    override get opacity(): number | undefined {
      return this._opacity;
    }

    override set opacity(opacity: number | undefined) {
      if (opacity == this._opacity) return;
      this._opacity = opacity;
      this._layer?.setOpacity(Number(opacity));
      this.onOpacity(this, opacity as number);
    }

    override get zIndex(): number | undefined {
      return this._zIndex;
    }

    override set zIndex(zIndex: number | undefined) {
      if (zIndex == this._zIndex) return;
      this._zIndex = zIndex;
      this._layer?.setZIndex(Number(zIndex));
    }
    // biome-ignore-end lint/suspicious/noDoubleEquals: see above

    showAsAsked() {
      this._visible ??= true;
      this._opacity ??= 1;
      this._zIndex ??= 0;
      this._layer?.setVisible(this._visible);
      this._layer?.setOpacity(this._opacity);
      this._layer?.setZIndex(this._zIndex);
    }

    override getLayer() {
      return this._layer;
    }

    featuresAt(x: number, y: number, most = Number.POSITIVE_INFINITY): FeatureLike[] {
      const found: FeatureLike[] = [];
      const layerFilter = (layer: unknown) => layer === this._layer;
      const isEnough = (feature: FeatureLike) => this.holds(feature) && found.push(feature) >= most;
      this.map?.map.forEachFeatureAtPixel([x, y], isEnough, { layerFilter });
      return found;
    }

    holds(_feature: FeatureLike) {
      return true;
    }

    override setMinZoom(zoom: number) {
      this._minZoom = zoom;
      const resolution = this.resolutionOf(zoom);
      if (resolution !== undefined) {
        this._layer?.setMaxResolution(resolution + marginOn(this.map));
      }
    }

    override setMaxZoom(zoom: number) {
      this._maxZoom = zoom;
      const resolution = this.resolutionOf(zoom);
      if (resolution !== undefined) this._layer?.setMinResolution(resolution);
    }

    override getMinZoom() {
      const farthest = this._layer?.getMaxResolution() ?? Number.NaN;
      return this.zoomOf(farthest - marginOn(this.map));
    }

    override getMaxZoom() {
      return this.zoomOf(this._layer?.getMinResolution());
    }

    resolutionOf(zoom: number) {
      const resolution = this.map?.map.getView().getResolutionForZoom(zoom);
      return resolution && resolution / ((this._tileSize ?? USUAL_TILE) / USUAL_TILE);
    }

    zoomOf(resolution = Number.NaN) {
      const zoom = this.map?.map.getView().getZoomForResolution(resolution);
      if (zoom === undefined) return undefined;
      return zoom < 0 ? 0 : zoom - levelsAhead(this._tileSize);
    }
  }
  return Backed as never;
}

/** The margin of the zoom limits in map units a pixel, which may be degrees. */
function marginOn(map?: LayerMap | null): number {
  return zoomMargin / (map?.map.getView().getProjection().getMetersPerUnit() ?? 1);
}

/** How many levels sooner tiles of a size show what those of the usual size do. */
function levelsAhead(tileSize = USUAL_TILE): number {
  const ratio = tileSize / USUAL_TILE;
  if (ratio % 2 === 0) return ratio / 2;
  return 0.5 % ratio === 0 ? -0.5 / ratio : 0;
}
