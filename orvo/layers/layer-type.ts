import * as differences from '../core/differences';

/** Kinds of layers, as `getLayerType` answers them. */
export const LayerType = {
  None: 0,
  TileLayer: 1,
  VectorLayer: 2,
  FeatureLayer: 3,
  ElementLayer: 4,
  CanvasLayer: 5,
  HeatMapLayer: 6,
  ImageLayer: 7,
  ClusterLayer: 8,
  FeatureRenderLayer: 11,
  ElementLayer3D: 12,
  FeatureLayer3D: 13,
  VectorTileLayer: differences.vectorTileLayer,
  TerrainLayer: 30,
  ModelLayer: 31,
  BuildingLayer: 32,
  BIMLayer: 33,
  ContourLayer: 34,
  PipleLayer: 35,
  ParticleLayer: 36,
  GroupLayer: 99,
} as const;

/** Kinds of tile services: 1xx by a standard, 2xx of one provider, 3xx made by the SDK. */
export const TileType = {
  WMS: 101,
  WMTS: 102,
  WDMS: 103,
  XYZ: 104,
  Google: 201,
  BaiduMap: 202,
  BingMaps: 203,
  Tianditu: 204,
  SuperMap: 205,
  OpenStreetMap: 206,
  ArcGisRest: 207,
  PatternLayer: 301,
} as const;

export const ImageType = { ImageWMS: 701, ImageStatic: 702 } as const;
