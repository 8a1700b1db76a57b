// Arcs are compared by their angles, not through nodes.
import type { Arc } from '../curves/arc.ts';
import { CalculatePointToPointAngle, IsAngleInSweep, RotateCoordinates } from '../frame/math.ts';
import type { Point } from '../geometry/point.ts';
import { DistancePointToPoint } from './segments.ts';
import type { Shape } from './shape.ts';

/** Whether the arc passes an angle, which is measured as its own are. */
function passes(arc: Arc, angle: number): boolean {
  const central = arc.getCentralAngle();
  // An arc passes its ends also when rounding carries them a little further.
  const rounding = 1e-12 * Math.sign(central);
  const start = arc.getStartAngle() - rounding;
  return IsAngleInSweep(start, start + central + 2 * rounding, angle, central > 0);
}

/** Exact, so that a point worked out by sine and cosine is often beside its arc. */
export function holdsPoint(
  { geometry: arc }: Shape<Arc>,
  { geometry: point }: Shape<Point>,
): boolean {
  const center = arc.getCenterPoint()!;
  const [radiusX, radiusY, rotation] = arc.ellipse();
  const place = [point.getX() - center.getX(), point.getY() - center.getY()];
  RotateCoordinates(0, 0, -rotation, place);
  const [x, y] = place;
  const isOnEllipse =
    radiusX === radiusY
      ? DistancePointToPoint(center, point) === radiusX
      : x ** 2 / radiusX ** 2 + y ** 2 / radiusY ** 2 === 1;
  return isOnEllipse && passes(arc, CalculatePointToPointAngle(0, 0, x / radiusX, y / radiusY));
}

/**
 * The angles at which the second arc begins and ends, measured as the first one's are; null for arcs
 * of two ellipses.
 */
function endsOn(a: Arc, b: Arc): [number, number] | null {
  const [radiusX, radiusY, rotation] = a.ellipse();
  const [otherX, otherY, otherRotation] = b.ellipse();
  if (!a.getCenterPoint()!.Equals(b.getCenterPoint())) return null;
  if (radiusX !== otherX || radiusY !== otherY) return null;
  if (rotation !== otherRotation && radiusX !== radiusY) return null;
  // Nothing is added to the angles of arcs that are turned alike, not even by rounding.
  const start = b.getStartAngle() + (otherRotation - rotation);
  return [start, start + b.getCentralAngle()];
}

export function holdsArc({ geometry: a }: Shape<Arc>, { geometry: b }: Shape<Arc>): boolean {
  const ends = endsOn(a, b);
  if (!ends?.every(angle => passes(a, angle))) return false;
  // Both ends also lie on an arc when the other one spans the gap between its own ends.
  const central = a.getCentralAngle();
  if (Math.abs(central) >= 2 * Math.PI) return true;
  const middleOfGap = a.getStartAngle() + central / 2 + Math.PI;
  return !IsAngleInSweep(...ends, middleOfGap, b.getCentralAngle() > 0);
}

/** Whether the second arc begins or ends on the first. */
export const holdsAnEnd = ({ geometry: a }: Shape<Arc>, { geometry: b }: Shape<Arc>) =>
  !!endsOn(a, b)?.some(angle => passes(a, angle));
