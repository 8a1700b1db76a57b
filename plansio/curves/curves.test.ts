/*
 * Checks the curve classes through the public Plansio namespace. A table of differently built
 * curves with the same two ends goes through one common set of tests, so a new curve type can join
 * by adding a row. After that come the nearest place to a point, measuring on samples, tangents
 * and envelopes, and projection between spatial references. Expected values come from plain
 * geometry, with fewer digits where a curve is measured on samples.
 */
import { describe, expect, test } from 'vitest';
import type { Geometry } from '../geometry/geometry.ts';
import type { Point as PointType } from '../geometry/point.ts';
import { Plansio } from '../index.ts';

/**
 * These are values and not types, which is why the casts further down have to say
 * InstanceType<typeof Path>.
 */
const { Beeline, BezierCurve, BoundingBox, Circle, CircularArc, EllipticArc, ExtensionStyle } =
  Plansio.Qmap.Geometry;
const { Path, Point } = Plansio.Qmap.Geometry;
const { eNone, eTangent, eEmbedded } = ExtensionStyle;
const PI = Math.PI;

type XY = [number, number];

const at = (x: number, y: number) => new Point(x, y);
const xy = (point: PointType | null): XY => [point!.getX(), point!.getY()];

/**
 * A null point gives undefined coordinates, which fail the comparison. With 9 digits the tolerance
 * is half a billionth; callers pass 3 where sampling or the Bezier approximation of a circle makes
 * the result less exact.
 */
function expectAt(point: PointType | null, [x, y]: XY, digits = 9): void {
  expect(point?.getX()).toBeCloseTo(x, digits);
  expect(point?.getY()).toBeCloseTo(y, digits);
}

/**
 * A negative distance goes against the angle, which the tests use for places before the start.
 */
const moved = ([x, y]: XY, angle: number, distance: number): XY => [
  x + distance * Math.cos(angle),
  y + distance * Math.sin(angle),
];

/** Makes a quarter circle of a Bezier curve. */
const k = 0.5522847;

/** Each runs from (1, 0) to (0, 1), in a length and with directions of travel at its ends. */
const curves = [
  [
    'Beeline',
    () => new Beeline(at(1, 0), at(0, 1)),
    { length: Math.SQRT2, start: (3 * PI) / 4, end: (3 * PI) / 4 },
  ],
  [
    'BezierCurve',
    () => new BezierCurve(at(1, 0), at(1, k), at(k, 1), at(0, 1)),
    { length: PI / 2, start: PI / 2, end: PI },
  ],
  [
    'CircularArc',
    () => new CircularArc(at(0, 0), 1, 0, PI / 2),
    { length: PI / 2, start: PI / 2, end: PI },
  ],
  [
    'clockwise CircularArc',
    () => new CircularArc(at(1, 1), 1, -PI / 2, -PI / 2),
    { length: PI / 2, start: PI, end: PI / 2 },
  ],
  [
    'EllipticArc',
    () => new EllipticArc(at(0, 0), 1, 1, -PI / 2, PI / 2, PI / 2),
    { length: PI / 2, start: PI / 2, end: PI },
  ],
  [
    'clockwise EllipticArc',
    () => new EllipticArc(at(1, 1), 1, 1, PI, -PI / 2, PI / 2),
    { length: PI / 2, start: PI, end: PI / 2 },
  ],
] as const;

