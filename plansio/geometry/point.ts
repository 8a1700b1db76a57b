/*
 * Stores one place and keeps its cached envelope, if there is one, in step with it. Projecting,
 * moving and rotating compute new coordinates and then go through `setX` and `setY`, which update
 * the envelope. NaN in x or y stands for an empty point, and the arithmetic here carries it along.
 */
import { HasInterface, MarkInterface } from '../frame/marks.ts';
import { RotateCoordinates } from '../frame/math.ts';
import type { BoundingBox } from './bounding-box.ts';
import type { Extent } from './extent.ts';
import { Geometry, ReferencesMatch, type SpatialReference } from './geometry.ts';
import { interfaces } from './interfaces.ts';
import { kinds } from './kinds.ts';

/** A place with optional z and m, which are stored whatever the coordinate type. */
export class Point extends Geometry {
  private x: number;
  private y: number;
  private z = 0;
  private m = 0;

  /**
   * Without arguments the point is empty, not at (0, 0).
   */
  constructor(x = Number.NaN, y = Number.NaN, envelope?: BoundingBox | null) {
    super(envelope);
    this.x = x;
    this.y = y;
  }

  get kind() {
    return kinds.ePoint;
  }

  getIsEmpty(): boolean {
    return Number.isNaN(this.x) || Number.isNaN(this.y);
  }

  override Project(target: SpatialReference | null): void {
    if (!this.needsProjection(target)) return;
    const coordinates = [this.x, this.y, this.z];
    // The projection works on a copy in the array. If it fails, the point keeps its coordinates
    // and its reference.
    if (!target.Project(coordinates, this.reference!)) return;
    this.setX(coordinates[0]);
    this.setY(coordinates[1]);
    this.setZ(coordinates[2]);
    // The point gets its own copy of the reference, set only after the coordinates belong to it.
    this.setSpatialReference(target.Clone());
  }

  override Empty(): void {
    super.Empty();
    this.x = Number.NaN;
    this.y = Number.NaN;
    this.z = 0;
    this.m = 0;
  }

  override Offset(dx: number, dy: number): void {
    // Moving an empty point leaves it empty, since NaN plus a number is NaN.
    this.setX(this.x + dx);
    this.setY(this.y + dy);
  }

  override Rotate(cx: number, cy: number, angle: number): void {
    const xy = [this.x, this.y];
    // The result is written back into `xy`.
    RotateCoordinates(cx, cy, angle, xy);
    this.setX(xy[0]);
    this.setY(xy[1]);
  }

  extend(extent: Extent): void {
    extent.add(this.x, this.y);
  }

  definition(): readonly number[] {
    return [this.x, this.y];
  }

  /** Only the place is compared, not z and m. */
  protected override matches(other: unknown, withReference: boolean): boolean {
    // NaN equals nothing, so two empty points don't match here.
    return (
      HasInterface(other, interfaces.IPoint) &&
      other.x === this.x &&
      other.y === this.y &&
      (!withReference || ReferencesMatch(this.reference, other.reference))
    );
  }

  getX(): number {
    return this.x;
  }

  /** Keeps the cached envelope in step, as `setY` does. */
  setX(x: number): void {
    this.x = x;
    // A point's box has no width, so both sides move to the same x.
    this.envelope?.setLeft(x);
    this.envelope?.setRight(x);
  }

  getY(): number {
    return this.y;
  }

  setY(y: number): void {
    this.y = y;
    this.envelope?.setTop(y);
    this.envelope?.setBottom(y);
  }

  getZ(): number {
    return this.z;
  }

  /**
   * The envelope is untouched, as it follows x and y only.
   */
  setZ(z: number): void {
    this.z = z;
  }

  getM(): number {
    return this.m;
  }

  setM(m: number): void {
    this.m = m;
  }

  /** The copy has no m, and the coordinate type of a new point. */
  Clone(): Point {
    // The envelope isn't handed to the copy's constructor.
    const copy = new Point(this.x, this.y);
    copy.z = this.z;
    return this.copyCommonTo(copy);
  }
}

MarkInterface(Point.prototype, interfaces.IPoint);
