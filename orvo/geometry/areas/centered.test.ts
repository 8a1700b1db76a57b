/*
 * Checks the extents of round, box-like and extruded figures, then the conversion of lengths, the
 * outlines of circles and ellipses, and how a circle moves. Small helpers supply centres and a
 * shared reference, 3857, whose unit is taken as the metre, so the expected boxes can be worked
 * out by hand. Figures without a centre are checked separately.
 */
import { expect, test } from 'vitest';
import {
  Circle,
  Cone,
  Cube,
  Cylinder,
  Ellipse,
  Ellipsoid,
  Envelope,
  LengthConvertor,
  Point,
  PolyHedron,
  Sphere,
  Square,
  Wall,
} from '..';
import { made, points, ring } from '../drawn';
import type { Geometry } from '../geometry';

const at = (x: number, y: number, z: number) => new Point({ x, y, z });
/**
 * Each call makes a new centre, so no two figures share one.
 */
const web = (x = 0, y = 0, z = 0) => ({ center: at(x, y, z), spatialReference: 3857 });
const foot = { positions: points('0 0,10 0'), spatialReference: 3857 };
const base = ring('0 0 3,4 0 3,4 4 3');

const wideCylinder = new Cylinder({ ...web(), height: 4, topRadius: 1, bottomRadius: 1 });
// With radii 1 and 3 the extent has to follow the larger one.
wideCylinder.setRadius(1, 3);

// Each row has a figure, its lowest corner and its highest. Heights spread evenly around the
// centre: a cone of height 10 reaches from -5 to 5. A wall goes from its smallest minimum to its
// largest maximum. The polyhedron's base lies at z = 3, yet its box starts at 0; an extrusion of
// 12 ends it at 12, not 15, and one of 0 leaves the top at 3.
test.each<[Geometry, number[], number[]]>([
  [new Circle({ ...web(1, 2, 3), radius: 2 }), [-1, 0, 3], [3, 4, 3]],
  [new Ellipse({ ...web(), axisX: 2, axisY: 1 }), [-2, -1, 0], [2, 1, 0]],
  [new Sphere({ ...web(10, 20), radius: 5 }), [5, 15, -5], [15, 25, 5]],
  [new Ellipsoid({ ...web(), radiusX: 1, radiusY: 2, radiusZ: 3 }), [-1, -2, -3], [1, 2, 3]],
  [new Cone({ ...web(), radius: 2, height: 10 }), [-2, -2, -5], [2, 2, 5]],
  [wideCylinder, [-3, -3, -2], [3, 3, 2]],
  [new Cube({ ...web(), width: 4, height: 2, depth: 6 }), [-2, -1, -3], [2, 1, 3]],
  [new Wall({ ...foot, minHeights: 0, maxHeights: 30 }), [0, 0, 0], [10, 0, 30]],
  [new Wall({ ...foot, minHeights: [5, 0], maxHeights: [20, 30] }), [0, 0, 0], [10, 0, 30]],
  [
    made(new PolyHedron({ spatialReference: 3857, extrudeHeight: 12 }), base),
    [0, 0, 0],
    [4, 4, 12],
  ],
  [made(new PolyHedron({ spatialReference: 3857, extrudeHeight: 0 }), base), [0, 0, 0], [4, 4, 3]],
])('extent %#', (geometry, [minx, miny, minz], [maxx, maxy, maxz]) => {
  const box = { minx, miny, minz, maxx, maxy, maxz, spatialReference: 3857 };
  expect(geometry.envelope()).toEqual(new Envelope(box));
});

test('the extent of a square is flat and has no reference', () => {
  // Neither the centre's height of 5 nor the reference 3857 is expected in the box.
  expect(new Square({ ...web(0, 0, 5), side: 2 }).envelope()).toEqual(
    new Envelope({ minx: -1, maxx: 1, miny: -1, maxy: 1 }),
  );
});

