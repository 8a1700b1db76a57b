/*
 * Models a straight piece of line by its two end points and answers questions about length,
 * direction, cuts and nearest places. Queries that start from a distance go through QueryPoint,
 * which chooses the end to measure from and applies the extension style; sub-curves, tangents and
 * normals are then built on the point it gives. QueryPointAndDistance goes the other way, from a
 * place to a distance. Missing ends are allowed: queries then give null, and length and angle give
 * 0.
 */
import { MarkInterface } from '../frame/marks.ts';
import { QUARTER_TURN } from '../frame/math.ts';
import type { BoundingBox } from '../geometry/bounding-box.ts';
import {
  type AtDistance,
  type Curve,
  ExtensionStyle,
  type LineAtDistance,
  type NearestTo,
  Segment,
} from '../geometry/curve.ts';
import type { Extent } from '../geometry/extent.ts';
import { interfaces } from '../geometry/interfaces.ts';
import { kinds } from '../geometry/kinds.ts';
import { Point } from '../geometry/point.ts';
import {
  CalculateLineAngle,
  DistancePointToPoint,
  MovePointByAngleDistance,
} from '../relations/segments.ts';

/** A straight segment between two points, which it shares with whoever gave them. */
export class Beeline extends Segment implements Curve {
  private start: Point | null = null;
  private end: Point | null = null;

  constructor(start?: Point | null, end?: Point | null, envelope?: BoundingBox | null) {
    super();
    this.setStartPoint(start ?? null);
    this.setEndPoint(end ?? null);
    this.envelope = envelope ?? null;
  }

  get kind() {
    return kinds.eBeeline;
  }

  protected override parts(): Point[] {
    return [this.start, this.end].filter(point => !!point);
  }

  /**
   * Unlike parts(), this keeps a missing end as null, so the position still tells start from end.
   * The record writer puts an empty point there, and a record holds two points in either case.
   */
  definition(): readonly (Point | null)[] {
    return [this.start, this.end];
  }

  getIsEmpty(): boolean {
    return !this.start || !this.end || this.start.getIsEmpty() || this.end.getIsEmpty();
  }

  override Empty(): void {
    // Only the references are dropped. The points themselves stay as they are for others that hold
    // them.
    super.Empty();
    this.start = null;
    this.end = null;
  }

  extend(extent: Extent): void {
    for (const point of this.parts()) point.extend(extent);
  }

  getStartPoint(): Point | null {
    return this.start;
  }

  setStartPoint(point: Point | null): void {
    this.start = point;
    this.adopt(point);
  }

  getEndPoint(): Point | null {
    return this.end;
  }

  setEndPoint(point: Point | null): void {
    this.end = point;
    this.adopt(point);
  }

  getMidPoint(): Point | null {
    if (!this.start || !this.end) return null;
    const middle = pointBetween(this.start, this.end, 0.5);
    middle.setSpatialReference(this.reference);
    return middle;
  }

  getIsClosed(): boolean {
    return !!this.start?.Equals(this.end);
  }

  getLength(): number {
    return this.start && this.end ? DistancePointToPoint(this.start, this.end) : 0;
  }

  /** Direction from the start to the end point. */
  getAngle(): number {
    return this.QueryStartPointAngle(true);
  }

  ReverseOrientation(): void {
    // The two point objects change places and neither is moved, so others that share them notice
    // nothing.
    [this.start, this.end] = [this.end, this.start];
  }

  QueryStartPointAngle(forward: boolean): number {
    // This 0 can't be told from a true direction of 0, so check for missing ends first where that
    // matters.
    if (!this.start || !this.end) return 0;
    return forward
      ? CalculateLineAngle(this.start, this.end)
      : CalculateLineAngle(this.end, this.start);
  }

  QueryEndPointAngle(forward: boolean): number {
    // A straight line has one direction along its whole length, so both ends give the same angle.
    return this.QueryStartPointAngle(forward);
  }

  /** At an end the answer is the segment's own point. */
  QueryPoint(...[distance, asRatio, fromStart, style, withReference]: AtDistance): Point | null {
    const [near, far] = fromStart ? [this.start, this.end] : [this.end, this.start];
    if (!near || !far) return null;
    const length = this.getLength();
    // A ratio is turned into a length first: 0.25 on a segment of length 8 gives 2.
    const along = asRatio ? distance * length : distance;
    const stays = style === ExtensionStyle.eNone;
    let point: Point;
    // Without extension, a distance outside the segment stops at the nearer end. On a length of
    // 10, a distance of 12 gives the far point under eNone and a place 2 beyond it under another
    // style; -3 gives the near point or a place 3 before it.
    if (along === 0 || (along < 0 && stays)) point = near;
    else if (along === length || (along > length && stays)) point = far;
    else point = MovePointByAngleDistance(near, CalculateLineAngle(near, far), along);
    return this.answer(point, withReference);
  }

