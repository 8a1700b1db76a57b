// How a path is read: its items one after another, and the straight links between them.
import { Beeline } from '../curves/beeline.ts';
import { LargestNumber } from '../frame/math.ts';
import {
  CalculateLineAngle,
  DistancePointToLine,
  DistancePointToPoint,
  MovePointByAngleDistance,
} from '../relations/segments.ts';
import { type Curve, ExtensionStyle } from './curve.ts';
import { kinds } from './kinds.ts';
import { Point } from './point.ts';

export type PathItem = Point | Curve;

/** What a path accepts is a point or a curve. Told by the kind, which is quicker to ask than marks. */
export const isCurve = (item: PathItem | undefined): item is Curve =>
  !!item && item.kind !== kinds.ePoint;

export const startOf = (item: PathItem) => (isCurve(item) ? item.getStartPoint() : item);
export const endOf = (item: PathItem) => (isCurve(item) ? item.getEndPoint() : item);

/** The items that the path leads along: a curve without ends takes no part. */
export const withEnds = (items: PathItem[]) =>
  items.filter(item => !isCurve(item) || (item.getStartPoint() && item.getEndPoint()));

/** The items' own lengths and those of the links between them. */
export function lengthOf(items: PathItem[]): number {
  let length = 0;
  let previous: Point | null = null;
  for (const item of items) {
    const start = startOf(item);
    const end = endOf(item);
    if (!start || !end) continue;
    if (previous) length += DistancePointToPoint(previous, start);
    if (isCurve(item)) length += item.getLength();
    previous = end;
  }
  return length;
}

/** A place on a curve item, or beyond one: the curve answers for it. */
interface PlaceOnCurve {
  /** The items passed on the way, in path order. */
  passed: PathItem[];
  curve: Curve;
  /** What to ask the curve for, measured as on the path. */
  distance: number;
}

/** A place at a point, on a link or beyond a point at an end. */
interface PlaceAtPoint {
  passed: PathItem[];
  curve?: undefined;
  point: Point;
  /** The path's forward direction there. */
  angle: number;
  /** What a piece of the path that ends here has beside the passed items, in path order. */
  added: Point[];
}

/** Where a distance along the path leads. */
export type Place = PlaceOnCurve | PlaceAtPoint;

const copyOf = (point: Point) => new Point(point.getX(), point.getY());

/** Finds the place at a distance from the start, or backwards from the end. */
export function findPlace(
  path: Curve,
  items: PathItem[],
  length: number,
  distance: number,
  fromStart: boolean,
  style: number,
): Place | null {
  const walk = withEnds(items);
  if (!walk.length) return null;
  if (!fromStart) walk.reverse();
  const near = (item: PathItem) => (fromStart ? startOf(item)! : endOf(item)!);
  const far = (item: PathItem) => (fromStart ? endOf(item)! : startOf(item)!);
  const passedBy = (count: number) => {
    const passed = walk.slice(0, count);
    return fromStart ? passed : passed.reverse();
  };
  const inPathOrder = (...points: Point[]) => (fromStart ? points : points.reverse());
  const startAngle = () => path.QueryStartPointAngle(true);
  const endAngle = () => path.QueryEndPointAngle(true);

  const first = walk[0];
  if (distance <= 0) {
    const angle = fromStart ? startAngle() : endAngle();
    if (distance === 0 || style === ExtensionStyle.eNone) {
      const point = copyOf(near(first));
      return { passed: [], point, angle, added: [point] };
    }
    if (isCurve(first)) return { passed: [], curve: first, distance };
    const away = fromStart ? distance : -distance;
    const point = MovePointByAngleDistance(near(first), angle, away);
    return { passed: [], point, angle, added: inPathOrder(point, copyOf(near(first))) };
  }

  const last = walk[walk.length - 1];
  const atFarEnd = (): PlaceAtPoint => ({
    passed: passedBy(walk.length),
    point: copyOf(far(last)),
    angle: fromStart ? endAngle() : startAngle(),
    added: [],
  });
  if (distance >= length) {
    if (distance === length || style === ExtensionStyle.eNone) return atFarEnd();
    const beyond = distance - length;
    if (isCurve(last)) {
      const passed = passedBy(walk.length - 1);
      return { passed, curve: last, distance: beyond + last.getLength() };
    }
    const end = atFarEnd();
    const point = MovePointByAngleDistance(end.point, end.angle, fromStart ? beyond : -beyond);
    return { ...end, point, added: [point] };
  }

  let walked = 0;
  for (let index = 0; index < walk.length; index++) {
    const item = walk[index];
    if (isCurve(item)) {
      const own = item.getLength();
      walked += own;
      if (walked >= distance) {
        return { passed: passedBy(index), curve: item, distance: distance - walked + own };
      }
    }
    if (index === walk.length - 1) break;
    const from = far(item);
    const to = near(walk[index + 1]);
    const link = DistancePointToPoint(from, to);
    walked += link;
    if (walked < distance) continue;
    const direction = CalculateLineAngle(from, to);
    const point =
      walked === distance
        ? copyOf(to)
        : MovePointByAngleDistance(from, direction, distance - walked + link);
    const angle = fromStart ? direction : CalculateLineAngle(to, from);
    return { passed: passedBy(index + 1), point, angle, added: [point] };
  }
  // Summed in the other direction, the length may come out a trifle shorter.
  return atFarEnd();
}

/**
 * The place of the path nearest to a point. `out` receives its distance along the path, negative
 * before the start, and its distance from the point.
 */
export function findNearest(
  items: PathItem[],
  point: Point,
  style: number,
  extendAtStart: boolean,
  extendAtEnd: boolean,
  out: number[],
): Point | null {
  const length = lengthOf(items);
  let nearest: Point | null = null;
  let before = 0;
  out[1] = LargestNumber;

  /** A piece without length has no direction to go on in. */
  const isFirst = (own: number) => before === 0 && own > 0;
  const isLast = (own: number) => before + own === length && own > 0;
  function lookAt(piece: Curve, own: number): void {
    const found = [0, 0];
    const atStart = extendAtStart && isFirst(own);
    const atEnd = extendAtEnd && isLast(own);
    const place = piece.QueryPointAndDistance(point, style, atStart, atEnd, false, found);
    if (found[1] >= out[1]) return;
    nearest = place;
    out[0] = before + found[0];
    out[1] = found[1];
  }

  let previous: Point | null = null;
  for (const item of withEnds(items)) {
    const start = startOf(item)!;
    if (previous) {
      const link = DistancePointToPoint(previous, start);
      // Only the first and the last link may be nearer beyond their ends than between them.
      const mayBeNearer =
        isFirst(link) || isLast(link) || DistancePointToLine(point, previous, start) <= out[1];
      if (mayBeNearer) lookAt(new Beeline(copyOf(previous), copyOf(start)), link);
      before += link;
    }
    if (isCurve(item)) {
      const own = item.getLength();
      lookAt(item, own);
      before += own;
    }
    previous = endOf(item);
  }
  return nearest;
}
