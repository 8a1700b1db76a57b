/*
 * Describes a piece of an ellipse by centre, two radii, start angle, signed central angle and the
 * rotation of its axes. The distance queries here take the caller's samples, or null for the arc's
 * own nodes, and pass them to the shared machinery of curved segments. That machinery measures
 * along the samples, finds a parameter and evaluates the arc there. Samples should therefore be
 * spaced evenly by parameter from start to end.
 */
import { MarkInterface } from '../frame/marks.ts';
import { QUARTER_TURN } from '../frame/math.ts';
import type { BoundingBox } from '../geometry/bounding-box.ts';
import type { AtDistance, LineAtDistance } from '../geometry/curve.ts';
import type { SpatialReference } from '../geometry/geometry.ts';
import { interfaces } from '../geometry/interfaces.ts';
import { kinds } from '../geometry/kinds.ts';
import type { Point } from '../geometry/point.ts';
import { Arc, type Ellipse } from './arc.ts';
import type { Samples } from './curved-segment.ts';
import { projectRadii } from './radii.ts';

/**
 * A piece of an ellipse. Its lengths are those of the line through 101 arc points; a place at a
 * distance, or nearest to a point, is one of these points.
 */
export class EllipticArc extends Arc {
  private radiusX: number;
  private radiusY: number;
  private rotateAngle: number;

  constructor(
    center?: Point | null,
    radiusX = Number.NaN,
    radiusY = Number.NaN,
    startAngle = Number.NaN,
    centralAngle = Number.NaN,
    rotateAngle = Number.NaN,
    envelope?: BoundingBox | null,
  ) {
    super();
    this.setCenterPoint(center ?? null);
    this.radiusX = radiusX;
    this.radiusY = radiusY;
    this.startAngle = startAngle;
    this.centralAngle = centralAngle;
    this.rotateAngle = rotateAngle;
    this.envelope = envelope ?? null;
  }

  get kind() {
    return kinds.eEllipticArc;
  }

  /**
   * The order is that of the constructor's parameters, without the envelope.
   */
  definition(): readonly (Point | number | null)[] {
    const { center, radiusX, radiusY, startAngle, centralAngle, rotateAngle } = this;
    return [center, radiusX, radiusY, startAngle, centralAngle, rotateAngle];
  }

  ellipse(): Ellipse {
    return [this.radiusX, this.radiusY, this.rotateAngle];
  }

  protected withAngles(center: Point | null, start: number, central: number): EllipticArc {
    const { radiusX, radiusY, rotateAngle } = this;
    return new EllipticArc(center, radiusX, radiusY, start, central, rotateAngle);
  }

  /**
   * The start angle counts from the ellipse's own axis, so a rotation has to turn the axes. Added
   * to the start angle, it would slide the arc along an ellipse that stays where it is.
   */
  protected turn(angle: number): void {
    this.rotateAngle += angle;
  }

  override Empty(): void {
    super.Empty();
    this.radiusX = 0;
    this.radiusY = 0;
    this.rotateAngle = 0;
  }

  /** The angles stay as they are. */
  override Project(target: SpatialReference | null): void {
    if (!this.needsProjection(target)) return;
    if (this.center) {
      const radii: [number, number] = [this.radiusX, this.radiusY];
      // Both radii are converted before the inherited step, while centre and reference still
      // describe the source system.
      [this.radiusX, this.radiusY] = projectRadii(this.center, radii, this.reference!, target);
    }
    super.Project(target);
  }

  getRadiusX(): number {
    return this.radiusX;
  }

  setRadiusX(radius: number): void {
    this.radiusX = radius;
  }

  getRadiusY(): number {
    return this.radiusY;
  }

  setRadiusY(radius: number): void {
    this.radiusY = radius;
  }

  getRotateAngle(): number {
    return this.rotateAngle;
  }

  setRotateAngle(angle: number): void {
    this.rotateAngle = angle;
  }

  CalcuateEllipticArcLength(samples: Samples): number {
    return this.ruler(samples).length;
  }

  /** The parameter of the sample nearest to a distance from the start, -1 beyond the last one. */
  QueryTParameter(samples: Samples, distance: number): number {
    // With samples at distances 0, 1 and 2, distance 1.4 gives 0.5 and distance 3 gives -1.
    return this.ruler(samples).parameterAt(distance);
  }

  QueryEllipticArcPoint(samples: Samples, ...at: AtDistance) {
    // At or beyond the measured length the answer is an end or a place on its tangent, so the -1
    // of the parameter query does not arise here.
    return this.pointBy(samples, ...at);
  }

  QueryEllipticArcSubCurve(samples: Samples, ...at: AtDistance) {
    return this.pieceBy(samples, ...at);
  }

  QueryEllipticArcNormal(samples: Samples, ...at: LineAtDistance) {
    // A quarter turn from the direction of travel puts the normal on its left, for clockwise arcs
    // too.
    return this.lineBy(samples, QUARTER_TURN, ...at);
  }
}

MarkInterface(EllipticArc.prototype, interfaces.IEllipticArc);
