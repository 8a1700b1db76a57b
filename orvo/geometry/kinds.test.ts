/*
 * Runs one table of geometries through the same checks: kind code, text, a JSON round trip through
 * the `Deserializer`, and a copy. The rows are built once at load, and the shared test alters its
 * geometry by setting a reference, so text and wire form are checked before that. Smaller tests
 * after the table cover what doesn't fit it: a segment's own code, bases without a tag of their
 * own, and the order of members on the wire.
 */
import { expect, test } from 'vitest';
import orvo from '..';
import { along, made, path, points, polygon, polyline, ring } from './drawn';
import type { Geometry } from './geometry';

const { sfs } = orvo;
/**
 * The first corner is repeated at the end, so a ring drawn from this is already closed and must
 * give back exactly the same text.
 */
const square = '0 0,10 0,10 10,0 10,0 0';
const center = new sfs.Point({ x: 1, y: 2, z: 3 });
const solid = { center, spatialReference: 3857 };

// kind code, the geometry, its text if it has one
const kinds: [number, Geometry, string?][] = [
  [10, path('0 0,1 1'), 'linestring(0 0,1 1)'],
  [11, ring(square), `linestring(${square})`],
  [12, new sfs.PolyCurve({ spatialReference: 4326 })],
  [13, polyline('0 0,1 1'), 'linestring(0 0,1 1)'],
  [13, polyline('0 0,1 1', '2 2,3 3'), 'multilinestring((0 0,1 1),(2 2,3 3))'],
  [13, polyline()],
  [14, polygon(square), 'polygon((0 0,10 0,10 10,0 10,0 0))'],
  [14, polygon('0 0,9 0,9 9', '1 1,2 2,2 1'), 'polygon((0 0,9 0,9 9),(1 1,2 2,2 1))'],
  [14, polygon(), 'polygon()'],
  [15, made(new sfs.MultiPoint(), ...points('1 2,3 4')), 'multipoint(1 2,3 4)'],
  [15, new sfs.MultiPoint(), 'multipoint()'],
  [
    16,
    made(new sfs.MultiPolygon(), polygon('0 0,1 0,1 1'), polygon('2 0,3 0,3 1')),
    'multipolygon(((0 0,1 0,1 1)),((2 0,3 0,3 1)))',
  ],
  [16, new sfs.MultiPolygon(), 'multipolygon()'],
  [
    17,
    made(new sfs.GeometryBag(), center, path('0 0,1 1'), along(new sfs.LineString(), '0 0,1 1')),
    'geometrycollection(point(1 2),linestring(0 0,1 1),linestring(0 0,1 1))',
  ],
  [17, new sfs.GeometryBag(), 'geometrycollection()'],
  [5, along(new sfs.Line(), '0 0,1 1'), 'linestring(0 0,1 1)'],
  [7, new sfs.Square({ center, side: 2 })],
  [18, new sfs.Sphere({ ...solid, radius: 5 })],
  [19, new sfs.Ellipsoid({ ...solid, radiusX: 1, radiusY: 2, radiusZ: 3 })],
  [20, new sfs.Cone({ ...solid, radius: 2, height: 10, slices: 8 })],
  [21, new sfs.Cylinder({ ...solid, bottomRadius: 3, topRadius: 1, height: 4 })],
  [23, new sfs.Cube({ ...solid, depth: 6, height: 2, width: 4 })],
  [22, new sfs.Wall({ positions: points('0 0,10 0'), minHeights: [0, 5], maxHeights: [20, 30] })],
  [24, made(new sfs.PolyHedron({ extrudeHeight: 12 }), ring(square))],
  [25, made(new sfs.Pipeline({ shape: 'round' }), path('0 0,1 1')), 'linestring(0 0,1 1)'],
  [26, made(new sfs.ExtrudedLine(), path('0 0,1 1')), 'linestring(0 0,1 1)'],
  [28, along(new sfs.LineString(), '0 0,1 1'), 'linestring(0 0,1 1)'],
  [28, new sfs.LineString()],
  [29, along(new sfs.LinearRing(), square), `linestring(${square})`],
  [
    31,
    made(new sfs.MultiLineString(), along(new sfs.LineString(), '0 0,1 1')),
    'multilinestring((0 0,1 1))',
  ],
  [31, new sfs.MultiLineString()],
];

