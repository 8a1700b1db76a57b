import { enumeration } from '../frame/enumeration.ts';
import { MarkInterface } from '../frame/marks.ts';
import { Geometry } from './geometry.ts';
import { interfaces } from './interfaces.ts';
import type { Point } from './point.ts';

/** How a curve goes on past its ends. The curve operations only tell `eNone` from the others. */
export const ExtensionStyle = enumeration({ eNone: 0, eTangent: 1, eEmbedded: 2 });

/** The place that `QueryPoint` and `QuerySubCurve` are asked for. */
export type AtDistance = [
  distance: number,
  asRatio: boolean,
  fromStart: boolean,
  style: number,
  withReference: boolean,
];

/** The place that a `QueryTangent` or `QueryNormal` of some length starts at. */
export type LineAtDistance = [
  distance: number,
  length: number,
  asRatio: boolean,
  fromStart: boolean,
  style: number,
  withReference: boolean,
];

/** The point that `QueryPointAndDistance` looks from, and where it may look. */
export type NearestTo = [
  point: Point,
  style: number,
  extendAtStart: boolean,
  extendAtEnd: boolean,
  withReference: boolean,
  out: number[],
];

/**
 * What a path and every segment answer.
 *
 * A `distance` runs along the curve from its start, or backwards from its end without `fromStart`;
 * with `asRatio` it is a fraction of the length. Without an extension (`eNone`) it is clamped to
 * the curve. Angles are radians, counter-clockwise from +x. `withReference` gives the answer a copy
 * of the curve's spatial reference. An empty curve may answer null.
 */
export interface Curve extends Geometry {
  getStartPoint(): Point | null;
  setStartPoint(point: Point | null): void;
  getEndPoint(): Point | null;
  setEndPoint(point: Point | null): void;
  getMidPoint(): Point | null;
  getIsClosed(): boolean;
  getLength(): number;
  /** Makes the curve run the other way. */
  ReverseOrientation(): void;
  /** Direction of travel at the start; the opposite direction without `forward`. */
  QueryStartPointAngle(forward: boolean): number;
  QueryEndPointAngle(forward: boolean): number;
  QueryPoint(...at: AtDistance): Point | null;
  /** The piece between the place and the end that the distance is measured from. */
  QuerySubCurve(...at: AtDistance): Geometry | null;
  /** A straight segment of the given length from the place along the direction of travel there. */
  QueryTangent(...at: LineAtDistance): Curve | null;
  /** As the tangent, turned by a quarter counter-clockwise. */
  QueryNormal(...at: LineAtDistance): Curve | null;
  /**
   * The place nearest to a point. `out` receives its distance along the curve (negative before the
   * start) and its distance from the point.
   */
  QueryPointAndDistance(...asked: NearestTo): Point | null;
  /** The points through which relations and the OGC forms see the curve. */
  QueryNodes(): Point[];
  QuerySegments(): Curve[];
}

/** Base of the single segments: straight lines, Bezier curves and arcs. */
export abstract class Segment extends Geometry {}

MarkInterface(Segment.prototype, interfaces.ICurve, interfaces.ISegment);
