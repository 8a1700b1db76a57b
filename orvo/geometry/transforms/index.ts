/** The vectors and matrices that move geometries. */

export { Matrix4 } from './matrix4';
export { Quaternion } from './quaternion';
export { Transform } from './transform';
export { Vector3 } from './vector3';
