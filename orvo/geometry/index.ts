/** Geometries, and the vectors and matrices that move them. */

export * from './areas';
export { Envelope } from './envelope';
export { Geometry } from './geometry';
export { GeometryBag } from './geometry-bag';
export { GeometryCollection } from './geometry-collection';
export { GeometryType } from './geometry-type';
export { LengthConvertor } from './length-convertor';
export * from './lines';
export { MultiPoint } from './multi-point';
export { Point } from './point';
export { PointCollection } from './point-collection';
export * from './solids';
export { EnumSpatialReference } from './spatial-reference';
export * from './transforms';
