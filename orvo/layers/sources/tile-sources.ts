import type ImageTile from 'ol/ImageTile';
import BingMaps from 'ol/source/BingMaps';
import OSM from 'ol/source/OSM';
import TileArcGISRest from 'ol/source/TileArcGISRest';
import TileImage from 'ol/source/TileImage';
import TileWMS from 'ol/source/TileWMS';
import WMTS from 'ol/source/WMTS';
import XYZ from 'ol/source/XYZ';
import type { LoadFunction, UrlFunction } from 'ol/Tile';
import TileGrid from 'ol/tilegrid/TileGrid';
import { SourceType } from './source-type';
import { type BaiduAddressOptions, baiduAddress } from './tile-addresses';
import { type TileGridOptions, tileGrid } from './tile-grid';

/** Where tiles come from. Each service reads what it needs. */
export interface TileSourceOptions extends TileGridOptions {
  /** Of the service, or a pattern of addresses; for Bing the name of the imagery. */
  url?: string;
  /** How pictures from elsewhere are asked for, as in HTML; null leaves it out. */
  crossOrigin?: string | null;
  /** Whether the map draws the tiles again in the next worlds to the left and right. */
  wrapX?: boolean;
  /** Makes the addresses of XYZ and Baidu tiles. */
  tileUrlFunction?: UrlFunction | BaiduAddressOptions['tileUrlFunction'];
  baiduType?: number;
  /** Names, joined by commas. */
  layers?: string;
  style?: string;
  styles?: string;
  format?: string;
  matrixSet?: string;
  /** Of WMS. */
  version?: string;
  tiled?: boolean;
  /** Which program answers: it is told of screens with finer pixels in its own way. */
  serverType?: 'carmentaserver' | 'geoserver' | 'mapserver' | 'qgis';
  /** How long a tile fades in, in milliseconds. */
  transition?: number;
  /** Changes the address of each WMS tile. */
  setImageUrl?(address: string): string;
  catalog?: string;
  /** By which Bing knows the host. */
  key?: string;
  /** Form of an answer by ArcGIS. */
  type?: string;
  transparent?: boolean;
}

export function createFromXYZ(options: TileSourceOptions) {
  const { url, wrapX = false, crossOrigin = '', tileUrlFunction } = options;
  const { projection, tileGrid: grid } = tileGrid(options, 43);
  const source = new XYZ({
    projection,
    tileGrid: grid,
    url: url?.replace('{-y}', '{y}'),
    wrapX,
    crossOrigin,
    tileUrlFunction: tileUrlFunction as UrlFunction,
  });
  if (url?.includes('{-y}')) {
    // The service counts rows from the south. The engine knows where that is only on grids of its own.
    const addressOf = source.getTileUrlFunction();
    source.setTileUrlFunction(([z = 0, x = 0, y = 0], ...others) => {
      const { maxY } = grid.getTileRangeForExtentAndZ(projection.getExtent(), z);
      return addressOf([z, x, maxY - y], ...others);
    });
  }
  return source;
}

export function createFromWMS(options: TileSourceOptions) {
  // Hosts read there which version is asked for.
  options.version ??= '1.1.0';
  const { version: VERSION, style, styles = '' } = options;
  return wmsSource(options, { VERSION, STYLES: style ?? styles });
}

function createFromWDMS(options: TileSourceOptions) {
  const { catalog: CATALOG, version: VERSION = '1.1.0', styles: STYLES = '' } = options;
  return wmsSource(options, { CATALOG, VERSION, STYLES });
}

/** @param others what the service is asked besides its layers */
export function wmsSource(
  options: TileSourceOptions,
  others: Record<string, string | undefined>,
  { levels = 21, wrapX = false } = {},
) {
  const { url, crossOrigin = '', serverType, transition, setImageUrl } = options;
  const { layers: LAYERS, tiled: TILED } = options;
  const load = (tile: ImageTile, address: string) => {
    (tile.getImage() as HTMLImageElement).src = setImageUrl?.(address) ?? address;
  };
  return new TileWMS({
    ...tileGrid(options, levels),
    url,
    crossOrigin,
    serverType,
    transition,
    wrapX,
    params: { LAYERS, TILED, ...others },
    tileLoadFunction: load as LoadFunction,
  });
}

export function createFromWMTS(options: TileSourceOptions) {
  const { url, layers, matrixSet, style, format = 'image/png' } = options;
  const { crossOrigin = 'anonymous', wrapX = false } = options;
  return new WMTS({
    // The service knows the levels by prefix and number, whatever else they are called.
    ...tileGrid({ ...options, matrixIds: undefined }, 18),
    url,
    layer: layers as string,
    matrixSet: matrixSet as string,
    style: style as string,
    format,
    crossOrigin,
    wrapX,
  });
}

export function createFromBingMaps({ url, key }: TileSourceOptions, wrapX = false) {
  return new BingMaps({ key: key as string, imagerySet: url as string, wrapX });
}

export function createFromBaiduMap(options: TileSourceOptions) {
  const { origin = [0, 0], matrix = 18, crossOrigin = '', wrapX = false } = options;
  return new TileImage({
    crossOrigin,
    wrapX,
    tileGrid: new TileGrid({
      origin: origin as number[],
      resolutions: Array.from({ length: matrix }, (_, level) => 2 ** (18 - level)),
    }),
    // The engine counts rows to the south.
    tileUrlFunction: ([z = 0, x = 0, y = 0]) =>
      baiduAddress(options as BaiduAddressOptions, x, -y - 1, z),
  });
}

export function createTianditu({ url, crossOrigin = '' }: TileSourceOptions, wrapX = false) {
  return new XYZ({ url: `${url}&x={x}&y={y}&l={z}`, crossOrigin, wrapX });
}

export const createFromOpenStreetMap = ({ url, crossOrigin }: TileSourceOptions) =>
  new OSM({ url, crossOrigin });

export function createFromArcGISRest(options: TileSourceOptions) {
  const { format: FORMAT = 'PNG32', type: F = 'IMAGE', transparent: TRANSPARENT = true } = options;
  return arcGisSource({ ...options, wrapX: false }, { FORMAT, F, TRANSPARENT });
}

/** @param params what the server is asked besides the place */
export function arcGisSource(options: TileSourceOptions, params: Record<string, unknown> = {}) {
  const { url, projection, crossOrigin = '', wrapX = false } = options;
  // The engine asks for some of it by itself, in small letters. The server would get both.
  const unasked = Object.keys(params).map(name => [name.toLowerCase(), undefined]);
  return new TileArcGISRest({
    url,
    projection,
    crossOrigin,
    wrapX,
    params: { ...Object.fromEntries(unasked), ...params },
  });
}

export const createFromGoogle = ({ url, crossOrigin = '' }: TileSourceOptions, wrapX = false) =>
  new XYZ({ url, crossOrigin, wrapX });

export type Create = (options: TileSourceOptions) => TileImage;

/** By code of `SourceType`. */
export const bySource: Record<number, Create> = {
  [SourceType.XYZ]: createFromXYZ,
  [SourceType.TileWMS]: createFromWMS,
  [SourceType.WDMS]: createFromWDMS,
  [SourceType.WMTS]: createFromWMTS,
  [SourceType.BingMaps]: createFromBingMaps,
  [SourceType.BaiduMap]: createFromBaiduMap,
  [SourceType.Tianditu]: createTianditu,
  [SourceType.OSM]: createFromOpenStreetMap,
  [SourceType.ArcGISRest]: createFromArcGISRest,
  [SourceType.Google]: createFromGoogle,
};
