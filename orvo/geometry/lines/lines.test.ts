/*
 * Checks the geometries that run along points, from single paths, rings and line strings up to the
 * polylines and multi-line strings that hold them. Most expectations are about identity: which
 * very point or path is found, moved, removed or returned, not just one with equal coordinates.
 * The cases also pin down where the kinds differ, such as what counts as the end, where an added
 * point goes, and what happens when there are no points or parts.
 */
import { expect, test } from 'vitest';
import { LinearRing, LineString, MultiLineString, Path, Point, Polyline, Ring } from '..';
import { along, made, path, points, polyline, ring } from '../drawn';

/**
 * Three corners left open; tests append `0 0` where they need a closed ring.
 */
const bend = '0 0,10 0,10 10';
/**
 * Several tests put this very object into their lines, so none of them may move it.
 */
const p = new Point({ x: 5, y: 5 });

/** The points as letters: A is the first of all, B the next. */
const places = (line: { points: Point[] }, all: Point[]) =>
  line.points.map(point => 'ABCDEF'[all.indexOf(point)] ?? '+').join('');

// The cast to `object` hides the extra members from the type check. The constructors must leave
// them alone and start with empty lists.
test('options bring no parts', () => {
  const options = { points: points(bend), paths: [path(bend)], geometries: [p] } as object;
  expect([new Path(options).points, new Polyline(options).paths]).toEqual([[], []]);
  expect(new MultiLineString(options).geometries).toEqual([]);
});

test('ends of paths and rings', () => {
  expect([new Path().startPoint(), new Path().endPoint()]).toEqual([null, null]);
  const dot = made(new Polyline(), along(new Path(), '5 5')).paths[0]!;
  expect([dot.startPoint(), dot.endPoint(), dot.length()]).toEqual([dot.points[0], null, 0]);
  expect(dot.getPartPoint(5)).toBe(dot.points[0]);

  // A closed ring names the last vertex before its closing point as its end, here (10, 10) at
  // index 2. The same corners left open therefore give an equal end.
  const closed = ring(`${bend},0 0`);
  expect(closed.endPoint()).toBe(closed.points[2]);
  expect(ring(bend).endPoint()).toEqual(closed.points[2]);
});

test('a single point comes before the last vertex of a closed ring, a list behind its end', () => {
  const open = ring(bend);
  open.addPoint(p);
  expect(open.points.at(-1)).toBe(p);
  // The ring is handed its own list: 4 points become 8. Pushing while iterating over that same
  // array would never finish.
  open.addPoint(open.points);
  expect(open.getPointCount()).toBe(8);

  const closed = ring(`${bend},0 0`);
  // A snapshot, because `places` needs the letters of the points as they stood before; whatever is
  // added later shows as a plus sign.
  const before = [...closed.points];
  closed.addPoint(p);
  expect(places(closed, before)).toBe('AB+CD');
  closed.addPoint([p, p]);
  expect(places(closed, before)).toBe('AB+CD++');
});

// The fourth point equals the first, so the ring counts as closed halfway through. Adding the rest
// one by one would put them before the last vertex, so a copy has to take the points as a whole
// list.
test('a copied ring keeps its points in place, also when it closes before its end', () => {
  const crossing = ring('0 0,1 0,1 1,0 0,2 2,3 3');
  expect(crossing.copy()).toEqual(crossing);
});

test.each([
  [new Ring(), '', false],
  [ring('0 0'), '0 0,0 0', false],
  [ring(bend), `${bend},0 0`, true],
  [ring(`${bend},0 0`), `${bend},0 0`, true],
  [new LinearRing(), '', false],
  [along(new LinearRing(), '0 0'), '0 0', true],
  [along(new LinearRing(), bend), `${bend},0 0`, true],
  [along(new LineString(), bend), bend, false],
])('close %#', (line, closed, isClose) => {
  // A lone point separates the two kinds of ring: `Ring` gains a second point and still isn't
  // closed, while a `LinearRing` already ends where it starts and stays as it is. Empty rings stay
  // empty.
  line.close();
  expect([line.points2WKT(line.points), line.isClose()]).toEqual([`(${closed})`, isClose]);
});

test('normalising drops repeats and closes rings', () => {
  for (const Line of [Ring, LinearRing]) {
    const line = along(new Line(), '0 0,0 0,1 0,1 1');
    const before = [...line.points];
    line.normalize();
    // A and B coincide and the later one, B, survives; the plus sign is the new closing point.
    expect(places(line, before)).toBe('BCD+');
  }
  // Each path is cleaned on its own. The second shrinks to a single point but is still kept as a
  // part.
  const several = polyline('0 0,0 0,1 1', '2 2,2 2');
  several.normalize();
  expect(several.asWkt()).toBe('multilinestring((0 0,1 1),(2 2))');
});

test('areas of rings have a sign', () => {
  for (const Line of [Ring, LinearRing]) {
    // The ring is open here, so the edge back to the start must be counted without being drawn.
    expect(along(new Line(), '0 0,1 0,1 1,0 1').area()).toBe(1);
    expect(along(new Line(), '0 0,0 1,1 1,1 0,0 0').area()).toBe(-1);
    expect(along(new Line(), '0 0,1 1').area()).toBe(0);
  }
});

