import type { MultiPolygon } from '../geometry/areas/multi-polygon';
import type { Polygon } from '../geometry/areas/polygon';
import { type Coordinates, isNumber, type Position } from '../geometry/coordinates';
import type { Geometry } from '../geometry/geometry';
import { GeometryType } from '../geometry/geometry-type';
import { areasOf } from './areas-of';
import { scaleFor } from './grid';
import { Coordinate, Location, PointLocation } from './jsts';
import { markMeetings } from './meetings';
import { codeOf, partsOf } from './parts';
import type { Relation } from './relate';
import { type Box, boxesMeet, cornersNear, measured, type Ring } from './rings';
import type { TfGeometryConvertor } from './tf-geometry-convertor';

/** Farther than rounding moves a corner. */
const gap = 1e-4;

/**
 * How a point and polygons lie to each other. Hosts look for thousands of points in many districts, most of
 * whose lines matter only to other places. No answer on a line, and for other geometries.
 */
export function relatePoint(
  geometry: Geometry,
  other: Geometry,
  convertor: TfGeometryConvertor,
): Relation | undefined {
  const isFirst = geometry?.getGeometryType() === GeometryType.Point;
  const [point, area] = isFirst ? [geometry, other] : [other, geometry];
  const polygons = polygonsOf(area);
  if (point?.getGeometryType() !== GeometryType.Point || !polygons) return undefined;
  // Otherwise it is the area that is projected, as a whole.
  if (isFirst && codeOf(point) !== codeOf(area)) return undefined;
  const [part] = partsOf(point, codeOf(area) ?? null, convertor) ?? [];
  const isInside = part && hold(polygons, part.coordinates as Position);
  if (isInside === undefined) return undefined;
  return {
    meet: isInside,
    shared: isInside ? 0 : -1,
    leaves: !isInside || !isFirst,
    otherLeaves: !isInside || isFirst,
    sizes: isFirst ? [0, 2] : [2, 0],
  };
}

function polygonsOf(area?: Geometry): Polygon[] | undefined {
  const kind = area?.getGeometryType();
  if (kind === GeometryType.Polygon) return [area as Polygon];
  return kind === GeometryType.MultiPolygon ? (area as MultiPolygon).getParts() : undefined;
}

function hold(polygons: Polygon[], [x, y]: Position): boolean | undefined {
  const around = { min: { x: x - gap, y: y - gap }, max: { x: x + gap, y: y + gap } };
  const lines = polygons.map(polygon => polygon.getParts().map(({ points }) => points));
  const all = lines.flat();
  if (!isSomewhere({ x, y })) return undefined;
  if (all.every(line => isBeside(line, around))) return false;
  if (!all.every(line => line.every(isSomewhere))) return undefined;

  const parts = lines.map(part => part.map(measured));
  const scale = scaleFor(
    parts.flat().reduce((most, { min, max }) => Math.max(most, -min.x, -min.y, max.x, max.y), 1),
  );
  const onGrid = (corner: Coordinates) =>
    new Coordinate(Math.round(corner.x * scale), Math.round(corner.y * scale));
  const place = onGrid({ x, y });
  const isIn = (ring: Coordinate[]) =>
    PointLocation.locateInRing(place, ring) === Location.INTERIOR;
  const liesIn = ({ corners }: Ring) => {
    if (isBeside(corners, around)) return false;
    const [near = []] = markMeetings([closed(cornersNear(around, corners)).map(onGrid), [place]]);
    return near.some(corner => corner.equals2D(place)) ? undefined : isIn(near);
  };
  const answers = parts.map(part => {
    const rings = ringsAround(part, liesIn);
    if (!rings || rings.length < 2) return rings && rings.length > 0;
    // The largest matters only where the others are.
    const [largest = [], ...others] = rings.map(({ corners }) => closed(corners));
    const near = cornersNear(measured(others.flat()), largest);
    const areas = areasOf(markMeetings([near, ...others].map(ring => ring.map(onGrid))));
    return areas.some(([shell, ...holes]) => isIn(shell!) && !holes.some(isIn));
  });
  return answers.includes(undefined) ? undefined : answers.includes(true);
}

/**
 * The rings in which a point lies and the larger ones in which those may be holes, the largest first.
 * Nothing for a point on a ring.
 */
function ringsAround(
  rings: Ring[],
  liesIn: (ring: Ring) => boolean | undefined,
): Ring[] | undefined {
  const around: Ring[] = [];
  for (const ring of rings.sort((a, b) => b.size - a.size).reverse()) {
    const isAround = liesIn(ring);
    if (isAround === undefined) return undefined;
    if (isAround || around.some(other => boxesMeet(ring, other))) around.unshift(ring);
  }
  return around;
}

/** Whether all corners lie on one side of a box. */
const isBeside = (corners: Coordinates[], { min, max }: Box) =>
  corners.every(({ x }) => x < min.x) ||
  corners.every(({ x }) => x > max.x) ||
  corners.every(({ y }) => y < min.y) ||
  corners.every(({ y }) => y > max.y);

const isSomewhere = ({ x, y }: Coordinates) => isNumber(x) && isNumber(y);

const closed = (corners: Coordinates[]) => [...corners, ...corners.slice(0, 1)];
