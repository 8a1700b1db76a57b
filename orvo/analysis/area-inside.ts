import { placeOf } from './grid';
import { type Coordinate, GeometryFactory, OverlayOp, type Shape } from './jsts';

/**
 * What a closed ring encloses without its holes. All have a corner wherever they meet. Those that are
 * drawn by hand may cross themselves or one another, which the library can't work with: their area is
 * put together from their loops.
 */
export function areaInside([shell, ...holes]: Coordinate[][]): Shape {
  if (!shell || shell.length < 4) return polygon();
  const rings = [shell, ...holes];
  const corners = rings.flatMap(ring => ring.slice(1));
  const areApart = new Set(corners.map(placeOf)).size === corners.length;
  if (areApart) return polygon(...rings);
  return rings
    .map(ring => loopsOf(ring).map(loop => polygon(loop)))
    .map(loops => loops.reduce((all, loop) => OverlayOp.symDifference(all, loop), polygon()))
    .reduce((area, hole) => OverlayOp.difference(area, hole));
}

export function polygon(shell: Coordinate[] = [], ...holes: Coordinate[][]): Shape {
  const factory = new GeometryFactory();
  return factory.createPolygon(
    factory.createLinearRing(shell),
    holes.map(hole => factory.createLinearRing(hole)),
  );
}

/** Parts a closed line wherever it comes back to a place. */
function loopsOf(line: Coordinate[]): Coordinate[][] {
  const loops: Coordinate[][] = [];
  const way: Coordinate[] = [];
  const visited = new Map<string, number>();
  for (const corner of line) {
    const start = visited.get(placeOf(corner));
    if (start !== undefined) {
      const loop = way.splice(start);
      for (const left of loop) visited.delete(placeOf(left));
      if (loop.length > 2) loops.push([...loop, corner]);
    }
    visited.set(placeOf(corner), way.length);
    way.push(corner);
  }
  return loops;
}