// Each test makes its own curve, because several of them reverse, move or empty it. The start
// angles look different where the ellipse is rotated: -π/2 with a rotation of π/2 starts at angle
// 0 about (0, 0), which is (1, 0).
describe.each(curves)('%s', (_, make, facts) => {
  test('knows its length, ends and directions', () => {
    const curve = make();
    expect(curve.getLength()).toBeCloseTo(facts.length, 3);
    expectAt(curve.getStartPoint(), [1, 0]);
    expectAt(curve.getEndPoint(), [0, 1]);
    // All the curves are symmetric about the line x = y, so the middle lies on it whichever way
    // the curve bulges.
    const [x, y] = xy(curve.getMidPoint());
    expect(x).toBeCloseTo(y, 9);
    expect(curve.QueryStartPointAngle(true)).toBeCloseTo(facts.start, 6);
    expect(curve.QueryEndPointAngle(true)).toBeCloseTo(facts.end, 6);
    // Opposite directions may be told a full turn apart, so the cosine of their difference is
    // compared and not the angles. For an end direction of π the backward one is 0, and cos(-π) is
    // -1.
    expect(Math.cos(curve.QueryEndPointAngle(false) - facts.end)).toBeCloseTo(-1, 9);
    expect(curve.getIsClosed()).toBe(false);
    expect(curve.QuerySegments()).toHaveLength(curve.QueryNodes().length - 1);
  });

  test('runs the other way after ReverseOrientation', () => {
    const curve = make();
    // Kept as plain numbers before the reversal, so nothing done to the curve can change what is
    // expected.
    const middle = xy(curve.getMidPoint());
    curve.ReverseOrientation();
    expectAt(curve.getStartPoint(), [0, 1]);
    expectAt(curve.getEndPoint(), [1, 0]);
    expectAt(curve.getMidPoint(), middle);
    expect(Math.cos(curve.QueryStartPointAngle(true) - facts.end)).toBeCloseTo(-1, 9);
  });

  // Distances are counted from the reference end; `beyond` from the nearer end, outwards.
  test.each([
    { distance: 0, fromStart: true, style: eNone, end: 'start', beyond: 0 },
    { distance: 0, fromStart: false, style: eTangent, end: 'end', beyond: 0 },
    { distance: -2, fromStart: true, style: eNone, end: 'start', beyond: 0 },
    { distance: -2, fromStart: true, style: eTangent, end: 'start', beyond: 2 },
    { distance: -2, fromStart: false, style: eEmbedded, end: 'end', beyond: 2 },
    { distance: 5, fromStart: true, style: eNone, end: 'end', beyond: 0 },
    { distance: 5, fromStart: true, style: eEmbedded, end: 'end', beyond: 5 - facts.length },
    { distance: 5, fromStart: false, style: eTangent, end: 'start', beyond: 5 - facts.length },
  ])('answers $distance from its start ($fromStart) in style $style', place => {
    const { distance, fromStart, style, end, beyond } = place;
    const curve = make();
    const isStart = end === 'start';
    const angle = isStart ? facts.start : facts.end;
    const corner: XY = isStart ? [1, 0] : [0, 1];
    // Before the start the way leads against the direction of travel, hence the minus. Distance 5
    // from the end of a quarter circle of length 1.571 leads 3.429 beyond the start (1, 0), where
    // the direction is π/2, so the place is (1, -3.429).
    const expected = moved(corner, angle, isStart ? -beyond : beyond);
    expectAt(curve.QueryPoint(distance, false, fromStart, style, false), expected, 3);
    const tangent = curve.QueryTangent(distance, 2, false, fromStart, style, false);
    expectAt(tangent!.getStartPoint(), expected, 3);
    expectAt(tangent!.getEndPoint(), moved(expected, angle, 2), 3);
    const normal = curve.QueryNormal(distance, 2, false, fromStart, style, false);
    // The normal points to the left of the direction of travel, a quarter turn counter-clockwise,
    // also on clockwise curves.
    expectAt(normal!.getEndPoint(), moved(expected, angle + PI / 2, 2), 3);

    // Every distance in the table leads to an end or beyond it, where a curved segment answers
    // with a path and not with a piece of its own class.
    const piece = curve.QuerySubCurve(distance, false, fromStart, style, false);
    const nodes = (piece as InstanceType<typeof Path>).QueryNodes();
    const near: XY = fromStart ? [1, 0] : [0, 1];
    // The piece keeps the curve's direction of travel. It starts at the reference end when the
    // distance leads with the travel: a positive distance from the start or a negative one from
    // the end. Otherwise it starts at the place and finishes at the reference end. For distance -2
    // from the start it runs from (1, -2) to (1, 0) on a quarter circle with a tangent extension.
    const runsOn = distance < 0 !== fromStart;
    expectAt(nodes[0], runsOn ? near : expected, 3);
    expectAt(nodes[nodes.length - 1], runsOn ? expected : near, 3);
  });

  test('is cut where it is asked', () => {
    const curve = make();
    const place = curve.QueryPoint(0.25, true, true, eNone, false);
    const before = curve.QuerySubCurve(0.25, true, true, eNone, false) as typeof curve;
    // Three quarters back from the end is the same place as one quarter from the start, so the two
    // pieces must meet there.
    const after = curve.QuerySubCurve(0.75, true, false, eNone, false) as typeof curve;
    // One digit is enough here, since a curve measured on samples is cut at the sample nearest to
    // the distance and not exactly at a quarter.
    expect(before.getLength()).toBeCloseTo(facts.length / 4, 1);
    expect(after.getLength()).toBeCloseTo((3 * facts.length) / 4, 1);
    expectAt(before.getEndPoint(), xy(place));
    expectAt(after.getStartPoint(), xy(place));
    expectAt(after.getEndPoint(), [0, 1]);
    const tangent = curve.QueryTangent(0.25, 1, true, true, eNone, false);
    // The tangent at the cut must agree with the direction in which the first piece arrives.
    expect(tangent!.getAngle()).toBeCloseTo(before.QueryEndPointAngle(true), 6);
  });

  test('moves and turns with all its points', () => {
    const curve = make();
    // Copies, so that moving the curve cannot also move the points it is compared with.
    const nodes = curve.QueryNodes().map(node => node.Clone());
    // The envelope is read before the move and again between the two steps. If a remembered one
    // were not kept in step with the curve, the comparison with a freshly computed box at the end
    // would fail.
    const middle = curve.getEnvelope().Clone();
    curve.Offset(3, 4);
    expect(curve.getEnvelope().getLeft()).toBeCloseTo(middle.getLeft() + 3, 9);
    curve.Rotate(-2, 1, 2);
    curve.QueryNodes().forEach((node, index) => {
      nodes[index].Offset(3, 4);
      nodes[index].Rotate(-2, 1, 2);
      expectAt(node, xy(nodes[index]));
    });
    expect(curve.getEnvelope().IsEqual(BoundingBox.GetGeometryBoundingBox(curve))).toBe(true);
  });

  test('has equal copies that go their own way', () => {
    const curve = make();
    const copy = curve.Clone();
    expect(copy.IsEqual(curve)).toBe(true);
    copy.Offset(1, 0);
    expect(copy.IsEqual(curve)).toBe(false);
    expectAt(curve.getStartPoint(), [1, 0]);
    // Equality depends on how a curve is defined and not on its shape: the circular and the
    // elliptic arc trace the same quarter circle and still count as different.
    for (const [, other] of curves) expect(curve.IsEqual(other())).toBe(other === make);
    curve.Empty();
    expect(curve.getIsEmpty()).toBe(true);
    expect(curve.getLength()).toBe(0);
    expect(curve.QueryPoint(0, false, true, eNone, false)).toBeNull();
  });
});

