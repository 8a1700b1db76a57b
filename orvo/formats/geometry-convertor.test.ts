/*
 * Takes geometries to the map engine's classes and back, and checks what survives. Most inputs
 * come from WKT through `read`, and `sketch` turns the result into a short text, so that one
 * string shows the kinds, their nesting and the order of points. The later tests cover what a
 * round trip alone would hide: unknown coordinates, computed outlines and kinds that give nothing.
 */
import OlLineString from 'ol/geom/LineString';
import type SimpleGeometry from 'ol/geom/SimpleGeometry';
import { expect, test } from 'vitest';
import { Circle, Ellipse, Envelope, Path, Point, Ring, Square } from '../geometry';
import type { Coordinates } from '../geometry/coordinates';
import { mapPoints } from '../geometry/map-points';
import { GeometryConvertor, GeometryFactory } from '.';
import { sketch } from './sketch';

const convertor = new GeometryConvertor();
const read = (text: string) => GeometryFactory.createGeometryFromWkt(text, 4326);

// Each row holds the text, the engine's type and the sketch after the return. The last may differ
// in kind from the input: a line string returns as a polyline with one path, and a multi-polygon
// as one polygon with all the rings.
test.each([
  ['POINT(1 2)', 'Point', '1 2'],
  ['MULTIPOINT(1 2,3 4)', 'MultiPoint', 'MultiPoint(1 2, 3 4)'],
  ['LINESTRING(0 0,1 1)', 'LineString', 'Polyline(Path(0 0, 1 1))'],
  [
    'MULTILINESTRING((0 0,1 1),(2 2,3 3))',
    'MultiLineString',
    'Polyline(Path(0 0, 1 1), Path(2 2, 3 3))',
  ],
  [
    'POLYGON((0 0,4 0,4 4,0 0),(1 1,2 1,2 2,1 1))',
    'Polygon',
    'Polygon(Ring(0 0, 4 0, 4 4, 0 0), Ring(1 1, 2 1, 2 2, 1 1))',
  ],
  [
    'MULTIPOLYGON(((0 0,4 0,4 4,0 0)),((5 5,6 5,6 6,5 5)))',
    'MultiPolygon',
    'Polygon(Ring(0 0, 4 0, 4 4, 0 0), Ring(5 5, 6 5, 6 6, 5 5))',
  ],
  [
    'GEOMETRYCOLLECTION(POINT(1 2),LINESTRING(0 0,1 1))',
    'GeometryCollection',
    'GeometryBag(1 2, Polyline(Path(0 0, 1 1)))',
  ],
])('%s goes to the engine and back', (text, type, back) => {
  const converted = convertor.toGeometry(read(text))!;
  expect(converted.getType()).toBe(type);
  expect(sketch(convertor.fromGeometry(converted))).toBe(back);
});

test.each([
  ['MULTIPOINT(1 2,9 9)', 'MultiPoint(1 2)'],
  ['LINESTRING(0 0,9 9,1 1)', 'Polyline(Path(0 0, 1 1))'],
  ['POLYGON((0 0,4 0,9 9,4 4,0 0))', 'Polygon(Ring(0 0, 4 0, 4 4, 0 0))'],
  [
    'MULTIPOLYGON(((0 0,4 0,4 4,0 0)),((5 5,9 9,6 5,6 6,5 5)))',
    'Polygon(Ring(0 0, 4 0, 4 4, 0 0), Ring(5 5, 6 5, 6 6, 5 5))',
  ],
])('a place of %s that is unknown hides no other', (text, rest) => {
  for (const unknown of [null, undefined]) {
    // An x of 9 marks the place to make unknown; all other points keep their coordinates.
    const place = ({ x, y }: Coordinates) =>
      Object.assign(new Point(), { x: x === 9 ? unknown : x, y });
    const geometry = mapPoints(read(text)!, place, {});
    expect(sketch(convertor.fromGeometry(convertor.toGeometry(geometry)))).toBe(rest);
  }
});

// The choice goes by kind, not by the number of paths: one line is enough for a multi-line.
test('a polyline always becomes a multi-line', () => {
  const polyline = convertor.fromGeometry(
    new OlLineString([
      [0, 0],
      [1, 1, 9],
    ]),
  );
  expect(convertor.toGeometry(polyline)!.getType()).toBe('MultiLineString');
});

test('shapes', () => {
  const coordinates = (geometry: Parameters<typeof convertor.toGeometry>[0]) =>
    (convertor.toGeometry(geometry) as SimpleGeometry).getCoordinates();
  const center = new Point({ x: 10, y: 20 });

  expect(coordinates(new Envelope({ minx: 0, miny: 0, maxx: 2, maxy: 1 }))).toEqual([
    [
      [0, 0],
      [0, 1],
      [2, 1],
      [2, 0],
      [0, 0],
    ],
  ]);
  // 360 steps and the closing point make 361. The ring starts at the center plus `axisX`, 10 + 2 =
  // 12, and index 90 is a quarter turn, at 20 + 1 = 21.
  const [ring] = coordinates(new Ellipse({ center, axisX: 2, axisY: 1 })) as number[][][];
  expect([ring.length, ring[0]]).toEqual([361, [12, 20]]);
  // The cosine of a quarter turn is not exactly zero in floating point, hence the tolerance.
  expect(ring[90]![0]).toBeCloseTo(10, 12);
  expect(ring[90]![1]).toBe(21);

  // The engine has a circle of its own, so center and radius return exactly instead of as an
  // outline.
  const circle = convertor.toGeometry(new Circle({ center, radius: 3 }));
  expect(convertor.fromGeometry(circle)).toEqual(new Circle({ center, radius: 3 }));

  const closed = new Ring();
  // Repeated points must stay, and coordinates never given count as 0, unlike the unknown ones
  // above, which are dropped.
  closed.addPoint([center, new Point(), center, new Point({ x: 1 }), center]);
  expect(sketch(convertor.fromGeometry(convertor.toGeometry(closed)))).toBe(
    'Ring(10 20, 0 0, 10 20, 1 0, 10 20)',
  );
});

test('the engine gets no empty lines, nor kinds that it does not draw', () => {
  const bag = read('GEOMETRYCOLLECTION(POINT(1 2))') as ReturnType<typeof read> & {
    addGeometry(geometry: Square): void;
  };
  bag.addGeometry(new Square());
  expect(sketch(convertor.fromGeometry(convertor.toGeometry(bag)))).toBe('GeometryBag(1 2)');
  // The reasons differ: a square has no engine counterpart, the circle lacks a center, and the
  // path has no points.
  for (const nothing of [new Square(), new Circle(), new Ellipse(), new Path(), null]) {
    expect(convertor.toGeometry(nothing)).toBeUndefined();
  }
  expect(convertor.toGeometry(new Envelope())!.getType()).toBe('Polygon');
});
