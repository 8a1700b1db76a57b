import { MarkInterface } from '../frame/marks.ts';
import { IsAngleInSweep } from '../frame/math.ts';
import type { BoundingBox } from '../geometry/bounding-box.ts';
import type { Extent } from '../geometry/extent.ts';
import type { SpatialReference } from '../geometry/geometry.ts';
import { interfaces } from '../geometry/interfaces.ts';
import { kinds } from '../geometry/kinds.ts';
import type { Point } from '../geometry/point.ts';
import { Arc, type Ellipse } from './arc.ts';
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

  protected ellipse(): Ellipse {
    return [this.radius, this.radius, 0];
  }

  protected withAngles(center: Point | null, start: number, central: number): CircularArc {
    return new CircularArc(center, this.radius, start, central);
  }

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
    const length = Math.abs(this.centralAngle) * this.radius;
    return { length, parameterAt: distance => distance / length };
  }

  /** Both ends, and the outermost points of the circle that lie between them. */
  override extend(extent: Extent): void {
    this.getStartPoint()!.extend(extent);
    this.getEndPoint()!.extend(extent);
    const { startAngle, centralAngle, radius } = this;
    const [x, y] = [this.center!.getX(), this.center!.getY()];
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
