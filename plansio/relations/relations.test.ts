/*
 * Checks the geometry beneath the relations with small figures whose results can be worked out by
 * hand: segments, feet of points, distances, lists of nodes and the direction of rings. Most calls
 * go through the public helper object, while the functions on node lists are imported directly.
 * Coordinates become points through `points`, and text becomes geometries through `read`.
 */
import { expect, test } from 'vitest';
import { GeoWKTHelper, Plansio } from '../index.ts';
import { NodeList, NodesListCross, NodesListIntersect, NodesListTouch } from './node-lists.ts';

const { BoundingBox, Point, RelationalOperatorHelper: helper } = Plansio.Qmap.Geometry;

type Points = InstanceType<typeof Point>[];
const points = (...places: number[][]): Points => places.map(([x, y]) => new Point(x, y));
/**
 * The caller names the kind and the cast believes it, so a wrong type argument shows up only when
 * a member is missing at run time.
 */
const read = <Kind>(text: string) => GeoWKTHelper.BuildGeometryFromWKT(text) as Kind;
type Polygon = InstanceType<typeof Plansio.Qmap.Geometry.Polygon>;

// The numbers are x and y of the start, then of the end. In the last row the segments run in
// opposite directions and share y from 4 to 5, which is expected to count as touching but not as
// overlapping.
test.each([
  ['crossing', [0, 0, 2, 2], [0, 2, 2, 0], 'intersects crosses'],
  ['meeting at an end', [0, 0, 2, 2], [2, 2, 5, 0], 'intersects touches'],
  ['apart', [0, 0, 1, 1], [5, 0, 6, 0], ''],
  ['apart on one line', [0, 0, 1, 0], [5, 0, 6, 0], ''],
  ['one in the other', [0, 0, 9, 0], [6, 0, 5, 0], 'contains intersects touches overlaps'],
  ['upright, against each other', [0, 0, 0, 5], [0, 9, 0, 4], 'intersects touches'],
])('segments %s', (_, a, b, expected) => {
  const [a1, a2, b1, b2] = points(a.slice(0, 2), a.slice(2), b.slice(0, 2), b.slice(2));
  const answers = {
    contains: helper.LineSegmentContains(a1, a2, b1, b2),
    intersects: helper.LineSegmentIntersects(a1, a2, b1, b2),
    crosses: helper.LineSegmentCross(a1, a2, b1, b2),
    touches: helper.LineSegmentTouches(a1, a2, b1, b2),
    overlaps: helper.LineSegmentOverlaps(a1, a2, b1, b2),
  };
  // Filtering keeps the order of the keys in `answers`, so the expected words must stand in that
  // same order.
  const holding = Object.entries(answers).filter(([, holds]) => holds);
  expect(holding.map(([name]) => name).join(' ')).toBe(expected);
});

// (6, 0) tells the two tests apart: it misses the segment but lies on the line extended. Distances
// are to the segment, hence 2 from the end (4, 0), and 5 for (-3, 4), whose nearest place is (0,
// 0).
test.each([
  [[1, 0], true, true, 0],
  [[4, 0], true, true, 0],
  [[6, 0], false, true, 2],
  [[2, 3], false, false, 3],
  [[-3, 4], false, false, 5],
])('a point %j beside the segment from (0, 0) to (4, 0)', (place, onIt, onLine, distance) => {
  const [p, a, b] = points(place, [0, 0], [4, 0]);
  expect(helper.PointOnLineSegment(p, a, b)).toBe(onIt);
  expect(helper.PointOnLineSegmentEx(p, a, b)).toBe(onLine);
  expect(helper.DistancePointToLine(p, a, b)).toBe(distance);
});

test('the foot of a point keeps its precision on lines that are nearly level', () => {
  // The line rises by 0.0000001 over 100, so its perpendicular has a slope near -1e9 and an
  // intercept near 1.3e16, more than a double can hold to the unit. A formula built on those two
  // would miss the six decimals asked for here.
  const [p, a, b] = points([12950050, 4865010], [12950000, 4865000], [12950100, 4865000.0000001]);
  const foot = helper.QueryPointToLineFootPoint(p, a, b);
  expect(foot.getX()).toBeCloseTo(12950050, 6);
  expect(foot.getY()).toBeCloseTo(4865000, 6);
  const [q, start] = points([5, 3], [0, 0]);
  // The second form takes a direction and a starting point. An angle of pi gives the level line
  // again, only run backwards, so the foot stays below (5, 3).
  const level = helper.QueryPointToLineFootPoint2(q, Math.PI, start);
  expect(level.getX()).toBeCloseTo(5);
  expect(level.getY()).toBeCloseTo(0);
  // On the diagonal both coordinates of the foot are (5 + 3) / 2 = 4.
  const diagonal = helper.QueryPointToLineFootPoint2(q, Math.PI / 4, start);
  expect(diagonal.getX()).toBeCloseTo(4);
  expect(diagonal.getY()).toBeCloseTo(4);
});

test('moves points and measures directions', () => {
  const [a, b] = points([1, 1], [1, 5]);
  expect(helper.CalculateLineAngle(a, b)).toBe(Math.PI / 2);
  expect(helper.MovePointByAngleDistance(a, 0, -3).getX()).toBe(-2);
  // The way (1, 1), (5, 1), (5, 5) turns right when y points down, and that is the sense expected
  // here. The tests of rings further down count with y pointing up.
  expect(helper.IsClockWise(a, ...(points([5, 1], [5, 5]) as [Points[0], Points[0]]))).toBe(true);
});

