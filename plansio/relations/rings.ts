// Distances from rings and areas, and the direction in which rings run.
import { HasInterface } from '../frame/marks.ts';
import type { Geometry } from '../geometry/geometry.ts';
import type { GeometryCollection } from '../geometry/geometry-collection.ts';
import { interfaces } from '../geometry/interfaces.ts';
import type { Point } from '../geometry/point.ts';
import type { Polygon } from '../geometry/polygon.ts';
import { ContainsBoundingBoxWithPoint } from './boxes.ts';
import { DistancePointToPointList, PointInNodesList, PointWithinNodesList } from './node-lists.ts';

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

/** The outer boundary belongs to the polygon; what lies strictly inside a hole doesn't. */
export function ContainsPolygonWithPoint(polygon: Polygon | null, p: Point | null): boolean {
  const exterior = polygon?.getExteriorRing();
  if (!polygon || !exterior || !p) return false;
  return (
    ContainsBoundingBoxWithPoint(polygon.getEnvelope(), p) &&
    PointInNodesList(exterior.QueryNodes(), p, true) &&
    !polygon.getInteriorRings().some(ring => PointWithinNodesList(p, ring.QueryNodes()))
  );
}

/** 0 inside the polygon; in a hole, the distance from the hole's ring. */
export function DistancePointToPolygon(p: Point, polygon: Polygon): number {
  if (p.getIsEmpty() || polygon.getIsEmpty() || ContainsPolygonWithPoint(polygon, p)) return 0;
  const outside = DistancePointToIRing_Exterior(p, polygon.getExteriorRing());
  if (outside >= 0) return outside;
  const fromHoles = polygon.getInteriorRings().map(ring => DistancePointToIRing_Interior(p, ring));
  return fromHoles.find(distance => distance >= 0) ?? 0;
}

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
