/*
 * Checks how envelopes start out, grow, overlap, move and are written. The cases pin down the
 * difference between the empty box and one whose bounds are unset, and which operations change the
 * envelope itself.
 */
import { expect, test } from 'vitest';
import { Curve, Envelope, Geometry } from '.';

const box = (minx: number, miny: number, maxx: number, maxy: number, z = 0) =>
  new Envelope({ minx, miny, maxx, maxy, minz: z, maxz: z });

test('without options it is the empty box, with an empty record it lacks bounds', () => {
  // The width is the lowest number minus the highest, which overflows to minus infinity.
  expect(new Envelope().width()).toBe(Number.NEGATIVE_INFINITY);
  expect(new Envelope().union(box(1, 2, 3, 4, 5))).toEqual(box(1, 2, 3, 4, 5));
  // JSON leaves out undefined fields, so the missing bounds in x and y vanish, while z falls back
  // to 0.
  expect(JSON.parse(JSON.stringify(new Envelope({})))).toEqual({
    $type: new Envelope().$type,
    minz: 0,
    maxz: 0,
    demision: 2,
  });
  // Height starts at 0 here, not empty, so the union stretches from 0 to 5 instead of lying at 5.
  expect(new Envelope({}).union(box(1, 2, 3, 4, 5))).toMatchObject({ minx: 1, minz: 0, maxz: 5 });
});

test('a union takes the reference of the other', () => {
  const other = new Envelope({ minx: 0, maxx: 1, miny: 0, maxy: 1, spatialReference: 4326 });
  const grown = box(5, 5, 6, 6);
  expect(grown.union(other)).toBe(grown);
  expect(grown).toMatchObject({ minx: 0, maxx: 6, miny: 0, maxy: 6, spatialReference: 4326 });
});

test.each([
  [box(0, 0, 2, 2), box(1, 1, 3, 3), box(1, 1, 2, 2)],
  [box(0, 0, 1, 1), box(2, 2, 3, 3), box(2, 2, 1, 1)],
])('intersect', (a, b, overlap) => {
  expect(a.intersect(b)).toEqual(overlap);
});

test('expands, moves and puts swapped bounds right', () => {
  // Half of width 2 and of height 4 is added on every side, which doubles the box.
  expect(box(0, 0, 2, 4).expand(0.5)).toEqual(box(-1, -2, 3, 6));
  expect(box(0, 0, 2, 4).expand()).toEqual(box(0, 0, 2, 4));
  const moved = box(0, 0, 1, 1, 7);
  moved.offset({ x: 1, y: 2 });
  expect(moved).toEqual(box(1, 2, 2, 3, 7));
  const swapped = box(5, 6, 1, 2);
  // Bounds are swapped back only while `demision` is 2, so the first call must leave 5 in place.
  swapped.demision = 3;
  swapped.normalize();
  expect(swapped.minx).toBe(5);
  swapped.demision = 2;
  swapped.normalize();
  expect(swapped).toEqual(box(1, 2, 5, 6));
});

test('is written as a ring from its lower left corner', () => {
  expect(box(0, 0, 2, 1).asWkt(0)).toBe('polygon((0 0,0 1,2 1,2 0,0 0))');
  expect(box(0, 0, 2, 1).asWkt(2)).toMatch(/^polygon\(\(0\.00 0\.00,0\.00 1\.00,/);
});

test.each([new Geometry(), new Curve(), box(0, 0, 1, 1)])('only points are equal', geometry => {
  expect(geometry.equals(geometry)).toBe(false);
});
