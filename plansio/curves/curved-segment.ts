import { LargestNumber, QUARTER_TURN } from '../frame/math.ts';
import {
  type AtDistance,
  type Curve,
  ExtensionStyle,
  type LineAtDistance,
  type NearestTo,
  Segment,
} from '../geometry/curve.ts';
import type { Extent } from '../geometry/extent.ts';
import type { Geometry } from '../geometry/geometry.ts';
import { Path } from '../geometry/path.ts';
import type { Point } from '../geometry/point.ts';
import { DistancePointToPoint, MovePointByAngleDistance } from '../relations/segments.ts';
import { Beeline, lineFrom } from './beeline.ts';
import { type Ruler, rulerOf } from './ruler.ts';

/** Into how many pieces a curve is cut where nobody says it. */
const PIECES = 100;

/** Curve points at even parameters from start to end, or null for the usual 101. */
export type Samples = Point[] | null;

/** Where a distance along the curve leads. */
interface Place {
  /** Curve parameter, 0 at the start and 1 at the end. */
  t: number;
  /** Between the ends, not at one of them. */
  inside: boolean;
  /** How far beyond the end the place lies on the tangent; negative before the start. */
  beyond: number;
}

/** The place of the curve, or of its extensions, that is nearest to a point. */
export interface Nearest {
  point: Point;
  along: number;
  distance: number;
  /** Curve parameter, where the curve tells it. */
  t?: number;
}

/** What Bezier curves and arcs have in common: points that follow from a parameter. */
export abstract class CurvedSegment extends Segment implements Curve {
  abstract getStartPoint(): Point | null;
  abstract setStartPoint(point: Point | null): void;
  abstract getEndPoint(): Point | null;
  abstract setEndPoint(point: Point | null): void;
  abstract getIsClosed(): boolean;
  abstract ReverseOrientation(): void;

  /** The curve point at a parameter from 0 to 1. */
  abstract QueryInterpolationPoint(t: number): Point;
  /** Direction of travel at a parameter. */
  protected abstract angleAt(t: number): number;
  /** The pieces before and after a parameter. */
  protected abstract split(t: number): [Geometry, Geometry];

  /** The points that cut the curve into `pieces` of even parameter, both ends included. */
  QueryInterpolationPoints(pieces: number): Point[] {
    if (this.getIsEmpty()) return [];
    const count = pieces >= 1 ? pieces : PIECES;
    return Array.from({ length: count + 1 }, (_, i) => this.QueryInterpolationPoint(i / count));
  }

  QueryNodes(): Point[] {
    return this.QueryInterpolationPoints(PIECES);
  }

  QuerySegments(): Beeline[] {
    const nodes = this.QueryNodes();
    return nodes.slice(1).map((node, index) => new Beeline(nodes[index], node));
  }

  extend(extent: Extent): void {
    for (const node of this.QueryNodes()) node.extend(extent);
  }

  protected ruler(samples: Samples): Ruler {
    return rulerOf(samples ?? this.QueryNodes());
  }

  getLength(): number {
    return this.getIsEmpty() ? 0 : this.ruler(null).length;
  }

  getMidPoint(): Point | null {
    return this.getIsEmpty() ? null : this.QueryInterpolationPoint(0.5);
  }

  QueryStartPointAngle(forward: boolean): number {
    return this.direction(0, forward);
  }

  QueryEndPointAngle(forward: boolean): number {
    return this.direction(1, forward);
  }

  private direction(t: number, forward: boolean): number {
    if (this.getIsEmpty()) return 0;
    const angle = this.angleAt(t);
    if (forward) return angle;
    return angle < Math.PI ? angle + Math.PI : angle - Math.PI;
  }

  QueryPoint(...at: AtDistance): Point | null {
    return this.pointBy(null, ...at);
  }

  QuerySubCurve(...at: AtDistance): Geometry | null {
    return this.pieceBy(null, ...at);
  }

  QueryTangent(...at: LineAtDistance): Beeline | null {
    return this.lineBy(null, 0, ...at);
  }

  QueryNormal(...at: LineAtDistance): Beeline | null {
    return this.lineBy(null, QUARTER_TURN, ...at);
  }

  private locate(
    samples: Samples,
    distance: number,
    asRatio: boolean,
    fromStart: boolean,
    style: number,
  ): Place | null {
    if (this.getIsEmpty()) return null;
    const { length, parameterAt } = this.ruler(samples);
    const measured = asRatio ? distance * length : distance;
    const along = fromStart ? measured : length - measured;
    const goesOn = style !== ExtensionStyle.eNone;
    if (along <= 0) return { t: 0, inside: false, beyond: goesOn ? along : 0 };
    if (along >= length) return { t: 1, inside: false, beyond: goesOn ? along - length : 0 };
    return { t: parameterAt(along), inside: true, beyond: 0 };
  }

