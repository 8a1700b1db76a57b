import { interfaceOf } from '../core/interface-of';

/** Names the operations of geometries that are made of parts. By itself it is no geometry. */
export class GeometryCollection extends interfaceOf(
  'numGeometries',
  'geometryN',
  'addGeometry',
  'insertGeometry',
  'removeGeometry',
  'removeAllGeometry',
  'indexOfGeometry',
  'isGeometryEmpty',
  'getGeometryCount',
  'getGeometry',
) {}