test('distances from a polygon with a hole, and from its rings', () => {
  const polygon = read<Polygon>('POLYGON((0 0,0 9,9 9,9 0,0 0),(3 3,6 3,6 6,3 6,3 3))');
  // (4, 4.5) lies in the hole, 1 away from its wall at x = 3. (12, 13) is nearest to the corner
  // (9, 9), 3 and 4 away, which gives 5.
  const distances = points([1, 1], [0, 5], [-2, 5], [4, 4.5], [12, 13]).map(p =>
    helper.DistancePointToPolygon(p, polygon),
  );
  expect(distances).toEqual([0, 0, 2, 1, 5]);
  // The outside point is 2 away from the ring, yet the interior variant gives -1: a marker for the
  // wrong side, not a signed distance. The last call passes a whole polygon where a ring is wanted
  // and expects 0.
  const [inside, outside] = points([1, 5], [11, 5]);
  const ring = polygon.getExteriorRing();
  expect([
    helper.DistancePointToIRing_Exterior(inside, ring),
    helper.DistancePointToIRing_Exterior(outside, ring),
    helper.DistancePointToIRing_Interior(inside, ring),
    helper.DistancePointToIRing_Interior(outside, ring),
    helper.DistancePointToIRing(inside, ring),
    helper.DistancePointToIRing(inside, polygon),
  ]).toEqual([-1, 2, 1, -1, 1, 0]);
  expect(helper.DistancePointToPointList(inside, [])).toBe(0);
});

test('distances from a box', () => {
  // The order is left, top, right, bottom.
  const box = new BoundingBox(0, 4, 4, 0);
  const distances = points([1, 1], [4, 4], [-3, 2], [2, 9], [7, -4]).map(p =>
    helper.DistancePointToBoundingBox(p, box),
  );
  expect(distances).toEqual([0, 0, 3, 5, 5]);
  // The boxes share just the corner (4, 4), which is enough to intersect. A box without sides
  // meets nothing, and a contained box may share edges with its container.
  expect(helper.IntersectsBoundingBoxWithBoundingBox(box, new BoundingBox(4, 9, 9, 4))).toBe(true);
  expect(helper.IntersectsBoundingBoxWithBoundingBox(box, new BoundingBox())).toBe(false);
  expect(helper.ContainsBoundingBoxWithBoundingBox(box, new BoundingBox(0, 4, 2, 2))).toBe(true);
  expect(helper.ContainsBoundingBoxWithPoint(box, null)).toBe(false);
});

test('lists of nodes cross, touch and meet, and are not closed', () => {
  const corner = new NodeList(points([0, 0], [4, 0], [4, 4]));
  const through = points([2, -2], [2, 2]);
  const fromSide = points([2, 0], [2, -2]);
  const hypotenuse = points([1, 3], [2, 2.5]);
  // The second list starts inside a segment of `corner`, so it both crosses and touches. The third
  // lies within the box around `corner` but reaches neither of its segments, so overlapping boxes
  // alone must not count.
  const answers = [through, fromSide, hypotenuse].map(places => {
    const list = new NodeList(places);
    return [
      NodesListCross(corner, list),
      NodesListTouch(corner, list),
      NodesListIntersect(corner, list),
    ];
  });
  expect(answers).toEqual([
    [true, false, true],
    [true, true, true],
    [false, false, false],
  ]);
});

// Compared with itself, each wall lies on its own copy and meets its neighbours at the corners;
// none of this may count as crossing.
test('the outline of a U-shaped room does not cross itself', () => {
  const room = read<Polygon>('POLYGON((0 0,0 6,2 6,2 2,4 2,4 6,6 6,6 0,0 0))');
  const nodes = new NodeList(room.getExteriorRing()!.QueryNodes());
  expect(NodesListCross(nodes, nodes)).toBe(false);
});

// For the first row the only step that adds to the sum is from (0, 1) to (1, 1): 1 * (1 + 1) = 2,
// twice the area of the square. The row with nested paths needs their points taken in order across
// both. The last row turns clockwise too, but a path is no region, so the answer is false.
test.each([
  ['RN(PT(0 0),PT(0 1),PT(1 1),PT(1 0))', true],
  ['RN(PT(0 0),PT(1 0),PT(1 1),PT(0 1))', false],
  ['RN(BL(0 0,0 10),BC(0 10,2 0,8 0,10 10),BL(10 10,10 0))', true],
  ['RN(PT(0 0),CA(0 0,5,3.141592653589793,-3.141592653589793))', true],
  ['RN(PH(PT(0 0),PT(0 1)),PH(PT(1 1),PT(1 0)))', true],
  ['PH(PT(0 0),PT(0 1),PT(1 1))', false],
])('%s runs clockwise: %s', (text, isClockwise) => {
  expect(helper.IsRingClockwise(read(text))).toBe(isClockwise);
});

test('a list of nodes runs clockwise whether it is closed or not', () => {
  const square = points([0, 0], [0, 1], [1, 1], [1, 0]);
  expect(helper.IsVerticesClockwise(square)).toBe(true);
  // The sum starts from the last node, so repeating the first one only adds a step of no length.
  // An empty list sums to 0, which is not above 0.
  expect(helper.IsVerticesClockwise([...square, square[0]])).toBe(true);
  expect(helper.IsVerticesClockwise(square.toReversed())).toBe(false);
  expect(helper.IsVerticesClockwise([])).toBe(false);
});