  QuerySubCurve(
    ...[distance, asRatio, fromStart, style, withReference]: AtDistance
  ): Beeline | null {
    const point = this.QueryPoint(distance, asRatio, fromStart, style, false);
    if (!point) return null;
    // The point may be the segment's own end, as QueryPoint gives that without copying.
    point.setSpatialReference(this.reference);
    const near = fromStart ? this.start : this.end;
    // The piece keeps the segment's direction. From (0,0) to (10,0), a distance of 3 from the end
    // gives the point (7,0); runsOn is false, so the piece runs from (7,0) to (10,0). A negative
    // distance from the start is likewise turned round.
    const runsOn = distance >= 0 === fromStart;
    const piece = runsOn ? new Beeline(near, point) : new Beeline(point, near);
    return this.answer(piece, withReference);
  }

  QueryTangent(
    ...[distance, length, asRatio, fromStart, style, withReference]: LineAtDistance
  ): Beeline | null {
    const point = this.QueryPoint(distance, asRatio, fromStart, style, false);
    // The angle runs from start to end even when the distance is measured from the end. lineFrom
    // clones the point, so the result doesn't share an end with this segment.
    return this.answer(point && lineFrom(point, this.getAngle(), length), withReference);
  }

  QueryNormal(
    ...[distance, length, asRatio, fromStart, style, withReference]: LineAtDistance
  ): Beeline | null {
    const point = this.QueryPoint(distance, asRatio, fromStart, style, false);
    const angle = this.getAngle() + QUARTER_TURN;
    return this.answer(point && lineFrom(point, angle, length), withReference);
  }

  QueryPointAndDistance(
    ...[point, style, extendAtStart, extendAtEnd, withReference, out]: NearestTo
  ): Point | null {
    const { start, end } = this;
    if (!start || !end) return null;
    const dx = end.getX() - start.getX();
    const dy = end.getY() - start.getY();
    const ahead = (point.getX() - start.getX()) * dx + (point.getY() - start.getY()) * dy;
    const extended = style !== ExtensionStyle.eNone;
    // The projection as a fraction of the segment. When both ends coincide this is 0/0, and the
    // NaN becomes 0, so the foot is the start point.
    let ratio = ahead / (dx * dx + dy * dy) || 0;
    // Each end is limited separately, and the two flags count only when the style allows
    // extension. For (0,0) to (10,0) and the point (12,5) the ratio is 120/100 = 1.2: limited to 1
    // the foot is (10,0), extended at the end it is (12,0).
    if (!extended || !extendAtStart) ratio = Math.max(ratio, 0);
    if (!extended || !extendAtEnd) ratio = Math.min(ratio, 1);
    const foot = pointBetween(start, end, ratio);
    // Negative when the foot lies before the start. When null is returned above, out keeps its old
    // values.
    out[0] = ratio * this.getLength();
    out[1] = DistancePointToPoint(point, foot);
    return this.answer(foot, withReference);
  }

  QueryNodes(): Point[] {
    return this.parts();
  }

  QuerySegments(): Beeline[] {
    return [this];
  }

  Clone(): Beeline {
    return this.copyCommonTo(new Beeline(this.start?.Clone(), this.end?.Clone()));
  }
}

MarkInterface(Beeline.prototype, interfaces.IBeeline);

/** The segment of the given length that leaves a copy of the point in a direction. */
export function lineFrom(point: Point, angle: number, length: number): Beeline {
  const end = MovePointByAngleDistance(point, angle, length);
  end.setSpatialReference(point.getSpatialReference());
  return new Beeline(point.Clone(), end);
}

/** The point at a fraction of the way from a to b, exact at both ends. */
export function pointBetween(a: Point, b: Point, ratio: number): Point {
  // Weighting both points gives exactly b at ratio 1, where a + (b - a) * ratio could be off by
  // rounding. Ratios outside 0 to 1 run on along the line, which QueryPointAndDistance relies on.
  return new Point(
    a.getX() * (1 - ratio) + b.getX() * ratio,
    a.getY() * (1 - ratio) + b.getY() * ratio,
  );
}
