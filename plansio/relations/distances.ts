// Distances from boxes, rings and areas.
import { HasInterface } from '../frame/marks.ts';
import { CalculatePointToPointDistance } from '../frame/math.ts';
import type { BoundingBox } from '../geometry/bounding-box.ts';
import type { Geometry } from '../geometry/geometry.ts';
import { interfaces } from '../geometry/interfaces.ts';
import type { Point } from '../geometry/point.ts';
import type { Polygon } from '../geometry/polygon.ts';
import { DistancePointToPointList, type NodeList, PointWithinNodesList } from './node-lists.ts';
import { DistancePointToPoint } from './segments.ts';
import { Shape } from './shape.ts';
import { Side, sideOf } from './sides.ts';

/** 0 inside the box and on its sides. */
export function DistancePointToBoundingBox(p: Point, box: BoundingBox): number {
  const dx = Math.max(box.getLeft() - p.getX(), 0, p.getX() - box.getRight());
  const dy = Math.max(box.getBottom() - p.getY(), 0, p.getY() - box.getTop());
  return CalculatePointToPointDistance(0, 0, dx, dy);
}

const nodesOf = (ring: Geometry | null) =>
  HasInterface(ring, interfaces.IPath) ? ring.QueryNodes() : null;

/** The ring distances are 0 for what is no path. */
export function DistancePointToIRing(p: Point, ring: Geometry | null): number {
  return DistancePointToPointList(p, nodesOf(ring));
}

/** -1 when the point lies inside. */
export function DistancePointToIRing_Exterior(p: Point, ring: Geometry | null): number {
  const nodes = nodesOf(ring);
  return nodes && PointWithinNodesList(p, nodes) ? -1 : DistancePointToPointList(p, nodes);
}

/** -1 when the point lies outside. */
export function DistancePointToIRing_Interior(p: Point, ring: Geometry | null): number {
  const nodes = nodesOf(ring);
  return nodes && !PointWithinNodesList(p, nodes) ? -1 : DistancePointToPointList(p, nodes);
}

/** 0 inside the polygon; in a hole, the distance from the hole's ring. */
export function DistancePointToPolygon(p: Point, polygon: Polygon): number {
  return p.getIsEmpty() || polygon.getIsEmpty() ? 0 : distanceFrom(new Shape(polygon), p);
}

/** 0 inside an area. For all but circles. */
export function distanceFrom(shape: Shape, p: Point): number {
  const geometry: Geometry = shape.geometry;
  if (shape.kind === 'Point') return DistancePointToPoint(geometry as Point, p);
  if (shape.kind === 'BoundingBox') return DistancePointToBoundingBox(p, geometry as BoundingBox);
  const isInside = shape.isArea && sideOf(shape.outline, p) !== Side.outside;
  return isInside ? 0 : distanceFromOutline(shape.outline, p);
}

export const distanceFromOutline = (outline: NodeList[], p: Point) =>
  Math.min(...outline.map(list => DistancePointToPointList(p, list.nodes)));
