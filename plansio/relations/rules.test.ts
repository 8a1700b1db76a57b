/*
 * Tests the relations in two ways. Straight-edged shapes are read from the same text by this
 * library and by jsts, and the answers are compared pair by pair. Curves, circles, bags and the
 * places where these rules have a meaning of their own are covered by a table that states which
 * relations hold. The final tests cover missing or empty operands and the functions that carry
 * kinds in their names.
 */
import GeometryFactory from 'jsts/org/locationtech/jts/geom/GeometryFactory.js';
import WKTReader from 'jsts/org/locationtech/jts/io/WKTReader.js';
import RelateOp from 'jsts/org/locationtech/jts/operation/relate/RelateOp.js';
import { describe, expect, test } from 'vitest';
import { GeoWKTHelper, Plansio } from '../index.ts';
import type { Operation } from './rules.ts';

const { Point, Region, RelationalOperatorHelper: helper } = Plansio.Qmap.Geometry;
/**
 * The tests call just the relation methods on what they read, so Point's type serves for
 * geometries of other kinds too.
 */
type Geometry = InstanceType<typeof Point>;

const read = <Kind = Geometry>(text: string) => GeoWKTHelper.BuildGeometryFromWKT(text) as Kind;

describe('as an independent engine answers', () => {
  // The first ring is the outer wall, further ones are holes.
  const room = (...rings: string[]) => `POLYGON(${rings.map(ring => `(${ring})`).join(',')})`;
  const box = (left: number, bottom: number, right: number, top: number) =>
    `${left} ${bottom},${left} ${top},${right} ${top},${right} ${bottom},${left} ${bottom}`;

  // The rooms are laid out to share walls and corners: the room in the U fills the gap between the
  // arms and meets three walls from outside, while it lies within the hall. The courtyard is
  // exactly the hole of the ring-shaped room. Moving one of them changes its answers against the
  // others.
  const rooms = {
    hall: room(box(0, 0, 6, 6)),
    'U-shaped room': room('0 0,0 6,2 6,2 2,4 2,4 6,6 6,6 0,0 0'),
    'room in the U': room(box(2, 2, 4, 6)),
    'L-shaped room': room('0 0,0 6,2 6,2 2,6 2,6 0,0 0'),
    'ring-shaped room': room(box(0, 0, 6, 6), box(2, 2, 4, 4)),
    courtyard: room(box(2, 2, 4, 4)),
    'room around the courtyard': room(box(1, 1, 5, 5)),
    'room in the corner': room(box(0, 0, 2, 1)),
    neighbour: room(box(6, 1, 9, 4)),
    'room at the corner': room(box(6, 6, 8, 8)),
    'room across the wall': room(box(3, 1, 8, 3)),
    'room far off': room(box(20, 20, 21, 21)),
  };
  // (2, 2) is a corner of several rooms at once, and (3, 3) falls into the hole of the ring-shaped
  // room, so one pair of points is partly in and partly out of it.
  const points = {
    'a point inside': 'POINT(1 1.5)',
    'a point on a wall': 'POINT(0 3)',
    'a point in a corner': 'POINT(2 2)',
    'a point in the courtyard': 'POINT(3 3)',
    'points in and out': 'MULTIPOINT((0.5 0.5),(3 3))',
  };
  const lines = {
    'a line inside': 'LINESTRING(0.5 0.5,1.5 0.5,1.5 1.5)',
    'a line through': 'LINESTRING(-1 1.5,9 1.5)',
    'a line along a wall': 'LINESTRING(0 0,0 6)',
    'a line to a corner': 'LINESTRING(-2 0,0 0)',
    'a line out of the courtyard': 'LINESTRING(2.5 3.5,2.5 -1.5)',
    'a line in the courtyard': 'LINESTRING(2.5 3.5,3.5 3.5)',
  };
  const shapes = { ...rooms, ...points, ...lines };

  /** With a node at every unit of the way, so that walls of all lengths meet node on node. */
  const jointed = <Texts extends object>(texts: Texts) =>
    Object.fromEntries(
      Object.entries(texts).map(([name, text]) => [name, text.replace(/(?<=\()[^()]+/g, joint)]),
    );
  // Turns `0 0,0 6` into seven nodes, from `0 0` to `0 6`. A text with a single corner, as in a
  // point, comes back as it was.
  function joint(corners: string): string {
    const [start, ...others] = corners.split(',').map(corner => corner.split(' ').map(Number));
    const nodes = [start];
    let [x, y] = start;
    for (const [toX, toY] of others) {
      // Both coordinates step by 1 towards the next corner, so neighbouring corners must differ by
      // whole numbers: from 0 to 0.5, x would swing between 0 and 1 and the loop would never end.
      // Walls must also be level, upright or at 45 degrees, or the added nodes would leave the
      // straight way. As `x` and `y` carry over, a corner is added once.
      while (x !== toX || y !== toY) {
        x += Math.sign(toX - x);
        y += Math.sign(toY - y);
        nodes.push([x, y]);
      }
    }
    return nodes.map(node => node.join(' ')).join(',');
  }

  const reader = new WKTReader(new GeometryFactory());
  type Ask = (a: unknown, b: unknown) => boolean;
  // The record type demands an entry for each operation, so a new one can't be left out of the
  // comparison unnoticed.
  const engine: Record<Operation, Ask> = {
    // What lies on a wall belongs to the room.
    Contains: (a, b) => RelateOp.covers(a, b),
    Crosses: (a, b) => RelateOp.crosses(a, b),
    Intersects: (a, b) => RelateOp.intersects(a, b),
    // A room overlaps what it contains, too.
    Overlaps: (a, b) => RelateOp.intersects(a, b) && !RelateOp.touches(a, b),
    Touches: (a, b) => RelateOp.touches(a, b),
  };

  // Contains and Intersects are asked for all 23 shapes against all 23, which makes 529 pairs
  // each. In the rows for Touches at least one side is a room; how points and lines touch each
  // other is left to the table further down, since a point touches a line anywhere there.
  test.each([
    // The holes of two areas may not meet, so this room doesn't contain itself.
    ['Contains', shapes, shapes, ['ring-shaped room, ring-shaped room']],
    ['Intersects', shapes, shapes, []],
    ['Overlaps', jointed(rooms), jointed(rooms), []],
    ['Touches', jointed(rooms), jointed(shapes), []],
    ['Touches', jointed(shapes), jointed(rooms), []],
    ['Crosses', jointed(lines), jointed(rooms), []],
  ] as const)('%s', (operation, asked, about, onPurpose) => {
    // Collects the pairs that disagree instead of stopping at the first, so a failure lists them
    // all. The comparison with `onPurpose` is exact: a listed difference that disappears fails as
    // well, and the names must follow the order of the shapes.
    const differences = Object.entries(asked).flatMap(([a, textA]) =>
      Object.entries(about)
        .filter(([, textB]) => {
          const theirs = engine[operation](reader.read(textA), reader.read(textB));
          return read(textA)[operation](read(textB)) !== theirs;
        })
        .map(([b]) => `${a}, ${b}`),
    );
    expect(differences).toEqual(onPurpose);
  });
});

/**
 * The wall is 1 wide all round, between the square up to 6 and the hole from 1 to 5. A circle of
 * radius 0.5 about (0.5 3) therefore just fits into it, and one of radius 2 about (3 3) touches
 * the wall from within the hole.
 */
const ringShaped =
  'PN(RN(PT(0 0),PT(0 6),PT(6 6),PT(6 0),PT(0 0)),RN(PT(1 1),PT(1 5),PT(5 5),PT(5 1),PT(1 1)))';

/**
 * Expected texts in the table must name the relations in this order, since the answers are
 * filtered from this list.
 */
const relations = [
  'Contains',
  'Crosses',
  'Disjoint',
  'Intersects',
  'Overlaps',
  'Touches',
  'Within',
] as const;

// A relation that a row doesn't name is asserted to be false. The order of the operands matters,
// as Contains and Within show. The two rows with (0 1) and (9 9) differ through the choice of
// rule: against a polygon one touching point is enough, but against a multipolygon every point has
// to touch, and (9 9) doesn't.
test.each([
  // Points touch a line anywhere, and an area on its boundary.
  ['PT(2 0)', 'BL(0 0,4 0)', 'Intersects Touches Within'],
  ['PT(2 2)', 'BB(0 4,4 0)', 'Intersects Within'],
  ['PT(0 2)', 'BB(0 4,4 0)', 'Intersects Touches Within'],
  ['MPT(PT(0 1),PT(9 9))', ringShaped, 'Intersects Touches'],
  ['MPT(PT(0 1),PT(9 9))', `MPN(${ringShaped})`, 'Intersects'],

  // A path crosses with a node inside a segment, unless it is its last; a single segment doesn't.
  ['BL(0 0,4 0)', 'BL(2 -1,2 1)', 'Crosses Intersects'],
  ['BL(0 0,4 0)', 'BL(2 0,2 1)', 'Intersects Touches'],
  ['BL(0 0,4 0)', 'PH(PT(2 0),PT(2 1))', 'Crosses Intersects Touches'],
  ['BL(0 0,4 0)', 'PH(PT(2 1),PT(2 0))', 'Intersects Touches'],

  // A line lies on another, be it along several segments.
  [
    'PH(PT(0 0),PT(2 0),PT(4 0))',
    'PH(PT(0 0),PT(4 0))',
    'Contains Crosses Intersects Overlaps Touches Within',
  ],
  ['PH(PT(0 0),PT(4 0),PT(4 4))', 'PH(PT(0 0),PT(4 0))', 'Contains Intersects Overlaps Touches'],

  // Curves are compared with their like, and of a path with those that it begins with.
  ['BL(0 0,4 0)', 'BC(0 0,1 0,2 0,3 0)', 'Contains Crosses Intersects Overlaps Touches'],
  ['BC(0 0,1 1,2 1,3 0)', 'PH(BC(0 0,1 1,2 1,3 0),PT(9 9))', 'Intersects Overlaps Touches Within'],
  ['BC(0 0,1 1,2 1,3 0)', 'PH(PT(9 9),BC(0 0,1 1,2 1,3 0))', 'Intersects Touches Within'],
  ['CA(0 0,5,0,3)', 'EA(0 0,5,5,0,1,1)', 'Contains Crosses Intersects Overlaps Touches'],
  ['CA(0 0,5,0,4)', 'CA(0 0,5,3.5,3)', 'Crosses Intersects Overlaps Touches'],
  ['EA(0 0,5,2,0,6,1.5707963267948966)', 'PT(0 5)', 'Contains Intersects Touches'],

  // Also where rounding carries its angles or its box a little further.
  [
    'EA(0 0,5,2,0.1,0.6,0.7)',
    'EA(0 0,5,2,0.1,0.6,0.7)',
    'Contains Intersects Overlaps Touches Within',
  ],
  [
    'EA(0 0,5,2,0.3,3,0.7)',
    'EA(0 0,5,2,1.1,2.2,0.7)',
    'Contains Crosses Intersects Overlaps Touches',
  ],

  ['CE(0 0,5)', 'CE(8 0,3)', 'Intersects Touches'],
  ['CE(0 0,5)', 'CE(1 0,3)', 'Contains Intersects Overlaps'],
  ['CE(0 0,5)', 'CA(1 0,3,0,1)', 'Contains Intersects'],
  ['PH(PT(1 1),PT(2 2))', 'CE(0 0,5)', 'Crosses Intersects Within'],
  ['CE(3 3,1)', ringShaped, 'Disjoint'],
  ['CE(3 3,2)', ringShaped, 'Intersects Touches'],
  [ringShaped, 'CE(1 3,0.5)', 'Intersects Overlaps'],
  [ringShaped, 'CE(0.5 3,0.5)', 'Contains Intersects Overlaps'],

  // Boxes touch from either side. Other areas overlap when one has a node inside the other's wall.
  ['BB(0 4,4 0)', 'BB(4 9,9 -9)', 'Intersects Touches'],
  ['BB(4 9,9 -9)', 'BB(0 4,4 0)', 'Intersects Touches'],
  ['BB(0 4,4 0)', 'RN(PT(4 1),PT(4 3),PT(9 3),PT(9 1))', 'Intersects Overlaps'],

  // A bag touches as long as no part does more.
  ['GB(PT(0 1),PT(9 9))', 'BB(0 4,4 0)', 'Intersects Touches'],
  ['GB(PT(0 1),PT(1 1))', 'BB(0 4,4 0)', 'Intersects Within'],
  ['BB(0 4,4 0)', 'GB(PT(0 1),PT(1 1))', 'Contains Intersects'],
])('%s to %s: %s', (a, b, expected) => {
  const holding = relations.filter(relation => read(a)[relation](read(b)));
  expect(holding.join(' ')).toBe(expected);
});

test('nothing relates to what is missing, empty or no geometry', () => {
  const point = new Point(1, 1);
  // null, the plain object and the string fail the check for the geometry mark; the new point and
  // region have it but are empty. Each way `relate` answers false before a rule is looked up, and
  // Disjoint alone is expected to hold.
  for (const other of [null, new Point(), new Region(), {}, 'PT(1 1)'] as Geometry[]) {
    expect(relations.filter(relation => point[relation](other))).toEqual(['Disjoint']);
  }
});

test('relations by name take a geometry for what the name says', () => {
  // The pattern wants an operation ending in s, then a kind, then With and another kind, which
  // leaves out the functions for distances, segments and rings.
  const named = Object.keys(helper).filter(name => /^[A-Z][a-z]+s[A-Z]\w+With[A-Z]/.test(name));
  // Contains gives 4 + 48 + 65 = 117 names, Crosses 66, Overlaps 4 + 36 + 25 = 65, and Intersects
  // and Touches 13 * 13 = 169 each. Adding a kind or a family changes this total.
  expect(named).toHaveLength(586);
  const region = read<InstanceType<typeof Region>>('RN(PT(0 0),PT(0 4),PT(4 4),PT(4 0),PT(0 0))');
  const point = new Point(1, 1);
  expect(helper.ContainsRegionWithPoint(region, point)).toBe(true);
  // Taken as a path, the region is only its outline, and (1, 1) lies inside the square but not on
  // its edge.
  expect(helper.ContainsPathWithPoint(region, point)).toBe(false);
  // With the point first, the rule is turned round and asks whether the region contains the point.
  expect(helper.IntersectsPointWithRegion(point, region)).toBe(true);
  expect(helper.ContainsRegionWithPoint(region, null)).toBe(false);
});
