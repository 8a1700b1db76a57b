import { NormalizeAngle } from '../frame/math.ts';
import type { Geometry } from '../geometry/geometry.ts';
import { Point } from '../geometry/point.ts';
import { CurvedSegment } from './curved-segment.ts';

/** Half-axes of an ellipse, and the angle from +x to its own x axis. */
export type Ellipse = [radiusX: number, radiusY: number, rotation: number];

/**
 * A piece of an ellipse. Its angles are parameters of the ellipse, which on a circle are the
 * directions from the centre. A positive central angle runs counter-clockwise.
 */
export abstract class Arc extends CurvedSegment {
  protected center: Point | null = null;
  protected startAngle = Number.NaN;
  protected centralAngle = Number.NaN;

  abstract ellipse(): Ellipse;
  /** An arc of the same ellipse. */
  protected abstract withAngles(center: Point | null, start: number, central: number): Arc;
  /** Turns the arc about its centre. */
  protected abstract turn(angle: number): void;

  protected override parts(): Point[] {
    return this.center ? [this.center] : [];
  }

  getIsEmpty(): boolean {
    const [radiusX, radiusY, rotation] = this.ellipse();
    return (
      !this.center ||
      this.center.getIsEmpty() ||
      !(radiusX > 0 && radiusY > 0) ||
      !this.centralAngle ||
      Number.isNaN(this.startAngle + rotation)
    );
  }

  override Empty(): void {
    super.Empty();
    this.center = null;
    this.startAngle = 0;
    this.centralAngle = 0;
  }

  override Rotate(cx: number, cy: number, angle: number, turned?: Set<Geometry>): void {
    if (this.center) this.turn(angle);
    super.Rotate(cx, cy, angle, turned);
  }

  getCenterPoint(): Point | null {
    return this.center;
  }

  setCenterPoint(center: Point | null): void {
    this.center = center;
    this.adopt(center);
  }

  getStartAngle(): number {
    return this.startAngle;
  }

  setStartAngle(angle: number): void {
    this.startAngle = angle;
  }

  getCentralAngle(): number {
    return this.centralAngle;
  }

  setCentralAngle(angle: number): void {
    this.centralAngle = angle;
  }

  getStartPoint(): Point | null {
    return this.center && this.QueryInterpolationPoint(0);
  }

  /** Does nothing: the ends of an arc follow from its angles. */
  setStartPoint(): void {}

  getEndPoint(): Point | null {
    return this.center && this.QueryInterpolationPoint(1);
  }

  /** Does nothing, as `setStartPoint`. */
  setEndPoint(): void {}

  /** Only a full counter-clockwise turn counts as closed. */
  getIsClosed(): boolean {
    return this.centralAngle === 2 * Math.PI;
  }

  ReverseOrientation(): void {
    this.startAngle += this.centralAngle;
    this.centralAngle = -this.centralAngle;
  }

  /** The point of the whole ellipse at a parameter angle. */
  QueryThetaPoint(theta: number): Point {
    const [radiusX, radiusY, rotation] = this.ellipse();
    const u = radiusX * Math.cos(theta);
    const v = radiusY * Math.sin(theta);
    const point = new Point(
      this.center!.getX() + u * Math.cos(rotation) - v * Math.sin(rotation),
      this.center!.getY() + u * Math.sin(rotation) + v * Math.cos(rotation),
    );
    point.setSpatialReference(this.reference);
    return point;
  }

  QueryInterpolationPoint(t: number): Point {
    return this.QueryThetaPoint(this.startAngle + t * this.centralAngle);
  }

  /** Direction of travel at a point of the arc. */
  QueryTangentAngle(point: Point): number {
    const [radiusX, radiusY, rotation] = this.ellipse();
    const dx = point.getX() - this.center!.getX();
    const dy = point.getY() - this.center!.getY();
    // The place in the ellipse's own axes, each scaled by the other radius.
    const u = (dx * Math.cos(rotation) + dy * Math.sin(rotation)) * radiusY ** 2;
    const v = (dy * Math.cos(rotation) - dx * Math.sin(rotation)) * radiusX ** 2;
    const direction = this.centralAngle > 0 ? Math.atan2(u, -v) : Math.atan2(-u, v);
    return NormalizeAngle(direction + rotation);
  }

  protected angleAt(t: number): number {
    return this.QueryTangentAngle(this.QueryInterpolationPoint(t));
  }

  protected split(t: number): [Arc, Arc] {
    const before = t * this.centralAngle;
    const center = () => new Point(this.center!.getX(), this.center!.getY());
    return [
      this.withAngles(center(), this.startAngle, before),
      this.withAngles(center(), this.startAngle + before, this.centralAngle - before),
    ];
  }

  Clone(): Arc {
    const center = this.center?.Clone() ?? null;
    return this.copyCommonTo(this.withAngles(center, this.startAngle, this.centralAngle));
  }
}
