/** Flat geometries that have an area. */

export { Circle } from './circle';
export { Ellipse } from './ellipse';
export { MultiPolygon } from './multi-polygon';
export { MultiSurface } from './multi-surface';
export { Polygon } from './polygon';
export { Square } from './square';
export { Surface } from './surface';
