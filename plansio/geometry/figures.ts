import { Beeline } from '../curves/beeline.ts';
import { BezierCurve } from '../curves/bezier-curve.ts';
import { Circle } from '../curves/circle.ts';
import { CircularArc } from '../curves/circular-arc.ts';
import { EllipticArc } from '../curves/elliptic-arc.ts';
import { BoundingBox } from './bounding-box.ts';
import type { Geometry } from './geometry.ts';
import { type Kind, kinds } from './kinds.ts';
import type { Point } from './point.ts';

/** A kind that a few points and numbers define. */
export interface Figure {
  readonly kind: Kind;
  /** How many points its `definition` begins with, and how many numbers follow. */
  readonly points: number;
  readonly numbers: number;
  /** Makes one of its definition. */
  create(points: Point[], numbers: number[], envelope?: BoundingBox): Geometry;
}

/** What the readers of texts and bytes make figures with. */
export const figures: readonly Figure[] = [
  {
    kind: kinds.eBeeline,
    points: 2,
    numbers: 0,
    create: ([start, end], _, envelope) => new Beeline(start, end, envelope),
  },
  {
    kind: kinds.eBezierCurve,
    points: 4,
    numbers: 0,
    create: ([p1, p2, p3, p4], _, envelope) => new BezierCurve(p1, p2, p3, p4, envelope),
  },
  {
    kind: kinds.eCircularArc,
    points: 1,
    numbers: 3,
    create: ([center], [radius, start, central], envelope) =>
      new CircularArc(center, radius, start, central, envelope),
  },
  {
    kind: kinds.eEllipticArc,
    points: 1,
    numbers: 5,
    create: ([center], [radiusX, radiusY, start, central, rotate], envelope) =>
      new EllipticArc(center, radiusX, radiusY, start, central, rotate, envelope),
  },
  {
    kind: kinds.eCircle,
    points: 1,
    numbers: 1,
    create: ([center], [radius], envelope) => new Circle(center, radius, envelope),
  },
  {
    kind: kinds.eBoundingBox,
    points: 0,
    numbers: 4,
    create: (_, [left, top, right, bottom]) => new BoundingBox(left, top, right, bottom),
  },
];
