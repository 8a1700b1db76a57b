import type { SpatialReference } from '../geometry/geometry.ts';
import type { Point } from '../geometry/point.ts';

/** What the radii about a centre, given in one reference, measure in another. */
export function projectRadii(
  center: Point,
  [radiusX, radiusY]: [number, number],
  reference: SpatialReference,
  target: SpatialReference,
): [number, number] {
  const middle = center.Clone();
  // The centre may be shared, and in the target reference already.
  middle.Project(reference);
  middle.setSpatialReference(reference);
  const rim = middle.Clone();
  rim.Offset(radiusX, radiusY);
  middle.Project(target);
  rim.Project(target);
  return [Math.abs(rim.getX() - middle.getX()), Math.abs(rim.getY() - middle.getY())];
}
