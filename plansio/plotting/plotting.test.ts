/*
 * Checks the shape functions of `GeometryFactory`, the customized geometries that redraw
 * themselves from a recipe, and `GeoRandom`, all through the public entry point. Most tests put
 * control points into a `MultiPoint`, have a shape's parts appended to a target, and compare the
 * target's nodes with worked-out places. The customized geometries go the other way in: they hold
 * code, controls and parameters, and `Restructure` draws them anew. The only state shared between
 * tests is the host's registry of names, which the one test that uses it puts back.
 */
import { describe, expect, test } from 'vitest';
import { GeoWKTHelper, Plansio, RegisterName } from '../index.ts';

const {
  GeoCustomized,
  GeoWKBHelper,
  GeometryFactory,
  GeometryFactoryItemStyle,
  GeoRandom,
  MultiPath,
  MultiPoint,
  Path,
  Point,
  Polygon,
  Region,
} = Plansio.Qmap.Geometry;
const { PathCustomized, RegionCustomized, MultiPathCustomized } = GeoCustomized;
const { GeographicCoordinateSystem, LinearUnit, ProjectedCoordinateSystem } =
  Plansio.Qmap.SpatialReference;
const { TransverseMercatorProjection } = Plansio.Qmap.SpatialReference;
const { CreateFlyingArc, CreateGeoCustomized } = GeometryFactory;

const plane = new ProjectedCoordinateSystem(
  1,
  '',
  '',
  '',
  new TransverseMercatorProjection(),
  new LinearUnit(9001),
  new GeographicCoordinateSystem(4326),
);

type Places = readonly (readonly [x: number, y: number])[];
/**
 * Asks for the one method that is needed, so that paths, regions and their customized kinds all
 * fit.
 */
type Nodes = { QueryNodes(): InstanceType<typeof Point>[] };

const at = ([x, y]: readonly [number, number]) => new Point(x, y);

function controls(...places: Places) {
  const points = new MultiPoint();
  for (const place of places) points.Add(at(place));
  return points;
}

const nodesOf = (path: Nodes) => path.QueryNodes().map(node => [node.getX(), node.getY()]);

/**
 * The count is compared first, so that a node too many fails as well as one in the wrong place.
 * Four digits allow a difference of 0.00005, which suits the rounded places below.
 */
function expectNodes(path: Nodes, places: readonly (readonly number[])[], digits = 4) {
  const nodes = nodesOf(path);
  expect(nodes).toHaveLength(places.length);
  for (const [index, [x, y]] of places.entries()) {
    expect(nodes[index][0], `x of ${index}`).toBeCloseTo(x, digits);
    expect(nodes[index][1], `y of ${index}`).toBeCloseTo(y, digits);
  }
}

describe('point functions', () => {
  const { QueryAngleOfThreePoints, QueryBisectorNormals, QuerySymmetryPoint, QueryThirdPoint } =
    GeometryFactory;
  const [o, right, corner] = [at([0, 0]), at([10, 0]), at([10, 10])];

  // The way from (0, 0) to (10, 0) and on to (10, 10) has a bisector of length √2 at its corner.
  // With t = 0.3 and ten units to either neighbour, each normal is moved by 3 / √2 = 2.1213 along
  // both axes. On the straight way there is no bisector, and the second point lies 0.3 of the 20
  // units on, at x = 16.
  test.each([
    ['a mirrored point', QuerySymmetryPoint(o, at([2, 0]), at([0.5, 1])), [1.5, 1]],
    ['a point on the way back', QueryThirdPoint(o, right, 0, 3, true), [7, 0]],
    ['a point beside the way', QueryThirdPoint(o, right, Math.PI / 2, 3, true), [10, -3]],
    ['before a left turn', QueryBisectorNormals(0.3, o, right, corner)[0], [7.8787, -2.1213]],
    ['behind a left turn', QueryBisectorNormals(0.3, o, right, corner)[1], [12.1213, 2.1213]],
    [
      'before a right turn',
      QueryBisectorNormals(0.3, o, right, at([10, -10]))[0],
      [7.8787, 2.1213],
    ],
    ['on a straight line', QueryBisectorNormals(0.3, o, right, at([30, 0]))[1], [16, 0]],
  ])('%s', (_, point, [x, y]) => {
    expect(point.getX()).toBeCloseTo(x, 4);
    expect(point.getY()).toBeCloseTo(y, 4);
  });

  test('angles run counter-clockwise', () => {
    // From b, a lies at angle 0 and c at a quarter turn. The difference is -π/2, which is brought
    // into [0, 2π) as 1.5π; swapped arguments would give 0.5π.
    expect(QueryAngleOfThreePoints(at([1, 0]), o, at([0, 1]))).toBeCloseTo(1.5 * Math.PI, 12);
  });
});

