/*
 * Tests the point line that paths and line strings build on, along with the helpers that measure a
 * list of points or count through several parts. Small lines with whole-number coordinates keep
 * the expected values easy to work out by hand. Points are compared by identity wherever it
 * matters which of several equal ones is found or kept.
 */
import { expect, test } from 'vitest';
import { Point } from '..';
import { pointAlong, signedArea } from '../point-list';
import { countPoints, extentOfParts, placeOfPoint, pointAt } from './part-list';
import { PointLine } from './point-line';

function line(...pairs: [number, number][]): PointLine {
  const made = new PointLine({ spatialReference: 3857 });
  made.addPoint(pairs.map(([x, y]) => new Point({ x, y })));
  return made;
}

test('edits find points by identity', () => {
  const edited = line([0, 0], [1, 1]);
  const [first, second] = edited.points as [Point, Point];
  const between = new Point({ x: 5, y: 5 });
  edited.insertPoint(1, between);
  // The copy has equal coordinates but is another object, so this removes nothing; the next call
  // does.
  edited.removePoint(first.copy());
  edited.removePoint(first);
  expect(edited.points).toEqual([between, second]);
  expect([edited.indexOf(second), edited.indexOf(first), edited.getPoint(2)]).toEqual([
    1,
    -1,
    undefined,
  ]);
});

test('walks along the points', () => {
  const { points } = line([0, 0], [10, 0], [10, 10]);
  // 15 uses up the first segment of 10 and goes 5 up the second.
  expect(pointAlong(points, 15)).toEqual(new Point({ x: 10, y: 5 }));
  expect(pointAlong(points, 0)).toBe(points[0]);
  expect(pointAlong(points, 25)).toBe(points[2]);
  expect(pointAlong([], 5)).toBeUndefined();
});

test('measures length, signed area and extent', () => {
  const square = line([0, 0], [1, 0], [1, 1], [0, 1]);
  // Length counts the three drawn sides only, while the area closes the square by itself.
  expect([square.length(), signedArea(square.points)]).toEqual([3, 1]);
  expect(signedArea(square.points.toReversed())).toBe(-1);
  // Repeating the start adds an edge without length, so the area stays 1.
  expect(signedArea([...square.points, square.points[0]!])).toBe(1);
  expect(square.envelope()).toMatchObject({ minx: 0, maxx: 1, maxy: 1, spatialReference: 3857 });
});

test('of neighbouring duplicates the last one stays, also where a point stands twice', () => {
  const repeated = line([0, 0], [0, 0], [1, 1], [1, 1], [1, 1], [0, 0]);
  const [, last0, , , last1, end] = repeated.points;
  repeated.normalize();
  // The points kept are those at 1, 4 and 5: the last of each run, and the final one, which equals
  // the first but isn't its neighbour.
  expect(repeated.points.map(point => [last0, last1, end].indexOf(point))).toEqual([0, 1, 2]);

  const [a, b] = line([0, 0], [1, 1]).points as [Point, Point];
  // One object stands in three places. Removing the duplicate by identity could hit the first
  // place and leave b, a.
  repeated.points = [a, b, a, a];
  repeated.normalize();
  expect(repeated.points).toEqual([a, b, a]);
});

test('parts count their points through', () => {
  const parts = [line([0, 0], [1, 1]), line([2, 2], [3, 3], [4, 4])];
  expect(countPoints(parts)).toBe(5);
  // The first part takes indexes 0 and 1, so 3 is index 1 of the second.
  expect(pointAt(parts, 3)).toBe(parts[1]!.points[1]);
  expect(pointAt(parts, 5)).toBeUndefined();
  expect(placeOfPoint(parts, parts[1]!.points[1]!)).toBe(3);
  expect(placeOfPoint(parts, new Point())).toBe(-1);
  // Even with one point raised, minz stays 0. No reference is passed in below, so 3857 comes from
  // the parts.
  parts[0]!.points[0]!.z = 5;
  expect(extentOfParts(parts)).toMatchObject({ minx: 0, maxx: 4, minz: 0, spatialReference: 3857 });
});
