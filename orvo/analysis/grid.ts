import type { Position } from 'geojson';
import { Coordinate, GeoJSONWriter, type Shape } from './jsts';
import { markMeetings } from './meetings';
import { linesOf, mapPositions, type Part, pointsOf, polygonsOf } from './parts';

/**
 * Whole numbers in place of coordinates, a hundredth of a millimetre apart on the map. Lines have a
 * corner on the grid wherever they meet, so that rounding can't part what touches.
 */
export class Grid {
  readonly scale: number;
  private readonly lines: Map<Position[], Coordinate[]>;

  constructor(parts: Part[]) {
    const lines = [...parts.flatMap(linesOf), ...parts.flatMap(polygonsOf).flat()];
    const points = parts.flatMap(pointsOf);
    const all = [...lines, ...points.map(point => [point])];
    const reach = all.flat(2).reduce((most, value) => Math.max(most, Math.abs(value)), 1);
    this.scale = scaleFor(reach);
    const marked = markMeetings(all.map(line => line.map(this.corner)));
    this.lines = new Map(lines.map((line, i) => [line, marked[i]!]));
  }

  /** The corners along a line. */
  along(line: Position[]): Coordinate[] {
    return this.lines.get(line) ?? [];
  }

  readonly corner = ([x, y]: Position): Coordinate =>
    new Coordinate(Math.round(x! * this.scale), Math.round(y! * this.scale));

  positions(corners: Coordinate[]): Position[] {
    return corners.map(({ x, y }) => [x / this.scale, y / this.scale]);
  }

  partFrom(shape: Shape): Part {
    const part = new GeoJSONWriter().write(shape);
    return mapPositions(part, ([x, y]) => [x! / this.scale, y! / this.scale]);
  }
}

/**
 * Thirteen digits leave some to spare for working out how lines lie to each other. Degrees have one grid
 * and metres another, whatever lies on them: then results are on the grid of what follows.
 */
export const scaleFor = (reach: number): number =>
  10 ** (reach > 1000 ? Math.min(5, 13 - Math.ceil(Math.log10(reach))) : 10);

/** Equal for equal corners. */
export const placeOf = ({ x, y }: Coordinate) => `${x} ${y}`;
