import { TileType } from '../layer-type';
import { byTileType as usual } from './by-tile-type.ts';
import * as sources from './tile-sources';

type Options = sources.TileSourceOptions & {
  /** What an ArcGIS server is asked. */
  params?: Record<string, unknown>;
};

/** More services may be drawn again in the next worlds, and none is asked more than the host says. */
export const byTileType: Record<number, sources.Create> = {
  ...usual,
  [TileType.WMS]: createFromWMS,
  [TileType.BingMaps]: options => sources.createFromBingMaps(options, options.wrapX),
  [TileType.Tianditu]: options => sources.createTianditu(options, options.wrapX),
  [TileType.ArcGisRest]: (options: Options) => sources.arcGisSource(options, options.params),
  [TileType.Google]: options => sources.createFromGoogle(options, options.wrapX),
};

export const sizedTypes: number[] = [TileType.XYZ, TileType.WMS, TileType.WMTS];

function createFromWMS(options: sources.TileSourceOptions) {
  const { version, wrapX } = options;
  return sources.wmsSource(options, version ? { VERSION: version } : {}, { levels: 43, wrapX });
}
