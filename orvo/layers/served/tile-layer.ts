import Collection from 'ol/Collection';
import LayerGroup from 'ol/layer/Group';
import EngineTileLayer from 'ol/layer/Tile';
import { ITileLayer } from '../interfaces';
import { TileType } from '../layer-type';
import { byTileType, sizedTypes } from '../sources/by-tile-type';
import type { Source } from '../sources/source';
import { extentOf } from '../sources/tile-grid';
import { bySource, type TileSourceOptions } from '../sources/tile-sources';
import { type TiledLayerOptions, tiled } from './served';

type Options = ConstructorParameters<typeof ITileLayer>[0] &
  TiledLayerOptions &
  TileSourceOptions & {
    /** A code of `TileType`; without it, the layer is empty until `setSource`. */
    tileType?: number;
    /** For Tianditu: shown one above the other. */
    urls?: string[];
  };

/** Shows the tiles of a service. */
export class TileLayer extends tiled(ITileLayer) {
  private readonly levelShift?: number;

  constructor(options: Options = {}) {
    super(options);
    const { tileType = 0, tileSize = 256, levelShift } = options;
    this.levelShift = levelShift;
    this._layer = engineLayer(options);
    if (sizedTypes.includes(tileType)) this._tileSize = tileSize as number;
    this.showAsAsked();
  }

  /** Shows another service's tiles; kinds of sources without tiles change nothing. */
  override setSource(source: Source & TileSourceOptions) {
    source.levelShift = this.levelShift;
    const tiles = bySource[source.getSourceType() as number]?.(source);
    if (!tiles) return;
    if (this._layer instanceof LayerGroup) {
      this._layer.setLayers(new Collection([new EngineTileLayer({ source: tiles })]));
    } else {
      (this._layer as EngineTileLayer).setSource(tiles);
    }
  }

  /* Without a margin: a host finds the very level that it wrote. */

  get minZoom(): number | undefined {
    return this.zoomOf(this._layer?.getMaxResolution());
  }

  set minZoom(zoom: number) {
    this._layer?.setMaxResolution(this.resolutionOf(zoom) as number);
  }

  get maxZoom(): number | undefined {
    return this.zoomOf(this._layer?.getMinResolution());
  }

  set maxZoom(zoom: number) {
    this._layer?.setMinResolution(this.resolutionOf(zoom) as number);
  }
}

function engineLayer(options: Options) {
  const { tileType = 0, extent, urls = [] } = options;
  const sourceFor = byTileType[tileType];
  if (tileType === TileType.Tianditu) {
    return new LayerGroup({
      layers: urls.map(url => new EngineTileLayer({ source: sourceFor?.({ ...options, url }) })),
    });
  }
  const source = sourceFor?.(options);
  const isLimited = !source || tileType === TileType.ArcGisRest;
  return new EngineTileLayer({
    source,
    extent: isLimited ? extentOf(extent) : undefined,
    // Coarser pictures show until the finer ones are there.
    preload: tileType === TileType.BingMaps ? Number.POSITIVE_INFINITY : 0,
  });
}
