/*
 * Checks the matrices by their 16 members and by where they send points. Together the tests pin
 * down the column-by-column order, the order of multiplication and the results for missing or
 * singular input.
 */
import { expect, test } from 'vitest';
import { Matrix4, Vector3 } from '..';

/**
 * The functions can be taken off the class because none of them uses `this`.
 */
const { makeRotationAxis, makeScale, makeTransform, multiply, inverse, add, subtract, negate } =
  Matrix4;
const origin = { x: 0, y: 0, z: 0 };
const cells = (matrix: Matrix4) => Array.from({ length: 16 }, (_, member) => matrix[member]);

test('members stand column by column, and are zero by default', () => {
  // The place is four times the column plus the row: column 3, row 0 is member 12, and column 0,
  // row 1 is member 1.
  expect(cells(new Matrix4({ column3Row0: 5, column0Row1: 2 }))).toEqual([
    0, 2, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 5, 0, 0, 0,
  ]);
});

// In the first case the scale acts before the shift: (1, 1, 1) becomes (2, 2, 2), then (3, 4, 5).
test.each([
  [multiply(makeTransform(1, 2, 3), makeScale(origin, 2, 2, 2)), [3, 4, 5]],
  [makeScale({ x: 1, y: 1, z: 0 }, 2, 2, 1), [1, 1, 1]],
  [makeRotationAxis({ x: 1, y: 0, z: 0 }, 90), [1, -1, 1]],
  [makeRotationAxis({ x: 0, y: 1, z: 0 }, 90), [1, 1, -1]],
  [new Matrix4(), [0, 0, 0]],
])('maps (1, 1, 1)', (matrix, image) => {
  const point = { x: 1, y: 1, z: 1 };
  // Overwrites the point itself, which is why each case makes a new one.
  Vector3.applyMatrix4(point, matrix);
  [point.x, point.y, point.z].forEach((value, axis) => {
    expect(value).toBeCloseTo(image[axis]!, 12);
  });
});

test('a matrix times its inverse is the identity', () => {
  const matrix = multiply(
    multiply(makeTransform(1, 2, 3), makeRotationAxis({ x: 0.6, y: 0, z: 0.8 }, 33)),
    makeScale({ x: 4, y: 5, z: 6 }, 2, 3, 4),
  );
  const identity = cells(makeTransform(0, 0, 0));
  cells(multiply(matrix, inverse(matrix))).forEach((value, member) => {
    expect(value).toBeCloseTo(identity[member]!, 12);
  });
  // The determinant is 0, so the factor is infinite, and 0 times infinity is NaN in all members.
  expect(cells(inverse(new Matrix4())).some(Number.isFinite)).toBe(false);
});

test('arithmetic goes member by member, and a missing argument gives zero', () => {
  const a = makeTransform(1, 2, 3);
  expect(cells(subtract(add(a, a), a))).toEqual(cells(a));
  expect(cells(negate(a))[12]).toBe(-1);
  const zero = cells(new Matrix4());
  for (const result of [add(a), subtract(a), multiply(undefined, a), negate()]) {
    expect(cells(result)).toEqual(zero);
  }
});