  /** The curve's own end point where the place is one, else a new point with the reference. */
  private pointAt({ t, inside, beyond }: Place): Point {
    if (inside) return this.QueryInterpolationPoint(t);
    const end = t === 0 ? this.getStartPoint()! : this.getEndPoint()!;
    if (!beyond) return end;
    const point = MovePointByAngleDistance(end, this.angleAt(t), beyond);
    point.setSpatialReference(this.reference);
    return point;
  }

  protected pointBy(
    samples: Samples,
    ...[distance, asRatio, fromStart, style, withReference]: AtDistance
  ): Point | null {
    const place = this.locate(samples, distance, asRatio, fromStart, style);
    if (!place) return null;
    const point = this.pointAt(place);
    if (place.inside || place.beyond) point.setSpatialReference(null);
    return this.answer(point, withReference);
  }

  /** A segment of the curve's own class; a path when the place is an end or beyond it. */
  protected pieceBy(
    samples: Samples,
    ...[distance, asRatio, fromStart, style, withReference]: AtDistance
  ): Geometry | null {
    const place = this.locate(samples, distance, asRatio, fromStart, style);
    if (!place) return null;
    if (place.inside) {
      return this.answer(this.split(place.t)[fromStart ? 0 : 1], withReference);
    }
    const atStart = place.t === 0;
    const isWhole = atStart !== fromStart;
    const end = this.pointAt({ ...place, beyond: 0 });
    const parts: Geometry[] = [isWhole ? this : end.Clone()];
    if (place.beyond) parts.splice(atStart ? 0 : 1, 0, this.pointAt(place));
    const path = new Path();
    for (const part of parts) path.Add(part);
    return this.answer(path, withReference);
  }

  /** The segment that leaves the place at an angle to the direction of travel. */
  protected lineBy(
    samples: Samples,
    turn: number,
    ...[distance, length, asRatio, fromStart, style, withReference]: LineAtDistance
  ): Beeline | null {
    const place = this.locate(samples, distance, asRatio, fromStart, style);
    if (!place) return null;
    const line = lineFrom(this.pointAt(place), this.angleAt(place.t) + turn, length);
    return this.answer(line, withReference);
  }

  QueryPointAndDistance(
    ...[point, style, extendAtStart, extendAtEnd, withReference, out]: NearestTo
  ): Point | null {
    const nearest = this.nearestTo(PIECES, point, style, extendAtStart, extendAtEnd);
    if (!nearest) return null;
    [out[0], out[1]] = [nearest.along, nearest.distance];
    return this.answer(nearest.point, withReference);
  }

  /** The nearest of the points that cut the curve into so many pieces. */
  protected nearestOnCurve(point: Point, pieces: number): Nearest {
    const samples = this.QueryInterpolationPoints(pieces);
    let nearest: Nearest = { point: samples[0], along: 0, distance: LargestNumber, t: 0 };
    let length = 0;
    for (const [index, sample] of samples.entries()) {
      if (index > 0) length += DistancePointToPoint(samples[index - 1], sample);
      const distance = DistancePointToPoint(point, sample);
      if (distance < nearest.distance) {
        nearest = { point: sample, along: length, distance, t: index / (samples.length - 1) };
      }
    }
    return nearest;
  }

  /** The nearest place on the curve, or a nearer one on the extensions that are asked for. */
  protected nearestTo(
    pieces: number,
    point: Point,
    style: number,
    extendAtStart: boolean,
    extendAtEnd: boolean,
  ): Nearest | null {
    if (this.getIsEmpty()) return null;
    let nearest = this.nearestOnCurve(point, pieces);
    const lookFrom = (end: Point, angle: number, alongAt: (ahead: number) => number) => {
      const ahead =
        (point.getX() - end.getX()) * Math.cos(angle) +
        (point.getY() - end.getY()) * Math.sin(angle);
      if (ahead <= 0) return;
      const foot = MovePointByAngleDistance(end, angle, ahead);
      const distance = DistancePointToPoint(point, foot);
      if (distance < nearest.distance) nearest = { point: foot, along: alongAt(ahead), distance };
    };
    const extended = style !== ExtensionStyle.eNone;
    if (extended && extendAtStart) {
      lookFrom(this.getStartPoint()!, this.QueryStartPointAngle(false), ahead => -ahead);
    }
    if (extended && extendAtEnd) {
      const { length } = this.ruler(this.QueryInterpolationPoints(pieces));
      lookFrom(this.getEndPoint()!, this.QueryEndPointAngle(true), ahead => length + ahead);
    }
    return nearest;
  }
}
