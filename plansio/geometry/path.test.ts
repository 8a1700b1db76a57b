/*
 * Builds paths, regions and polygons, mostly from text, and compares what they answer with text or
 * numbers worked out by hand. The distance queries run on one shape written in three ways, so that
 * point items, curve items and nested paths must agree. Later tests cover turning round, joining,
 * signed areas and the list of holes. Each test makes its own geometries, so their order doesn't
 * matter.
 */
import { expect, test } from 'vitest';
import { GeoWKTHelper, Plansio } from '../index.ts';

const { Beeline, ExtensionStyle, Path, Point, Polygon, Region } = Plansio.Qmap.Geometry;
const { eNone, eTangent } = ExtensionStyle;

/**
 * The cast is for the type checker only; `region` below passes ring text through the same call.
 */
const path = (text: string) => GeoWKTHelper.BuildGeometryFromWKT(text) as InstanceType<typeof Path>;
const region = (text: string) => path(text) as InstanceType<typeof Region>;

// One line of length 7 with a corner at (3, 0), made of points, of segments, and of both.
const corner = 'PH(PT(0 0),PT(3 0),PT(3 4))';
const segments = 'PH(BL(0 0,3 0),BL(3 0,3 4))';
/**
 * The links from (0, 0) to (1, 0) and from (3, 0) to (3, 1) count too: 1 + 2 + 1 + 3 = 7.
 */
const mixed = 'PH(PT(0 0),BL(1 0,3 0),PH(PT(3 1),PT(3 4)))';

// A tangent points forward along the path even when the distance runs back from the end: 5 back
// from 7 is (2, 0), and its tangent goes on to (3, 0).
test.each([
  ['at the start', 0, true, eNone, '0 0', '0 0,1 0'],
  ['before the start', -2, true, eNone, '0 0', '0 0,1 0'],
  ['before the start, extended', -2, true, eTangent, '-2 0', '-2 0,-1 0'],
  ['on the first leg', 1, true, eNone, '1 0', '1 0,2 0'],
  ['on the second leg', 5, true, eNone, '3 2', '3 2,3 3'],
  ['at the end', 7, true, eTangent, '3 4', '3 4,3 5'],
  ['beyond the end', 9, true, eNone, '3 4', '3 4,3 5'],
  ['beyond the end, extended', 9, true, eTangent, '3 6', '3 6,3 7'],
  ['back from the end', 5, false, eNone, '2 0', '2 0,3 0'],
  ['back beyond the start', 9, false, eTangent, '-2 0', '-2 0,-1 0'],
  ['behind the end', -2, false, eTangent, '3 6', '3 6,3 7'],
])('a place %s', (_, distance, fromStart, style, point, tangent) => {
  // Nine decimals hide rounding noise. The outer plus drops trailing zeros, and a tiny negative
  // number prints as 0.
  const rounded = (text: string) =>
    text.replace(/-?\d*\.?\d+(e-?\d+)?/g, n => `${+(+n).toFixed(9)}`);
  for (const text of [corner, segments, mixed]) {
    const line = path(text);
    const place = line.QueryPoint(distance, false, fromStart, style, false);
    expect(rounded(`${place}`)).toBe(`PT(${point})`);
    // The second argument is the length of the tangent, so its end lies 1 further on.
    const along = line.QueryTangent(distance, 1, false, fromStart, style, false);
    expect(rounded(`${along}`)).toBe(`BL(${tangent})`);
  }
});

test('a corner reached exactly belongs to the leg that ends there', () => {
  for (const text of [corner, segments]) {
    // The walk stops as soon as it has covered 3, still on the first leg. The second leg's
    // direction would give (3, 1) as the end.
    expect(`${path(text).QueryTangent(3, 1, false, true, eNone, false)}`).toBe('BL(3 0,4 0)');
  }
  // From (1, 0), heading along x, a quarter turn to the left ends at y = 1.
  const normal = path(corner).QueryNormal(1, 1, false, true, eNone, false);
  expect(normal?.getEndPoint()?.getY()).toBe(1);
  // As a ratio, 0.5 means 3.5 of 7, which is 0.5 up the second leg.
  expect(`${path(corner).QueryPoint(0.5, true, true, eNone, false)}`).toBe('PT(3 0.5)');
  expect(`${path(corner).getMidPoint()}`).toBe('PT(3 0.5)');
});