describe('the nearest place', () => {
  const quarter = new CircularArc(at(0, 0), 1, 0, PI / 2);
  const clockwise = new CircularArc(at(0, 0), 1, PI / 2, -PI / 2);
  const elliptic = new EllipticArc(at(0, 0), 1, 1, 0, PI / 2, 0);
  const bezier = new BezierCurve(at(1, 0), at(1, k), at(k, 1), at(0, 1));
  const beeline = new Beeline(at(0, 0), at(0.3, 0.1));
  // At angle π/4 this ellipse passes (7.071, 0.707), and its normal there runs along (0.1, 1).
  // Going (0.2, 2) outwards gives the point (7.271, 2.707) used below, although the direction from
  // the centre to that point is only about 20 degrees.
  const flat = new EllipticArc(at(0, 0), 10, 1, 0, PI, 0);
  const half = Math.SQRT1_2;

  test.each([
    ['on an arc', quarter, [2, 2], eNone, [half, half], PI / 4],
    ['on a clockwise arc', clockwise, [2, 2], eNone, [half, half], PI / 4],
    ['on an elliptic arc', elliptic, [2, 2], eNone, [half, half], PI / 4],
    ['on a Bezier curve', bezier, [2, 2], eNone, [half, half], PI / 4],
    ['at the start of an arc', quarter, [3, -1], eNone, [1, 0], 0],
    ['at the end of an arc', quarter, [-1, 3], eNone, [0, 1], PI / 2],
    ['before an arc', quarter, [3, -1], eTangent, [1, -1], -1],
    ['before an elliptic arc', elliptic, [3, -1], eTangent, [1, -1], -1],
    ['before a Bezier curve', bezier, [3, -1], eTangent, [1, -1], -1],
    ['behind an arc', quarter, [-1, 3], eTangent, [-1, 1], PI / 2 + 1],
    ['behind a Bezier curve', bezier, [-1, 3], eTangent, [-1, 1], PI / 2 + 1],
    ['to the centre of an arc', quarter, [0, 0], eNone, [1, 0], 0],
    ['in the direction of the start', elliptic, [3, 0], eNone, [1, 0], 0],
    // The ellipse's own direction there, not that of the centre, leads to the point.
    ['on a flat ellipse', flat, [7.271, 2.707], eNone, [10 * half, half], 3.0798],
    // The tangent at the start passes through the point, but ahead of the start, not before it.
    ['beside an arc', new CircularArc(at(0, 0), 1, 0, PI / 4), [1, 3], eTangent, null, null],
    [
      'at a start angle below 0',
      new CircularArc(at(0, 0), 1, -0.1, 1),
      [3 * Math.cos(-0.1), 3 * Math.sin(-0.1)],
      eNone,
      [Math.cos(-0.1), Math.sin(-0.1)],
      0,
    ],
    ['on a segment', beeline, [0.14, 0.08], eNone, [0.15, 0.05], Math.hypot(0.15, 0.05)],
    ['behind a segment', beeline, [0.6, 0.2], eNone, [0.3, 0.1], Math.hypot(0.3, 0.1)],
    ['on the line behind it', beeline, [0.6, 0.2], eTangent, [0.6, 0.2], Math.hypot(0.6, 0.2)],
    ['on the line before it', beeline, [-0.3, -0.1], eTangent, [-0.3, -0.1], -Math.hypot(0.3, 0.1)],
  ] as const)('%s', (_, curve, [x, y], style, expected, along) => {
    // The call fills in the distance along the curve first and the distance from the point second.
    // For (3, -1) before the quarter circle the extension runs down from (1, 0), so the foot is
    // (1, -1), with -1 along and 2 away.
    const out = [0, 0];
    const nearest = curve.QueryPointAndDistance(at(x, y), style, true, true, false, out);
    const [nearX, nearY] = xy(nearest);
    expect(out[1]).toBeCloseTo(Math.hypot(nearX - x, nearY - y), 9);
    // The row without an expected place is checked by a round trip: the distance along, asked
    // again through QueryPoint, must lead back to the same place.
    if (expected) {
      expectAt(nearest, [...expected], 3);
      expect(out[0]).toBeCloseTo(along, 3);
    } else {
      // Whatever is answered lies on the curve or its extension at the distance told.
      expectAt(curve.QueryPoint(out[0], false, true, style, false), [nearX, nearY]);
    }
  });

  test('uses only the extensions that are asked for', () => {
    // Each point is nearest to the extension that is switched off, so the answer has to fall back
    // to the end of the curve on that side.
    const [before, behind] = [at(3, -1), at(-1, 3)];
    for (const curve of [quarter, elliptic, bezier]) {
      expectAt(curve.QueryPointAndDistance(before, eTangent, false, true, false, []), [1, 0]);
      expectAt(curve.QueryPointAndDistance(behind, eTangent, true, false, false, []), [0, 1]);
    }
  });

  test('of a Bezier curve tells its parameter', () => {
    const out = [0, 0, 0];
    bezier.QueryBezierPointAndDistance(10, at(2, 2), eNone, false, false, false, out);
    // With 10 pieces the middle is sample 5, and 5 / 10 is exactly 0.5, so no tolerance is needed.
    expect(out[2]).toBe(0.5);
    bezier.QueryBezierPointAndDistance(10, at(3, -1), eTangent, true, false, false, out);
    // A place on an extension has no curve parameter, which is told as -1.
    expect(out[2]).toBe(-1);
  });

  test('of a Bezier curve counts what lies behind it from the length in so many pieces', () => {
    const along = (pieces: number) => {
      const out = [0, 0, 0];
      bezier.QueryBezierPointAndDistance(pieces, at(-1, 1), eTangent, false, true, false, out);
      return out[0];
    };
    // A single piece is the chord from (1, 0) to (0, 1), of length √2, and (-1, 1) lies 1 beyond
    // the end.
    expect(along(1)).toBeCloseTo(Math.SQRT2 + 1, 9);
    // A piece count below 1 falls back to the usual 100 pieces, the same ones that getLength
    // measures.
    expect(along(-1)).toBeCloseTo(bezier.getLength() + 1, 9);
  });
});

