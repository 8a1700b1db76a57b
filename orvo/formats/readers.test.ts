/*
 * Reads GeoJSON records and well-known texts through both GeometryFactory and GeometryFormatter
 * and compares the sketches of what they make. Each row holds the input, then the factory's
 * result, then the formatter's; undefined means that nothing is made. The two differ mostly in
 * lines, and the formatter gives nothing for a multi-point or a collection.
 */
import { expect, test } from 'vitest';
import { GeometryFactory, GeometryFormatter } from '.';
import { sketch } from './sketch';

/**
 * These functions and the two below are called without their owner, so they must not depend on
 * "this".
 */
const { createGeometryFromGeoJson, createGeometryFromWkt } = GeometryFactory;
const { fromJson, fromWKT } = GeometryFormatter;

/**
 * The rings are JSON texts so that the rows can nest them in larger coordinate lists; they are
 * parsed only inside the test.
 */
const shell = '[[100, 0], [101, 0], [101, 1], [100, 1], [100, 0]]';
const hole = '[[100.8, 0.8], [100.8, 0.2], [100.2, 0.2], [100.2, 0.8], [100.8, 0.8]]';
const shellRing = 'LinearRing@1(100 0@1, 101 0@1, 101 1@1, 100 1@1, 100 0@1)';
const holeRing = 'LinearRing@1(100.8 0.8@1, 100.8 0.2@1, 100.2 0.2@1, 100.2 0.8@1, 100.8 0.8@1)';

// The examples of RFC 7946, appendix A.
test.each([
  ['Point', '[100, 0]', '100 0@1', '100 0@1'],
  [
    'LineString',
    '[[100, 0], [101, 1, 7]]',
    'LineString@1(100 0@1, 101 1@1)',
    'Path@1(100 0@1, 101 1@1)',
  ],
  [
    'Polygon',
    `[${shell}, ${hole}]`,
    `Polygon@1(${shellRing}, ${holeRing})`,
    `Polygon@1(${shellRing}, ${holeRing})`,
  ],
  ['MultiPoint', '[[100, 0], [101, 1]]', 'MultiPoint@1(100 0@1, 101 1@1)', undefined],
  [
    'MultiLineString',
    '[[[100, 0], [101, 1]], [[102, 2], [103, 3]]]',
    'MultiLineString@1(LineString@1(100 0@1, 101 1@1), LineString@1(102 2@1, 103 3@1))',
    'Polyline@1(Path@1(100 0@1, 101 1@1), Path@1(102 2@1, 103 3@1))',
  ],
  [
    'MultiPolygon',
    `[[${hole}], [${shell}, ${hole}]]`,
    `MultiPolygon@1(Polygon@1(${holeRing}), Polygon@1(${shellRing}, ${holeRing}))`,
    `Polygon@1(${holeRing}, ${shellRing}, ${holeRing})`,
  ],
])('GeoJSON %s', (type, coordinates, made, formatted) => {
  const record = { type, coordinates: JSON.parse(coordinates) };
  expect(sketch(createGeometryFromGeoJson(record, 1))).toBe(made);
  // The same record is read a second time, so this also relies on the first reading leaving it
  // unchanged.
  expect(sketch(fromJson(record, 1))).toBe(formatted);
});

// Only the first and last members survive. "constructor" is a name that every plain object
// inherits, so readGeoJson has to ask Object.hasOwn before it looks a type up. The point without
// numbers is dropped, while an empty collection still becomes an empty bag.
test('a GeoJSON collection keeps the members that can be read', () => {
  const geometries = [
    { type: 'Point', coordinates: [100, 0] },
    { type: 'Circle', coordinates: [1, 2] },
    { type: 'constructor', coordinates: [1, 2] },
    { type: 'Point', coordinates: [] },
    { type: 'GeometryCollection', geometries: [] },
  ];
  const record = { type: 'GeometryCollection', geometries };
  expect(sketch(createGeometryFromGeoJson(record, 1))).toBe(
    'GeometryBag@1(100 0@1, GeometryBag@1())',
  );
  // The formatter gives nothing for the collection as a whole, although it holds a readable point.
  expect(fromJson(record, 1)).toBeUndefined();
});

