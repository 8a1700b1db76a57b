import { interfaceOf } from '../core/interface-of';
import type * as newer from './geometry-collection.ts';

const operations = interfaceOf(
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
) as typeof newer.GeometryCollection;

/** Names the operations of geometries that are made of parts. By itself it is no geometry. */
export class GeometryCollection extends operations {}
