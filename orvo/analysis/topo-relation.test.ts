/*
 * Runs a table of drawn pairs through all eight relations and compares the names of those that
 * hold. Each pair is redrawn in several coordinate systems and asked in both directions, so that
 * rounding of coordinates must not change an answer. A last test mixes spatial references, where
 * the second geometry has to be brought into that of the first.
 */
import { expect, test } from 'vitest';
import { GeometryFactory } from '../formats';
import type { Geometry } from '../geometry';
import { ProjectService } from '../measure';
import { TopoRelation } from '.';

const relation = new TopoRelation();
const read = (text: string, code?: number) => GeometryFactory.createGeometryFromWkt(text, code)!;

const room = 'POLYGON((0 0,4 0,4 4,0 4,0 0))';
const nextRoom = 'POLYGON((4 1,7 1,7 3,4 3,4 1))';
/**
 * The wall at x = 4 belongs to both members, so it is inside the whole and no boundary: the point
 * 4 2 is contained, not touched.
 */
const floor = 'MULTIPOLYGON(((0 0,4 0,4 4,0 4,0 0)),((4 0,8 0,8 4,4 4,4 0)))';
const yard = 'POLYGON((0 0,9 0,9 9,0 9,0 0),(1 1,1 3,3 3,3 1,1 1))';
/** Land around a bay with an islet. */
const bay = 'POLYGON((0 0,9 0,9 2,2 2,2 9,0 9,0 0),(5 5,7 5,7 7,5 7,5 5))';
/** Two parts that overlap by a little since they were simplified. */
const parts = 'POLYGON((0 0,9 0,9 9,0 9,0 0),(8 1,16 1,16 8,8 8,8 1))';
/**
 * The ring crosses itself at 2 2 and covers a triangle on the left and one on the right. The point
 * 3 2 lies in the right one, while 2 1 lies between them, outside.
 */
const bowTie = 'POLYGON((0 0,4 4,4 0,0 4,0 0))';
/**
 * The slanted part has points such as 1 2 and 2 4 that are no corners. The ends, 0 0 and 3 9, are
 * the boundary of the line, so a point there only touches.
 */
const pipe = 'LINESTRING(0 0,3 6,3 9)';
/**
 * The line from 3 2 to 7 2 leaves the room at x = 4 but runs on along the line member, so the bag
 * contains it by its members together.
 */
const installation = `GEOMETRYCOLLECTION(${room},LINESTRING(2 2,8 2),POINT(9 9))`;

/** What holds from the first to the second; the other way round, contains and within change places. */
const pairs: [string, string, string][] = [
  [room, nextRoom, 'intersect touches'],
  [room, 'POLYGON((4 4,5 4,5 5,4 4))', 'intersect touches'],
  [room, 'POLYGON((5 0,6 0,6 1,5 0))', 'disjoint'],
  [room, 'POLYGON((3 3,6 3,6 6,3 6,3 3))', 'intersect overlap'],
  [room, 'POLYGON((4 4,4 2,4 0,0 0,0 4,4 4))', 'contains equal intersect within'],
  [room, 'POLYGON((0 0,1 0,1 1,0 0))', 'contains intersect'],
  [yard, 'POLYGON((1 1,3 1,3 3,1 3,1 1))', 'intersect touches'],
  [yard, 'POINT(2 2)', 'disjoint'],
  [floor, 'POINT(4 2)', 'contains intersect'],
  [floor, 'POLYGON((0 0,8 0,8 4,0 4,0 0))', 'contains equal intersect within'],
  [bay, 'POINT(6 6)', 'contains intersect'],
  [bay, 'POINT(5 6)', 'intersect touches'],
  [bay, 'POINT(4 4)', 'disjoint'],
  [parts, 'POINT(12 4)', 'contains intersect'],
  [parts, 'LINESTRING(7 4,12 4)', 'contains intersect'],
  [bowTie, 'POINT(3 2)', 'contains intersect'],
  [bowTie, 'POINT(2 1)', 'disjoint'],
  [bowTie, 'LINESTRING(2 0,2 4)', 'intersect touches'],
  [room, 'POINT(4 1)', 'intersect touches'],
  [room, 'MULTIPOINT(1 1,9 9)', 'crosses intersect'],
  [room, 'LINESTRING(1 1,3 1)', 'contains intersect'],
  [room, 'LINESTRING(4 1,4 3)', 'intersect touches'],
  [room, 'LINESTRING(4 1,9 1)', 'intersect touches'],
  [room, 'LINESTRING(0 3,9 3)', 'crosses intersect'],
  [room, 'LINESTRING(0 6,6 0)', 'crosses intersect'],
  [pipe, 'POINT(1 2)', 'contains intersect'],
  [pipe, 'POINT(3 9)', 'intersect touches'],
  [pipe, 'LINESTRING(0 7,3 1)', 'crosses intersect'],
  [pipe, 'LINESTRING(2 4,5 4)', 'intersect touches'],
  [pipe, 'LINESTRING(1 2,3 6,4 6)', 'intersect overlap'],
  [pipe, 'MULTILINESTRING((3 9,3 6),(0 0,1 2,3 6))', 'contains equal intersect within'],
  ['MULTIPOINT(1 1,2 2)', 'MULTIPOINT(2 2,3 3)', 'intersect overlap'],
  [installation, 'POINT(9 9)', 'contains intersect'],
  [installation, 'LINESTRING(3 2,7 2)', 'contains intersect'],
  [installation, 'POINT(6 3)', 'disjoint'],
];

