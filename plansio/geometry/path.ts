/*
 * Answers curve queries for a mixed list of points and curves. A query by distance goes through
 * `place`, where `findPlace` walks the items and returns either a curve with a distance on it or a
 * point with a direction. The query then passes the question on to that curve or builds its answer
 * from the point, and `answer` finishes it. Lengths are summed anew from the items, so a changed
 * item counts at the next call.
 */
import { Beeline, lineFrom } from '../curves/beeline.ts';
import { HasInterface, MarkInterface } from '../frame/marks.ts';
import { QUARTER_TURN } from '../frame/math.ts';
import { CalculateLineAngle } from '../relations/segments.ts';
import {
  type AtDistance,
  type Curve,
  ExtensionStyle,
  type LineAtDistance,
  type NearestTo,
} from './curve.ts';
import type { Geometry } from './geometry.ts';
import { type CollectionKind, GeometryCollection } from './geometry-collection.ts';
import { interfaces } from './interfaces.ts';
import { kinds } from './kinds.ts';
import {
  endOf,
  findNearest,
  findPlace,
  isCurve,
  lengthOf,
  type PathItem,
  startOf,
  withEnds,
} from './path-walk.ts';
import { Point } from './point.ts';

/**
 * Points and curves read as one line from the first item to the last; straight links join the end
 * of each item to the start of the next.
 */
export class Path extends GeometryCollection<PathItem> implements Curve {
  /**
   * Typed as the wider `CollectionKind`, so that a subclass can return another kind.
   */
  get kind(): CollectionKind {
    return kinds.ePath;
  }

  /**
   * A single point makes no line and counts as empty; a single curve does not.
   */
  override getIsEmpty(): boolean {
    return this.items.length === 0 || (this.items.length === 1 && !isCurve(this.items[0]));
  }

  /** The point item itself, or the first curve's start. */
  getStartPoint(): Point | null {
    const first = this.items.at(0);
    return isCurve(first) ? first.getStartPoint() : (first ?? null);
  }

  /** Moves the start of a curve, replaces a point. The point is projected into the path's reference. */
  setStartPoint(point: Point | null): void {
    const first = this.items.at(0);
    // Null can't clear an end, and an empty path doesn't gain an item here.
    if (!first || !point) return;
    this.adopt(point);
    if (isCurve(first)) first.setStartPoint(point);
    else this.set(0, point);
  }

  getEndPoint(): Point | null {
    const last = this.items.at(-1);
    return isCurve(last) ? last.getEndPoint() : (last ?? null);
  }

  /**
   * With a single point item both ends are that item, so replacing the end replaces the start too.
   */
  setEndPoint(point: Point | null): void {
    const last = this.items.at(-1);
    if (!last || !point) return;
    this.adopt(point);
    if (isCurve(last)) last.setEndPoint(point);
    else this.set(this.items.length - 1, point);
  }

  getMidPoint(): Point | null {
    const middle = this.QueryPoint(0.5, true, true, ExtensionStyle.eNone, false);
    // The query was told to leave the reference out, so the path's own is set here.
    middle?.setSpatialReference(this.reference);
    return middle;
  }

  getIsClosed(): boolean {
    // An empty path has no start and so isn't closed.
    const start = this.getStartPoint();
    return !!start && start.Equals(this.getEndPoint());
  }

  getLength(): number {
    return lengthOf(this.items);
  }

  /** Turns every curve round as well, so that the path keeps its shape. */
  override Reverse(): void {
    // Reversing the order alone would join wrong ends. `BL(0 0,3 0),BL(3 0,3 4)` would get a link
    // from (3, 4) back to (0, 0), and its length would grow from 7 to 12.
    this.items.reverse();
    for (const item of this.items) if (isCurve(item)) item.ReverseOrientation();
  }

  ReverseOrientation(): void {
    this.Reverse();
  }

  QueryStartPointAngle(forward: boolean): number {
    // A point has no direction of its own, so the next item's start supplies it. Without a usable
    // neighbour the angle is 0.
    const [first, second] = withEnds(this.items.slice(0, 2));
    if (isCurve(first)) return first.QueryStartPointAngle(forward);
    if (!second) return 0;
    return forward
      ? CalculateLineAngle(first, startOf(second)!)
      : CalculateLineAngle(startOf(second)!, first);
  }

  QueryEndPointAngle(forward: boolean): number {
    // Reversed so that the last item comes first; the neighbour before it is needed only when the
    // last is a point.
    const [last, previous] = withEnds(this.items.slice(-2)).reverse();
    if (isCurve(last)) return last.QueryEndPointAngle(forward);
    if (!previous) return 0;
    return forward
      ? CalculateLineAngle(endOf(previous)!, last)
      : CalculateLineAngle(last, endOf(previous)!);
  }

  /**
   * A ratio is taken of the whole length, so 0.5 on a path of 7 becomes 3.5. With `fromStart`
   * false, that is counted back from the end.
   */
  private place(distance: number, asRatio: boolean, fromStart: boolean, style: number) {
    const length = this.getLength();
    const measured = asRatio ? distance * length : distance;
    return findPlace(this, this.items, length, measured, fromStart, style);
  }

