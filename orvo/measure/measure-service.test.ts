/*
 * Checks `MeasureService` together with the real `ProjectService`, so that each expected number
 * covers projecting as well as measuring. The first table gives area and length for each kind of
 * geometry, the second the effect of winding.
 */
import { expect, test } from 'vitest';
import { GeometryFactory, GeometryFormatter } from '../formats';
import { Circle, Ellipse, Envelope, type Geometry, Point, Square } from '../geometry';
import { MeasureService, ProjectService } from '.';

const service = new MeasureService({ projectService: new ProjectService() });
const read = (text: string, code = 3857) => GeometryFormatter.fromWKT(text, code)!;
const center = new Point({ spatialReference: 3857 });
const spatialReference = 3857;
const line = {
  type: 'LineString',
  coordinates: [
    [0, 0],
    [9, 0],
  ],
};
/**
 * Metres in one degree along a great circle, about 111319.5, with the radius written out instead
 * of taken from the code under test.
 */
const degree = (Math.PI * 6378137) / 180;

test.each<[string, Geometry, area: number, length: number]>([
  ['closed square', read('polygon((10 10,20 10,20 20,10 20,10 10))'), 100, 40],
  ['open square', read('polygon((10 10,20 10,20 20,10 20))'), 100, 40],
  ['open polygons', read('multipolygon(((0 0,2 0,2 2,0 2)),((5 5,6 5,6 6,5 6)))'), 5, 12],
  ['circle', new Circle({ center, radius: 2, spatialReference }), 4 * Math.PI, 4 * Math.PI],
  [
    'ellipse',
    new Ellipse({ center, axisX: 1, axisY: 3, spatialReference }),
    3 * Math.PI,
    2 * Math.PI + 8,
  ],
  ['swapped box', new Envelope({ minx: 3, maxx: 0, miny: 0, maxy: 2, spatialReference }), 6, 10],
  ['square', new Square({ center, side: 3, spatialReference }), 9, 12],
  ['point', center, 0, 0],
  ['a degree', read('linestring(0 0,1 0)', 4326), 0, degree],
  ['a line string', GeometryFactory.createGeometryFromWkt('linestring(0 0,9 0)', 3857)!, 0, 9],
  [
    'line strings',
    GeometryFactory.createGeometryFromWkt('multilinestring((0 0,9 0),(0 1,0 4))', 3857)!,
    0,
    12,
  ],
  ['a line of GeoJSON', GeometryFormatter.fromJson(line, 3857)!, 0, 9],
  ['to the pole', read('linestring(7 0,7 90)', 4326), 0, 90 * degree],
])('%s', (_name, geometry, area, length) => {
  // Lengths get the looser tolerance, 0.05 against 0.005. The lines in metres lie within a few
  // units of the origin, where Web Mercator hardly stretches, so plane and sphere agree.
  expect(service.area(geometry)).toBeCloseTo(area, 2);
  expect(service.length(geometry)).toBeCloseTo(length, 1);
  expect(service.position(geometry)).toBe(geometry);
});

// The shell gives 81 and the hole takes away 1. In the second case the polygons are wound in
// opposite ways, so adding signed areas would give 3 instead of 4 + 1.
test.each([
  ['a hole is wound against its shell', 'polygon((0 0,9 0,9 9,0 9,0 0),(1 1,1 2,2 2,2 1,1 1))', 80],
  ['polygons add up', 'multipolygon(((0 0,2 0,2 2,0 2,0 0)),((5 5,5 6,6 6,6 5,5 5)))', 5],
])('%s', (_name, text, area) => {
  expect(service.area(read(text))).toBeCloseTo(area, 9);
});