/**
 * For an arrow of length 100 the base length is 100 ** 0.99 = 95.4993. Half the tail is 0.15 of
 * that, 14.3249. The barbs lie 0.25 of it from the tip at an angle of π / 8.5, so at x = 100 -
 * 22.2626 = 77.7374. The nodes run from the left end of the tail round the tip, which is at index
 * 3, to the right end.
 */
const THIN = [
  [0, 14.3249],
  [81.4552, 4.5709],
  [77.7374, 8.6246],
  [100, 0],
  [77.7374, -8.6246],
  [81.4552, -4.5709],
  [0, -14.3249],
];

test.each([
  ['CreateThinArrow', THIN],
  ['CreateTailedThinArrow', [...THIN, [14.3249, 0]]],
  [
    'CreateBroadArrow',
    [
      [0, 19.0999],
      [79.7384, 12.6283],
      [79.7415, 20.2585],
      [100, 0],
      [79.7415, -20.2585],
      [79.7384, -12.6283],
      [0, -19.0999],
    ],
  ],
] as const)('%s', (name, outline) => {
  const path = new Path();
  expect(GeometryFactory[name](path, controls([0, 0], [100, 0]))).toBe(true);
  expectNodes(path, outline);
  // A region is a ring, so `create` closes the outline and the first node comes again at the end.
  // The path above stays open.
  const ring = new Region();
  GeometryFactory[name](ring, controls([0, 0], [100, 0]));
  expectNodes(ring, [...outline, outline[0]]);
});

// Both arcs lie on circles of radius 2 through the controls, with centres at (0, -√3) and (0, √3).
// The small one spans 60° in one piece, the large one 300° in four, and both bulge upwards.
describe('a flying arc', () => {
  test.each([
    [false, 1, [0, 2 - Math.sqrt(3)]],
    [true, 4, [0, 2 + Math.sqrt(3)]],
  ])('the large one: %s', (large, pieces, [x, y]) => {
    const arc = new Path();
    CreateFlyingArc(arc, controls([-1, 0], [1, 0]), 0.5, large);
    expect(arc.getCount()).toBe(pieces);
    expect(arc.getStartPoint()?.getX()).toBeCloseTo(-1, 12);
    expect(arc.getEndPoint()?.getX()).toBeCloseTo(1, 12);
    const top = arc.QueryPoint(0.5, true, true, 0, false)!;
    expect(top.getX()).toBeCloseTo(x, 1);
    expect(top.getY()).toBeCloseTo(y, 1);
  });
});

// The first two controls are the ends of the tail, the third is the tip. With a straight way
// between them, each side needs just its two ends.
test('an attack arrow has a head and smooth sides', () => {
  const path = new Path();
  GeometryFactory.CreateAttackArrow(path, controls([0, -10], [0, 10], [100, 0]), 2);
  expectNodes(path, [
    ...[
      [0, -10],
      [86.4, -2.4],
    ],
    ...[
      [84, -4.8],
      [100, 0],
      [84, 4.8],
    ],
    ...[
      [86.4, 2.4],
      [0, 10],
    ],
  ]);
  const bent = new Path();
  GeometryFactory.CreateAttackArrow(bent, controls([0, -10], [0, 10], [50, 0], [50, 90]), 7);
  // A side, three single points for barb, tip and barb, and the other side. Seven steps give each
  // side eight nodes.
  expect(bent.getItems().map(part => part.getGeometryType())).toEqual([18, 0, 0, 0, 18]);
  expect(bent.QueryNodes()).toHaveLength(8 + 3 + 8);
});

