/*
 * Puts the sample symbols through shared checks. The drawn paths must match the lines written in
 * the sample, follow the control points when these are turned, scaled or shifted, and keep their
 * kinds of parts when clicks coincide. Vertices must belong to one part alone, and a stored
 * algorithm must come back with its own class. Geometry comes from `draw` or `drawText` and is
 * flattened with `pathsOf`, so the checks work on plain lists of coordinates.
 */
import { expect, test } from 'vitest';
import orvo from '..';
import type { Coordinates } from '../geometry/coordinates';
import { points } from '../geometry/drawn';
import { Point } from '../geometry/point';
import { distance } from '../geometry/point-list';
import type { Part } from './geometry/parts';
import { PlotAlgorithm } from './plot-algorithm';
import { classes, draw, drawText, pathsOf, samples } from './samples';

const kinds = (parts: Part[]) => parts.map(part => part.$type);
const vertices = (parts: Part[]) => parts.flatMap(pathsOf).flat();

test('every symbol has a sample', () => {
  const symbols = Object.keys(classes).filter(
    name => classes[name].prototype instanceof PlotAlgorithm,
  );
  // Both lists are sorted because only membership counts. A class without a sample, a sample
  // without a class and a sample listed twice all fail here.
  expect(samples.map(([name]) => name).sort()).toEqual(symbols.sort());
});

const worked = samples.flatMap(([name, { drawn = {} }]) =>
  Object.entries(drawn).map(([text, lines]) => [name, text, lines] as const),
);

test.each(worked)('%s draws %s', (name, text, lines) => {
  const drawn = drawText(name, text).flatMap(sketch);
  const skipped = lines.indexOf('...');
  const tail = lines.length - skipped - 1;
  // A '...' stands for any number of lines left out. With lines of 'a', '...', 'z', `skipped` and
  // `tail` are both 1, so the first and last drawn lines are compared. Counting from
  // `drawn.length` also works for a tail of 0, where `slice(-tail)` would return everything.
  const shown =
    skipped < 0 ? drawn : [...drawn.slice(0, skipped), '...', ...drawn.slice(drawn.length - tail)];
  expect(shown).toEqual(lines);
});

/** The lines that samples compare, one for each path. */
function sketch(part: Part): string[] {
  const [first = '', ...others] = pathsOf(part).map(path => {
    const pairs = path.map(({ x, y }) => `${rounded(x)} ${rounded(y)}`);
    // A path of 100 points from 0 0 to 5 0 becomes "0 0 (100) 5 0"; up to 12 points are written
    // out in full.
    return pairs.length > 12 ? `${pairs[0]} (${pairs.length}) ${pairs.at(-1)}` : pairs.join();
  });
  return [`${part.$type.split(',')[0]} ${first}`.trim(), ...others];
}

/**
 * Going back to a number drops trailing zeros, so 2.5 reads "2.5" and not "2.500".
 */
const rounded = (value: number) => Number(value.toFixed(3)) + 0;

/**
 * The names are those a sample can list in `fixed` to be spared that change. The first is a
 * quarter turn: 1 0 becomes 0 1.
 */
const changes: [string, (place: Coordinates) => Coordinates][] = [
  ['direction', ({ x, y }) => ({ x: -y, y: x })],
  ['size', ({ x, y }) => ({ x: 4 * x, y: 4 * y })],
  ['place', ({ x, y }) => ({ x: x + 1024, y: y + 512 })],
];

test.each(samples)('%s moves, turns and grows with its control points', (name, sample) => {
  const controls = points(sample.points);
  const before = draw(name, controls).flatMap(pathsOf);
  // Rounding errors grow with the coordinates, so they are measured against the largest. The floor
  // of 1000 allows small symbols an error of just under 1e-6.
  const reach = Math.max(...before.flat().map(({ x, y }) => Math.abs(x) + Math.abs(y)), 1000);
  for (const [kind, change] of changes) {
    if (sample.fixed?.includes(kind as never)) continue;
    const changed = controls.map(point => new Point(change(point)));
    const after = draw(name, changed).flatMap(pathsOf);
    // Compared first, since the distances below pair the points by index.
    expect(after.map(path => path.length)).toEqual(before.map(path => path.length));
    const errors = before.flatMap((path, i) => {
      const expected = path.map(change);
      return startingAt(expected[0], after[i]).map((place, j) => distance(place, expected[j]));
    });
    expect(Math.max(...errors) / reach, kind).toBeLessThan(1e-9);
  }
});

/** Circles start in the east or north, however the symbol is turned. */
function startingAt(start: Coordinates, path: Coordinates[]): Coordinates[] {
  if (path.length < 50 || distance(path[0], path.at(-1)!) > 0) return path;
  const gaps = path.map(place => distance(place, start));
  const first = gaps.indexOf(Math.min(...gaps));
  // The ring a b c a, to be started at b, becomes b c a plus b again. The repeated a is left out,
  // so the ring stays closed and keeps its length.
  return [...path.slice(first), ...path.slice(1, first + 1)];
}

test.each(samples)('%s has all its parts wherever the points lie', (name, sample) => {
  const controls = points(sample.points);
  const whole = kinds(draw(name, controls));
  const { minCpt, maxCpt } = new classes[name]();
  expect([minCpt <= controls.length, controls.length <= maxCpt]).toEqual([true, true]);
  const [first, second = first] = controls;
  const elsewhere = new Point({ x: 30, y: 70 });
  // The fewest and the most clicks worth trying: 2 and 3 for a maximum of 3, 2 and 10 where there
  // is no limit, and 1 twice for symbols of a single point.
  for (const count of [Math.min(2, maxCpt), Math.min(maxCpt, 10)]) {
    const inOnePlace = Array.from({ length: count }, () => first.copy());
    // All clicks but the last fall on the first point. A sample with one control point has no
    // other place, so these cases then repeat the ones before.
    const clickedTwice = [...inOnePlace.slice(1), second];
    const cases: [Point[], Point?][] = [
      [inOnePlace],
      [inOnePlace, first],
      [inOnePlace, elsewhere],
      [clickedTwice],
      [clickedTwice.toReversed(), first],
    ];
    for (const [clicked, cursor] of cases) {
      const parts = draw(name, clicked, cursor);
      expect(kinds(parts)).toEqual(whole);
      // The sum is finite only if neither coordinate is NaN or infinite.
      expect(vertices(parts).every(({ x, y }) => Number.isFinite(x + y))).toBe(true);
    }
  }
  // Without a second point there is nothing to see, and nothing must stay on a layer.
  if (maxCpt > 1) expect(draw(name, [first])).toBeUndefined();
  // The cursor may still rest on the only click, which gives a line of no length. A preview has to
  // exist in both cases, as `vertices` would throw without one.
  for (const cursor of [first, second]) {
    const preview = vertices(draw(name, [first], cursor));
    expect(preview.every(({ x, y }) => Number.isFinite(x + y))).toBe(true);
  }
});

test.each(samples)('%s owns the vertices of its parts', (name, sample) => {
  if (name === 'PointAlgorithm') return; // Its part is the control point itself.
  const controls = points(sample.points);
  const parts = draw(name, controls);
  const all = [...vertices(parts), ...controls];
  // A set tells objects apart by identity, so two vertices in one place count as two, while a
  // shared one makes the set smaller.
  expect(new Set(all).size).toBe(all.length);
});

test.each(samples)('%s comes back from storage as itself', name => {
  const stored = JSON.stringify(new classes[name]());
  const restored = new orvo.core.Deserializer().createJsInstance(stored) as object;
  expect(Object.getPrototypeOf(restored)).toBe(classes[name].prototype);
});
