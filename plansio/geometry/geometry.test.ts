// Points, boxes, collections, and what all geometries do alike.
import { expect, test } from 'vitest';
import { GeoWKTHelper, Plansio } from '../index.ts';
import type { Geometry } from './geometry.ts';

const { Beeline, BoundingBox, CoordinateType, GeometryBag, MultiPath, MultiPoint, Path, Point } =
  Plansio.Qmap.Geometry;
const { Polygon, Region } = Plansio.Qmap.Geometry;
const { GeographicCoordinateSystem, LinearUnit, ProjectedCoordinateSystem } =
  Plansio.Qmap.SpatialReference;

type Box = InstanceType<typeof BoundingBox>;

/**
 * Takes the library's own short tags as well as the OGC form, as in 'POINT ZM(1 2 3 4)'. The `!`
 * checks nothing at run time.
 */
const read = (text: string) => GeoWKTHelper.BuildGeometryFromWKT(text)!;
/**
 * The order is that of the constructor: left, top, right, bottom, with top the greater y.
 */
const sidesOf = (box: Box) => [box.getLeft(), box.getTop(), box.getRight(), box.getBottom()];
/**
 * Each call makes a new object, here and in `plane`, so `toBe` can tell a shared reference from
 * one that is merely equal.
 */
const wgs84 = () => new GeographicCoordinateSystem(4326);
const plane = () =>
  new ProjectedCoordinateSystem(
    43006,
    '',
    'plane',
    '',
    new Plansio.Qmap.SpatialReference.TransverseMercatorProjection(),
    new LinearUnit(9001),
    wgs84(),
  );

// Zero width and height still count as a box. Empty are those with top below bottom, left beyond
// right, a side that is not a number, or no sides given.
test.each([
  [[1, 4, 3, 2], false],
  [[0, 0, 0, 0], false],
  [[1, 2, 3, 4], true],
  [[3, 4, 1, 2], true],
  [[1, Number.NaN, 3, 2], true],
  [[], true],
])('a box of the sides %j: empty %s', (sides, isEmpty) => {
  expect(new BoundingBox(...(sides as [number, number, number, number])).getIsEmpty()).toBe(
    isEmpty,
  );
});

test('boxes grow, scale, move and turn', () => {
  const grown = new BoundingBox();
  grown.Plus(new BoundingBox(0, 1, 1, 0));
  // An empty box adds nothing; were its sides counted, the result could not be [0, 3, 3, 0].
  grown.Plus(new BoundingBox());
  grown.Plus(new BoundingBox(2, 3, 3, 2));
  expect(sidesOf(grown)).toEqual([0, 3, 3, 0]);
  const scaled = new BoundingBox(0, 2, 2, 0);
  // Scaling keeps the centre (1, 1): the width 2 becomes 4, so x runs from -1 to 3. `CenterAt`
  // then keeps the width 4, which gives 8 to 12 about 10.
  scaled.Expand(2, 2);
  expect(sidesOf(scaled)).toEqual([-1, 3, 3, -1]);
  scaled.CenterAt(new Point(10, 10));
  expect(sidesOf(scaled)).toEqual([8, 12, 12, 8]);
  const turned = new BoundingBox(0, 1, 1, 0);
  turned.Rotate(0, 0, Math.PI / 4);
  // The sides stay parallel to the axes, so the box of a unit square turned by 45 degrees is as
  // wide as its diagonal.
  expect(turned.getWidth()).toBeCloseTo(Math.SQRT2);
});

test('GetSimilar takes over the proportions of the other box', () => {
  const wide = new BoundingBox(0, 1, 2, 0);
  // The box only grows, about its centre. 2 by 1 made square becomes 2 by 2, so y runs from -0.5
  // to 1.5; made 4 to 1 it becomes 4 by 1, so x runs from -1 to 3. An empty box has no proportions
  // to take over, and the original stays unchanged throughout.
  expect(sidesOf(wide.GetSimilar(new BoundingBox(0, 1, 1, 0)))).toEqual([0, 1.5, 2, -0.5]);
  expect(sidesOf(wide.GetSimilar(new BoundingBox(0, 1, 4, 0)))).toEqual([-1, 1, 3, 0]);
  expect(sidesOf(wide.GetSimilar(new BoundingBox()))).toEqual([0, 1, 2, 0]);
  expect(sidesOf(wide)).toEqual([0, 1, 2, 0]);
});

