/** Geometries with a height, whose measures are metres. */

export { Cone } from './cone';
export { Cube } from './cube';
export { Cylinder } from './cylinder';
export { Ellipsoid } from './ellipsoid';
export { ExtrudedLine } from './extruded-line';
export { Pipeline } from './pipeline';
export { PolyHedron } from './poly-hedron';
export { Sphere } from './sphere';
export { Wall } from './wall';
