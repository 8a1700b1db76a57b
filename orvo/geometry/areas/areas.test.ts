/*
 * Checks polygons, multi-polygons, multi-points and bags: area and centre, which parts they
 * accept, how points are numbered and edited, and what they write. Shapes are drawn from short
 * texts of "x y" pairs with the helpers of ../drawn. Several tests change one geometry step by
 * step, so the order of their lines matters.
 */
import { expect, test } from 'vitest';
import { Envelope, GeometryBag, LinearRing, MultiPoint, MultiPolygon, Point, Polygon } from '..';
import { along, made, path, points, polygon, ring } from '../drawn';

const shell = '0 0,10 0,10 10,0 10,0 0';
const hole = '2 2,2 4,4 4,4 2,2 2';
const backwards = (text: string) => text.split(',').reverse().join(',');
const unitSquare = (x: number) => polygon(`${x} 0,${x + 1} 0,${x + 1} 1,${x} 1,${x} 0`);

// Rings count by their direction. The shell has 100 and the hole, drawn the other way round, takes
// off 4: the area is 96 and the centre (100 * 5 - 4 * 3) / 96 = 488 / 96. A hole drawn in the
// shell's direction is added instead: 104 and 512 / 104. The total is positive even for a reversed
// shell, and an unclosed ring measures like a closed one.
test.each([
  [[shell, hole], 96, 488 / 96],
  [[shell, backwards(hole)], 104, 512 / 104],
  [[backwards(shell)], 100, 5],
  [['0 0,10 0,10 10,0 10'], 100, 5],
])('area and centre of %o', (rings, area, center) => {
  const measured = polygon(...rings);
  expect(measured.area()).toBe(area);
  const { x, y } = measured.getBaryCenter();
  expect(x).toBeCloseTo(center, 12);
  expect(y).toBeCloseTo(center, 12);
});

// No rings, a further ring of only two points, and a ring whose points lie on one line all give
// NaN, not an error or null.
test.each([[[]], [[shell, '1 1,2 2']], [['0 0,1 1,3 3,0 0']]])('%o has no centre', rings => {
  expect(polygon(...rings).getBaryCenter()).toEqual({ x: Number.NaN, y: Number.NaN });
});

// Products of such coordinates reach about 5.2e13, where neighbouring doubles lie 1/128 apart: too
// coarse to place a square of area 1 to seven decimals.
test('the centre stays exact far from the origin', () => {
  const [x, y] = [13000000.5, 4000000.5];
  const far = polygon(`${x} ${y},${x + 1} ${y},${x + 1} ${y + 1},${x} ${y + 1}`);
  expect(far.getBaryCenter().x).toBeCloseTo(x + 0.5, 7);
});

test('the first ring is the shell, further ones are holes', () => {
  const area = new Polygon();
  const rings = [ring(shell), along(new LinearRing(), hole), ring('5 5,5 6,6 6')] as const;
  // The path and the polygon are refused, so the first ring that is accepted becomes the shell.
  made(area, path(shell), polygon(shell), rings[0], rings[1]);
  // With a shell in place, index 0 means the first hole: the new ring lands between shell and old
  // hole.
  area.insertGeometry(0, rings[2]);
  area.insertGeometry(0, path(hole));
  expect(area.getParts()).toEqual([rings[0], rings[2], rings[1]]);
  expect([area.numInteriorRing(), area.getHole(1), area.getHole(2)]).toEqual([
    2,
    rings[1],
    undefined,
  ]);
  expect([area.numGeometries(), area.geometryN(1), area.last()]).toEqual([3, rings[2], rings[1]]);

  // Of these two removals, one of an equal ring and one of the ring itself, only the shell may go;
  // both holes stay, and none moves up to be the shell.
  area.removeGeometry(ring(shell));
  area.removeGeometry(rings[0]);
  expect([area.getShell(), area.getGeometryCount()]).toEqual([null, 2]);
  // With the shell's place vacant, the next ring added fills it and doesn't become a third hole.
  area.addGeometry(rings[0]);
  expect(area.exteriorRing()).toBe(rings[0]);
  area.removeAllGeometry();
  expect([area.isGeometryEmpty(), area.shell]).toEqual([true, null]);
});

test('points go into the last ring by its closing rule', () => {
  const area = polygon(shell, hole);
  area.addPoint(new Point({ x: 3, y: 5 }));
  // The hole had five points; the new one goes to index 3, before "4 2" and the closing "2 2", so
  // the ring stays closed.
  expect(area.asWkt()).toBe(`polygon((${shell}),(2 2,2 4,4 4,3 5,4 2,2 2))`);
  // The rings themselves remain, without points.
  area.removeAllPoint();
  expect([area.getGeometryCount(), area.getPointCount()]).toEqual([2, 0]);
});

