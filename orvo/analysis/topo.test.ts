/*
 * Exercises the operations and relations together, mostly on small shapes whose areas can be
 * worked out by hand. Results are checked by measured area, as sketched text, or by asking the
 * relations about what the operations built. The operation, relation and measuring objects are
 * shared by the tests. The simplify tolerance outlives a call, so the order of those calls counts.
 */
import { expect, test } from 'vitest';
import { GeometryFormatter } from '../formats';
import { sketch } from '../formats/sketch';
import { Envelope, type Geometry, Point, type Polygon, Wall } from '../geometry';
import { MeasureService, ProjectService } from '../measure';
import { TopoOperation, TopoRelation } from '.';

const operation = new TopoOperation();
const relation = new TopoRelation();
const measure = new MeasureService({ projectService: new ProjectService() });
const read = (text: string, code = 4326) => GeometryFormatter.fromWKT(text, code)!;
const box = (minx: number, miny: number, maxx: number, maxy: number, spatialReference = 3857) =>
  new Envelope({ minx, miny, maxx, maxy, spatialReference });

/** A square ring that reaches as far on each side. */
const ringAround = (x: number, y: number, half: number) =>
  [-1, 1, 1, -1, -1].map((side, i) => [x + side * half, y + (i < 2 || i > 3 ? -half : half)]);

// Boxes of some metres near the origin, where degrees are as good as straight.
const square = box(0, 0, 20, 20);
/**
 * The numbers are the expected areas in square metres, one for each box in others. The square has
 * 400 and the first box shares 100 with it, so the union is 400 + 400 - 100 = 700 and the
 * symmetric difference 300 + 300 = 600.
 */
const areas: [string, (other: Geometry) => Geometry | undefined, ...number[]][] = [
  // against a box that overlaps by a quarter, one inside, one that touches, one apart
  ['difference', other => operation.difference(square, other), 300, 300, 400, 400],
  ['intersect', other => operation.intersect(square, other), 100, 100, 0, 0],
  ['union', other => operation.union(square, other), 700, 400, 800, 800],
  [
    'symmetricDifference',
    other => operation.symmetricDifference(square, other),
    600,
    300,
    800,
    800,
  ],
  ['clip', other => operation.clip(square, other), 100, 100, 0, 0],
];
const others = [box(10, 10, 30, 30), box(5, 5, 15, 15), box(20, 0, 40, 20), box(50, 50, 70, 70)];

test.each(areas)('%s', (_name, operate, ...expected) => {
  others.forEach((other, i) => {
    const result = operate(other);
    // An empty result is undefined and counts as 0, as for the intersection with the box that only
    // touches.
    expect(result ? measure.area(result) : 0).toBeCloseTo(expected[i]!, 3);
    if (result) expect(result.spatialReference).toBe(3857);
  });
});

const facts = {
  contains: [false, true, false, false],
  disjoint: [false, false, false, true],
  touches: [false, false, true, false],
  intersect: [true, true, true, false],
  equal: [false, false, false, false],
} as const;

test.each(Object.entries(facts))('%s', (name, expected) => {
  // The methods reach their convertor through this, so one taken off the object has to be bound
  // again.
  const holds = relation[name as keyof typeof facts].bind(relation);
  expect(others.map(other => holds(square, other))).toEqual(expected);
});

test('polylines can be compared and cut', () => {
  const area = read('polygon((0 0,2 0,2 2,0 2,0 0))');
  const across = read('linestring(-1 1,3 1)');
  expect(relation.crosses(across, area)).toBe(true);
  expect(relation.within(read('linestring(0.5 1,1 1)'), area)).toBe(true);
  expect(operation.cut(across, area)!.map(sketch)).toEqual([
    'LineString@4326(-1 1, 0 1)',
    'LineString@4326(0 1, 2 1)',
    'LineString@4326(2 1, 3 1)',
  ]);
  // A line that isn't met comes back as its single piece, not as an empty list.
  expect(operation.cut(read('linestring(5 5,6 6)'), area)!.map(sketch)).toEqual([
    'LineString@4326(5 5, 6 6)',
  ]);
});