test('a path moves every point once, a line string stays', () => {
  const closed = new Path();
  const [start, corner] = points('0 0,5 5') as [Point, Point];
  // The same object stands at both ends. Moving it once per place would take it to x 2 instead of
  // 1.
  closed.addPoint([start, corner, start]);
  expect(closed.offset({ x: 1 })).toBe(closed);
  expect(closed.points2WKT(closed.points)).toBe('(1 0,6 5,1 0)');
  const line = along(new LineString(), '0 0,1 1');
  line.offset({ x: 1 });
  expect(line).toEqual(along(new LineString(), '0 0,1 1'));
});

test('a polyline takes paths alone', () => {
  // Of the four candidates only the path gets in; the ring, the line string and the point are
  // passed over silently.
  const line = made(new Polyline(), ring(bend), along(new LineString(), bend), p, path(bend));
  line.insertGeometry(0, ring(bend));
  expect(line.getGeometryCount()).toBe(1);
  // An equal path that isn't the one held removes nothing.
  line.removeGeometry(path(bend));
  expect(line.getGeometryCount()).toBe(1);
  line.removeGeometry(line.paths[0]!);
  expect([line.isGeometryEmpty(), line.first(), line.last()]).toEqual([true, undefined, undefined]);
});

test('a polyline reaches its points through its paths', () => {
  const line = polyline('0 0,1 1', '2 2,3 3');
  const [first, second] = line.paths as [Path, Path];
  expect(line.length()).toBeCloseTo(2 * Math.SQRT2, 12);
  // Index 2 is the first point of the second path, as the first path holds two. The end, however,
  // is that of the first path, not of the last.
  expect([line.getPoint(2), line.endPoint()]).toEqual([second.points[0], first.points[1]]);
  expect([line.indexOfPoint(second.points[1]!), line.getPointCount()]).toEqual([3, 4]);
  expect(line.indexOfGeometry(second)).toBe(1);

  // Adding and inserting reach only the last path, while removing searches them all.
  line.addPoint(p);
  line.insertPoint(0, new Point());
  expect(second.points2WKT(second.points)).toBe('(0 0,2 2,3 3,5 5)');
  line.removePoint(p);
  expect([first.getPointCount(), second.getPointCount()]).toEqual([2, 3]);
  // This drops the paths as well as their points, so the point added next has no path to go to.
  line.removeAllPoint();
  expect([line.isGeometryEmpty(), first.isPointEmpty()]).toEqual([true, true]);
  line.addPoint(p);
  expect(line.isPointEmpty()).toBe(true);
});

test('GeoJSON of a polyline', () => {
  expect(polyline('0 0,1 1').asGeoJson()).toEqual({
    type: 'LineString',
    coordinates: [
      [0, 0],
      [1, 1],
    ],
  });
  // With no path or several the type is `MultiLineString`; exactly one path gives a `LineString`.
  expect(polyline().asGeoJson()).toEqual({ type: 'MultiLineString', coordinates: [] });
  expect(polyline('0 0.126', '1 1').asGeoJson(2).coordinates).toEqual([[[0, 0.13]], [[1, 1]]]);
});

test('points halfway', () => {
  // The lengths are 4 and 6, so halfway is 5: all of the first path and 1 along the second, from
  // (0, 1) to (1, 1).
  expect(polyline('0 0,4 0', '0 1,6 1').middlePoint()).toEqual(new Point({ x: 1, y: 1 }));
  const empty = polyline();
  expect(empty.middlePoint()).toBe(empty);
  const line = along(new LineString(), '0 0,4 0,4 4');
  expect([line.middlePoint(), line.getBaryCenter()]).toEqual([
    new Point({ x: 4, y: 0 }),
    { x: 4, y: 0 },
  ]);
  // Lengths 8 and 2 put the middle at 5: 4 to the corner and 1 up, still on the first line.
  const lines = made(new MultiLineString(), line, along(new LineString(), '9 0,9 2'));
  expect(lines.middlePoint()).toEqual(new Point({ x: 4, y: 1 }));
  const dot = along(new LineString(), '5 5');
  expect([dot.isClose(), dot.middlePoint()]).toEqual([true, dot.points[0]]);
  expect(new LineString().getBaryCenter()).toBeUndefined();
});

// A single path keeps its lowest z of 5. The box around several starts from a fresh envelope,
// which brings minz down to 0.
test('extents of several lines reach height 0; empty ones have no bounds', () => {
  const high = path('1 2 5,3 4 6');
  expect(high.envelope()).toMatchObject({ minx: 1, maxy: 4, minz: 5, maxz: 6 });
  const line = made(new Polyline({ spatialReference: 4326 }), high, path('0 0 5'));
  expect(line.envelope()).toMatchObject({ minx: 0, maxx: 3, minz: 0, maxz: 6 });
  expect(line.envelope().spatialReference).toBe(4326);
  expect(polyline().envelope()).toMatchObject({ minx: undefined, maxz: 0 });
});

test('a multi-line string is walked by its own names', () => {
  const parts = ['0 0,1 1', '2 2,3 3,4 4'].map(text => along(new LineString(), text));
  const lines = made(new MultiLineString(), ...parts);
  expect([lines.numGeometries(), lines.geometryN(1), lines.geometryN(2)]).toEqual([
    2,
    parts[1],
    undefined,
  ]);
  expect([lines.getPointCount(), lines.getPoint(3)]).toEqual([5, parts[1]!.points[1]]);
  // Length 0 and the open state come from `MultiCurve`, whatever the lines hold, and the inherited
  // count is undefined; `numGeometries` gives the real one.
  expect([lines.length(), lines.isClose(), lines.getGeometryCount()]).toEqual([
    0,
    false,
    undefined,
  ]);
});
