import type { MultiPoint as GeoJsonMultiPoint } from 'geojson';
import { withOperations } from '../core/mix';
import { typeTag } from '../core/type-tag';
import type { Envelope } from './envelope';
import { Geometry, type GeometryOptions } from './geometry';
import { GeometryType } from './geometry-type';
import type { Point } from './point';
import { PointCollection } from './point-collection';
import { extentOf, removeItem } from './point-list';

const $type = typeTag('MultiPoint');

/** A set of points. */
export class MultiPoint extends withOperations(Geometry, PointCollection) {
  points: Point[];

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

  override addPoint(point: Point) {
    this.points.push(point);
  }

  override insertPoint(index: number, point: Point) {
    this.points.splice(index, 0, point);
  }

  override removePoint(point: Point) {
    removeItem(this.points, point);
  }

  override removeAllPoint() {
    this.points = [];
  }

  override getPointCount(): number {
    return this.points.length;
  }

  override getPoint(index: number): Point | undefined {
    return this.points[index];
  }

  override indexOfPoint(point: Point): number {
    return this.points.indexOf(point);
  }

  override isPointEmpty(): boolean {
    return this.points.length === 0;
  }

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

  override envelope(): Envelope {
    return extentOf(this.points, this.spatialReference);
  }

  override asWkt(digits?: number): string {
    return `multipoint${this.points2WKT(this.points, digits)}`;
  }

  override asGeoJson(digits?: number): GeoJsonMultiPoint {
    return { type: 'MultiPoint', coordinates: this.getPointsArray(this.points, digits) };
  }
}
