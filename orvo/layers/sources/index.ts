/** Where layers get their tiles, pictures and features from. */

export {
  ArcGISRest,
  BaiduMap,
  BingMaps,
  Contour,
  Google,
  Image,
  ImageStatic,
  ImageWMS,
  OSM,
  SuperMap,
  Terrain,
  Tianditu,
  Tile,
  TileImage,
  TileWMS,
  Vector,
  VectorTile,
  WBMS,
  WDMS,
  WES,
  WFS,
  WMTS,
  XYZ,
} from './descriptors';
export { Source } from './source';
export { SourceCreator } from './source-creator';
export { SourceType } from './source-type';
