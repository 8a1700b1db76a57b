import { Geometry } from './geometry';

/**
 * Names the operations of geometries that are made of parts. It travels as a plain geometry; in the
 * older build it is none, so derived classes name `Geometry` as well.
 */
export class GeometryCollection extends Geometry {
  numGeometries(): number {
    return 0;
  }

  geometryN(_index: number): Geometry | null | undefined {
    return null;
  }

  addGeometry(_geometry: Geometry) {}
  insertGeometry(_index: number, _geometry: Geometry) {}
  removeGeometry(_geometry: Geometry) {}
  removeAllGeometry() {}

  indexOfGeometry(_geometry: Geometry): number | undefined {
    return undefined;
  }

  isGeometryEmpty(): boolean | undefined {
    return undefined;
  }

  getGeometryCount(): number | undefined {
    return undefined;
  }

  getGeometry(_index: number): Geometry | undefined {
    return undefined;
  }
}
