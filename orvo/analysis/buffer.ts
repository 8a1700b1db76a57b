import { planeAround } from '../measure/projections';
import { type Cover, coverOf, gather, join, piecesOf } from './cover';
import { Grid } from './grid';
import {
  BufferOp,
  GeometryFactory,
  IndexedFacetDistance,
  type Polygon,
  type Ring,
  type Shape,
} from './jsts';
import { extentOf, mapPositions, type Part } from './parts';

const cornersInQuadrant = 8;

/**
 * The area around parts in degrees. It is drawn in a plane that touches the earth in their middle.
 * @param distance in metres
 */
export function buffer(parts: Part[], distance: number): Part[] {
  const { x, y } = extentOf(parts);
  if (x.min > x.max) return [];
  const plane = planeAround((x.min + x.max) / 2, (y.min + y.max) / 2);
  const inPlane = parts.map(part => mapPositions(part, plane.forward));
  const grid = new Grid(inPlane);
  const areas = coverOf(inPlane, grid).map(shape => areaAround(shape, distance * grid.scale));
  const area = areas.reduce((all, each) => join(all, each, 'union'), []);
  return area.map(shape => mapPositions(grid.partFrom(shape), plane.inverse));
}

/**
 * Where a shape is about as large as the distance, the library adds false holes and pieces. They are
 * told by their outlines, which run nearer to the shape than the distance.
 */
function areaAround(shape: Shape, distance: number): Cover {
  const edges = new IndexedFacetDistance(shape);
  // True ones lose up to 1.5 %: round corners are drawn with straight lines, without fine detail.
  const isTrue = (ring: Ring) => edges.distance(ring) >= 0.98 * Math.abs(distance);
  const pieces = piecesOf(BufferOp.bufferOp(shape, distance, cornersInQuadrant)) as Polygon[];
  const areas = pieces.flatMap(piece => {
    const shell = piece.getExteriorRing();
    const holes = Array.from({ length: piece.getNumInteriorRing() }, (_, i) =>
      piece.getInteriorRingN(i),
    );
    return isTrue(shell) ? [new GeometryFactory().createPolygon(shell, holes.filter(isTrue))] : [];
  });
  return gather(areas);
}
