/*
 * Answers questions about a circular arc from its centre, radius, start angle and signed central
 * angle in radians, by formula instead of by sampled points. A positive central angle runs
 * counter-clockwise, a negative one clockwise. The inherited queries by distance go through the
 * ruler given here, which turns a distance into a share of the arc. A nearest-place query is
 * solved by the direction from the centre, and goes to the inherited search when that direction
 * misses the arc.
 */
import { MarkInterface } from '../frame/marks.ts';
import { IsAngleInSweep, NormalizeAngle } from '../frame/math.ts';
import type { BoundingBox } from '../geometry/bounding-box.ts';
import type { Extent } from '../geometry/extent.ts';
import type { SpatialReference } from '../geometry/geometry.ts';
import { interfaces } from '../geometry/interfaces.ts';
import { kinds } from '../geometry/kinds.ts';
import type { Point } from '../geometry/point.ts';
import { CalculateLineAngle, DistancePointToPoint } from '../relations/segments.ts';
import { Arc, type Ellipse } from './arc.ts';
import type { Nearest } from './curved-segment.ts';
import { projectRadii } from './radii.ts';
import type { Ruler } from './ruler.ts';

/** A piece of a circle, measured exactly. */
export class CircularArc extends Arc {
  private radius: number;

  constructor(
    center?: Point | null,
    radius = Number.NaN,
    startAngle = Number.NaN,
    centralAngle = Number.NaN,
    envelope?: BoundingBox | null,
  ) {
    super();
    this.setCenterPoint(center ?? null);
    this.radius = radius;
    this.startAngle = startAngle;
    this.centralAngle = centralAngle;
    this.envelope = envelope ?? null;
  }

  get kind() {
    return kinds.eCircularArc;
  }

  definition(): readonly (Point | number | null)[] {
    return [this.center, this.radius, this.startAngle, this.centralAngle];
  }

  ellipse(): Ellipse {
    return [this.radius, this.radius, 0];
  }

  protected withAngles(center: Point | null, start: number, central: number): CircularArc {
    return new CircularArc(center, this.radius, start, central);
  }

  /**
   * A circle has no axes of its own, so a rotation goes into the start angle and the sweep stays
   * the same.
   */
  protected turn(angle: number): void {
    this.startAngle += angle;
  }

  override Empty(): void {
    super.Empty();
    this.radius = 0;
  }

  /** The angles stay as they are. */
  override Project(target: SpatialReference | null): void {
    if (!this.needsProjection(target)) return;
    if (this.center) {
      // Converted before the inherited step, while centre and reference still describe the source
      // system. The 0 fills the second slot of the pair, whose result is dropped.
      [this.radius] = projectRadii(this.center, [this.radius, 0], this.reference!, target);
    }
    super.Project(target);
  }

  getRadius(): number {
    return this.radius;
  }

  setRadius(radius: number): void {
    this.radius = radius;
  }

  protected override ruler(): Ruler {
    // Equal distances on a circle are equal shares of the angle, so samples are not needed. Radius
    // 2 with a sweep of -π/2 gives length π, and distance π/2 lies at parameter 0.5.
    const length = Math.abs(this.centralAngle) * this.radius;
    return { length, parameterAt: distance => distance / length };
  }

  /** The place in the direction of the point from the centre, if the arc runs there. */
  protected override nearestTo(
    pieces: number,
    point: Point,
    ...extensions: [style: number, atStart: boolean, atEnd: boolean]
  ): Nearest | null {
    if (this.getIsEmpty()) return null;
    const { center, radius, startAngle, centralAngle } = this;
    const isForward = centralAngle > 0;
    const angle = point.Equals(center)
      ? startAngle // no direction leads there, so the start is as good as any
      : CalculateLineAngle(center!, point);
    if (!IsAngleInSweep(startAngle, startAngle + centralAngle, angle, isForward)) {
      return super.nearestTo(pieces, point, ...extensions);
    }
    const turned = NormalizeAngle(angle) - NormalizeAngle(startAngle);
    // A clockwise arc counts the turn the other way: from start π/2 to angle π/4 it is -π/4, which
    // at radius 1 becomes a distance of π/4.
    const along = NormalizeAngle(isForward ? turned : -turned) * radius;
    const place = this.QueryThetaPoint(angle);
    return { point: place, along, distance: DistancePointToPoint(point, place) };
  }

  /** Asked only for a point beside the arc, which is nearest to one of the ends. */
  protected override nearestOnCurve(point: Point): Nearest {
    const [start, end] = [this.getStartPoint()!, this.getEndPoint()!];
    const fromStart = DistancePointToPoint(point, start);
    const fromEnd = DistancePointToPoint(point, end);
    return fromStart < fromEnd
      ? { point: start, along: 0, distance: fromStart }
      : { point: end, along: this.getLength(), distance: fromEnd };
  }

  /** Both ends, and the outermost points of the circle that lie between them. */
  override extend(extent: Extent): void {
    this.getStartPoint()!.extend(extent);
    this.getEndPoint()!.extend(extent);
    const { startAngle, centralAngle, radius } = this;
    const [x, y] = [this.center!.getX(), this.center!.getY()];
    // The order goes counter-clockwise from angle 0, since the index is multiplied by a quarter
    // turn below. About (0, 0) with radius 2, a sweep from -π/4 to π/4 takes in angle 0 alone, so
    // the right side is 2 and not the √2 of the ends.
    const outermost = [
      [x + radius, y],
      [x, y + radius],
      [x - radius, y],
      [x, y - radius],
    ];
    for (const [quarter, place] of outermost.entries()) {
      const angle = (quarter * Math.PI) / 2;
      if (IsAngleInSweep(startAngle, startAngle + centralAngle, angle, centralAngle > 0)) {
        extent.add(place[0], place[1]);
      }
    }
  }
}

MarkInterface(CircularArc.prototype, interfaces.ICircularArc);