const room = 'polygon((0 0,4 0,4 4,0 4,0 0))';
// Rows without a fourth text expect undefined: nothing is left. Areas that share only a wall have
// no intersection, and a line inside the room leaves no difference.
test.each<['difference' | 'intersect' | 'union', string, string, string?]>([
  ['intersect', 'linestring(1 1,9 1)', room, 'LineString@4326(1 1, 4 1)'],
  ['intersect', 'linestring(1 1,9 1)', 'linestring(3 0,3 9)', '3 1@4326'],
  ['intersect', room, 'polygon((4 0,8 0,8 4,4 0))'],
  ['difference', 'linestring(1 1,9 1)', room, 'LineString@4326(4 1, 9 1)'],
  ['difference', 'linestring(1 1,3 1)', room],
  [
    'union',
    'linestring(5 1,9 1)',
    'polygon((0 0,4 0,4 1,0 0))',
    'GeometryBag@4326(Polygon@4326(LinearRing(0 0, 4 0, 4 1, 0 0)), LineString@4326(5 1, 9 1))',
  ],
  // Simplifying has left an islet without an area.
  [
    'union',
    'multipolygon(((0 0,4 0,4 1,0 0)),((6 1,7 1,7 1,6 1)))',
    'polygon((0 0,4 0,4 1,0 0))',
    'Polygon@4326(LinearRing(4 0, 0 0, 4 1, 4 0))',
  ],
])('%s of %s and %s', (name, text, other, result) => {
  expect(sketch(operation[name](read(text), read(other)))).toBe(result);
});

test.each(['polygon((3 -1,8 3,2 9,3 -1))', 'polygon((3 -1,12 3,2 9,3 -1))'])(
  'what %s cuts from an area lies in it and beside the rest',
  text => {
    const area = read('polygon((0 0,7 1,9 8,1 5,0 0))');
    const other = read(text);
    const [piece, rest] = [operation.intersect(area, other)!, operation.difference(area, other)!];
    expect([piece, rest].map(part => relation.within(part, area))).toEqual([true, true]);
    // The new corners, where slanted edges cross, are rounded. Even so, the piece and the rest
    // must meet along the cut without sharing any inside.
    expect(relation.touches(piece, rest)).toBe(true);
  },
);

test('a site is all its buildings, each with its courtyards', () => {
  // Around the first building stands another, whose courtyard it is in; the third has one as well.
  const site = GeometryFormatter.fromJson(
    {
      type: 'MultiPolygon',
      coordinates: [
        [ringAround(5, 5, 1)],
        [ringAround(5, 5, 4), ringAround(5, 5, 2)],
        [ringAround(20, 5, 3), ringAround(20, 5, 2)],
      ],
    },
    3857,
  )!;
  const areaOf = (geometry?: Geometry) => (geometry ? measure.area(geometry) : 0);
  const other = box(5, 5, 20, 6);
  // The buildings cover 4 + (64 - 16) + (36 - 16) = 72. The box covers 15 and shares 1, 2 and 1
  // with them, 4 together.
  expect(areaOf(operation.union(site, other))).toBeCloseTo(72 + 15 - 4, 6);
  expect(areaOf(operation.difference(site, other))).toBeCloseTo(72 - 4, 6);
  expect(areaOf(operation.symmetricDifference(site, other))).toBeCloseTo(72 + 15 - 8, 6);
  // From left to right: the inner building, the courtyard around it, the outer building, open
  // ground, the third building and its courtyard.
  const places = [5, 6.5, 8, 10, 17.5, 20].map(x => new Point({ x, y: 5, spatialReference: 3857 }));
  const inside = places.map(place => relation.contains(site, place));
  expect(inside).toEqual([true, false, true, false, true, false]);
  expect(relation.contains(operation.buffer(site, 2)!, site)).toBe(true);
});

test('areas that are drawn badly count as they look', () => {
  // Each area includes the 400 of the square. The bow tie adds two triangles of 100, although its
  // signed area is 0.
  const areaOf = (text: string) => measure.area(operation.union(read(text, 3857), square)!);
  // A bow tie, rooms with a wall in common and a hole that sticks out, around and beside the square.
  expect(areaOf('polygon((20 0,40 20,40 0,20 20,20 0))')).toBeCloseTo(600, 3);
  // The triangle adds 45 and the rectangle 90.
  expect(areaOf('multipolygon(((20 0,30 0,30 9,20 0)),((30 0,40 0,40 9,30 9,30 0)))')).toBeCloseTo(
    535,
    3,
  );
  // Half of the hole lies in the shell and takes 100 from its 400; the half that sticks out adds
  // nothing. In the polygon after this one just a tenth of the second ring overlaps the first, and
  // it counts as a part: 99 + 90 - 9 = 180.
  expect(areaOf('polygon((20 0,40 0,40 20,20 20,20 0),(30 5,50 5,50 15,30 15,30 5))')).toBeCloseTo(
    700,
    3,
  );
  // Parts that were simplified overlap by a little.
  expect(areaOf('polygon((20 0,31 0,31 9,20 9,20 0),(30 0,40 0,40 9,30 9,30 0))')).toBeCloseTo(
    580,
    3,
  );
});