  QueryPoint(...[distance, asRatio, fromStart, style, withReference]: AtDistance): Point | null {
    const place = this.place(distance, asRatio, fromStart, style);
    // `place.distance` is already a length on that curve, so it is passed on with the ratio flag
    // false.
    const point = place?.curve
      ? place.curve.QueryPoint(place.distance, false, fromStart, style, false)
      : place?.point;
    // Only x and y go into the new point; z and m start at 0.
    return this.answer(point ? new Point(point.getX(), point.getY()) : null, withReference);
  }

  /** The answer holds this path's own items, not copies, as far as they lie whole in the piece. */
  QuerySubCurve(
    ...[distance, asRatio, fromStart, style, withReference]: AtDistance
  ): Geometry | null {
    const place = this.place(distance, asRatio, fromStart, style);
    if (!place) return null;
    const piece = new Path();
    for (const item of place.passed) piece.Add(item);
    // The cut end goes after the passed items, or before them when measuring from the end. For 5
    // back on `PT(0 0),PT(3 0),PT(3 4)`, (3, 0) and (3, 4) are passed and (2, 0) goes in at 0.
    const at = fromStart ? piece.getCount() : 0;
    if (!place.curve) {
      for (const [index, point] of place.added.entries()) {
        // `findPlace` makes these points without a reference, though their coordinates are already
        // in the path's.
        point.setSpatialReference(this.reference);
        piece.Insert(at + index, point);
      }
    } else if (place.distance === place.curve.getLength()) {
      // A curve used up exactly goes in itself, with no need to cut it.
      piece.Insert(at, place.curve);
    } else {
      const part = place.curve.QuerySubCurve(place.distance, false, fromStart, style, false);
      // A negative distance lies before the curve at the near end. Nothing was passed, so the
      // curve's piece is the whole answer, without a path around it.
      if (place.distance < 0) return this.answer(part, withReference);
      // A piece of a nested path is itself a path; merging puts its items directly into this one.
      if (part) piece.Merge(at, part);
    }
    return this.answer(piece, withReference);
  }

  QueryTangent(...at: LineAtDistance): Curve | null {
    return this.lineAt('QueryTangent', 0, at);
  }

  QueryNormal(...at: LineAtDistance): Curve | null {
    return this.lineAt('QueryNormal', QUARTER_TURN, at);
  }

  /**
   * `query` and `turn` must say the same thing: a curve is asked by method name, while at a point
   * the line is drawn at the path's angle plus `turn`.
   */
  private lineAt(query: 'QueryTangent' | 'QueryNormal', turn: number, at: LineAtDistance) {
    const [distance, length, asRatio, fromStart, style, withReference] = at;
    const place = this.place(distance, asRatio, fromStart, style);
    if (!place) return null;
    const line = place.curve
      ? place.curve[query](place.distance, length, false, fromStart, style, false)
      : lineFrom(place.point, place.angle + turn, length);
    return this.answer(line, withReference);
  }

  QueryPointAndDistance(
    ...[point, style, extendAtStart, extendAtEnd, withReference, out]: NearestTo
  ): Point | null {
    // `out` is written even when the answer is null; its second entry is then the largest number.
    const nearest = findNearest(this.items, point, style, extendAtStart, extendAtEnd, out);
    return this.answer(nearest, withReference);
  }

  QueryNodes(): Point[] {
    // Most paths are points only; copied in one go, thousands of them cost next to nothing.
    if (!this.items.some(isCurve)) return this.items.slice() as Point[];
    const nodes: Point[] = [];
    // Links add no nodes. Where one curve ends at the next one's start, that place appears twice.
    for (const item of this.items) {
      if (isCurve(item)) for (const node of item.QueryNodes()) nodes.push(node);
      else nodes.push(item);
    }
    return nodes;
  }

  /** The curves' own segments and a new one for each link, between the path's own points. */
  QuerySegments(): Curve[] {
    const segments: Curve[] = [];
    let previous: Point | null = null;
    for (const item of withEnds(this.items)) {
      if (previous) {
        // A link is made even between coinciding points, so two lines that meet give three
        // segments, the middle one without length.
        const link = new Beeline(previous, startOf(item));
        if (this.reference) link.setSpatialReference(this.reference);
        segments.push(link);
      }
      if (isCurve(item)) for (const segment of item.QuerySegments()) segments.push(segment);
      previous = endOf(item);
    }
    return segments;
  }

  /** Inserts a geometry, or the items of a collection one after another. */
  Merge(index: number, geometry: Geometry): void {
    const isCollection = HasInterface(geometry, interfaces.IGeometryCollection);
    // `GeometryFilter` answers true for what is refused. Filtering comes before numbering, so
    // refused items leave no gaps in the insert positions.
    const accepted = (isCollection ? geometry.getItems() : [geometry]).filter(
      item => !this.GeometryFilter(item),
    );
    for (const [offset, item] of accepted.entries()) this.Insert(index + offset, item);
  }
}

// With the curve mark and no region mark, `ogcFormOf` writes a path as one list of nodes.
MarkInterface(Path.prototype, interfaces.ICurve, interfaces.IPath);
