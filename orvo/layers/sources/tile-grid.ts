import type { Coordinate } from 'ol/coordinate';
import { type Extent, getTopLeft, getWidth } from 'ol/extent';
import type Projection from 'ol/proj/Projection';
import WMTSTileGrid from 'ol/tilegrid/WMTS';
import type { Envelope } from '../../geometry/envelope';
import { projectionWithin } from '../../map/engine-projections';

/** How a service cuts the world into tiles. */
export interface TileGridOptions {
  /** "EPSG:" and a code; EPSG:3857 when not given. */
  projection?: string;
  /** Of the projection, where the service's tiles start from another one than usual. */
  extent?: Extent | Envelope;
  /** Edge of a tile in pixels, or its width and height; 256 when not given. */
  tileSize?: number | [number, number];
  /** How many levels there are. */
  matrix?: number;
  /** In map units a pixel, for services whose levels don't halve them from one tile on. */
  resolutions?: number[];
  /** How many of the farthest levels the service leaves out. */
  levelShift?: number;
  /** The upper left corner of the first tile; that of the extent when not given. */
  origin?: Coordinate | 'undefined';
  /** Names of the levels, where these aren't the prefix and their number. */
  matrixIds?: string[];
  matrixPrefix?: string;
}

/** @param levels how many there are when the options don't say */
export function tileGrid(
  options: TileGridOptions,
  levels: number,
): { projection: Projection; tileGrid: WMTSTileGrid } {
  const { tileSize = 256, levelShift = 0, matrixPrefix = '', matrix = levels, origin } = options;
  const projection = projectionWithin(options.projection, extentOf(options.extent));
  const extent = projection.getExtent();
  const [width] = [tileSize].flat() as [number];
  const whole = getWidth(extent) / width / 2 ** levelShift;
  const resolutions =
    options.resolutions ?? Array.from({ length: matrix }, (_, level) => whole / 2 ** level);
  const length = Math.max(matrix, resolutions.length);
  const grid = new WMTSTileGrid({
    origin: !origin || origin === 'undefined' ? getTopLeft(extent) : origin,
    resolutions,
    matrixIds: options.matrixIds ?? Array.from({ length }, (_, level) => `${matrixPrefix}${level}`),
    tileSize,
  });
  return { projection, tileGrid: grid };
}

/** Services and hosts give boxes in either form. One without bounds counts as none. */
export function extentOf(extent?: Extent | Envelope | null): Extent | undefined {
  if (!extent || Array.isArray(extent)) return extent ?? undefined;
  const { minx, miny, maxx, maxy } = extent as Envelope;
  return minx <= maxx ? [minx, miny, maxx, maxy] : undefined;
}