const { eNone } = Plansio.Qmap.Geometry.ExtensionStyle;

test.each([
  ['CreateSequentBezierCurve', 3, false],
  ['CreateSequentBezierCurveClosed', 4, true],
  ['CreateGatheringPlace', 5, true],
] as const)('%s runs smoothly through all points', (name, curves, isClosed) => {
  const places = [
    [0, 0],
    [40, 10],
    [50, 50],
    [-10, 60],
  ] as const;
  const path = new Path();
  expect(GeometryFactory[name](path, controls(...places))).toBe(true);
  expect([path.getCount(), path.getIsClosed()]).toEqual([curves, isClosed]);
  for (const place of places) {
    const out = [0, 0];
    path.QueryPointAndDistance(at(place), eNone, false, false, false, out);
    expect(out[1]).toBeCloseTo(0, 9);
  }
  const segments = path.getItems() as InstanceType<typeof Plansio.Qmap.Geometry.BezierCurve>[];
  // `slice(1)` shifts the indices, so `segments[index]` is the piece before `segment`. The cosine
  // makes angles that differ by a full turn count as equal.
  for (const [index, segment] of segments.slice(1).entries()) {
    const before = segments[index].QueryEndPointAngle(true);
    expect(Math.cos(before - segment.QueryStartPointAngle(true))).toBeCloseTo(1, 9);
  }
});

test('sampled curves begin and end at their outer controls', () => {
  const places = [
    [0, 0],
    [10, 0],
    [10, 10],
  ] as const;
  const spline = new Path();
  GeometryFactory.CreateQuadricBSpline(spline, controls(...places), 4);
  // Three controls give a plain quadratic curve. At t = 0.25, x is 2 · 0.25 · 0.75 · 10 + 0.0625 ·
  // 10 = 4.375 and y is 0.0625 · 10 = 0.625.
  expectNodes(spline, [
    [0, 0],
    [4.375, 0.625],
    [7.5, 2.5],
    [9.375, 5.625],
    [10, 10],
  ]);
  const bezier = new Path();
  // A step count of 0 still draws a curve, with 100 steps and so 101 nodes.
  GeometryFactory.CreateHighOrderBezierCurve(bezier, controls(...places), 0);
  expect(bezier.getCount()).toBe(101);
  expect([nodesOf(bezier)[0], nodesOf(bezier)[100]]).toEqual([
    [0, 0],
    [10, 10],
  ]);
});

// 171 is the last count that `refusesAbove` lets through. One more is turned down before anything
// is added, so the path stays without nodes.
test.each([
  [171, true],
  [172, false],
])('one curve through %i controls: %s', (count, isDrawn) => {
  const places = Array.from({ length: count }, (_, place) => [place, 5] as const);
  const curve = new Path();
  expect(GeometryFactory.CreateHighOrderBezierCurve(curve, controls(...places), 4)).toBe(isDrawn);
  // Evenly spaced controls on a line make the curve run evenly too: 0, 42.5, 85, 127.5 and 170 for
  // 171 controls. The end comes twice.
  const evenly = [0, 0.25, 0.5, 0.75, 1, 1].map(t => [t * (count - 1), 5]);
  expectNodes(curve, isDrawn ? evenly : []);
});

/**
 * The cast names a shape without parameters, so that every creator can be called with target and
 * controls alone and falls back on its own defaults.
 */
const creators = Object.keys(GeometryFactory).filter(name =>
  /^Create(?!Geo)/.test(name),
) as 'CreateThinArrow'[];

