/*
 * Checks the formatter's WKT in both directions: texts that must return unchanged, shapes written
 * as polygons, and kinds that give no text.
 */
import { expect, test } from 'vitest';
import { Circle, Envelope, MultiPoint, Path, Point, Sphere } from '../geometry';
import { GeometryFormatter } from '.';
import { sketch } from './sketch';

/**
 * Taking the methods off the class works only while they don't use `this`.
 */
const { fromWKT, toWKT } = GeometryFormatter;

test.each([
  'point(1 2.5)',
  'point(1e-7 -1.5e+21)',
  'linestring(0 0,1 1)',
  'polygon((0 0,4 0,4 4,0 0),(1 1,2 1,2 2,1 1))',
  'multipolygon(((0 0,4 0,4 4,0 0),(1 1,2 1,2 2,1 1)),((5 5,6 5,6 6,5 5)))',
])('%s is written as it was read', text => {
  expect(toWKT(fromWKT(text))).toBe(text);
});

test('writes shapes as polygons, and nothing for kinds without a text', () => {
  const box = new Envelope({ minx: 0, miny: 0, maxx: 2, maxy: 1 });
  expect(toWKT(box)).toBe('polygon((0 0,0 1,2 1,2 0,0 0))');
  const circle = fromWKT(toWKT(new Circle({ center: new Point(), radius: 1 })));
  expect(sketch(circle)!.split(', ')).toHaveLength(361);
  for (const geometry of [new MultiPoint(), new Path(), new Sphere()]) {
    expect(toWKT(geometry)).toBeUndefined();
  }
  // No geometry gives an empty text, whereas a kind that can't be written gives undefined.
  expect(toWKT(null)).toBe('');
});