test.each([
  // The examples of the OGC's simple-feature text form.
  ['POINT (10 10)', '10 10@1', '10 10@1'],
  [
    'LINESTRING ( 10 10, 20 20, 30 40)',
    'LineString@1(10 10, 20 20, 30 40)',
    'Polyline@1(Path(10 10, 20 20, 30 40))',
  ],
  [
    'POLYGON ((10 10, 10 20, 20 20, 20 15, 10 10))',
    'Polygon@1(LinearRing(10 10, 10 20, 20 20, 20 15, 10 10))',
    'Polygon@1(LinearRing(10 10, 10 20, 20 20, 20 15, 10 10))',
  ],
  ['MULTIPOINT ((10 10), (20 20))', 'MultiPoint@1(10 10, 20 20)', undefined],
  [
    'MULTILINESTRING ((10 10, 20 20), (15 15, 30 15))',
    'MultiLineString@1(LineString(10 10, 20 20), LineString(15 15, 30 15))',
    undefined,
  ],
  [
    'MULTIPOLYGON ( ((10 10, 20 20, 20 15, 10 10)), ((60 60, 70 70, 80 60, 60 60 )) )',
    'MultiPolygon@1(Polygon(LinearRing(10 10, 20 20, 20 15, 10 10)), Polygon(LinearRing(60 60, 70 70, 80 60, 60 60)))',
    'MultiPolygon@1(Polygon(LinearRing(10 10, 20 20, 20 15, 10 10)), Polygon(LinearRing(60 60, 70 70, 80 60, 60 60)))',
  ],
  [
    'GEOMETRYCOLLECTION ( POINT (10 10), POINT (30 30), LINESTRING (15 15, 20 20) )',
    'GeometryBag@1(10 10@1, 30 30@1, LineString@1(15 15, 20 20))',
    undefined,
  ],
  ['LINESTRING Z (1 2 3, 4 5 6)', 'LineString@1(1 2, 4 5)', 'Polyline@1(Path(1 2, 4 5))'],
  ['POINT ZM (1 2 3 4)', '1 2@1', '1 2@1'],

  ['point(1 2)', '1 2@1', '1 2@1'],
  ['point(1e-7 -2.5E+3)', '1e-7 -2500@1', '1e-7 -2500@1'],
  ['POINT(+.5   -.25)', '0.5 -0.25@1', '0.5 -0.25@1'],
  ['multipoint(1 2,3 4)', 'MultiPoint@1(1 2, 3 4)', undefined],
  [
    'geometrycollection(geometrycollection(point(1 2),point(3 4)),point(5 6))',
    'GeometryBag@1(GeometryBag@1(1 2@1, 3 4@1), 5 6@1)',
    undefined,
  ],
  // A point before the last equals the first.
  [
    'polygon((0 0,4 0,0 0,4 4,0 0))',
    'Polygon@1(LinearRing(0 0, 4 0, 0 0, 4 4, 0 0))',
    'Polygon@1(LinearRing(0 0, 4 0, 0 0, 4 4, 0 0))',
  ],
  [
    'multipolygon(((0 0,1 0,1 1,0 0)),((5 5)))',
    'MultiPolygon@1(Polygon(LinearRing(0 0, 1 0, 1 1, 0 0)), Polygon(LinearRing(5 5)))',
    'MultiPolygon@1(Polygon(LinearRing(0 0, 1 0, 1 1, 0 0)), Polygon(LinearRing(5 5)))',
  ],

  ['MULTIPOLYGON EMPTY', 'MultiPolygon@1()', 'MultiPolygon@1()'],
  ['GEOMETRYCOLLECTION EMPTY', 'GeometryBag@1()', undefined],
  ['POINT EMPTY', undefined, undefined],
  ['LINESTRING EMPTY', undefined, undefined],
  ['Point(1 2)', undefined, undefined],
  [' POINT(1 2)', undefined, undefined],
  ['', null, null],
])('text %s', (text, made, formatted) => {
  // EMPTY depends on the type: readWkt makes an empty list of polygons or members, which still
  // gives a geometry, but for a point or line it finds no coordinates and gives undefined. An
  // empty text gives null, and sketch passes both through, so toBe tells them apart.
  expect(sketch(createGeometryFromWkt(text, 1))).toBe(made);
  expect(sketch(fromWKT(text, 1))).toBe(formatted);
});
