import type { LineString, MultiPoint } from 'geojson';
import { lastBase, withOperations } from '../../core/mix';
import type { Envelope } from '../envelope';
import type { GeometryOptions } from '../geometry';
import type { Point } from '../point';
import { PointCollection } from '../point-collection';
import { extentOf, lengthOf, removeItem, withoutRepeats } from '../point-list';
import { Curve } from './curve';

/** Base of the curves that hold their points in one list; hosts don't see it. */
export class PointLine extends withOperations(Curve, PointCollection) {
  static readonly [lastBase] = PointCollection;

  /** The very points that were added; options don't bring any. */
  points: Point[];

  constructor(options?: GeometryOptions) {
    super(options);
    this.points = [];
  }

  override startPoint(): Point | null | undefined {
    return this.points[0] ?? null;
  }

  override length(): number {
    return lengthOf(this.points);
  }

  override addPoint(point: Point | Point[]) {
    // The list may be our own, which grows meanwhile.
    for (const added of Array.isArray(point) ? [...point] : [point]) this.points.push(added);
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

  indexOf(point: Point): number {
    return this.points.indexOf(point);
  }

  override indexOfPoint(point: Point): number {
    return this.indexOf(point);
  }

  override isPointEmpty(): boolean {
    return this.points.length === 0;
  }

  /** Drops neighbouring duplicates. */
  override normalize() {
    this.points = withoutRepeats(this.points);
  }

  override envelope(): Envelope | null {
    return extentOf(this.points, this.spatialReference);
  }

  /** A line without points has none. */
  override asWkt(digits?: number): string | undefined {
    return this.points.length ? `linestring${this.points2WKT(this.points, digits)}` : undefined;
  }

  override asGeoJson(digits?: number): LineString | MultiPoint {
    return { type: 'LineString', coordinates: this.getPointsArray(this.points, digits) };
  }

  /** Gives a new line copies of the points, as they stand. */
  protected copyInto<Line extends PointLine>(line: Line): Line {
    line.spatialReference = this.spatialReference;
    line.points = this.points.map(point => point.copy());
    return line;
  }
}
