// Part by part: the library's own entry would bring all of it.

export { default as ArrayList } from 'jsts/java/util/ArrayList.js';
export { default as CGAlgorithmsDD } from 'jsts/org/locationtech/jts/algorithm/CGAlgorithmsDD.js';
export { default as ConvexHull } from 'jsts/org/locationtech/jts/algorithm/ConvexHull.js';
export { default as SimplePointInAreaLocator } from 'jsts/org/locationtech/jts/algorithm/locate/SimplePointInAreaLocator.js';
export { default as PointLocation } from 'jsts/org/locationtech/jts/algorithm/PointLocation.js';
export { default as Coordinate } from 'jsts/org/locationtech/jts/geom/Coordinate.js';
export { default as GeometryFactory } from 'jsts/org/locationtech/jts/geom/GeometryFactory.js';
export { default as Location } from 'jsts/org/locationtech/jts/geom/Location.js';
export { default as GeoJSONWriter } from 'jsts/org/locationtech/jts/io/GeoJSONWriter.js';
export { default as BufferOp } from 'jsts/org/locationtech/jts/operation/buffer/BufferOp.js';
export { default as IndexedFacetDistance } from 'jsts/org/locationtech/jts/operation/distance/IndexedFacetDistance.js';
export { default as OverlayOp } from 'jsts/org/locationtech/jts/operation/overlay/OverlayOp.js';
export { default as RelateOp } from 'jsts/org/locationtech/jts/operation/relate/RelateOp.js';
