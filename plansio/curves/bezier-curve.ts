/*
 * Holds four control points and works out places, directions and splits of a cubic curve from a
 * parameter t between 0 and 1. Questions about distance are handed to inherited helpers that work
 * on samples, while t-based methods use the control points directly. Those t-based methods need
 * all four points to be present, which they don't check themselves. Pieces made by splitting use
 * the original end points, not copies.
 */
import { MarkInterface } from '../frame/marks.ts';
import { BezierFlatness, NormalizeAngle, QUARTER_TURN } from '../frame/math.ts';
import type { BoundingBox } from '../geometry/bounding-box.ts';
import type { AtDistance, LineAtDistance, NearestTo } from '../geometry/curve.ts';
import { interfaces } from '../geometry/interfaces.ts';
import { kinds } from '../geometry/kinds.ts';
import { Point } from '../geometry/point.ts';
import { pointBetween } from './beeline.ts';
import { CurvedSegment, type Samples } from './curved-segment.ts';

type MaybePoint = Point | null;

/**
 * A cubic Bezier curve from its first to its fourth point. Its lengths are those of the line
 * through 101 curve points, and a place at a distance is the nearest of these points.
 */
export class BezierCurve extends CurvedSegment {
  /**
   * The slot is the point's role: first and last are the ends, the middle two shape the curve. A
   * missing point stays as null so that the others keep their places.
   */
  private points: [MaybePoint, MaybePoint, MaybePoint, MaybePoint] = [null, null, null, null];

  constructor(
    point1?: MaybePoint,
    point2?: MaybePoint,
    point3?: MaybePoint,
    point4?: MaybePoint,
    envelope?: BoundingBox | null,
  ) {
    super();
    const given = [point1, point2, point3, point4];
    // Going through setPoint adopts each point, and a point left out is stored as null rather than
    // undefined.
    for (const [index, point] of given.entries()) this.setPoint(index, point ?? null);
    this.envelope = envelope ?? null;
  }

  private setPoint(index: number, point: MaybePoint): void {
    this.points[index] = point;
    this.adopt(point);
  }

  get kind() {
    return kinds.eBezierCurve;
  }

  override parts(): Point[] {
    // Missing points are left out, so an index here needn't match the number of a control point.
    return this.points.filter(point => !!point);
  }

  definition(): readonly MaybePoint[] {
    // This is the live array with its nulls, not a copy. ReverseOrientation changes it in place.
    return this.points;
  }

  getIsEmpty(): boolean {
    // One missing or empty control point is enough, even if both ends are there.
    return this.points.some(point => !point || point.getIsEmpty());
  }

  override Empty(): void {
    super.Empty();
    // A new array is set, so one handed out earlier by definition() keeps its points.
    this.points = [null, null, null, null];
  }

  getPoint1(): MaybePoint {
    return this.points[0];
  }

  setPoint1(point: MaybePoint): void {
    this.setPoint(0, point);
  }

  getPoint2(): MaybePoint {
    return this.points[1];
  }

  setPoint2(point: MaybePoint): void {
    this.setPoint(1, point);
  }

  getPoint3(): MaybePoint {
    return this.points[2];
  }

  setPoint3(point: MaybePoint): void {
    this.setPoint(2, point);
  }

  getPoint4(): MaybePoint {
    return this.points[3];
  }

  setPoint4(point: MaybePoint): void {
    this.setPoint(3, point);
  }

  getStartPoint(): MaybePoint {
    return this.getPoint1();
  }

  setStartPoint(point: MaybePoint): void {
    this.setPoint1(point);
  }

  getEndPoint(): MaybePoint {
    return this.getPoint4();
  }

  setEndPoint(point: MaybePoint): void {
    this.setPoint4(point);
  }

  getIsClosed(): boolean {
    return !!this.points[0]?.Equals(this.points[3]);
  }

  ReverseOrientation(): void {
    // Reversing the control points keeps the shape and runs it backwards: the old place at t is
    // now at 1 - t.
    this.points.reverse();
  }

  /** Whether the curve runs along a straight line. */
  getIsBeeline(): boolean {
    // The coordinates go in as x1, y1, x2, y2 and so on, which supposes four points. The
    // comparison has no tolerance.
    return BezierFlatness(...this.parts().flatMap(point => [point.getX(), point.getY()])) === 0;
  }

  QueryInterpolationPoint(t: number): Point {
    // The cast checks nothing: a null among the points throws at getX.
    const [p1, p2, p3, p4] = this.points as Point[];
    const s = 1 - t;
    // The weights add up to 1. At t = 0.5 they are 1/8, 3/8, 3/8 and 1/8, so x values of 0, 0, 10
    // and 10 give 5. At t = 0 only the first point counts, at t = 1 only the last.
    const [w1, w2, w3, w4] = [s * s * s, 3 * s * s * t, 3 * s * t * t, t * t * t];
    const point = new Point(
      w1 * p1.getX() + w2 * p2.getX() + w3 * p3.getX() + w4 * p4.getX(),
      w1 * p1.getY() + w2 * p2.getY() + w3 * p3.getY() + w4 * p4.getY(),
    );
    point.setSpatialReference(this.reference);
    return point;
  }

