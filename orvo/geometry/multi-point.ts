/*
 * Keeps a set of points in a single list that can be edited either as geometries or as points. The
 * point operations hand over to the member operations, so both views see the same order and the
 * same objects. Measures and output forms read that list directly.
 */
import type { MultiPoint as GeoJsonMultiPoint } from 'geojson';
import { withOperations } from '../core/mix';
import { typeTag } from '../core/type-tag';
import type { Coordinates } from './coordinates';
import type { Envelope } from './envelope';
import type { GeometryOptions } from './geometry';
import { GeometryCollection } from './geometry-collection';
import { GeometryType } from './geometry-type';
import { MemberList } from './member-list';
import type { Point } from './point';
import { PointCollection } from './point-collection';
import { extentOf } from './point-list';

const $type = typeTag('MultiPoint');

/** A set of points. */
export class MultiPoint extends withOperations(
  GeometryCollection,
  PointCollection,
  MemberList<Point>,
) {
  constructor(options?: GeometryOptions) {
    super(options);
    this.$type = $type;
    // Each set needs a list of its own before a member can be added.
    this.geometries = [];
  }

  override getGeometryType(): number {
    return GeometryType.MultiPoint;
  }

  /**
   * Hands out the list itself, not a copy, so changes to it change the set.
   */
  getParts(): Point[] {
    return this.geometries;
  }

  override addPoint(point: Point) {
    this.addGeometry(point);
  }

  /**
   * Follows splice: an index past the end appends, and a negative one counts from the end.
   */
  override insertPoint(index: number, point: Point) {
    this.insertGeometry(index, point);
  }

  /**
   * Looks for the very object; another point at the same place isn't taken out.
   */
  override removePoint(point: Point) {
    this.removeGeometry(point);
  }

  /**
   * Puts a new list in place, so a list fetched earlier through getParts keeps its points.
   */
  override removeAllPoint() {
    this.removeAll();
  }

  override getPointCount(): number {
    return this.numGeometries();
  }

  override getPoint(index: number): Point | undefined {
    return this.geometries[index];
  }

  override indexOfPoint(point: Point): number {
    return this.indexOf(point);
  }

  override isPointEmpty(): boolean {
    return this.geometries.length === 0;
  }

  override copy(): MultiPoint {
    const copy = new MultiPoint({ spatialReference: this.spatialReference });
    // The points are copied as well, so moving one in the copy leaves this set as it is.
    copy.geometries = this.geometries.map(point => point.copy());
    return copy;
  }

  override setSpatialReference(code?: number) {
    this.spatialReference = code;
    // The members are changed in place, which also shows in other geometries that hold the same
    // points.
    for (const point of this.geometries) point.setSpatialReference(code);
  }

  override offset(delta: Partial<Coordinates>) {
    for (const point of this.geometries) point.offset(delta);
  }

  override envelope(): Envelope {
    // A set without points gives the empty box, not null.
    return extentOf(this.geometries, this.spatialReference);
  }

  override asWkt(digits?: number): string {
    return `multipoint${this.points2WKT(this.geometries, digits)}`;
  }

  override asGeoJson(digits?: number): GeoJsonMultiPoint {
    return { type: 'MultiPoint', coordinates: this.getPointsArray(this.geometries, digits) };
  }
}