// A piece measured from the end keeps the path's tail, still in path order. Without extension, a
// distance of 9 gives the whole path. Before a curve at the start, the extended piece is that
// curve's own answer, not wrapped in a path.
test.each<[string, number, boolean, number, string]>([
  [corner, 5, true, eNone, 'PH(PT(0 0),PT(3 0),PT(3 2))'],
  [corner, 5, false, eNone, 'PH(PT(2 0),PT(3 0),PT(3 4))'],
  [corner, 3, true, eNone, 'PH(PT(0 0),PT(3 0))'],
  [corner, 0, true, eNone, 'PH(PT(0 0))'],
  [corner, 9, true, eNone, corner],
  [corner, 9, true, eTangent, 'PH(PT(0 0),PT(3 0),PT(3 4),PT(3 6))'],
  [corner, 9, false, eTangent, 'PH(PT(-2 0),PT(0 0),PT(3 0),PT(3 4))'],
  [corner, -2, true, eTangent, 'PH(PT(-2 0),PT(0 0))'],
  [segments, 5, true, eNone, 'PH(BL(0 0,3 0),BL(3 0,3 2))'],
  [segments, 3, true, eNone, 'PH(BL(0 0,3 0))'],
  [segments, 5, false, eNone, 'PH(BL(2 0,3 0),BL(3 0,3 4))'],
  [segments, -2, true, eTangent, 'BL(-2 0,0 0)'],
  [mixed, 5, true, eNone, 'PH(PT(0 0),BL(1 0,3 0),PT(3 1),PT(3 2))'],
])(
  'of %s the piece of length %d (from the start: %s, style %d)',
  (text, distance, fromStart, style, expected) => {
    const piece = path(text).QuerySubCurve(distance, false, fromStart, style, false)!;
    // A path of one point is empty, and its text with it; inside another text it is written.
    const bag = new Plansio.Qmap.Geometry.GeometryBag();
    bag.Add(piece);
    // Just numbers with nine or more decimals are rounded; the short ones must match as they are.
    expect(`${bag}`.replace(/-?\d*\.\d{9,}(e-?\d+)?/g, n => `${+(+n).toFixed(9)}`)).toBe(
      `GB(${expected})`,
    );
  },
);

// The last column holds the distance along the path, then the distance from the point. For (3, 9)
// extended, that is 7 + 5 = 12 and 0. Doubled end points make links without length, so the
// extension has to start from the link of length 5. On the arc, the top comes after a link of 4
// and a quarter circle of radius 1, hence 4 + π/2.
test.each([
  [corner, [1, 1], false, '1 0', [1, 1]],
  [corner, [5, 1], false, '3 1', [4, 2]],
  [corner, [3, 9], false, '3 4', [7, 5]],
  [corner, [3, 9], true, '3 9', [12, 0]],
  [corner, [-2, 1], true, '-2 0', [-2, 1]],
  ['PH(PT(0 0),PT(0 0),PT(0 5),PT(0 5))', [1, 8], true, '0 8', [8, 1]],
  [segments, [5, 1], true, '3 1', [4, 2]],
  [
    'PH(PT(0 0),CA(5 0,1,3.141592653589793,-3.141592653589793),PT(9 0))',
    [5, 3],
    false,
    '5 1',
    [4 + Math.PI / 2, 2],
  ],
])('of %s the place nearest to %j (extended: %s)', (text, [x, y], extended, place, out) => {
  const measured: number[] = [];
  const style = extended ? eTangent : eNone;
  // Both ends may be extended in each row; the style alone decides whether they are.
  const nearest = path(text).QueryPointAndDistance(
    new Point(x, y),
    style,
    true,
    true,
    false,
    measured,
  );
  const [expectedX, expectedY] = place.split(' ').map(Number);
  expect(nearest?.getX()).toBeCloseTo(expectedX, 9);
  expect(nearest?.getY()).toBeCloseTo(expectedY, 9);
  expect(measured[0]).toBeCloseTo(out[0], 9);
  expect(measured[1]).toBeCloseTo(out[1], 9);
});

test('a path turned round keeps its shape', () => {
  const line = path('PH(BL(0 0,3 0),BL(3 0,3 4),PH(PT(5 5),PT(6 6)))');
  const length = line.getLength();
  // The nested path has to turn as well, or its link to the neighbouring curve would join the
  // wrong end.
  line.ReverseOrientation();
  expect(`${line}`).toBe('PH(PH(PT(6 6),PT(5 5)),BL(3 4,3 0),BL(3 0,0 0))');
  // Adding the same lengths in another order can change the last digits.
  expect(line.getLength()).toBeCloseTo(length, 12);
});

test('a path without links has no length and answers no queries', () => {
  const single = new Path();
  const out: number[] = [];
  expect(single.QueryPoint(1, false, true, eNone, false)).toBeNull();
  single.Add(new Point(1, 1));
  expect([single.getIsEmpty(), single.getLength(), single.QuerySegments()]).toEqual([true, 0, []]);
  // The search sets the distance to the largest number before it looks at anything, and with no
  // link or curve nothing replaces it.
  expect(single.QueryPointAndDistance(new Point(0, 0), eNone, false, false, false, out)).toBeNull();
  expect(out[1]).toBe(Number.MAX_VALUE);
});