test('the ends of a segment are answered as its own points', () => {
  const segment = new Beeline(at(0, 0), at(3, 4));
  for (const fromStart of [true, false]) {
    const [near, far] = [segment.getStartPoint(), segment.getEndPoint()];
    // The comparison is by identity: an end is handed out as the segment's own point object, so a
    // caller who moves the answer moves the segment.
    expect(segment.QueryPoint(0, true, fromStart, eTangent, false)).toBe(fromStart ? near : far);
    expect(segment.QueryPoint(1, true, fromStart, eTangent, false)).toBe(fromStart ? far : near);
  }
});

describe('curves measured on samples', () => {
  // The control points are evenly spaced, so parameter t lies at (3t, 0). The samples add up to a
  // length of 2 and not 3, which shows whether a result was measured on them or on the curve.
  const bezier = new BezierCurve(at(0, 0), at(1, 0), at(2, 0), at(3, 0));
  const samples = [at(0, 0), at(1, 0), at(2, 0)];

  test.each([
    [0.4, 0],
    [0.5, 0.5],
    [1.0000005, 0.5],
    [1.4, 0.5],
    [2, 1],
    [3, -1],
  ])('find distance %d at parameter %d', (distance, t) => {
    // The samples stand at parameters 0, 0.5 and 1 and at distances 0, 1 and 2. Distance 0.4 is
    // nearer to the first, a tie at 0.5 goes to the later one, and 3 lies beyond the last, which
    // gives -1.
    expect(bezier.QueryTParameter(samples, distance)).toBe(t);
    // An arc without any definition serves as well, because the given samples alone decide the
    // answer.
    expect(new EllipticArc().QueryTParameter(samples, distance)).toBe(t);
  });

  test('take the samples of the caller', () => {
    expect(bezier.CalcuateBezierLength(samples)).toBe(2);
    // Distance 0.6 goes to the sample at parameter 0.5, but the point is then taken from the curve
    // itself, at (1.5, 0) and not at (1, 0).
    expectAt(bezier.QueryBezierPoint(samples, 0.6, false, true, eNone, false), [1.5, 0]);
    expect(bezier.QueryBezierPoint(samples, 2, false, true, eNone, false)).toBe(bezier.getPoint4());
  });

  test('share points between the pieces of a split', () => {
    const [first, second] = bezier.SplitAt(0.5, false);
    // The pieces hold the same point objects as the curve and share the one at the cut, so moving
    // one of these points in place is seen by each curve that holds it.
    expect(first.getPoint1()).toBe(bezier.getPoint1());
    expect(first.getPoint4()).toBe(second.getPoint1());
    expect(second.getPoint4()).toBe(bezier.getPoint4());
    expectAt(first.getPoint4(), [1.5, 0]);
  });

  test('tell a straight Bezier curve, and its direction where it stands still', () => {
    expect(bezier.getIsBeeline()).toBe(true);
    expect(new BezierCurve(at(0, 0), at(1, 0), at(2, 1), at(3, 0)).getIsBeeline()).toBe(false);
    // Doubled control points at both ends make the derivative zero there, and the direction is
    // then told as 0. In the middle the derivative is (0, 1.5), straight up.
    const still = new BezierCurve(at(0, 0), at(0, 0), at(0, 1), at(0, 1));
    expect(still.QueryTangentAngle(0)).toBe(0);
    expect(still.QueryTangentAngle(0.5)).toBeCloseTo(PI / 2, 9);
    expect(still.QueryTangentAngle(1)).toBe(0);
  });
});

