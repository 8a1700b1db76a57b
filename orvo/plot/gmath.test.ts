/*
 * Checks Gmath with figures small enough to work out by hand. The tests share a centre and one
 * point to its east and north, and allow a tolerance where sines and cosines round. Operations
 * that fill points in place get the same two points in turn, so each expectation reads what the
 * latest call left there. Curves are checked by properties such as their ends, length and number
 * of points.
 */
import { expect, test } from 'vitest';
import { points } from '../geometry/drawn';
import { Point } from '../geometry/point';
import { distance, lengthOf } from '../geometry/point-list';
import { Gmath } from './gmath';

const [o, east, north] = points('0 0,10 0,0 5');
const at = (x: number, y: number) => new Point({ x, y });
const near = (x: number, y: number) => ({ x: expect.closeTo(x, 3), y: expect.closeTo(y, 3) });

test('angles and sides', () => {
  // Called without their object, so none of these may come to rely on `this`.
  const { angle, getAngleOfThreePoints, getSide, optionWay, polarAngle360 } = Gmath;
  // Clockwise, 1 1 lies at 360 - 45 = 315. Straight north gives 90, not 270, since equal x is
  // handled before the formula.
  const clockwise = [at(1, 1), at(-1, -1), at(-1, 0), north, at(0, -5)].map(to => angle(o, to));
  expect(clockwise).toEqual([315, 135, 180, 90, 270]);
  expect([north, at(1, -1)].map(to => polarAngle360(o, to))).toEqual([90, 315]);
  expect(getAngleOfThreePoints(north, o, east)).toBeCloseTo(Math.PI / 2);
  // The turn runs counter-clockwise from the last point to the first, so swapping them makes 270
  // degrees of 90.
  expect(getAngleOfThreePoints(east, o, north)).toBeCloseTo((3 * Math.PI) / 2);
  expect(getAngleOfThreePoints(o, o, north)).toBeNaN();
  expect([at(0.7, 0.7), o].map(to => getSide(at(0, 1), at(1, 0), to))).toEqual(['right', 'left']);
  expect([at(0, -1), at(0, 1)].map(to => optionWay(o, east, to))).toEqual([true, false]);
});

test('turning by hand', () => {
  expect(Gmath.getRotateAngle(o, east, north)).toEqual({
    cos: expect.closeTo(0),
    sin: expect.closeTo(1),
  });
  expect(Gmath.getRotateAngle(o, o, north)).toBeUndefined();
});

test('points beside a line', () => {
  const middle = at(5, 0);
  expect(Gmath.vertex(o, east, middle, 2, true)).toMatchObject(near(5, -2));
  expect(Gmath.vertex(o, east, middle, 2, false)).toMatchObject(near(5, 2));
  // At 75 degrees the point moves 2 cos 75 = 0.518 along the line and 2 sin 75 = 1.932 to its
  // right.
  expect(Gmath.vertex(o, east, middle, 2, true, 75)).toMatchObject(near(5.518, -1.932));
  expect(Gmath.getThirdPoint(o, east, Math.PI / 2, 3, 'left')).toMatchObject(near(10, 3));

  const [onLine, beside] = [new Point(), new Point()];
  Gmath.linePerpenPoints(o, east, 20, 2, onLine, beside, true);
  expect([onLine, beside]).toMatchObject([near(20, 0), near(20, 2)]);
  // With one point for both, the place aside is written last and stays.
  Gmath.calLinePerpenPoints(o, east, 5, 2, onLine, onLine, false);
  expect(onLine).toMatchObject(near(5, -2));
  // 15 along is past the corner at 10, where the line runs north: its left is west, at 10 - 2 = 8.
  Gmath.calPathPerpenPoints([o, east, at(10, 10)], 15, 2, onLine, beside, true);
  expect([onLine, beside]).toMatchObject([near(10, 5), near(8, 5)]);
});

// Three quarters of 20 is 15, which is 5 up the second leg. At the very end the next index stays
// at 2, the last one.
test.each([
  [0, 0, 0, 1],
  [0.25, 5, 0, 1],
  [0.75, 10, 5, 2],
  [1, 10, 10, 2],
])('at %d of a line', (part, x, y, next) => {
  const line = [o, east, at(10, 10)];
  expect(Gmath.gainPt(line, 20, part)).toEqual([at(x, y), next]);
  expect(Gmath.gainPt1(line, 20, part)).toEqual([at(x, y), next - 1]);
});

test('smooth lines pass all points and end on the last', () => {
  const bends = points('0 0,10 30,100 30,40 -20');
  const line = Gmath.bTypeline(bends);
  for (const bend of bends) expect(Math.min(...line.map(point => distance(point, bend)))).toBe(0);
  expect([line[0], line.at(-1)]).toEqual([bends[0], bends[3]]);
  // All on one straight line but unevenly spaced: a curve that overshot or turned back would come
  // out longer.
  const straight = Gmath.bTypeline(points('0 0,1 2,10 20,12 24'));
  expect(lengthOf(straight)).toBeCloseTo(Math.hypot(12, 24));
  expect([Gmath.bTypeline([]), Gmath.bTypeline(bends, 2).length]).toEqual([[], 101]);
});

test('a Bézier line of a hundred points stays exact', () => {
  const controls = Array.from({ length: 100 }, (_, i) => at(i, i % 2 ? 1e6 : -1e6));
  const line = Gmath.bzLine(controls);
  expect([line[0], line.at(-1)]).toEqual([controls[0], controls[99]]);
  // Halfway, x is 99 / 2 and the heights of a million cancel out, so small errors in the weights
  // would show here.
  expect(line[50]).toMatchObject(near(49.5, 0));
});

test('hollow arrow heads and tailed arrows', () => {
  const head = Gmath.calHollowArraowhead(o, east, 10, Math.PI / 5, Math.PI / 2, Math.PI / 10);
  const [neck, barb] = [near(5.27, 0.749), near(0.489, 3.09)];
  expect(head).toMatchObject([neck, barb, near(10, 0), near(0.489, -3.09), near(5.27, -0.749)]);

  const arrow = Gmath.getArrowPlot([o, east], false, 0, 'useBSplieFit', 0.15, 0.4, 0.75, 0.15, 0.1);
  // The neck stands twice on both sides of the arrow. `side` counts the left points with the first
  // of the two, so the head starts at that index and its tip is two further.
  const side = (arrow.length - 5) / 2;
  expect(arrow[side + 2]).toEqual(east);
  expect([arrow[side - 1], arrow[side + 5]]).toEqual([arrow[side], arrow[side + 4]]);
});
