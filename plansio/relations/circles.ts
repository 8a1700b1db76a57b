// Rules of circles: distances from the centre are compared with the radius.
import type { Arc } from '../curves/arc.ts';
import type { Circle } from '../curves/circle.ts';
import type { Point } from '../geometry/point.ts';
import { distanceFrom } from './distances.ts';
import { DistancePointToPoint } from './segments.ts';
import type { Shape } from './shape.ts';

/**
 * Makes a rule from a comparison of distance and reach. Against another circle, the distance runs
 * between the centres and the reach is the sum of the radii; otherwise the distance runs from the
 * centre to the shape, and the reach is the radius.
 */
const byDistance =
  (test: (distance: number, reach: number) => boolean) =>
  ({ geometry: circle }: Shape<Circle>, other: Shape): boolean => {
    const center = circle.getCenterPoint()!;
    if (other.kind !== 'Circle') return test(distanceFrom(other, center), circle.getRadius());
    const { geometry } = other as Shape<Circle>;
    const distance = DistancePointToPoint(center, geometry.getCenterPoint()!);
    return test(distance, circle.getRadius() + geometry.getRadius());
  };

/**
 * With radii 2 and 3 and centres 5 apart, the circles reach and touch each other, but neither
 * reaches into the other.
 */
export const reaches = byDistance((distance, reach) => distance <= reach);
export const touches = byDistance((distance, reach) => distance === reach);
export const reachesInto = byDistance((distance, reach) => distance < reach);

const covers = (circle: Circle, p: Point) =>
  DistancePointToPoint(circle.getCenterPoint()!, p) <= circle.getRadius();

export const holdsPoint = ({ geometry: circle }: Shape<Circle>, point: Shape<Point>) =>
  covers(circle, point.geometry);

/**
 * The nodes are enough for straight segments: a disc that covers both ends covers all between
 * them.
 */
export const holdsNodes = ({ geometry: circle }: Shape<Circle>, { outline }: Shape) =>
  outline[0].nodes.every(node => covers(circle, node));

/**
 * A disc of radius 5 covers one of radius 2 up to 3 between the centres. For a larger disc the
 * difference is negative, so the answer is false.
 */
const coversDisc = (circle: Circle, center: Point, radius: number) =>
  DistancePointToPoint(circle.getCenterPoint()!, center) <= circle.getRadius() - radius;

export const holdsCircle = ({ geometry: a }: Shape<Circle>, { geometry: b }: Shape<Circle>) =>
  coversDisc(a, b.getCenterPoint()!, b.getRadius());

/** Of the arc of a circle, the whole circle has to fit in. */
export function holdsArc(circle: Shape<Circle>, arc: Shape<Arc>): boolean {
  const [radiusX, radiusY] = arc.geometry.ellipse();
  return radiusX === radiusY
    ? coversDisc(circle.geometry, arc.geometry.getCenterPoint()!, radiusX)
    : holdsNodes(circle, arc);
}