// The sign of the sweep alone sets the direction here: neither point lies within the one radian
// that the arc covers. Counter-clockwise the ellipse passes its left end (-2, 0) downwards, at
// 3π/2, and clockwise upwards, at π/2.
test.each([
  [-2, 0, 1, (3 * PI) / 2],
  [0, -1, 1, 0],
  [-2, 0, -1, PI / 2],
  [0, -1, -1, PI],
])('an ellipse passes (%d, %d) with sweep %d in direction %d', (x, y, sweep, angle) => {
  const arc = new EllipticArc(at(0, 0), 2, 1, 0, sweep, 0);
  expect(arc.QueryTangentAngle(at(x, y))).toBeCloseTo(angle, 9);
});

// Sides are given as left, top, right, bottom, with y growing upwards. The ellipse is rotated by a
// quarter turn, so its radius 2 shows in the height. The Bezier curve reaches 3 and not the 4 of
// its control points, and does so at parameter 0.5, which is one of its samples.
test.each([
  ['upper half', new CircularArc(at(5, 5), 2, 0, PI), [3, 7, 7, 5]],
  ['three quarters', new CircularArc(at(5, 5), 2, 0, (3 * PI) / 2), [3, 7, 7, 3]],
  ['clockwise', new CircularArc(at(5, 5), 2, PI, -PI), [3, 7, 7, 5]],
  [
    'right quarter',
    new CircularArc(at(0, 0), 2, -PI / 4, PI / 2),
    [Math.SQRT2, Math.SQRT2, 2, -Math.SQRT2],
  ],
  ['circle', new Circle(at(5, 5), 2), [3, 7, 7, 3]],
  ['ellipse', new EllipticArc(at(0, 0), 2, 1, 0, 2 * PI, PI / 2), [-1, 2, 1, -2]],
  ['Bezier curve', new BezierCurve(at(0, 0), at(0, 4), at(4, 4), at(4, 0)), [0, 3, 4, 0]],
])('the envelope of the %s', (_, geometry, sides) => {
  const box = geometry.getEnvelope();
  const found = [box.getLeft(), box.getTop(), box.getRight(), box.getBottom()];
  for (const [index, side] of sides.entries()) expect(found[index]).toBeCloseTo(side, 9);
});

