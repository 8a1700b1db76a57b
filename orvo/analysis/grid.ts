import type { Position } from 'geojson';
import {
  ArrayList,
  Coordinate,
  GeoJSONWriter,
  MCIndexSnapRounder,
  NodedSegmentString,
  PrecisionModel,
  type Shape,
} from './jsts';
import { linesOf, mapPositions, type Part, pointsOf, polygonsOf } from './parts';

/**
 * Whole numbers in place of coordinates, fine enough for some fifty times the rounding error. Lines
 * have a corner on the grid wherever they meet, so that rounding can't part what touches.
 */
export class Grid {
  readonly scale: number;
  private readonly lines: Map<Position[], NodedSegmentString>;

  constructor(parts: Part[]) {
    const lines = [
      ...parts.flatMap(linesOf),
      ...parts.flatMap(polygonsOf).flat(),
      ...parts.flatMap(pointsOf).map(point => [point, point]),
    ].filter(line => line.length);
    const reach = lines.flat(2).reduce((most, value) => Math.max(most, Math.abs(value)), 1);
    this.scale = 10 ** (15 - Math.ceil(Math.log10(reach)));
    this.lines = new Map(
      lines.map(line => [line, new NodedSegmentString(line.map(this.corner), undefined)]),
    );
    const all = new ArrayList<NodedSegmentString>();
    all.addAll([...this.lines.values()]);
    new MCIndexSnapRounder(new PrecisionModel(1)).computeNodes(all);
  }

  /** The corners along a line, without repetitions. */
  along(line: Position[]): Coordinate[] {
    const corners = this.lines.get(line)?.getNodeList().getSplitCoordinates() ?? [];
    return corners.filter((corner, i) => !i || !corner.equals2D(corners[i - 1]!));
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

/** Equal for equal corners. */
export const placeOf = ({ x, y }: Coordinate) => `${x} ${y}`;
