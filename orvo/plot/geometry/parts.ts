import { Path, Polygon, Polyline, Ring } from '../../geometry';
import type { Coordinates } from '../../geometry/coordinates';
import { Point } from '../../geometry/point';

/** The geometries that a symbol is made of. Every vertex is a point of its own, free to be moved. */
export type Part = Point | Polyline | Polygon;

export function lines(...paths: Coordinates[][]): Polyline {
  const polyline = new Polyline();
  polyline.paths = paths.map(path => filled(new Path(), path));
  return polyline;
}

/** The first ring is the outer one. */
export function area(...rings: Coordinates[][]): Polygon {
  const polygon = new Polygon();
  for (const ring of rings) polygon.addGeometry(filled(new Ring(), ring));
  return polygon;
}

export const mark = (place: Coordinates): Point => new Point(place);

function filled<Line extends Path>(line: Line, places: Coordinates[]): Line {
  line.points = places.map(mark);
  return line;
}