test('a polygon is closed when every ring is', () => {
  const area = polygon(shell, '2 2,2 4,4 4');
  const areas = made(new MultiPolygon(), area, polygon(shell));
  expect([area.isClose(), areas.isClose()]).toEqual([false, false]);
  // Closing the whole reaches the very polygon that was added, so area changes too.
  areas.close();
  expect([area.isClose(), areas.isClose()]).toEqual([true, true]);
  // Without any rings or polygons the answer is false, not true by default.
  expect([polygon().isClose(), new MultiPolygon().isClose()]).toEqual([false, false]);
});

test('several polygons', () => {
  const areas = made(
    new MultiPolygon(),
    unitSquare(0),
    ring(shell),
    new MultiPoint(),
    unitSquare(2),
  );
  const [first, second] = areas.geometries as [Polygon, Polygon];
  // The bare ring and the multi-point are refused.
  expect(areas.numGeometries()).toBe(2);
  // Both squares have area 1, so the centre lies midway between x = 0.5 and x = 2.5.
  expect([areas.getBaryCenter(), areas.area()]).toEqual([{ x: 1.5, y: 0.5 }, 2]);
  // Points are numbered across all polygons: the second one starts where the first one's count
  // ends.
  expect(areas.indexOfPoint(second.shell!.points[0]!)).toBe(first.getPointCount());
  expect(areas.envelope()).toMatchObject({ minx: 0, maxx: 3, miny: 0, maxy: 1 });
  // Point 5 is the second square's first, since a closed square has five; the missing x counts as
  // 0.
  expect(areas.offset({ y: 1 }).getPoint(5)).toMatchObject({ x: 2, y: 1 });
  areas.removeGeometry(unitSquare(0));
  areas.removeGeometry(first);
  expect(areas.geometries).toEqual([second]);
  expect(new MultiPolygon().getBaryCenter()).toEqual({ x: Number.NaN, y: Number.NaN });
});

test('GeoJSON lists the rings of each polygon, the shell first', () => {
  const areas = made(new MultiPolygon(), polygon('0 0,9 0,9 9', '1 1,2 2,2 1'), polygon('5 5'));
  const [shell1, hole1, shell2] = ['0 0,9 0,9 9', '1 1,2 2,2 1', '5 5'].map(text =>
    points(text).map(({ x, y }) => [x, y]),
  );
  // Rings are written as they stand: three points stay three, with no closing point added.
  expect(areas.asGeoJson()).toEqual({
    type: 'MultiPolygon',
    coordinates: [[shell1, hole1], [shell2]],
  });
  expect(areas.geometries[0]!.asGeoJson()).toEqual({
    type: 'Polygon',
    coordinates: [shell1, hole1],
  });
});

test('a multi-point is edited point by point and takes any member', () => {
  const [a, b, c] = points('1 2,3 4,5 6') as [Point, Point, Point];
  const many = new MultiPoint({ spatialReference: 4326 });
  many.addPoint(b);
  many.insertPoint(0, a);
  // This point was never added, so both others stay.
  many.removePoint(c);
  expect([many.getPointCount(), many.getPoint(0), many.indexOfPoint(b)]).toEqual([2, a, 1]);
  expect(many.asGeoJson()).toEqual({
    type: 'MultiPoint',
    coordinates: [
      [1, 2],
      [3, 4],
    ],
  });
  expect(many.envelope()).toEqual(
    new Envelope({ minx: 1, maxx: 3, miny: 2, maxy: 4, spatialReference: 4326 }),
  );
  // Unlike a multi-polygon, a multi-point accepts a polygon as a member.
  made(many, polygon(shell));
  expect(many.numGeometries()).toBe(3);
  many.removeAllPoint();
  expect(many.isPointEmpty()).toBe(true);
});

test('a bag passes on what is done to it', () => {
  const bag = made(
    new GeometryBag({ spatialReference: 4326 }),
    new Point(),
    made(new MultiPoint(), new Point({ x: 1, y: 1 })),
  );
  // The offset moves the members in place: the envelope below starts at x = 2.
  expect(bag.offset({ x: 2 }).asWkt(1)).toBe(
    'geometrycollection(point(2.0 0.0),multipoint(3.0 1.0))',
  );
  // The box takes its reference from the members, which have none; only an empty bag, as in the
  // next check, falls back on its own.
  expect(bag.envelope()).toMatchObject({ minx: 2, maxx: 3, spatialReference: undefined });
  expect(new GeometryBag({ spatialReference: 4326 }).envelope().spatialReference).toBe(4326);
  // The reference is handed down to the members.
  bag.setSpatialReference(3857);
  expect(bag.getGeometry(0)!.SRID()).toBe(3857);
  bag.removeGeometry(new Point());
  expect(bag.getGeometryCount()).toBe(2);
  bag.removeAllGeometry();
  expect(bag.isGeometryEmpty()).toBe(true);
});
