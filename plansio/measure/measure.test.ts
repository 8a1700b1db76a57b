/*
 * Checks ground distances and areas, and the conversions between map, screen and scale, reaching
 * everything through the public tree of names. Small builders attach a reference to points and to
 * geometries read from text, and tables of cases feed these to the measuring functions. Ground
 * results are compared as ratios, so the tolerance doesn't depend on their size, while points
 * without a reference must match exactly.
 */
import { expect, test } from 'vitest';
import { Plansio } from '../index.ts';

const { GeoCalculateHelper, GeoWKTHelper, Point } = Plansio.Qmap.Geometry;
const { GeographicCoordinateSystem, LinearUnit, ProjectedCoordinateSystem } =
  Plansio.Qmap.SpatialReference;
const { TransverseMercatorProjection } = Plansio.Qmap.SpatialReference;
const { DistanceCalculationUTM, AreaCalculationUTM, AreaCalculationUTM_Geo } = GeoCalculateHelper;

const wgs84 = new GeographicCoordinateSystem(4326);
const feet = new ProjectedCoordinateSystem(
  1,
  '',
  '',
  '',
  new TransverseMercatorProjection(),
  new LinearUnit(9002),
  wgs84,
);

/**
 * Only an omitted reference becomes wgs84; an explicit null stays null and leaves the point in
 * plain plane coordinates.
 */
function at(x: number, y: number, reference: typeof wgs84 | null = wgs84) {
  const point = new Point(x, y);
  point.setSpatialReference(reference);
  return point;
}

const read = (text: string, reference: typeof wgs84 | null = wgs84) => {
  const geometry = GeoWKTHelper.BuildGeometryFromWKT(text)!;
  geometry.setSpatialReference(reference);
  return geometry;
};

// On the ellipsoid; the planes shrink what lies near their meridian by up to 0.04 %.
test.each([
  ['thirty degrees on the equator', [0, 0], [30, 0], 3339584.7],
  ['one degree on the equator', [116, 0], [117, 0], 111319.49],
  ['a degree of latitude', [116, 39], [116, 40], 111024.6],
  ['across the date line', [179, 0], [-179, 0], 222638.98],
])('%s', (_, a, b, metres) => {
  // Thirty degrees are summed from ten pieces of 3. From 179, the longitude -179 counts as 181, so
  // that span is 2 degrees and not 358.
  const there = DistanceCalculationUTM(at(a[0], a[1]), at(b[0], b[1]));
  const back = DistanceCalculationUTM(at(b[0], b[1]), at(a[0], a[1]));
  expect(Math.abs(there / metres - 1)).toBeLessThan(0.0004);
  expect(Math.abs(back / there - 1)).toBeLessThan(1e-12);
});

test.each([
  ['points without a reference', at(0, 0, null), at(3, 4, null), 5],
  ['points of a plane that nothing places', at(0, 0, null), at(3e7, 4e7, null), 5e7],
  ['a missing point', at(0, 0), null, Number.NaN],
  ['an empty point', new Point(), at(0, 0), Number.NaN],
])('the distance between %s', (_, a, b, distance) => {
  // toBe treats NaN as equal to NaN. The span of 3e7 is not cut into pieces, since that happens
  // only on the globe.
  expect(DistanceCalculationUTM(a, b)).toBe(distance);
  expect(DistanceCalculationUTM(b, a)).toBe(distance);
});

test('points of different references are measured where they lie', () => {
  const [a, b] = [at(0, 40), at(1, 40)];
  const distance = DistanceCalculationUTM(a, b);
  b.Project(feet);
  expect(DistanceCalculationUTM(a, b)).toBeCloseTo(distance, 3);
  // A degree of longitude at latitude 40 is about 85.4 km, or 280,000 feet, so b really holds feet
  // by now.
  expect(b.getX()).toBeGreaterThan(280000);
});

const CELL = 12308778361.469; // of one degree, north of the equator
const OUTER = '0 0,1 0,1 1,0 1,0 0';
/**
 * HOLE and TURNED cover the same western half of OUTER, HOLE counter-clockwise and TURNED
 * clockwise.
 */
const HOLE = '0 0,0.5 0,0.5 1,0 1,0 0';
const TURNED = '0 0,0 1,0.5 1,0.5 0,0 0';

test.each([
  ['a counter-clockwise ring', `LINEARRING(${OUTER})`, CELL],
  ['a clockwise ring', `LINEARRING(${TURNED})`, -CELL / 2],
  ['a ring across the date line', 'LINEARRING(179.5 0,-179.5 0,-179.5 1,179.5 1)', CELL],
  ['a polygon with a hole', `POLYGON((${OUTER}),(${HOLE}))`, CELL / 2],
  ['a polygon whose hole runs the other way', `POLYGON((${OUTER}),(${TURNED}))`, CELL / 2],
  ['polygons that run either way', `MULTIPOLYGON(((${OUTER})),((${TURNED})))`, 1.5 * CELL],
  ['several polygons', `MULTIPOLYGON(((${OUTER})),((${OUTER}),(${HOLE})))`, 1.5 * CELL],
])('the area of %s', (_, text, area) => {
  // A wrong sign fails too, as the ratio would be near -1. Areas shrink by the square of the
  // scale, 0.9996 ** 2 or about 0.08 %, hence the wider tolerance.
  expect(Math.abs(AreaCalculationUTM_Geo(read(text)) / area - 1)).toBeLessThan(0.001);
});

test('what is no area has none', () => {
  for (const text of ['CE(0 0,1)', 'BB(0 1,1 0)', 'BL(0 0,1 1)', 'MPT(PT(0 0),PT(1 1),PT(1 0))']) {
    expect(AreaCalculationUTM_Geo(read(text))).toBe(0);
  }
  // Three points get past the shortcut that returns 0, so the empty one turns the sum into NaN.
  expect(AreaCalculationUTM([at(0, 0), at(1, 0), new Point()])).toBeNaN();
});

test('lengths go from map to screen and back', () => {
  const { CalculateLen, CalculateMapLen, CalculateScaleM, LinearUnitConversionFactor } =
    GeoCalculateHelper;
  // 96 dots at 96 per inch are 0.0254 m of screen, here showing one metre.
  expect(CalculateScaleM(96, 96, 1, null)).toBeCloseTo(1 / 0.0254, 9);
  expect(CalculateScaleM(96, 96, 1, wgs84)).toBeCloseTo(111319.490793 / 0.0254, 3);
  for (const reference of [wgs84, feet, null]) {
    const length = CalculateMapLen(96, 300, 1000, reference);
    expect(CalculateLen(96, length, 1000, reference)).toBeCloseTo(300, 9);
    expect(CalculateScaleM(96, 300, length, reference)).toBeCloseTo(1000, 9);
  }
  // Without a reference the result is 1, whatever the value; ten feet are 3.048 m.
  expect([null, wgs84, feet].map(r => LinearUnitConversionFactor(r, 10))).toEqual([1, 10, 3.048]);
});