/**
 * Collects the value and all objects reachable through its members, depth first: for a path that
 * is the path, its array and its points. Arrays are entered too, as `Object.values` yields their
 * items. The truthiness test drops null, whose `typeof` is also 'object'. A cycle would recurse
 * without end.
 */
function objectsIn(value: object): object[] {
  const inner = Object.values(value).filter(member => typeof member === 'object' && member);
  return [value, ...inner.flatMap(objectsIn)];
}

// Rows without a third entry leave `text` undefined, and `asWkt` must then return undefined as
// well.
test.each(kinds)('kind %i: code, text, wire form, copy', (code, geometry, text) => {
  expect([geometry.getGeometryType(), geometry.asWkt()]).toEqual([code, text]);
  expect(geometry.equals(geometry)).toBe(false);

  const received = new orvo.core.Deserializer().create(JSON.stringify(geometry));
  expect(received).toEqual(geometry);
  // `toEqual` ignores the class of an object, so the prototype needs a check of its own.
  expect(Object.getPrototypeOf(received)).toBe(Object.getPrototypeOf(geometry));

  // Set before copying so that the copy has a code to carry over. The path row passes only while
  // `pathCopiesKeepReference` is on, because `Path.copy` clears the code otherwise.
  geometry.setSpatialReference(3857);
  const copy = geometry.copy();
  expect(copy).toEqual(geometry);
  expect(Object.getPrototypeOf(copy)).toBe(Object.getPrototypeOf(geometry));
  // `includes` compares by identity: a copy that shared even its points array with the source
  // would leave that array in this list.
  expect(objectsIn(copy).filter(object => objectsIn(geometry).includes(object))).toEqual([]);
});

test('a segment carries its code, and is copied as a curve', () => {
  const segment = new sfs.Segment();
  expect(segment.getGeometryType()).toBe(3);
  segment.geometryType = 5;
  const received = new orvo.core.Deserializer().create(JSON.stringify(segment));
  expect((received as Geometry).getGeometryType()).toBe(5);
  // The code 5 set above must not reach the copy, which has to match a new curve down to its
  // `$type`.
  expect(segment.copy()).toEqual(new sfs.Curve());
});

test('surfaces and the bases of collections', () => {
  const plain = new sfs.Geometry().$type;
  expect(new sfs.Surface()).toMatchObject({ $type: expect.stringMatching(/^Surface,/) });
  expect([new sfs.Surface().getGeometryType(), new sfs.Surface().area()]).toEqual([27, 0]);
  // Neither base has a tag of its own, so both travel under the tag of `Geometry` and report its
  // code 0.
  for (const Class of [sfs.MultiCurve, sfs.MultiSurface]) {
    expect([new Class().$type, new Class().getGeometryType()]).toEqual([plain, 0]);
  }
});

test('members travel in order, also those that hold nothing', () => {
  const members = (geometry: Geometry) => Object.keys(JSON.parse(JSON.stringify(geometry)));
  const options = { spatialReference: 4326, coordinateDimension: 2 };
  const common = ['$type', 'spatialReference', 'coordinateDimension'];
  expect(members(new sfs.Polygon(options))).toEqual([...common, 'shell', 'holes']);
  expect(members(new sfs.Pipeline({ ...options, shape: 1 }))).toEqual([
    ...common,
    'paths',
    'shape',
  ]);
  // The options name `maxHeights` first, yet `minHeights` is expected before it: the order comes
  // from the class, not from the caller.
  expect(members(new sfs.Wall({ ...options, maxHeights: 1, minHeights: 0 }))).toEqual([
    ...common,
    'positions',
    'minHeights',
    'maxHeights',
  ]);
});
