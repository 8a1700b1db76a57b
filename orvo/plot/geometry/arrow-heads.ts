import type { Coordinates } from '../../geometry/coordinates';
import { lengthOf } from '../../geometry/point-list';
import { smooth } from './curves';
import { axis, direction, type Spot } from './plane';
import { Route } from './route';

/**
 * An arrow head that is open at its back: left neck, left barb, tip, right barb, right neck.
 * @param size how far the barbs lie from the tip
 * @param spread the angle between the barbs, in radians
 * @param slant how steep the backs are
 * @param opening the angle between the necks
 */
export function hollowHead(
  base: Coordinates,
  tip: Coordinates,
  size: number,
  spread = Math.PI / 5,
  slant = Math.PI / 2,
  opening = Math.PI / 10,
): Coordinates[] {
  const [barb, back, neck] = [spread / 2, slant / 2, opening / 2];
  const depth = (Math.cos(back) * (Math.sin(back) - Math.sin(barb))) / Math.sin(back - neck);
  const head = axis(tip, direction(base, tip), size);
  const behind = (angle: number, length: number): Spot => [
    -length * Math.cos(angle),
    length * Math.sin(angle),
  ];
  return head(behind(neck, depth), behind(barb, 1), [0, 0], behind(-barb, 1), behind(-neck, depth));
}

/** Widths are to each side. Those of the head are parts of its length. */
export type TailedArrow = {
  /** How long the head is, as a part of the arrow. */
  head: number;
  barb: number;
  /** How far the neck lies behind the tip. */
  neckDepth: number;
  neck: number;
  /** As a part of the arrow's length. */
  tail: number;
};

/**
 * The outline of an arrow with a broad tail that follows its points: the left side from the tail to
 * the neck, the five points of the head, the right side back to the tail.
 */
export function tailedArrow(points: Coordinates[], shape: TailedArrow) {
  const length = lengthOf(points);
  const size = length * shape.head;
  const body = new Route(smooth(points));
  const neckAt = body.length && 1 - (size * shape.neckDepth) / body.length;
  const head = axis(body.end, direction(body.at(1 - shape.head), body.end), size)(
    [-shape.neckDepth, shape.neck],
    [-1, shape.barb],
    [0, 0],
    [-1, -shape.barb],
    [-shape.neckDepth, -shape.neck],
  );
  const steps = 20;
  const sides = Array.from({ length: steps }, (_, step) => {
    const part = step / steps;
    const width = length * shape.tail * (1 - part) + size * shape.neck * part;
    return body.axisAt(part * neckAt)([0, width], [0, -width]);
  });
  return {
    left: sides.map(([place]) => place),
    head,
    right: sides.map(([, place]) => place).reverse(),
  };
}
