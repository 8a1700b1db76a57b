// Rules of points and of lines, which are told by their nodes.
import type { Beeline } from '../curves/beeline.ts';
import type { BezierCurve } from '../curves/bezier-curve.ts';
import type { Point } from '../geometry/point.ts';
import { NodesListContainsNodesList, NodesListOverlap, PointOnNodesList } from './node-lists.ts';
import { LineSegmentContains, LineSegmentCross, LineSegmentOverlaps } from './segments.ts';
import type { Shape } from './shape.ts';

export const samePlace = (a: Shape<Point>, b: Shape<Point>) => a.geometry.Equals(b.geometry);

export const holdsPoint = (line: Shape, point: Shape<Point>) =>
  PointOnNodesList(line.outline[0], point.geometry);

export const holdsLine = (a: Shape, b: Shape) =>
  NodesListContainsNodesList(a.outline[0], b.outline[0]);

export const overlap = (a: Shape, b: Shape) => NodesListOverlap(a.outline[0], b.outline[0]);

/** With the paths of a multi path, Bezier curves and arcs are compared through their nodes, too. */
export const holdsEveryPath = (line: Shape, { parts }: Shape) =>
  parts.length > 0 && parts.every(part => holdsLine(line, part));
export const overlapsSomePath = (line: Shape, { parts }: Shape) =>
  parts.some(part => overlap(line, part));

type Single = Shape<Beeline | BezierCurve>;

/** Compares the ends of two segments; a Bezier curve has to be straight. */
const alongStraight =
  (test: typeof LineSegmentContains) =>
  ({ geometry: a }: Single, { geometry: b }: Single): boolean =>
    isStraight(a) &&
    isStraight(b) &&
    test(a.getStartPoint()!, a.getEndPoint()!, b.getStartPoint()!, b.getEndPoint()!);

const isStraight = (line: Beeline | BezierCurve) =>
  !('getIsBeeline' in line) || line.getIsBeeline();

export const crossStraight = alongStraight(LineSegmentCross);
export const holdsStraight = alongStraight(LineSegmentContains);
export const overlapStraight = alongStraight(LineSegmentOverlaps);
