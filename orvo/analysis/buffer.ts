import { planeAround } from '../measure/projections';
import { type Cover, coverOf, join } from './cover';
import { Grid } from './grid';
import { BufferOp } from './jsts';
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
  const areas = coverOf(inPlane, grid).map(shape => [
    BufferOp.bufferOp(shape, distance * grid.scale, cornersInQuadrant),
  ]);
  const area = areas.reduce((all: Cover, each) => join(all, each, 'union'), []);
  return area.map(shape => mapPositions(grid.partFrom(shape), plane.inverse));
}
