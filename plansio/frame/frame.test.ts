/*
 * Checks the helpers of the frame folder against worked numbers, partly through the exported
 * `Plansio` tree and partly by importing the functions directly. Results that pass through
 * trigonometry or division are mostly compared with `toBeCloseTo`; `toBe` marks places where the
 * exact value is part of the rule. The registration test changes shared state, the library's tree
 * and the global scope, and removes its entries again.
 */
import { expect, test } from 'vitest';
import { Plansio, RegisterName } from '../index.ts';
import { CircularArcToBezier } from './geo-math-helper.ts';
import { HasInterface } from './marks.ts';
import {
  BezierFlatness,
  CalculatePointToPointAngle,
  IsAngleInSweep,
  NormalizeAngle,
  RotateCoordinates,
} from './math.ts';

const { GeoMathHelper, GeometryType, Point, Region, Vector2D } = Plansio.Qmap.Geometry;

test('registers names in the tree that is exported, any other as globals', () => {
  const root = Plansio as typeof Plansio & Record<string, unknown>;
  expect(root.Qmap.Geometry.IPoint).toBe('Plansio.Qmap.Geometry.IPoint');
  // `toString` is inherited by plain objects, so this name only becomes a namespace because
  // `RegisterName` looks at own properties. The second call must reuse that namespace, and the
  // third replaces the value 1 by 3.
  RegisterName('Plansio.Trial.toString.First', 1);
  RegisterName('Plansio.Trial.toString.Second', 2);
  RegisterName('Plansio.Trial.toString.First', 3);
  expect(root.Trial).toEqual({ toString: { First: 3, Second: 2 } });
  delete root.Trial;
  RegisterName('Host.Trial', 1);
  expect(globalThis).toHaveProperty('Host.Trial', 1);
  Reflect.deleteProperty(globalThis, 'Host');
});

test('objects carry the marks of their own and their base classes', () => {
  const { IArea, ICurve, IGeometryCollection, IPath } = Plansio.Qmap.Geometry;
  const region = new Region();
  const marks = [IArea, ICurve, IGeometryCollection, IPath, 'Plansio.Qmap.Base.ICloneable'];
  // Collects one answer per mark, so a single missing mark puts a false in the list.
  expect(marks.map(mark => HasInterface(region, mark as typeof IArea))).not.toContain(false);
  expect(HasInterface(new Point(), ICurve)).toBe(false);
  expect(HasInterface(null, ICurve)).toBe(false);
});

test('valueOf of an enumeration tells whether a code is a member', () => {
  // `valueOf` closes over its set of codes and needs no `this`, so it can be handed to `map` bare.
  // Code 0 is a member and comes back as 0, so callers must compare with null instead of testing
  // truthiness.
  expect([21, 0, 5, '21', undefined].map(GeometryType.valueOf)).toEqual([21, 0, null, null, null]);
});

test.each([
  [Math.PI, Math.PI],
  [3.2, -3.083185307179586],
  [-7, -0.7168146928204138],
  [10, 10 - 4 * Math.PI],
])('Adjust_Lon brings %d to %d', (x, expected) => {
  // 10 leaves 3.717 after the remainder by 2π, which is still above π, so another turn comes off
  // and gives -2.566.
  expect(GeoMathHelper.Adjust_Lon(x)).toBeCloseTo(expected, 14);
});

test('measures one degree on the equator', () => {
  expect(GeoMathHelper.DpreM(6378137)).toBeCloseTo(111319.49079327358, 9);
  expect(GeoMathHelper.MpreD(6378137)).toBeCloseTo(8.983152841195214e-6, 18);
});

test('a quarter circle becomes a Bezier curve', () => {
  const expected = [1, 0, 1, 0.552284749831, 0.552284749831, 1, 0, 1];
  for (const [index, value] of CircularArcToBezier(0, 0, 1, 0, Math.PI / 2).entries()) {
    expect(value).toBeCloseTo(expected[index], 12);
  }
  // The unturned arc starts at (7, 5), the end of the long half-axis; a quarter turn about (5, 5)
  // carries that start to (5, 7).
  const turned = GeoMathHelper.EllipticArcToBezier(5, 5, 2, 1, 0, Math.PI / 2, Math.PI / 2);
  expect(turned[0]).toBeCloseTo(5, 12);
  expect(turned[1]).toBeCloseTo(7, 12);
});