/**
 * Alphabetical order matters: the expected texts list their names this way, and the swapped ones
 * are sorted before they are compared.
 */
const names = [
  'contains',
  'crosses',
  'disjoint',
  'equal',
  'intersect',
  'overlap',
  'touches',
  'within',
] as const;
const holding = (geometry: Geometry, other: Geometry) =>
  names.filter(name => relation[name](geometry, other)).join(' ');

/** Metres in a building that doesn't stand along the axes. */
const askew = (angle: number) => (x: number, y: number) => [
  12607003.7 + x * Math.cos(angle) - y * Math.sin(angle),
  4721671.1 + x * Math.sin(angle) + y * Math.cos(angle),
];

test.each<[string, (x: number, y: number) => number[]]>([
  ['whole numbers', (x, y) => [x, y]],
  // Here the corners that lie on slanted lines miss them by the last digit.
  ['degrees', (x, y) => [(1133 + x) / 10, (1133 + y) / 10]],
  ['metres', (x, y) => [(126070037 + x) / 10, (126070037 + y) / 10]],
  ['a building that is turned a little', askew(0.05)],
  ['a building that is turned more', askew(0.45)],
  ['a building that is turned far', askew(1.15)],
])('geometries relate as they are drawn, in %s', (_name, place) => {
  // Replaces each pair of whole numbers, so 1 2 becomes 113.4 113.5 in the row for degrees. The
  // pattern knows neither signs nor fractions, so the drawings above must do without them.
  const draw = (text: string) =>
    read(text.replace(/(\d+) (\d+)/g, (_, x, y) => place(Number(x), Number(y)).join(' ')));
  for (const [text, other, expected] of pairs) {
    const [a, b] = [draw(text), draw(other)];
    expect(holding(a, b), `${text} and ${other}`).toBe(expected);
    const swapped = { contains: 'within', within: 'contains' } as Record<string, string>;
    const back = expected.split(' ').map(name => swapped[name] ?? name);
    // Swapping can break the order: contains intersect becomes within intersect, and sorting makes
    // it intersect within.
    expect(holding(b, a), `${other} and ${text}`).toBe(back.sort().join(' '));
  }
});

test('what touches does so in another spatial reference', () => {
  const projectService = new ProjectService();
  const [a, b] = [room, nextRoom].map(text => read(text, 4326));
  const inMetres = projectService.transform(b, 3857)!;
  // The second room returns to degrees for this comparison, and the rounding on the way must
  // neither open a gap at the wall nor make the rooms overlap.
  expect(holding(a!, inMetres)).toBe('intersect touches');
  expect(holding(inMetres, b!)).toBe('contains equal intersect within');
  const place = projectService.transform(read('POINT(1 1)', 4326), 3857)!;
  expect([holding(a!, place), holding(place, a!)]).toEqual([
    'contains intersect',
    'intersect within',
  ]);
});
