import type { MultiPoint as GeoJsonMultiPoint } from 'geojson';
import { lastBase, withOperations } from '../core/mix';
import { typeTag } from '../core/type-tag';
import { Geometry, type GeometryOptions } from './geometry';
import { GeometryType } from './geometry-type';
import { PointLine } from './lines/point-line';
import type { Point } from './point';
import { PointCollection } from './point-collection';

const $type = typeTag('MultiPoint');

/** A set of points. They are kept like those of a line, but equal ones may follow one another. */
export class MultiPoint extends withOperations(Geometry, PointLine) {
  static readonly [lastBase] = PointCollection;

  constructor(options?: GeometryOptions) {
    super(options);
    this.$type = $type;
    this.points = [];
  }

  override getGeometryType(): number {
    return GeometryType.MultiPoint;
  }

  getParts(): Point[] {
    return this.points;
  }

  /** As the current build names it; readers of files fill geometries by it. */
  addGeometry(point: Point) {
    this.addPoint(point);
  }

  override normalize() {}

  /** The points keep their spatial reference; the set's own isn't copied. */
  override copy(): MultiPoint {
    const copy = new MultiPoint();
    copy.points = this.points.map(point => point.copy());
    return copy;
  }

  override setSpatialReference(code?: number) {
    this.spatialReference = code;
    for (const point of this.points) point.setSpatialReference(code);
  }

  override asWkt(digits?: number): string {
    return `multipoint${this.points2WKT(this.points, digits)}`;
  }

  override asGeoJson(digits?: number): GeoJsonMultiPoint {
    return { type: 'MultiPoint', coordinates: this.getPointsArray(this.points, digits) };
  }
}