test.each([
  ['much larger', [10, 50, 50, 10], true, [10, 50, 50, 10, 100, 500, 500, 100]],
  ['hardly larger', [0, 100, 90, 0], true, [0, 100, 100, 0, 0, 1000, 1000, 0]],
  ['elsewhere', [200, 50, 300, 10], false, [200, 50, 100, 10, 0, 0, 0, 0]],
])('clips a rectangle that is %s than the view', (_, view, overlaps, expected) => {
  // The zeros show which entries were written: without an overlap only the first four are, and
  // they then hold crossed sides (left 200, right 100).
  const output = new Array(8).fill(0);
  const input = [0, 100, 100, 0, ...view, 0, 1000, 1000, 0];
  expect(GeoMathHelper.DSRectangleArrayByDVIRectangleArray(input, output)).toBe(overlaps);
  expect(output).toEqual(expected);
});

test('directions run counter-clockwise from +x', () => {
  expect(CalculatePointToPointAngle(0, 0, -1, 0)).toBe(Math.PI);
  expect(CalculatePointToPointAngle(0, 0, 0, -1)).toBe(1.5 * Math.PI);
  // Adding 2π to -1e-20 rounds to exactly 2π, which lies outside the half-open range, so 0 is
  // expected.
  expect(NormalizeAngle(-1e-20)).toBe(0);
  const xy = [1, 0];
  RotateCoordinates(0, 0, Math.PI / 2, xy);
  expect(xy[0]).toBeCloseTo(0);
  expect(xy[1]).toBeCloseTo(1);
});

test.each([
  ['inside', 0, 1, 0.5, true, true],
  ['at the start', 0.3, 1, 0.3, true, true],
  ['at the end', 6, 7, 7 - 2 * Math.PI, true, true],
  ['past +x', 6, 7, 0.1, true, true],
  ['outside', 6, 7, 5, true, false],
  ['clockwise inside', 1, -1, 0, false, true],
  ['clockwise outside', 1, -1, 2, false, false],
  ['anywhere on a full turn', 0.1, 0.1 + 2 * Math.PI, 0.05, true, true],
  ['nowhere beside an empty sweep', 1, 1, 2, true, false],
])('an angle %s', (_, from, to, angle, counterClockwise, expected) => {
  // In the case past +x, 0.1 - 6 normalizes to about 0.383, which is within the sweep of 1.
  expect(IsAngleInSweep(from, to, angle, counterClockwise)).toBe(expected);
});

test('a Bezier curve is flat when its points lie on a line, whatever their rounding', () => {
  // At coordinates near 13 million, rounding pushes these points slightly off their line; the
  // tolerance grows with coordinate size and must absorb that. The next check keeps it from
  // swallowing a real bend of 1e-9 at small coordinates.
  const onLine = [0.1, 0.7, 0.3].flatMap(t => [12950000 + t, 4865000 + t / 3]);
  expect(BezierFlatness(12950000, 4865000, ...onLine)).toBe(0);
  expect(BezierFlatness(0, 0, 1, 1e-9, 2, 0, 3, 0)).toBeGreaterThan(0);
  expect(BezierFlatness(1, 1, 1, 1, 1, 1, 1, 1)).toBe(0);
});

test('interpolates vectors between both ends', () => {
  const [a, b] = [new Vector2D(1, 2), new Vector2D(5, 4)];
  // `IsEqual` compares without a tolerance, so both ends must be hit exactly.
  expect(Vector2D.Interpolate(a, b, 0).IsEqual(a)).toBe(true);
  expect(Vector2D.Interpolate(a, b, 1).IsEqual(b)).toBe(true);
  expect(Vector2D.Interpolate(a, b, 0.25).IsEqual(new Vector2D(2, 2.5))).toBe(true);
  expect(Vector2D.Multi(a, b)).toBe(13);
});
