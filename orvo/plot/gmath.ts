import type { Coordinates } from '../geometry/coordinates';
import { Path } from '../geometry/lines/path';
import type { Point } from '../geometry/point';
import { distance, lengthOf } from '../geometry/point-list';
import { hollowHead, tailedArrow } from './geometry/arrow-heads';
import { bezier, smooth } from './geometry/curves';
import { mark } from './geometry/parts';
import {
  axis,
  between,
  type Draw,
  direction,
  leftOf,
  polarAngle,
  polarPlace,
  type Spot,
  sweep,
} from './geometry/plane';
import { Route } from './geometry/route';

type Side = 'left' | 'right';

const degree = Math.PI / 180;

/** Turns clockwise when the angle is negative. */
const turned = (angle: number): Spot => [Math.cos(angle), Math.sin(angle)];

const upTo = (points: Coordinates[], count = points.length) => points.slice(0, count);

/**
 * The plane geometry that hosts use for symbols of their own, under the names that they know. Ours
 * are drawn with `geometry/`. Mind the sides: `vertex` takes true for the right, the operations
 * that fill points take it for the left.
 */
export const Gmath = {
  distance,

  pathLength: lengthOf,

  midPoint: (a: Coordinates, b: Coordinates): Point => mark(between(a, b)),

  /** @param part of the way from a to b; beyond b when it exceeds 1 */
  scalePoint: (a: Coordinates, b: Coordinates, part: number): Point => mark(between(a, b, part)),

  /** Degrees clockwise from the east, but for straight north, which is 90, and south, 270. */
  angle(a: Coordinates, b: Coordinates): number {
    if (a.x === b.x) return b.y > a.y ? 90 : 270;
    return (360 - polarAngle(a, b)) % 360;
  },

  /** Degrees counter-clockwise from the east. */
  polarAngle360: polarAngle,

  getPolarPointOfCenterPoint: (center: Coordinates, angle: number, radius: number): Point =>
    mark(polarPlace(center, angle, radius)),

  getAngleOfThreePoints: angleOfThreePoints,

  /** "right" when c lies to the left of the line from a to b: arcs are drawn by this. */
  getSide: (a: Coordinates, b: Coordinates, c: Coordinates): Side =>
    leftOf(a, b, c) > 0 ? 'right' : 'left',

  /** Whether c lies to the right of the line from a to b. */
  optionWay: (a: Coordinates, b: Coordinates, c: Coordinates): boolean => leftOf(a, b, c) < 0,

  /** The turn about a centre from one place to another; none when one of them is the centre. */
  getRotateAngle(center: Coordinates, from: Coordinates, to: Coordinates) {
    const angle = angleOfThreePoints(to, center, from);
    return Number.isNaN(angle) ? undefined : { cos: Math.cos(angle), sin: Math.sin(angle) };
  },

  /**
   * The point at a distance from c, square to the line from a to b.
   * @param right which side of the line
   * @param angle to the line, when not square to it
   */
  vertex(
    a: Coordinates,
    b: Coordinates,
    c: Coordinates,
    length: number,
    right: boolean,
    angle = 90,
  ): Point {
    const spot = turned((right ? -angle : angle) * degree);
    return mark(axis(c, direction(a, b), length)(spot)[0]);
  },

  linePerpenPoints,
  calLinePerpenPoints: linePerpenPoints,

  calLinePerpenPoint(a: Coordinates, b: Coordinates, part: number, out: Coordinates) {
    Object.assign(out, between(a, b, part));
  },

  /** The same as `linePerpenPoints` along a line of many points. */
  calPathPerpenPoints(
    points: Coordinates[],
    along: number,
    aside: number,
    onLine: Coordinates,
    beside: Coordinates,
    left: boolean,
  ) {
    const route = new Route(points);
    fill(route.axisAt(along / route.length), 0, left ? aside : -aside, onLine, beside);
  },

  /** The point at a distance from b, in the direction from a to b turned by an angle in radians. */
  getThirdPoint(a: Coordinates, b: Coordinates, angle: number, length: number, side: Side): Point {
    const spot = turned(side === 'left' ? angle : -angle);
    return mark(axis(b, direction(a, b), length)(spot)[0]);
  },

  gainPt,

  /** The same point, and the index of the last point before it. */
  gainPt1(points: Coordinates[], length: number, part: number): [Point, number] {
    const [point, next] = gainPt(points, length, part);
    return [point, next - 1];
  },

  bzLine: (controls: Coordinates[], count?: number): Point[] =>
    bezier(upTo(controls, count)).map(mark),

  bTypeline: smoothLine,

  calInterPoints(points: Coordinates[], count?: number, out: Point[] = []): Point[] {
    out.splice(0, out.length, ...smoothLine(points, count));
    return out;
  },

  getMapPoints(a: Point, b: Point, c: Point): Path {
    const path = new Path();
    path.addPoint([a, b, c]);
    return path;
  },

  calHollowArraowhead: (...args: Parameters<typeof hollowHead>): Point[] =>
    hollowHead(...args).map(mark),

  /** The outline of an arrow with a broad tail; its second to fourth arguments are always the same. */
  getArrowPlot(
    points: Coordinates[],
    _closed: boolean,
    _start: number,
    _fit: string,
    head: number,
    barb: number,
    neckDepth: number,
    neck: number,
    tail: number,
  ): Point[] {
    const arrow = tailedArrow(points, { head, barb, neckDepth, neck, tail });
    const [leftNeck, , , , rightNeck] = arrow.head;
    return [...arrow.left, leftNeck, ...arrow.head, rightNeck, ...arrow.right].map(mark);
  },
};

/** How far the ray from the centre to b turns counter-clockwise to reach a, in radians. */
function angleOfThreePoints(a: Coordinates, center: Coordinates, b: Coordinates): number {
  if (distance(center, a) === 0 || distance(center, b) === 0) return Number.NaN;
  return sweep(center, b, a) * degree;
}

/** Fills one point at a distance from a towards b, then another beside it. */
function linePerpenPoints(
  a: Coordinates,
  b: Coordinates,
  along: number,
  aside: number,
  onLine: Coordinates,
  beside: Coordinates,
  left: boolean,
) {
  fill(axis(a, direction(a, b)), along, left ? aside : -aside, onLine, beside);
}

/** The point at a part of the given length, and the index of the first point after it. */
function gainPt(points: Coordinates[], length: number, part: number): [Point, number] {
  const { place, next } = new Route(points).find(length * part);
  return [mark(place), next];
}

function smoothLine(points: Coordinates[], count?: number): Point[] {
  return smooth(upTo(points, count)).map(mark);
}

function fill(draw: Draw, along: number, aside: number, onLine: Coordinates, beside: Coordinates) {
  const [foot, side] = draw([along, 0], [along, aside]);
  // Callers may give one point for both: it then gets the place aside.
  Object.assign(onLine, foot);
  Object.assign(beside, side);
}