test('solids measure metres, also where the map counts in degrees', () => {
  // Two degrees in metres, so the sphere must reach from 10 to 8 in x and from 20 to 22 in y.
  const metres = LengthConvertor.convert(2, 4326)!;
  const around = (spatialReference?: number) => ({ center: at(10, 20, 0), spatialReference });
  // A missing reference is treated as degrees.
  for (const code of [4326, 4490, undefined]) {
    const sphere = new Sphere({ ...around(code), radius: metres }).envelope()!;
    expect(sphere.minx).toBeCloseTo(8, 9);
    expect(sphere.maxy).toBeCloseTo(22, 9);
    // Height isn't converted: it stays in metres while x and y are in degrees.
    expect(sphere.maxz).toBe(metres);
    const [radiusX, radiusY, radiusZ] = [metres, metres, metres];
    expect(new Ellipsoid({ ...around(code), radiusX, radiusY, radiusZ }).envelope()).toEqual(
      sphere,
    );
  }
  // Here 10 - 5 = 5, so the radius is used unconverted although LengthConvertor gives nothing for
  // this code.
  expect(new Sphere({ ...around(4509), radius: 5 }).envelope()!.minx).toBe(5);
});

// One degree counts as about 111194.87 metres. A missing code and 0 count as degrees, 3857 leaves
// the length as it is, and 4509 gives undefined.
test.each([
  [4326, 222389.748592807],
  [undefined, 222389.748592807],
  [0, 222389.748592807],
  [3857, 2],
  [4509, undefined],
])('a length of 2 in %s', (code, metres) => {
  expect(LengthConvertor.convert(2, code)).toBe(metres);
});

test('outlines have a point every degree, from the east and counter-clockwise', () => {
  const circle = new Circle({ ...web(), radius: 1 });
  // Cuts off the keyword and both pairs of parentheses. The 361 pairs run from 0 to 360 degrees,
  // so index 90 is the north and the last pair repeats the first.
  const pairs = circle.asWkt(3)!.slice('polygon(('.length, -2).split(',');
  expect([pairs.length, pairs[0], pairs[90], pairs[360]]).toEqual([
    361,
    '1.000 0.000',
    '0.000 1.000',
    '1.000 0.000',
  ]);
  const { type, coordinates } = circle.asGeoJson()!;
  expect([type, coordinates.length, coordinates[0]!.length]).toEqual(['Polygon', 1, 361]);
  const ellipse = new Ellipse({ center: at(0, 0, 0), axisX: 2, axisY: 1 });
  // Without a digit count the rounding error shows: twice the cosine of 90 degrees is about
  // 1.22e-16, not 0.
  expect(ellipse.asWkt()).toMatch(/^polygon\(\(2 0,.*,1\.2\d+e-16 1,.*\)\)$/);
});

test('a circle moves, turns and scales by its centre', () => {
  const circle = new Circle({ center: at(1, 0, 0), radius: 1 });
  // The turn is about the origin, which takes (1, 0) to (0, 1). The move then gives (1, 2) and
  // doubling gives (2, 4), while the radius stays 1.
  circle.rotate({ x: 0, y: 0, z: 1 }, 90);
  expect(circle.getCenter()!.equals(at(0, 1, 0))).toBe(true);
  circle.move(1, 1, 0);
  circle.scale({ x: 0, y: 0, z: 0 }, 2, 2, 1);
  expect(circle.getCenter()!.equals(at(2, 4, 0))).toBe(true);
  expect(circle.getRadius()).toBe(1);
});

test.each([new Circle(), new Ellipse(), new Square(), new Sphere(), new Cube()])(
  'without a centre there is no extent and no text, %#',
  figure => {
    // Copying has to work without a centre too, and gives an equal figure.
    expect([figure.envelope(), figure.asWkt(), figure.copy()]).toEqual([
      undefined,
      undefined,
      figure,
    ]);
  },
);

test('a wall holds the very list of positions that it is given', () => {
  const positions: Point[] = [];
  // Because toBe compares identity, a wall that copied the list would fail; changes that the
  // caller makes to the list later show in the wall.
  expect(new Wall({ positions }).positions).toBe(positions);
  expect(new Wall().positions).toEqual([]);
});
