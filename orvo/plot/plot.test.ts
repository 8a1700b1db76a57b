/*
 * Checks how a plot places, moves, turns, copies and finds its points. `update` has to run before
 * the handles mean anything, since a new plot has both at their defaults.
 */
import { expect, test } from 'vitest';
import { points, polyline } from '../geometry/drawn';
import { Point } from '../geometry/point';
import type { Plot } from './plot';
import { plotOf } from './samples';

/**
 * Lists the control points first, then the rotate point, then the centre.
 */
const texts = (plot: Plot) =>
  [...plot.controlPoints, plot.rotatePoint, plot.centerPoint].map(({ x, y }) => `${x} ${y}`);

test('the handles stand in the middle of the symbol and halfway to its first point', () => {
  const plot = plotOf(points('0 0,10 4'));
  const part = polyline('0 0,10 0', '3 4,5 4');
  part.spatialReference = 4326;
  // The extent runs from 0 0 to 10 4, so the centre is 5 2 and the other handle 2.5 1. The empty
  // line adds nothing.
  plot.update([part, polyline()]);
  expect(texts(plot)).toEqual(['0 0', '10 4', '2.5 1', '5 2']);
  expect(plot.centerPoint.spatialReference).toBe(4326);

  plot.update([polyline()]); // Too short for its marks: there is nothing to see.
  expect(texts(plot).slice(2)).toEqual(['2.5 1', '5 2']);
});

test('moving takes all points along, turning leaves the centre', () => {
  const plot = plotOf(points('6 2,5 2'));
  plot.update([polyline('0 0,10 4')]);
  const copy = plot.copy();
  // A quarter turn about 5 2 takes 6 2 to 5 3.
  plot.offset({ cos: 0, sin: 1 }, 8);
  expect(texts(plot)).toEqual(['5 3', '5 2', '5 2.5', '5 2']);
  // 10 holds both bits, 2 and 8; moving wins and nothing turns.
  plot.offset({ x: 1, y: 1 }, 10);
  expect(texts(plot)).toEqual(['6 4', '6 3', '6 3.5', '6 3']);
  // 1 holds neither bit, so nothing changes.
  plot.offset({ x: 1, y: 1 }, 1);
  expect(texts(plot)).toEqual(['6 4', '6 3', '6 3.5', '6 3']);
  expect(texts(copy)).toEqual(['6 2', '5 2', '5.5 2', '5 2']);
});

test('handles are found where they lie', () => {
  const plot = plotOf(points('1 1,2 2'));
  // The two gaps lie on either side of the tolerance within which points count as equal.
  const [close, off] = [1e-13, 1e-11].map(gap => new Point({ x: 2 + gap, y: 2 }));
  expect([close, off, null].map(point => plot.isControlPoint(point))).toEqual([true, false, false]);
  expect([close, off].map(point => plot.findControPointIndex(point))).toEqual([1, -1]);
  expect(plot.findControlPoint(close)).toBe(plot.controlPoints[1]);
  expect([plot.isCenterPoint(new Point()), plot.isRotatePoint(off)]).toEqual([true, false]);
});

test('given the list that it has, a plot keeps its points', () => {
  const plot = plotOf(points('1 1'));
  const own = plot.getControlPoints();
  // Setting a list empties the old one first, so without the early return the plot would lose its
  // points here.
  plot.setControlPoints(own);
  expect(plot.controlPointCount()).toBe(1);
  plot.setControlPoints(points('2 2,3 3'));
  expect([own.length, plot.controlPointCount()]).toEqual([0, 2]);
});