// Only the first ring of the polygon counts, so the one at 50 leaves no trace. In the bag,
// `extend` skips the empty path.
test.each([
  ['MPT(PT(1 5),PT(3 2))', [1, 5, 3, 2]],
  ['PN(RN(PT(0 0),PT(0 9),PT(9 9)),RN(PT(50 50),PT(51 50),PT(51 51)))', [0, 9, 9, 0]],
  ['GB(PT(1 1),BB(5 9,6 8),PH EMPTY)', [1, 9, 6, 1]],
])('the envelope of %s', (text, sides) => {
  expect(sidesOf(read(text).getEnvelope())).toEqual(sides);
});

test('the envelope is a live cache', () => {
  const points = new MultiPoint();
  points.Add(new Point(0, 0));
  const cached = points.getEnvelope();
  points.Add(new Point(9, 9));
  // `Add` doesn't reset the cache, so the same box comes back without the point (9, 9). `Offset`
  // shifts that stale box along, from x 0 to 1, and only `GetEnvelope` measures again, over (1, 0)
  // and (10, 9).
  expect(points.getEnvelope()).toBe(cached);
  points.Offset(1, 0);
  expect(sidesOf(cached)).toEqual([1, 0, 1, 0]);
  expect(sidesOf(points.GetEnvelope())).toEqual([1, 9, 10, 0]);
  const given = new BoundingBox(7, 8, 8, 7);
  const point = new Point(1, 2, given);
  expect(point.getEnvelope()).toBe(given);
  point.setX(5);
  // `setX` writes x into the given box as left and right, while top and bottom keep the values
  // they were given.
  expect(sidesOf(given)).toEqual([5, 8, 5, 7]);
  expect(new Point().getEnvelope().getIsEmpty()).toBe(true);
});

test('the copy of a point has its z, but neither its m nor its coordinate type', () => {
  const point = read('POINT ZM(1 2 3 4)') as InstanceType<typeof Point>;
  const copy = point.Clone();
  expect([copy.getZ(), copy.getM(), copy.geteCoordinateType()]).toEqual([3, 0, CoordinateType.eXY]);
  // Equality holds although m differs, 4 against 0. Two empty points, by contrast, are not equal.
  expect(copy.IsEqual(point)).toBe(true);
  expect(new Point().IsEqual(new Point())).toBe(false);
});

test.each<[string, Geometry, Geometry | null, boolean]>([
  ['MultiPoint', new MultiPoint(), new Beeline(new Point(0, 0), new Point(1, 1)), false],
  ['MultiPoint', new MultiPoint(), null, false],
  ['Path', new Path(), new Beeline(new Point(0, 0), new Point(1, 1)), true],
  ['Path', new Path(), new Path(), true],
  ['Path', new Path(), new Polygon(new Region()), false],
  ['Path', new Path(), read('CE(0 0,1)'), false],
  ['MultiPath', new MultiPath(), new Region(), true],
  ['MultiPath', new MultiPath(), new Beeline(new Point(0, 0), new Point(1, 1)), false],
  ['GeometryBag', new GeometryBag(), new MultiPoint(), true],
  ['GeometryBag', new GeometryBag(), new GeometryBag(), false],
])('%s takes only what it may hold', (_, collection, item, isTaken) => {
  // The cast only gives the compiler `Add` and `getCount`, which all these collections inherit. A
  // refused item raises no error, so the count is what shows it.
  const list = collection as InstanceType<typeof GeometryBag>;
  list.Add(item);
  expect(list.getCount()).toBe(isTaken ? 1 : 0);
});

test('collections change their list in place', () => {
  const points = read('MPT(PT(0 0),PT(1 1),PT(2 2))') as InstanceType<typeof MultiPoint>;
  const stranger = new Point(1, 1);
  // `IndexOf` looks for the object, not its coordinates: the stranger equals the second point but
  // is no item yet, so the answer is -1 and nothing is removed. `set(-1, …)` is ignored likewise.
  points.RemoveAt(points.IndexOf(stranger));
  points.Insert(1, stranger);
  points.set(0, new Point(9, 9));
  points.set(-1, new Point(9, 9));
  expect(`${points}`).toBe('MPT(PT(9 9),PT(1 1),PT(1 1),PT(2 2))');
  expect([points.IndexOf(stranger), points.get(7)]).toEqual([1, undefined]);
  const iterator = points.iterator();
  const walked: unknown[] = [];
  while (iterator.hasNext()) walked.push(iterator.next());
  expect(walked).toEqual(points.getItems());
});

