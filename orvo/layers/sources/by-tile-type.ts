import { TileType } from '../layer-type';
import * as sources from './tile-sources';

/** The sources of layers that are made with a code of `TileType`. */
export const byTileType: Record<number, sources.Create> = {
  [TileType.XYZ]: sources.createFromXYZ,
  [TileType.WMS]: sources.createFromWMS,
  [TileType.WMTS]: sources.createFromWMTS,
  [TileType.BingMaps]: sources.createFromBingMaps,
  [TileType.BaiduMap]: sources.createFromBaiduMap,
  [TileType.Tianditu]: ({ url }) => sources.createTianditu({ url }),
  [TileType.OpenStreetMap]: sources.createFromOpenStreetMap,
  [TileType.ArcGisRest]: sources.createFromArcGISRest,
  [TileType.Google]: sources.createFromGoogle,
};

/** Those whose zoom limits heed the size of the tiles. */
export const sizedTypes: number[] = [TileType.XYZ];
