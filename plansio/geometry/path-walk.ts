// How a path is read: its items one after another, and the straight links between them.
import { Beeline } from '../curves/beeline.ts';
import { LargestNumber } from '../frame/math.ts';
import {
  CalculateLineAngle,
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

/** An item with its two ends, which are the same point for a point. */
export interface Stretch {
  item: PathItem;
  /** Null for a point. */
  curve: Curve | null;
  start: Point;
  end: Point;
}

/** The items in order. A curve without ends takes no part. */
export function stretchesOf(items: PathItem[]): Stretch[] {
  const stretches: Stretch[] = [];
  for (const item of items) {
    const curve = isCurve(item) ? item : null;
    const start = isCurve(item) ? item.getStartPoint() : item;
    const end = isCurve(item) ? item.getEndPoint() : item;
    if (start && end) stretches.push({ item, curve, start, end });
  }
  return stretches;
}

/** The items' own lengths and those of the links; a plain walk, as paths have thousands of items. */
export function lengthOf(items: PathItem[]): number {
  let length = 0;
  let previous: Point | null = null;
  for (const item of items) {
    const start = isCurve(item) ? item.getStartPoint() : item;
    const end = isCurve(item) ? item.getEndPoint() : item;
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
  distance: number,
  fromStart: boolean,
  style: number,
): Place | null {
  const stretches = stretchesOf(items);
  if (!stretches.length) return null;
  const walk = fromStart ? stretches : stretches.toReversed();
  const near = ({ start, end }: Stretch) => (fromStart ? start : end);
  const far = ({ start, end }: Stretch) => (fromStart ? end : start);
  const passedBy = (count: number) => {
    const passed = walk.slice(0, count).map(({ item }) => item);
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
    if (first.curve) return { passed: [], curve: first.curve, distance };
    const away = fromStart ? distance : -distance;
    const point = MovePointByAngleDistance(near(first), angle, away);
    return { passed: [], point, angle, added: inPathOrder(point, copyOf(near(first))) };
  }

  const last = walk[walk.length - 1];
  const length = path.getLength();
  const atFarEnd = (): PlaceAtPoint => ({
    passed: passedBy(walk.length),
    point: copyOf(far(last)),
    angle: fromStart ? endAngle() : startAngle(),
    added: [],
  });
  if (distance >= length) {
    if (distance === length || style === ExtensionStyle.eNone) return atFarEnd();
    const beyond = distance - length;
    if (last.curve) {
      const passed = passedBy(walk.length - 1);
      return { passed, curve: last.curve, distance: beyond + last.curve.getLength() };
    }
    const end = atFarEnd();
    const point = MovePointByAngleDistance(end.point, end.angle, fromStart ? beyond : -beyond);
    return { ...end, point, added: [point] };
  }

  let walked = 0;
  for (const [index, stretch] of walk.entries()) {
    if (stretch.curve) {
      const own = stretch.curve.getLength();
      walked += own;
      if (walked >= distance) {
        return { passed: passedBy(index), curve: stretch.curve, distance: distance - walked + own };
      }
    }
    if (stretch === last) break;
    const from = far(stretch);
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
  const stretches = stretchesOf(items);
  const pieces = stretches.flatMap(({ curve, end }, index) => {
    const next = stretches[index + 1];
    const link = next && new Beeline(copyOf(end), copyOf(next.start));
    return [curve, link].filter(piece => !!piece);
  });
  // A piece without length has no direction to go on in.
  const first = pieces.find(piece => piece.getLength() > 0);
  const last = pieces.findLast(piece => piece.getLength() > 0);
  let nearest: Point | null = null;
  let before = 0;
  out[1] = LargestNumber;
  for (const piece of pieces) {
    const own = [0, 0];
    const atStart = extendAtStart && piece === first;
    const atEnd = extendAtEnd && piece === last;
    const found = piece.QueryPointAndDistance(point, style, atStart, atEnd, false, own);
    if (own[1] < out[1]) {
      nearest = found;
      out[0] = before + own[0];
      out[1] = own[1];
    }
    before += piece.getLength();
  }
  return nearest;
}
