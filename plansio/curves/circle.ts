/*
 * Describes a disc by centre and radius, gives its bounding box and turns its edge into points. A
 * radius that isn't above 0, or a missing or empty centre, makes it empty. Changing the reference
 * has to convert the radius as well as the centre, and in that order.
 */
import { MarkInterface } from '../frame/marks.ts';
import type { BoundingBox } from '../geometry/bounding-box.ts';
import type { Extent } from '../geometry/extent.ts';
import { Geometry, type SpatialReference } from '../geometry/geometry.ts';
import { interfaces } from '../geometry/interfaces.ts';
import { kinds } from '../geometry/kinds.ts';
import { Point } from '../geometry/point.ts';
import { projectRadii } from './radii.ts';

/** A full disc: an area, not a curve. */
export class Circle extends Geometry {
  private center: Point | null = null;
  private radius: number;

  /**
   * A radius left out is NaN, which counts as empty until setRadius gives a positive one.
   */
  constructor(center?: Point | null, radius = Number.NaN, envelope?: BoundingBox | null) {
    super();
    this.setCenterPoint(center ?? null);
    this.radius = radius;
    this.envelope = envelope ?? null;
  }

  get kind() {
    return kinds.eCircle;
  }

  protected override parts(): Point[] {
    return this.center ? [this.center] : [];
  }

  definition(): readonly (Point | number | null)[] {
    // The centre comes before the radius because the reader of figures takes all points first and
    // then the numbers.
    return [this.center, this.radius];
  }

  getIsEmpty(): boolean {
    // Written as a negation so that NaN is caught along with 0 and negative values; radius <= 0
    // would be false for NaN.
    return !(this.radius > 0) || !this.center || this.center.getIsEmpty();
  }

  override Empty(): void {
    super.Empty();
    this.center = null;
    this.radius = 0;
  }

  override Project(target: SpatialReference | null): void {
    if (!this.needsProjection(target)) return;
    if (this.center) {
      // Must run before super.Project, while centre and reference still belong to the old system.
      // Two radii are expected, so 0 fills the second place and its result is dropped.
      [this.radius] = projectRadii(this.center, [this.radius, 0], this.reference!, target);
    }
    super.Project(target);
  }

  extend(extent: Extent): void {
    // Needs a centre. Two opposite corners suffice: centre (5,5) and radius 2 add (3,3) and (7,7).
    const [x, y] = [this.center!.getX(), this.center!.getY()];
    extent.add(x - this.radius, y - this.radius);
    extent.add(x + this.radius, y + this.radius);
  }

  getCenterPoint(): Point | null {
    return this.center;
  }

  setCenterPoint(center: Point | null): void {
    this.center = center;
    this.adopt(center);
  }

  getRadius(): number {
    return this.radius;
  }

  setRadius(radius: number): void {
    this.radius = radius;
  }

  /** The points at whole degrees, counter-clockwise from +x; the first is not repeated. */
  QueryNodes(): Point[] {
    const { center, radius } = this;
    if (!center) return [];
    // The index is the degree: 90 becomes half of pi, so a radius of 2 around (0,0) gives about
    // (0,2). The last node is at 359 degrees.
    return Array.from({ length: 360 }, (_, degrees) => {
      const angle = (degrees * Math.PI) / 180;
      const node = new Point(
        center.getX() + Math.cos(angle) * radius,
        center.getY() + Math.sin(angle) * radius,
      );
      return this.answer(node, true);
    });
  }

  Clone(): Circle {
    return this.copyCommonTo(new Circle(this.center?.Clone(), this.radius));
  }
}

MarkInterface(Circle.prototype, interfaces.ICircle);
