// The direction in which rings run.
import { HasInterface } from '../frame/marks.ts';
import type { Geometry } from '../geometry/geometry.ts';
import type { GeometryCollection } from '../geometry/geometry-collection.ts';
import { interfaces } from '../geometry/interfaces.ts';
import type { Point } from '../geometry/point.ts';

/** The few points of a path item that tell in which direction a ring runs. */
function outlineOf(part: Geometry): Point[] {
  if (HasInterface(part, interfaces.IPoint)) return [part];
  if (HasInterface(part, interfaces.IBezierCurve)) return part.parts();
  if (HasInterface(part, interfaces.IPath)) return part.getItems().flatMap(outlineOf);
  if (HasInterface(part, interfaces.IBeeline)) return part.QueryNodes();
  if (HasInterface(part, interfaces.ICircularArc) || HasInterface(part, interfaces.IEllipticArc)) {
    return part.QueryInterpolationPoints(3);
  }
  return [];
}

/**
 * Twice the area on the right of the line through a collection's parts: positive when it runs
 * clockwise. `last` carries the point reached from one collection to the next. 0 for a single part.
 */
export function IsRegionClockwise_DG(collection: GeometryCollection, last: Point[]): number {
  if (collection.getCount() < 2) return 0;
  let sum = 0;
  for (const point of collection.getItems().flatMap(outlineOf)) {
    const [previous] = last;
    if (previous) sum += (point.getX() - previous.getX()) * (point.getY() + previous.getY());
    last[0] = point;
  }
  return sum;
}

/** Closes the ring first. False for what is no region. */
export function IsRingClockwise(ring: Geometry | null): boolean {
  if (!HasInterface(ring, interfaces.IRegion)) return false;
  ring.Close();
  return IsRegionClockwise_DG(ring, []) > 0;
}

/** Whether the ring of the list runs clockwise with y pointing up. */
export function IsVerticesClockwise(list: Point[]): boolean {
  let sum = 0;
  let previous = list[list.length - 1];
  for (const node of list) {
    sum += (node.getX() - previous.getX()) * (node.getY() + previous.getY());
    previous = node;
  }
  return sum > 0;
}