  /** Direction of travel; 0 where the curve stands still, as at an end that two points share. */
  QueryTangentAngle(t: number): number {
    const [p1, p2, p3, p4] = this.points as Point[];
    const s = 1 - t;
    // The derivative without its common factor 3, which doesn't change the angle. For (0,0),
    // (0,10), (10,10), (10,0) at t = 0.5 it gives 5 in x and 0 in y, so the direction is 0.
    const slope = (at: (point: Point) => number) =>
      s * s * (at(p2) - at(p1)) + 2 * s * t * (at(p3) - at(p2)) + t * t * (at(p4) - at(p3));
    return NormalizeAngle(
      Math.atan2(
        slope(point => point.getY()),
        slope(point => point.getX()),
      ),
    );
  }

  protected angleAt(t: number): number {
    return this.QueryTangentAngle(t);
  }

  CalcuateBezierLength(samples: Samples): number {
    return this.ruler(samples).length;
  }

  /** The parameter of the sample nearest to a distance from the start, -1 beyond the last one. */
  QueryTParameter(samples: Samples, distance: number): number {
    return this.ruler(samples).parameterAt(distance);
  }

  /** The two pieces share the point between them, and the ends with this curve. */
  SplitAt(t: number, withReference: boolean): [BezierCurve, BezierCurve] {
    const between = (a: Point, b: Point) => {
      const point = pointBetween(a, b, t);
      point.setSpatialReference(this.reference);
      return point;
    };
    const [p1, p2, p3, p4] = this.points as Point[];
    // Repeated interpolation at the same t yields the new control points. With x values 0, 0, 10,
    // 10 and t = 0.5, the first round gives 0, 5, 10 and the second 2.5, 7.5; the pieces are then
    // 0, 0, 2.5, 5 and 5, 7.5, 10, 10.
    const [q12, q23, q34] = [between(p1, p2), between(p2, p3), between(p3, p4)];
    const [q123, q234] = [between(q12, q23), between(q23, q34)];
    // Taken from the formula rather than from q123 and q234, so the joint is exactly the place
    // that QueryInterpolationPoint gives for t, without a difference in rounding.
    const middle = this.QueryInterpolationPoint(t);
    return [
      this.answer(new BezierCurve(p1, q12, q123, middle), withReference),
      this.answer(new BezierCurve(middle, q234, q34, p4), withReference),
    ];
  }

  protected split(t: number): [BezierCurve, BezierCurve] {
    return this.SplitAt(t, false);
  }

  /** The nearest of the points that cut the curve into so many pieces. */
  QueryClosestPoint(pieces: number, point: Point, withReference: boolean): Point | null {
    // An incomplete curve can't be evaluated, so this check must come before the search.
    if (this.getIsEmpty()) return null;
    return this.answer(this.nearestOnCurve(point, pieces).point, withReference);
  }

  /** As `QueryPointAndDistance`; `out` also receives the curve parameter, -1 on an extension. */
  QueryBezierPointAndDistance(
    pieces: number,
    ...[point, style, extendAtStart, extendAtEnd, withReference, out]: NearestTo
  ): Point | null {
    const nearest = this.nearestTo(pieces, point, style, extendAtStart, extendAtEnd);
    if (!nearest) return null;
    // The ?? keeps a parameter of 0, the start of the curve; || would turn it into -1 and report
    // an extension.
    [out[0], out[1], out[2]] = [nearest.along, nearest.distance, nearest.t ?? -1];
    return this.answer(nearest.point, withReference);
  }

  QueryBezierPoint(samples: Samples, ...at: AtDistance): Point | null {
    return this.pointBy(samples, ...at);
  }

  QueryBezierSubCurve(samples: Samples, ...at: AtDistance) {
    return this.pieceBy(samples, ...at);
  }

  QueryBezierTangent(samples: Samples, ...at: LineAtDistance) {
    // Tangent and normal differ only in the angle passed here: no turn, or a quarter turn.
    return this.lineBy(samples, 0, ...at);
  }

  QueryBezierNormal(samples: Samples, ...at: LineAtDistance) {
    return this.lineBy(samples, QUARTER_TURN, ...at);
  }

  Clone(): BezierCurve {
    // Mapping without filtering keeps each point in its slot. A missing one becomes undefined,
    // which the constructor stores as null.
    const [p1, p2, p3, p4] = this.points.map(point => point?.Clone());
    return this.copyCommonTo(new BezierCurve(p1, p2, p3, p4));
  }
}

MarkInterface(BezierCurve.prototype, interfaces.IBezierCurve);