// Neighbours in one place have a distance of 0, and dividing by it gives NaN. `isStraight` is
// written so that NaN counts as straight; a slip there or in a similar division would show up in
// the text.
test('a point drawn twice leaves every shape whole', () => {
  const [a, b, c] = [[0, 0] as const, [40, 10] as const, [50, 50] as const];
  for (const name of creators) {
    for (const places of [
      [a, a, b],
      [a, b, b],
      [a, b, b, c],
      [a, b, c, a],
    ]) {
      const path = new Path();
      GeometryFactory[name](path, controls(...places));
      expect(`${path}`, name).not.toMatch(/EMPTY|NaN/);
    }
  }
});

test('too few controls are drawn themselves, or refused', () => {
  expect(creators).toHaveLength(15);
  for (const name of creators) {
    const target = new MultiPoint();
    const isRefused = name.startsWith('CreateSequent');
    expect(GeometryFactory[name](target, controls([1, 2])), name).toBe(!isRefused);
    expect(`${target}`).toBe(isRefused ? '' : 'MPT(PT(1 2))');
    // The target still holds the point from the call before. No controls add nothing, but the
    // answer tells whether the target holds anything, so it is true here without a new part.
    expect(GeometryFactory[name](target, new MultiPoint())).toBe(!isRefused);
  }
});