test('only a full counter-clockwise turn is closed', () => {
  for (const sweep of [2 * PI, -2 * PI]) {
    expect(new CircularArc(at(0, 0), 1, 0, sweep).getIsClosed()).toBe(sweep > 0);
    expect(new EllipticArc(at(0, 0), 2, 1, 0, sweep, 0).getIsClosed()).toBe(sweep > 0);
  }
});

test('a circle is a ring of 360 nodes, empty without a radius', () => {
  const circle = new Circle(at(5, 5), 2);
  const nodes = circle.QueryNodes();
  // One node for each degree, so index 90 is the top. The first node is not repeated at the end,
  // which would make 361.
  expect(nodes).toHaveLength(360);
  expectAt(nodes[0], [7, 5]);
  expectAt(nodes[90], [5, 7]);
  expect(circle.Clone().IsEqual(circle)).toBe(true);
  expect(new Circle(at(5, 5), 0).getIsEmpty()).toBe(true);
  expect(new Circle(at(5, 5)).getIsEmpty()).toBe(true);
});

describe('with a spatial reference', () => {
  const {
    GeographicCoordinateSystem,
    LinearUnit,
    ProjectedCoordinateSystem,
    TransverseMercatorProjection,
  } = Plansio.Qmap.SpatialReference;
  const wgs84 = new GeographicCoordinateSystem(4326);
  const projection = new TransverseMercatorProjection();
  const metre = new LinearUnit(9001);
  const plane = new ProjectedCoordinateSystem(1, '', '', '', projection, metre, wgs84);
  const metres = (6378137 * PI) / 180 / 1000; // in a thousandth of a degree on the equator

  // Coordinates are in thousandths of a degree, which keeps the figures close to the origin of the
  // projection.
  const placed = (x: number, y: number) => {
    const point = at(x / 1000, y / 1000);
    point.setSpatialReference(wgs84);
    return point;
  };

  test('radii are projected, also about a shared centre', () => {
    // All three are given the same centre object, so the result must not depend on which of them
    // is projected first.
    const center = placed(0, 0);
    const round = [
      new Circle(center, 0.001),
      new CircularArc(center, 0.001, 0, 1),
      new EllipticArc(center, 0.001, 0.002, 0, 1, 0),
    ] as const;
    for (const geometry of round) geometry.Project(plane);
    expect(round[0].getRadius()).toBeCloseTo(metres, 3);
    expect(round[1].getRadius()).toBeCloseTo(metres, 3);
    expect(round[2].getRadiusX()).toBeCloseTo(metres, 3);
    // The second radius is 0.002 and so spans two thousandths of a degree. The scale differs from
    // the one along x, which is why the two radii are projected separately.
    expect(round[2].getRadiusY()).toBeCloseTo(2 * 110.574, 2);
  });

  test.each([
    ['a segment', () => new Beeline(placed(1, 0), placed(0, 1))],
    [
      'a Bezier curve',
      () => new BezierCurve(placed(1, 0), placed(1, 1), placed(1, 1), placed(0, 1)),
    ],
    ['an arc', () => new CircularArc(placed(0, 0), 0.001, 0, PI / 2)],
    [
      'a path',
      () => {
        // The sides measure 3 and 4, so half the length falls inside the second one and the cut
        // does not hit a corner.
        const path = new Path();
        for (const point of [placed(0, 0), placed(3, 0), placed(3, 4)]) path.Add(point);
        return path;
      },
    ],
  ])('%s answers with geometries that are placed whole or not at all', (_, make) => {
    // The questions cover places inside, beyond the end and before the start, each answered as a
    // segment, a path or a line. The last argument tells whether the answer is to carry the
    // reference.
    const questions: ((curve: ReturnType<typeof make>) => Geometry | null)[] = [
      curve => curve.QuerySubCurve(0.5, true, true, eNone, true),
      curve => curve.QuerySubCurve(0.5, true, false, eNone, false),
      curve => curve.QuerySubCurve(2, true, true, eTangent, false),
      curve => curve.QuerySubCurve(-1, true, true, eTangent, false),
      curve => curve.QueryTangent(0.5, 0.001, true, true, eNone, false),
      curve => curve.QueryNormal(2, 0.001, true, true, eTangent, true),
    ];
    for (const ask of questions) {
      const answer = ask(make()) as InstanceType<typeof Path>;
      // A point without a reference would stay behind when the answer is projected.
      const isPlaced = !!answer.getSpatialReference();
      for (const node of answer.QueryNodes()) expect(!!node.getSpatialReference()).toBe(isPlaced);
    }
  });
});
