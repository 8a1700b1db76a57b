/*
 * Pins down how a point is serialized, compared, written as text and GeoJSON, copied and moved.
 * The tables put edge cases side by side, so a change in rounding or tolerance shows up as one
 * failing row.
 */
import { expect, test } from 'vitest';
import { Envelope, Point } from '.';

const at = (x: number, y: number, z = 0) => new Point({ x, y, z });
/** With coordinates as services and hosts set them. */
const sent = (x: unknown, y: unknown) => Object.assign(new Point(), { x, y });

test('travels with its tag first and without what is unset', () => {
  // The tag is read from a point, so the test doesn't depend on its wording.
  const { $type } = new Point();
  expect(JSON.stringify(new Point({ x: null, y: 2 } as never))).toBe(
    `{"$type":"${$type}","x":0,"y":2,"z":0}`,
  );
  // The reference is set last yet expected right after the tag. Assigning to an existing property
  // keeps its place, while a new one would go to the end.
  const late = new Point();
  late.setSpatialReference(4326);
  expect(Object.keys(JSON.parse(JSON.stringify(late)))).toEqual([
    '$type',
    'spatialReference',
    'x',
    'y',
    'z',
  ]);
});

// The tolerance holds for each axis apart and excludes its limit: 0.9e-12 on both axes is equal
// though the distance is about 1.27e-12, but 1e-12 on one isn't.
test.each([
  [at(5e-13, 0), true],
  [at(0.9e-12, 0.9e-12), true],
  [at(1e-12, 0), false],
  [at(0, 0, 7), true],
  [new Envelope({ minx: 0 }), false],
  [undefined, false],
])('the origin and %o: equal is %s', (other, equal) => {
  expect(at(0, 0).equals(other)).toBe(equal);
});

// Zero digits count as no rounding, or 1e-7 would become 0. 0.125 is exact in binary and rounds
// up, whereas 1.005 is stored slightly lower and gives 1.00. Null and empty text become NaN rather
// than 0.
test.each([
  [at(1, 2.34567), 3, 'point(1.000 2.346)'],
  [at(1, 2.34567), undefined, 'point(1 2.34567)'],
  [at(0.0000001, 1.5e21), 0, 'point(1e-7 1.5e+21)'],
  [at(0.125, 1.005), 2, 'point(0.13 1.00)'],
  [at(-0.0001, -0), 3, 'point(-0.000 0.000)'],
  [sent(null, '2.5'), 2, 'point(NaN 2.50)'],
  [sent(undefined, ''), undefined, 'point(NaN NaN)'],
])('%o with %s digits', (point, digits, text) => {
  expect(point.asWkt(digits)).toBe(text);
  // The expected numbers are cut from the text, so both forms must round alike. toEqual takes NaN
  // as equal to NaN.
  const pair = text.slice('point('.length, -1).split(' ');
  expect(point.asGeoJson(digits).coordinates).toEqual(pair.map(Number));
});

test('has a GeoJSON form, an envelope and a copy of its own', () => {
  expect(at(1.25, 2, 3).asGeoJson(1)).toEqual({ type: 'Point', coordinates: [1.3, 2] });
  expect(at(1.25, 2, 3).asGeoJson()).toEqual({ type: 'Point', coordinates: [1.25, 2] });
  const point = new Point({ x: 1, y: 2, z: 3, spatialReference: 3857 });
  expect(point.envelope()).toMatchObject({ minx: 1, maxx: 1, maxz: 3, spatialReference: 3857 });
  const copy = point.copy();
  expect(copy).toEqual(point);
  copy.offset({ x: 1 });
  expect([copy.x, copy.y, point.x]).toEqual([2, 2, 1]);
});

// A move without dz keeps height 5. Scaling 2 by 2 around 1 gives 1 + (2 - 1) * 2 = 3.
test.each([
  [at(0, 0), (point: Point) => point.move(1, 2, 3), at(1, 2, 3)],
  [at(0, 0, 5), (point: Point) => point.move(1, 2), at(1, 2, 5)],
  [at(1, 0), (point: Point) => point.rotate({ x: 0, y: 0, z: 1 }, 90), at(0, 1)],
  [at(2, 2), (point: Point) => point.scale(at(1, 1), 2, 2, 1), at(3, 3)],
])('moves in place: %o', (point, change, { x, y, z }) => {
  change(point);
  // Compared loosely because the cosine of 90 degrees isn't exactly 0 in floating point.
  expect(point.x).toBeCloseTo(x, 12);
  expect(point.y).toBeCloseTo(y, 12);
  expect(point.z).toBeCloseTo(z, 12);
});
