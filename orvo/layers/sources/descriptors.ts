import type { Coordinate } from 'ol/coordinate';
import type { Extent } from 'ol/extent';
import { optional, record } from '../../core/record';
import type { Envelope } from '../../geometry/envelope';
import { kind, Source } from './source';
import { SourceType } from './source-type';

/** Where a service's data lies, and in which form it comes. */
const service = {
  /** "EPSG:" and a code. */
  projection: optional<string>(),
  /** Names, joined by commas. */
  layers: optional<string>(),
  /** A media type. */
  format: optional<string>(),
};

/** The levels of a tile service, the farthest first. */
const levels = {
  /** How many there are. */
  matrix: optional<number>(),
  matrixIds: optional<string[]>(),
  matrixSet: optional<string>(),
  /** Stands before the number of a level. */
  matrixPrefix: optional<string>(),
  /** The upper left corner of the first tile. */
  origin: optional<Coordinate>(),
  /** In map units a pixel. */
  resolutions: optional<number[]>(),
};

const covered = { extent: optional<Extent | Envelope>() };

/* Tiles */

export class Tile extends kind(SourceType.Tile, record(Source, { url: optional<string>() })) {}

export class XYZ extends kind(SourceType.XYZ, record(Tile, { tileSize: optional<number>() })) {}

export class ArcGISRest extends kind(
  SourceType.ArcGISRest,
  record(XYZ, {
    format: optional<string>(),
    type: optional<string>(),
    transparent: optional<boolean>(),
  }),
) {}

export class Google extends kind(SourceType.Google, XYZ) {}

export class OSM extends kind(SourceType.OSM, XYZ) {}

export class SuperMap extends kind(SourceType.SuperMap, XYZ) {}

export class Tianditu extends kind(SourceType.Tianditu, XYZ) {}

export class TileImage extends kind(
  SourceType.TileImage,
  record(Tile, { crossOrigin: optional<string>() }),
) {}

export class WMTS extends kind(
  SourceType.WMTS,
  record(TileImage, {
    ...service,
    style: optional<string>(),
    ...levels,
    tileSize: optional<number>(),
  }),
) {}

export class TileWMS extends kind(
  SourceType.TileWMS,
  record(TileImage, {
    ...service,
    ...covered,
    tiled: optional<boolean>(),
    transition: 0,
    styles: '',
  }),
) {}

export class WDMS extends kind(
  SourceType.WDMS,
  record(TileImage, {
    ...service,
    ...covered,
    tiled: false,
    transition: 0,
    catalog: optional<string>(),
    styles: '',
  }),
) {}

/** `baiduType` chooses the form of the addresses. */
export class BaiduMap extends kind(
  SourceType.BaiduMap,
  record(TileImage, {
    matrix: levels.matrix,
    origin: levels.origin,
    baiduType: optional<number>(),
  }),
) {}

export class BingMaps extends kind(
  SourceType.BingMaps,
  record(TileImage, { matrix: levels.matrix, key: optional<string>() }),
) {}

/** `tileSize` is a number or a pair of width and height. */
export class VectorTile extends kind(
  SourceType.VectorTile,
  record(Tile, { ...service, ...levels, tileSize: optional<number | [number, number]>() }),
) {}

/** Buildings and the like, for views in three dimensions. */
export class Tile3D extends kind(
  SourceType.Tile3D,
  record(Tile, {
    maximumScreenSpaceError: optional<number>(),
    maximumOfLoadedTiles: optional<number>(),
    maximumMemoryUsage: optional<number>(),
  }),
) {}

/* Single pictures */

export class Image extends kind(
  SourceType.Image,
  record(Source, { url: optional<string>(), ...covered, crossOrigin: optional<string>() }),
) {}

export class ImageStatic extends kind(SourceType.ImageStatic, Image) {}

export class ImageWMS extends kind(
  SourceType.ImageWMS,
  record(Image, {
    layers: optional<string>(),
    tiled: optional<boolean>(),
    version: optional<string>(),
  }),
) {}

/* The ground */

export class Terrain extends kind(
  SourceType.Terrain,
  record(Source, {
    url: optional<string>(),
    requestVertexNormals: optional<boolean>(),
    requestWaterMask: optional<boolean>(),
  }),
) {}

export class Contour extends kind(SourceType.Contour, Source) {}

/* Services of features */

export class Vector extends kind(SourceType.Vector, Source) {}

/** `filter` says which features are wanted. */
export class WBMS extends kind(
  SourceType.WBMS,
  record(Vector, {
    token: optional<string>(),
    name: optional<string>(),
    url: optional<string>(),
    filter: optional<object>(),
  }),
) {}

export class WFS extends kind(
  SourceType.WFS,
  record(Vector, {
    token: optional<string>(),
    url: optional<string>(),
    name: optional<string>(),
    filter: optional<object>(),
  }),
) {}

export class WES extends kind(
  SourceType.WES,
  record(Vector, {
    token: optional<string>(),
    url: optional<string>(),
    filter: optional<object>(),
  }),
) {}
