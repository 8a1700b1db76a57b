/** Geometries that run along points. */

export { Curve } from './curve';
export { Line } from './line';
export { LineString } from './line-string';
export { LinearRing } from './linear-ring';
export { MultiCurve } from './multi-curve';
export { MultiLineString } from './multi-line-string';
export { Path } from './path';
export { PolyCurve } from './poly-curve';
export { Polyline } from './polyline';
export { Ring } from './ring';
export { Segment } from './segment';