test.each([
  ['linestring(20 10,0 20,-20 -10,30 -20,20 10)', 50, 16005],
  ['polygon((30 30,-30 20,-20 -10,10 -20,30 30))', -25, 0],
])('%s by %d has neither false holes nor pieces', (text, distance, area) => {
  const buffered = operation.buffer(read(text, 3857), distance);
  // Where the expected area is 0 nothing may come back at all: a leftover piece would be divided
  // by 0 and fail the comparison.
  expect(buffered ? measure.area(buffered) / area : 0).toBeCloseTo(area && 1, 2);
});

test('a wall between two rooms is none to their building', () => {
  const rooms = '((0 0,60 30,30 90,-30 60,0 0)),((0 0,40 20,70 -40,30 -60,0 0))';
  const building = rooms.replace(
    /(-?\d+) (-?\d+)/g,
    (_, x, y) => `${12607003 + Number(x)} ${4721671 + Number(y)}`,
  );
  // The corner 40 20 of the second room lies on the longer wall of the first. If rounding opened a
  // gap there, shrinking by a metre would split the building, and the text would no longer start
  // with Polygon.
  expect(sketch(operation.buffer(read(`multipolygon(${building})`, 3857), -1))).toMatch(/^Polygon/);
});

test('a buffer keeps the spatial reference', () => {
  // A regular polygon with 32 corners on the circle covers 32 / (2π) · sin(2π / 32) of it, about
  // 0.9936.
  const buffered = operation.buffer(new Point({ spatialReference: 3857 }), 1000)!;
  // The library draws the circle with 32 corners.
  expect(measure.area(buffered) / (Math.PI * 1000 ** 2)).toBeCloseTo(0.9936, 4);
  expect(buffered.spatialReference).toBe(3857);
});

test.each([
  [0, 0],
  [116, 40],
  [20, -78],
])('a buffer is given in metres, also at %d %d', (longitude, latitude) => {
  const buffered = operation.buffer(read(`point(${longitude} ${latitude})`), 1000) as Polygon;
  const corners = buffered.shell!.points;
  // There are 32 corners, and the first again at the end.
  expect(corners).toHaveLength(33);
  for (const { x, y } of corners) {
    const radius = read(`linestring(${longitude} ${latitude},${x} ${y})`);
    expect(measure.length(radius)).toBeCloseTo(1000, 3);
  }
});

test('boundaries are lines in the reference of the area', () => {
  const [shell, hole] = ['(0 0,9 0,9 9,0 0)', '(4 1,5 1,5 2,4 1)'];
  const lines = (text: string) => sketch(operation.boundary(read(text)));
  expect(lines(`polygon(${shell})`)).toBe('LineString@4326(0 0, 9 0, 9 9, 0 0)');
  expect(lines(`multipolygon((${shell},${hole}),(${hole}))`)).toBe(
    'MultiLineString@4326(LineString@4326(0 0, 9 0, 9 9, 0 0), LineString@4326(4 1, 5 1, 5 2, 4 1), LineString@4326(4 1, 5 1, 5 2, 4 1))',
  );
  expect(operation.boundary(square)!.spatialReference).toBe(3857);
});

test('a tolerance stays in force for later calls', () => {
  const zigzag = read('linestring(0 0,1 0.3,2 0)');
  // A new object for each call shows that the tolerance is kept for the whole module, not in the
  // instance.
  const corners = (tolerance?: number) =>
    (new TopoOperation().simplify(zigzag, tolerance) as Polygon).getPointCount();
  // The middle corner is 0.3 degrees off the straight line: 0.01 keeps it, 0.5 drops it, and the
  // call without a tolerance still uses 0.5. The last call also puts the initial value back for
  // the tests below.
  expect([corners(), corners(0.5), corners(), corners(0.01)]).toEqual([3, 2, 2, 3]);
});

test('lines that were just begun and unknown places are no fault', () => {
  const begun = read('linestring(5 5)');
  expect(sketch(operation.simplify(begun))).toBe('MultiLineString@4326(LineString@4326(5 5))');
  const unknown = new Point({ x: Number.NaN, spatialReference: 3857 });
  expect([relation.disjoint(square, unknown), relation.contains(square, unknown)]).toEqual([
    true,
    false,
  ]);
});

test('nothing comes of kinds that can not be worked on', () => {
  const wall = new Wall({ spatialReference: 4326 });
  expect(operation.convexHull(wall)).toBeUndefined();
  expect(operation.union(square, wall)).toBeUndefined();
  // The answer is undefined rather than false, which would claim that the two had been compared.
  expect(relation.contains(square, wall)).toBeUndefined();
});
