/*
 * Checks the way between degrees and planes, the comparison and copying of systems, the projection
 * of a point and the merging of bytes. Most planes are set against one shared WGS 84 system.
 * Projecting rewrites the array it is given, so each case works on an array of its own and looks
 * at the numbers left in it.
 */
import { describe, expect, test } from 'vitest';
import { Point } from '../geometry/point.ts';
import { ByteConverter } from './byte-converter.ts';
import { GeographicCoordinateSystem } from './geographic-coordinate-system.ts';
import { LinearUnit } from './linear-unit.ts';
import { ProjectedCoordinateSystem } from './projected-coordinate-system.ts';
import { TransverseMercatorProjection } from './transverse-mercator-projection.ts';

const wgs84 = new GeographicCoordinateSystem(4326);

/**
 * The parameters are set before the system is built, whose constructor binds the projection and so
 * makes them count.
 */
function plane(parameters: Record<string, number>, unit = 9001, base = wgs84) {
  const projection = new TransverseMercatorProjection();
  for (const [name, value] of Object.entries(parameters)) {
    projection.getParameters().SetParameter(name, value);
  }
  return new ProjectedCoordinateSystem(1, '', 'plane', '', projection, new LinearUnit(unit), base);
}

/**
 * With this false easting, a place on the central meridian has the easting 500000, which several
 * tests below rely on.
 */
const utm = (meridian: number) => ({
  Central_Meridian: meridian,
  Scale_Factor: 0.9996,
  False_Easting: 500000,
});

/**
 * The semimajor axis of WGS 84, used for both axes of the sphere below.
 */
const R = 6378137;

describe('a transverse Mercator plane', () => {
  // The false northing is counted in the plane's unit and added after the division: 10001965.729 /
  // 1000 + 7 = 10008.965729. For the sphere, the presence of the parameter matters and not its
  // value, so 0 will do.
  test.each([
    ['the CN Tower in zone 17', utm(-81), 9001, [-79.387139, 43.642567], [630084, 4833438], 1],
    ['the quarter meridian', {}, 9001, [0, 90], [0, 10001965.729], 1e-3],
    ['the same from 90° north', { Latitude_Of_Origin: 90 }, 9001, [0, 0], [0, -10001965.729], 1e-3],
    ['the same in kilometres', { False_Northing: 7 }, 9036, [0, 90], [0, 10008.965729], 1e-6],
    [
      'a sphere',
      { Auxiliary_Sphere_Type: 0 },
      9001,
      [30, 45],
      [R * Math.atanh(Math.SQRT1_2 / 2), R * Math.atan2(1, Math.cos(Math.PI / 6))],
      1e-6,
    ],
  ])('gives %s and finds the way back', (_, parameters, unit, place, expected, tolerance) => {
    const system = plane(parameters, unit);
    // The third number stands for a height, which has to come through both directions unchanged.
    const coordinates = [...place, 7];
    expect(system.Project(coordinates, wgs84)).toBe(true);
    expect(Math.abs(coordinates[0] - expected[0])).toBeLessThan(tolerance);
    expect(Math.abs(coordinates[1] - expected[1])).toBeLessThan(tolerance);
    // The way back starts from the projected numbers themselves, not from the rounded
    // expectations.
    expect(wgs84.Project(coordinates, system)).toBe(true);
    expect(coordinates[0]).toBeCloseTo(place[0], 9);
    expect(coordinates[1]).toBeCloseTo(place[1], 9);
    expect(coordinates[2]).toBe(7);
  });

  test('leads to another plane', () => {
    const [east, west] = [plane(utm(3)), plane(utm(-3))];
    const place = [0, 50, 0];
    east.Project(place, wgs84);
    expect(west.Project(place, east)).toBe(true);
    // Both zones meet at Greenwich, each the mirror of the other.
    const mirrored = [0, 50, 0];
    east.Project(mirrored, wgs84);
    // Longitude 0 is 3° west of one meridian and 3° east of the other. The eastings are therefore
    // 500000 - d and 500000 + d, which add up to 1000000.
    expect(place[0]).toBeCloseTo(1000000 - mirrored[0], 6);
  });

  test('takes changed parameters over at its initialization', () => {
    const system = plane(utm(0));
    const easting = () => {
      const place = [9, 0, 0];
      system.Project(place, wgs84);
      return place[0];
    };
    // The first call also makes the projection work out its plane, so the next one shows that this
    // is kept when a parameter changes.
    const before = easting();
    system.getProjection().getParameters().SetParameter('Central_Meridian', 9);
    expect(easting()).toBe(before);
    system.getProjection().Initialization();
    // The place at longitude 9 now lies on the central meridian, which leaves only the false
    // easting.
    expect(easting()).toBeCloseTo(500000, 9);
  });
});

