/*
 * Checks curved arrows, and one straight one, by the geometry of their outlines: no two sides may
 * cross, and pincers with three points must look the same as with the mirrored fourth.
 */
import { expect, test } from 'vitest';
import type { Polygon } from '../../geometry';
import { segments } from '../geometry/pattern';
import { leftOf } from '../geometry/plane';
import { drawText } from '../samples';

/** How often the outline crosses itself. */
function crossings(name: Parameters<typeof drawText>[0], points: string): number {
  const [area] = drawText(name, points) as [Polygon];
  area.normalize();
  const sides = segments(area.getShell()!.points);
  // Strictly below zero, so sides that merely share a corner do not count.
  const parts = ([a, b]: (typeof sides)[0], [c, d]: (typeof sides)[0]) =>
    leftOf(a, b, c) * leftOf(a, b, d) < 0;
  // Starting at `i + 1` counts each pair once. Both directions are needed, as a side may cross the
  // other's extension without touching it.
  return sides.flatMap((side, i) =>
    sides.slice(i + 1).filter(other => parts(side, other) && parts(other, side)),
  ).length;
}

test.each(['10 0,0 0,-3 20,13 20', '0 0,10 0,13 20,-3 20'])('pincers over %s', points => {
  expect(crossings('DoubleArrowAlgorithm', points)).toBe(0);
});

test('an arm still to come mirrors the other', () => {
  const outline = (points: string) => drawText('DoubleArrowAlgorithm', points)[0].asWkt(6);
  // The base's axis is y = x, so -3 20 mirrors to 20 -3.
  const whole = outline('10 0,0 10,-3 20,20 -3');
  expect(outline('10 0,0 10,-3 20')).toBe(whole);
  expect(outline('10 0,0 10 > -3 20')).toBe(whole);
});

test.each([
  ['SwallowtailArrowAlgorithm', '0 0,6 0,3 25'],
  ['SwallowtailArrowAlgorithm', '6 0,0 0,3 25,10 40'],
  ['MultiArrowAlgorithm', '0 0,0 50,10 100'],
  ['MultiArrowAlgorithm', '0 0,0 50,0 100,40 0,45 50,50 100,80 0,90 50,100 100'],
  ['SimpleArrowAlgorithm', '0 0,50 20,100 0'],
] as const)('%s over %s is one outline', (name, points) => {
  expect(crossings(name, points)).toBe(0);
});