test('equality asks for the same kind, items and order', () => {
  const points = read('MPT(PT(0 0),PT(1 1))');
  expect(points.IsEqual(read('MPT(PT(0 0),PT(1 1))'))).toBe(true);
  expect(points.IsEqual(read('MPT(PT(1 1),PT(0 0))'))).toBe(false);
  // Both are empty, so their definitions match; only the mark of the kind tells them apart.
  expect(new MultiPath().IsEqual(new MultiPoint())).toBe(false);
  // `matches` asks the other geometry for the mark of its own kind. A region also carries the mark
  // of a path, but a path lacks that of a region, so the answer depends on which side asks.
  expect(read('PH(PT(0 0),PT(1 1))').IsEqual(read('RN(PT(0 0),PT(1 1))'))).toBe(true);
  expect(read('RN(PT(0 0),PT(1 1))').IsEqual(read('PH(PT(0 0),PT(1 1))'))).toBe(false);
});

test.each([
  ['PT(1 2)', true],
  ['BB(1 4,3 2)', true],
  ['BL(0 0,3 4)', true],
  ['BC(0 0,1 2,3 2,4 0)', true],
  ['CA(0 0,5,0,3)', true],
  ['EA(0 0,5,2,0,3,1)', true],
  ['CE(0 0,5)', true],
  ['GB(PT(1 2),RN(PT(0 0),PT(0 1),PT(1 1)))', true],
  ['PN(RN(PT(0 0),PT(0 9),PT(9 9)))', false],
])('Equals of %s in another reference: %s', (text, equals) => {
  const [one, other] = [read(text), read(text)];
  expect([one.Equals(other), one.IsEqual(other), one.Equals(null)]).toEqual([true, true, false]);
  // Setting a reference relabels the geometry and leaves its coordinates alone, so `Equals` still
  // holds where `IsEqual` fails. The polygon is the exception in the table: with differing
  // references, its `Equals` is false too.
  other.setSpatialReference(plane());
  expect([one.Equals(other), one.IsEqual(other)]).toEqual([equals, false]);
  other.Offset(1, 0);
  expect(one.Equals(other)).toBe(false);
});

test('turning a list of lists round turns the inner ones too', () => {
  const paths = read('MPH(PH(PT(1 1),PT(2 2)),PH(PT(3 3),PT(4 4)))');
  // The outer list turns first, then each path in it, so the points end up in fully opposite
  // order: 4, 3, 2, 1.
  (paths as InstanceType<typeof MultiPath>).Reverse();
  expect(`${paths}`).toBe('MPH(PH(PT(4 4),PT(3 3)),PH(PT(2 2),PT(1 1)))');
});

// `b` ends one line and starts the next, and `a` is both a start and an item of the ring. Without
// the set of moved parts, they would land at 20 and 23 instead of 10 and 13.
test('points that parts share move and turn once', () => {
  const [a, b, c] = [new Point(0, 0), new Point(3, 0), new Point(3, 4)];
  const ring = new Region();
  ring.Add(new Beeline(a, b));
  ring.Add(new Beeline(b, c));
  ring.Add(a);
  ring.Offset(10, 0);
  expect(`${ring}`).toBe('RN(BL(10 0,13 0),BL(13 0,13 4),PT(10 0))');
  ring.Rotate(10, 0, Math.PI);
  // Half a turn about (10, 0) takes `b` from (13, 0) to (7, 0) and `c` from (13, 4) to (7, -4).
  expect(b.getX()).toBeCloseTo(7);
  expect(c.getY()).toBeCloseTo(-4);
});

test('an item is brought into the reference of its collection', () => {
  const [degrees, metres] = [wgs84(), plane()];
  const first = new Point(0, 0);
  first.setSpatialReference(metres);
  const second = new Point(1, 0);
  second.setSpatialReference(degrees);
  const unreferenced = new Point(1, 0);
  const points = new MultiPoint();
  // The first point hands its reference to the empty collection. The second is projected into it,
  // one degree along the equator being some 111 km, and the third has no reference to project
  // from, so its x stays 1.
  for (const point of [first, second, unreferenced]) points.Add(point);
  expect(points.getSpatialReference()).toBe(metres);
  expect(second.getX()).toBeGreaterThan(111000);
  expect(second.getSpatialReference()?.IsEqual(metres)).toBe(true);
  expect(unreferenced.getX()).toBe(1);

  // Fills the cache before projecting, so that the last line tests whether the cached box is
  // projected along with the points.
  points.getEnvelope();
  points.Project(degrees);
  expect(second.getX()).toBeCloseTo(1, 9);
  // `Project` keeps a clone of its target, whereas adding the first point shared the very object.
  expect(points.getSpatialReference()).not.toBe(degrees);
  expect(points.getSpatialReference()?.IsEqual(degrees)).toBe(true);
  expect(points.getEnvelope().getRight()).toBeCloseTo(1, 9);
});
