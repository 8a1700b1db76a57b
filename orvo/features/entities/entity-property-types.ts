const codes = {
  GeometryBegin: 100,
  Geometry: 101,
  Point: 102,
  LineString: 103,
  Polygon: 104,
  MultiPoint: 105,
  MultiLineString: 106,
  MultiPolygon: 107,
  GeometryCollection: 108,
  Lseg: 109,
  Box: 110,
  Path: 111,
  Circle: 112,
  Shape: 181,
  Geocoder: 182,
  GeometryEnd: 200,

  RasterBegin: 200,
  DEM: 201,
  DOM: 202,
  RasterEnd: 300,

  ModelBegin: 300,
  DAE: 310,
  FileDAE: 311,
  BinaryDAE: 312,
  OBJ: 320,
  FileOBJ: 321,
  BinaryOBJ: 322,
  GLTF: 330,
  ModelEnd: 400,

  ElementBegin: 400,
  SimpleElement: 401,
  ElementEnd: 500,

  TileBegin: 500,
  MapTile: 501,
  VectorTile: 502,
  TerrainTile: 503,
  ModelTile: 504,
  ObliqueTile: 505,
  TileEnd: 600,
} as const;

/** Tells whether a data-type code lies in a range, whose bounds stay outside. */
const between = (begin: number, end: number) => (code?: number) =>
  code !== undefined && code > begin && code < end;

/** The data-type codes of fields that hold more than plain values. */
export const GEntityPropertyTypes = {
  ...codes,
  isPrimitiveType: between(-1, codes.GeometryBegin),
  isGeometryType: between(codes.GeometryBegin, codes.GeometryEnd),
  isModelType: between(codes.ModelBegin, codes.ModelEnd),
  isElementType: between(codes.ElementBegin, codes.ElementEnd),
};