describe('a customized geometry', () => {
  const { eAttackArrow, eFlyingArc, eThinArrow } = GeometryFactoryItemStyle;

  function arrow(Class: typeof PathCustomized | typeof RegionCustomized = PathCustomized) {
    const geometry = new Class(eThinArrow, controls([0, 0], [100, 0]));
    geometry.Restructure();
    return geometry;
  }

  test('rebuilds itself where it was moved to', () => {
    const path = arrow();
    expectNodes(path, THIN);
    path.Offset(10, 0);
    path.Rotate(0, 0, Math.PI);
    // Moved by 10 and then turned by half a circle about the origin, x becomes -(x + 10) and y
    // becomes -y. The tip goes from 100 to -110.
    const turned = THIN.map(([x, y]) => [-x - 10, -y]);
    expectNodes(path, turned);
    // Draws from the controls again, so the nodes only stay where they are if the controls were
    // moved and turned along with the parts.
    path.Restructure();
    expectNodes(path, turned);
    expect(path.getEnvelope().getLeft()).toBeCloseTo(-110, 9);
  });

  test('takes its controls into another reference', () => {
    const degrees = new GeographicCoordinateSystem(4326);
    const path = new PathCustomized(eThinArrow, controls([0, 0], [1, 0]));
    path.setSpatialReference(degrees);
    path.Project(plane);
    path.Restructure();
    expect(path.getSpatialReference()?.IsEqual(plane)).toBe(true);
    // Node 3 is the tip, one degree along the equator. Had the controls stayed in degrees,
    // redrawing would put it back at 1.
    expect(nodesOf(path)[3][0]).toBeCloseTo(111325, 0);
  });

  test('has copies with a recipe of their own', () => {
    const path = arrow();
    const copy = path.Clone();
    expect(copy).toBeInstanceOf(PathCustomized);
    expect(copy.IsEqual(path)).toBe(true);
    copy.Empty();
    expect(copy.getIsEmpty()).toBe(true);
    // Emptying leaves the copy nothing to draw from, while the original keeps its seven parts and
    // its own controls.
    copy.Restructure();
    expect([copy.getCount(), path.getCount()]).toEqual([0, 7]);
    path.Restructure();
    expectNodes(path, THIN);
  });

  test('equals a plain one with the same parts, and comes back from bytes as that', () => {
    const region = arrow(RegionCustomized);
    const plain = GeoWKBHelper.BuildGeometryFromWKB(region.ToWellKnownBinary(1, true))!;
    expect(plain).not.toBeInstanceOf(RegionCustomized);
    expect(region.IsEqual(plain) && plain.IsEqual(region)).toBe(true);
  });

  // A flying arc has two parameters, and one alone is dropped, so the second row gets the default
  // arc of one piece. The ring holds two sides, three points and the part that closes it; a list
  // of paths takes in only the two sides.
  test.each([
    ['a flying arc the long way round', 18, eFlyingArc, [0.5, true], 4],
    ['a flying arc with half its parameters', 18, eFlyingArc, [0.5], 1],
    ['an arrow in a ring', 22, eAttackArrow, [10], 6],
    ['the sides of an arrow, which are its only paths', 19, eAttackArrow, [10], 2],
  ])('keeps its recipe as text: %s', (_, kind, code, parameters, count) => {
    const Class = { 18: PathCustomized, 22: RegionCustomized, 19: MultiPathCustomized }[kind]!;
    const geometry = new Class(code, controls([0, 0], [0, 10], [90, 5]), parameters);
    geometry.Restructure();
    expect(geometry.getCount()).toBe(count);
    const copy = GeoWKTHelper.BuildGeometryFromWKT(`${geometry}`)!;
    expect(copy).toBeInstanceOf(Class);
    expect(copy.IsEqual(geometry)).toBe(true);
  });

  test('comes back as a plain one from the text of a polygon or a list of paths', () => {
    const paths = new MultiPath();
    paths.Add(arrow());
    for (const outer of [new Polygon(arrow(RegionCustomized)), paths]) {
      expect(GeoWKTHelper.BuildGeometryFromWKT(`${outer}`)?.IsEqual(outer)).toBe(true);
    }
  });

  test('asks the factories of the host for what it doesn’t know', () => {
    // No shape has the code 7, so the built-in factory answers false and the registered ones are
    // asked in turn.
    const path = new PathCustomized(7, controls([0, 0]));
    path.Restructure();
    expect([path.getCount(), path.getIsEmpty()]).toEqual([0, false]);
    const CreateGeo = (geometry: typeof path) => {
      geometry.Add(at([1, 2]));
      return geometry.getGeoCode() === 7;
    };
    RegisterName('Plansio.Qmap.Geometry.GeometryFactory3', { CreateGeoCustomized: CreateGeo });
    path.Restructure();
    // The registry outlives the test, so the name is released again.
    RegisterName('Plansio.Qmap.Geometry.GeometryFactory3', null);
    expect(path.getCount()).toBe(1);
    // This one asks no other factory, unlike `CreateGeoCustomizedEx`.
    expect(CreateGeoCustomized(path)).toBe(false);
  });
});

test('random points lie inside what they are drawn for', () => {
  const random = new GeoRandom();
  // The ring is a thin angle that covers 12.5 of the 81 units of its box, so most draws miss and
  // have to be repeated. A bounding box takes the first draw unchecked.
  for (const text of ['RN(PT(0 0),PT(0 9),PT(9 9),PT(8 8),PT(1 8))', 'CE(5 5,1)', 'BB(0 1,2 0)']) {
    const area = GeoWKTHelper.BuildGeometryFromWKT(text)!;
    area.setSpatialReference(plane);
    const points = random.NextPoints(area, 50);
    expect(points.filter(point => !area.Contains(point))).toEqual([]);
    expect(new Set(points.map(String)).size).toBe(50);
    expect(points[0].getSpatialReference()).toBe(plane);
  }
  // The box around a point has no width or height, so whatever the random numbers are, the draw is
  // the point itself.
  expect(`${random.NextPoint(at([3, 4]))}`).toBe('PT(3 4)');
  // The ring goes out and back on one line. Its box has room, but every draw misses the inside,
  // and after the last one an empty point comes back.
  const flat = GeoWKTHelper.BuildGeometryFromWKT('RN(PT(0 0),PT(7 9),PT(0 0))')!;
  expect(random.NextPoint(flat).getIsEmpty()).toBe(true);
});