test('segments are the curves themselves and a new one for each link', () => {
  const beeline = new Beeline(new Point(0, 0), new Point(1, 0));
  const line = new Path();
  line.Add(beeline);
  // A lone curve has no link before it, so its own segment is the whole answer.
  expect(line.QuerySegments()).toEqual([beeline]);
  const end = new Point(1, 1);
  line.Add(end);
  const link = line.QuerySegments()[1];
  expect([`${link}`, link.getEndPoint()]).toEqual(['BL(1 0,1 1)', end]);
  // Two nodes come from the line and one from the point; the link adds none.
  expect(line.QueryNodes()).toHaveLength(3);
});

test('end points are replaced, or moved with their curve', () => {
  const line = path('PH(PT(0 0),BL(1 1,2 2))');
  // The first item is a point and gets replaced, while the last is a line whose end moves and
  // whose start stays at (1, 1).
  line.setStartPoint(new Point(9, 9));
  line.setEndPoint(new Point(8, 8));
  expect(`${line}`).toBe('PH(PT(9 9),BL(1 1,8 8))');
  // The items go in one by one, so no nested path appears in the text.
  line.Merge(1, path('PH(PT(3 3),PT(4 4))'));
  expect(`${line}`).toBe('PH(PT(9 9),PT(3 3),PT(4 4),BL(1 1,8 8))');
});

test('a region measures its area with the sign of its direction', () => {
  // Up, right, then down is clockwise, which counts as positive here.
  const clockwise = region('RN(PT(0 0),PT(0 1),PT(1 1),PT(1 0))');
  expect([clockwise.getArea(), clockwise.getIsClockwise()]).toEqual([1, true]);
  expect(`${clockwise.getCentroid()}`).toBe('PT(0.5 0.5)');
  // The sign flips with the direction, but the centroid must not move with it.
  clockwise.Reverse();
  expect([clockwise.getArea(), clockwise.getIsClockwise()]).toEqual([-1, false]);
  expect(`${clockwise.getCentroid()}`).toBe('PT(0.5 0.5)');
  clockwise.Close();
  // Closing a closed ring adds nothing: four corners and one closing point make five.
  clockwise.Close();
  expect([clockwise.getCount(), clockwise.getIsClosed()]).toEqual([5, true]);
});

// The outer square has area 4 and the hole 1, so the results are 4 - 1 = 3 and -4 + 1 = -3.
test.each([
  ['both clockwise', 'RN(PT(0 0),PT(0 2),PT(2 2),PT(2 0))', 3],
  ['the hole against it', 'RN(PT(2 0),PT(2 2),PT(0 2),PT(0 0))', -3],
])('holes count the same whichever way they run: %s', (_, ring, area) => {
  const polygon = new Polygon(region(ring));
  polygon.getInteriorRings().push(region('RN(PT(0 0),PT(0 1),PT(1 1),PT(1 0))'));
  expect(polygon.getArea()).toBe(area);
});

test('the holes of a polygon are rings, in the order given', () => {
  const polygon = new Polygon(region('RN(PT(0 0),PT(0 9),PT(9 9))'));
  const holes = polygon.getInteriorRings();
  const [a, b, c] = [new Region(), new Region(), new Region()];
  // The path isn't a ring and is dropped, so the new length is 1, not 2.
  expect(holes.push(new Path(), c)).toBe(1);
  // The point is dropped here too, and both rings land before `c`. Nothing is removed, so the
  // answer is empty.
  expect(holes.splice(0, 0, a, new Point(), b)).toEqual([]);
  expect([holes[0], holes[1], holes[2], holes.length]).toEqual([a, b, c, 3]);
  // `toEqual` compares contents; this asks for the very same object.
  expect(holes[0]).toBe(a);
  expect(polygon.Clone().IsEqual(polygon)).toBe(true);
  expect(holes.splice(1, 1)[0]).toBe(b);
  expect(polygon.Clone().getInteriorRings()).toHaveLength(2);
});

test('a polygon without an outer ring is empty and harmless', () => {
  // A plain path lacks the ring mark, so the polygon keeps no outer ring. The calls below must get
  // by without one.
  const polygon = new Polygon(new Path());
  expect(polygon.getIsEmpty()).toBe(true);
  polygon.Offset(1, 1);
  polygon.Normalize();
  polygon.Empty();
  expect([polygon.getArea(), polygon.getEnvelope().getIsEmpty(), `${polygon}`]).toEqual([
    0,
    true,
    '',
  ]);
});