describe('references', () => {
  // Only 4326 brings a datum, so this system is incomplete.
  const unknown = new GeographicCoordinateSystem(1);

  // Two incomplete systems are equal although their codes, 1 and 2, differ.
  test.each([
    ['the same geographic system', wgs84, new GeographicCoordinateSystem(4326), true],
    ['two incomplete systems', unknown, new GeographicCoordinateSystem(2), true],
    ['a complete and an incomplete system', wgs84, unknown, false],
    ['different families', wgs84, plane({}), false],
    ['nothing', wgs84, null, false],
    ['the same plane', plane(utm(3)), plane(utm(3)), true],
    ['another meridian', plane(utm(3)), plane(utm(9)), false],
    ['another unit', plane(utm(3)), plane(utm(3), 9002), false],
    ['another base', plane(utm(3)), plane(utm(3), 9001, unknown), false],
  ])('compare %s', (_, one, other, equal) => {
    expect(one.IsEqual(other)).toBe(equal);
    // Equality has to hold in both directions; null can't be asked.
    if (other) expect(other.IsEqual(one)).toBe(equal);
  });

  // The target comes first, then the source. Rows without a place of their own use [1, 2, 3].
  test.each([
    ['an equal system', wgs84, wgs84.Clone()],
    ['an incomplete source', wgs84, unknown],
    ['an incomplete target', plane({}, 12345), wgs84],
    ['a quarter round the globe', plane({}), wgs84, [90, 0, 3]],
    ['an empty point', plane({}), wgs84, [Number.NaN, 2, 3]],
    ['a place off the plane', wgs84, plane({}), [1e9, 0, 3]],
  ])('leave coordinates of %s alone', (_, target, source, place = [1, 2, 3]) => {
    // A copy, so that a number overwritten before the refusal would show against the original. The
    // comparison takes NaN as equal to NaN, which the empty point needs.
    const coordinates = [...place];
    expect(target.Project(coordinates, source)).toBe(false);
    expect(coordinates).toEqual(place);
  });

  test('have copies that go their own way', () => {
    const system = plane(utm(3));
    const copy = system.Clone();
    expect(copy.IsEqual(system)).toBe(true);
    expect(copy.getName()).toBe('plane');
    // Both collections share one map until this call, which gives the copy a new one and leaves
    // the original's as it was.
    copy.getProjection().getParameters().SetParameter('Central_Meridian', 9);
    copy.getProjection().Initialization();
    expect(copy.IsEqual(system)).toBe(false);
    const place = [3, 0, 0];
    system.Project(place, wgs84);
    expect(place[0]).toBeCloseTo(500000, 9);
  });

  test('carry a point along', () => {
    const point = new Point(3, 0);
    point.setSpatialReference(wgs84);
    point.Project(plane(utm(3)));
    expect(point.getX()).toBeCloseTo(500000, 9);
    // Compared with a newly built plane, so equality counts here and not identity.
    expect(point.getSpatialReference()?.IsEqual(plane(utm(3)))).toBe(true);
  });
});

// The first view covers 2 and 3, null adds nothing, and the last view covers only 5. Merging whole
// buffers would bring in 1 and 4 as well.
test('merged bytes keep the window of each view', () => {
  const bytes = new Uint8Array([1, 2, 3, 4, 5]);
  const merged = ByteConverter.BytesMerge([
    new DataView(bytes.buffer, 1, 2),
    null,
    bytes.subarray(4),
  ]);
  // Reads the whole buffer of the result, so spare bytes around the merged ones would fail, too.
  expect([...new Uint8Array(merged.buffer)]).toEqual([2, 3, 5]);
});
