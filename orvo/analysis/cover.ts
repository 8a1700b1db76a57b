import { areaInside } from './area-inside';
import { areasOf } from './areas-of';
import { type Grid, placeOf } from './grid';
import {
  ArrayList,
  ConvexHull,
  GeometryFactory,
  OverlayOp,
  type Shape,
  SimplePointInAreaLocator,
} from './jsts';
import { linesOf, type Part, pointsOf, polygonsOf } from './parts';
import { bySize } from './rings';

/**
 * What a geometry covers: its area, lines and points, a shape of the library for each that there is,
 * the largest kind first. The library works with one kind at a time.
 */
export type Cover = Shape[];

export function coverOf(parts: Part[], grid: Grid): Cover {
  const factory = new GeometryFactory();
  const polygons = parts
    .flatMap(polygonsOf)
    .flatMap(rings => areasOf(bySize(rings.map(ring => grid.along(ring)))));
  const areas = polygons.map(areaInside);
  // A polygon that encloses nothing is a line, and a line that goes nowhere is a point. Islets that
  // simplifying has left without an area are neither.
  const isFlat = areas.every(area => area.isEmpty());
  const lines = [
    ...(isFlat ? polygons.map(([shell = []]) => shell) : []),
    ...parts.flatMap(linesOf).map(line => grid.along(line)),
    ...parts.flatMap(pointsOf).map(point => [grid.corner(point)]),
  ].filter(line => line.length);
  return gather([
    ...apart(areas),
    ...lines.map(line =>
      line.length > 1 ? factory.createLineString(line) : factory.createPoint(line[0]!),
    ),
  ]);
}

/** What two areas share is an area: rooms on both sides of a wall share nothing. */
export function intersection(a: Cover, b: Cover): Cover {
  const shared = a.flatMap(shape =>
    b.map(other => {
      const found = gather([OverlayOp.intersection(shape, other)]);
      return isArea(shape) && isArea(other) ? found.filter(isArea) : found;
    }),
  );
  return shared.reduce((all, found) => join(all, found, 'union'), []);
}

export function difference(a: Cover, b: Cover): Cover {
  return gather(a.map(shape => rest(shape, b)));
}

/** What either covers, or what only one of them does. */
export function join(a: Cover, b: Cover, operation: 'union' | 'symDifference'): Cover {
  const shapes = [...a, ...b];
  const joined = kinds.flatMap(kind => {
    const same = shapes.filter(shape => shape.getDimension() === kind);
    if (!same.length) return [];
    const larger = shapes.filter(shape => shape.getDimension() > kind);
    return [rest(same.reduce(OverlayOp[operation]), larger)];
  });
  return gather(joined);
}

export function hullAround(cover: Cover): Cover {
  const all = new GeometryFactory().createGeometryCollection(cover);
  return gather([new ConvexHull(all).getConvexHull()]);
}

export function boxAround(cover: Cover): Cover {
  return gather([new GeometryFactory().createGeometryCollection(cover).getEnvelope()]);
}

/** What others leave of a shape. Lines and points take nothing away from an area. */
export function rest(shape: Shape, others: Cover): Shape {
  return others
    .filter(other => other.getDimension() >= shape.getDimension())
    .reduce((left, other) => OverlayOp.difference(left, other), shape);
}

/** By dimension: areas, lines, points. */
const kinds = [2, 1, 0];
const isArea = (shape: Shape) => shape.getDimension() === 2;

export function gather(shapes: Shape[]): Cover {
  const pieces = shapes.flatMap(piecesOf);
  return kinds.flatMap(kind => {
    const same = new ArrayList<Shape>();
    same.addAll(pieces.filter(piece => piece.getDimension() === kind));
    return same.array.length ? [new GeometryFactory().buildGeometry(same)] : [];
  });
}

export function piecesOf(shape: Shape): Shape[] {
  if (shape.isEmpty()) return [];
  const pieces = Array.from({ length: shape.getNumGeometries() }, (_, i) => shape.getGeometryN(i));
  return pieces[0] === shape ? pieces : pieces.flatMap(piecesOf);
}

/** Areas that overlap or have a wall in common become one: the library wants them apart. */
function apart(areas: Shape[]): Shape[] {
  let separate: Area[] = [];
  for (const area of areas.flatMap(piecesOf)) {
    const near = separate.filter(other => meet(area, other));
    separate = separate.filter(other => !near.includes(other));
    const joined = near.reduce((all, { shape }) => OverlayOp.union(all, shape), area);
    separate.push(...piecesOf(joined).map(withPlaces));
  }
  // Readers make one polygon of them, which adds up their areas by how they are wound.
  if (separate.length > 1) for (const { shape } of separate) shape.normalize();
  return separate.map(({ shape }) => shape);
}

type Area = { shape: Shape; places: Set<string> };

const withPlaces = (shape: Shape): Area => ({
  shape,
  places: new Set(shape.getCoordinates().map(placeOf)),
});

/** All have a corner wherever they meet. To join a coast with each of its islets would take long. */
const meet = (area: Shape, { shape, places }: Area) =>
  area.getEnvelopeInternal().intersects(shape.getEnvelopeInternal()) &&
  (area.getCoordinates().some(corner => places.has(placeOf(corner))) ||
    startsIn(area, shape) ||
    startsIn(shape, area));

const startsIn = (area: Shape, other: Shape) =>
  SimplePointInAreaLocator.isContained(area.getCoordinates()[0]!, other);
