/*
 * Vitest checks of the way between text and geometry, run through the public entry point of the
 * library. Most cases read a text, write the result again and compare strings, so a wrong reader
 * and a wrong writer both show up. `write` without a second argument gives the OGC form, while a
 * geometry put into a template string gives the short form with tags such as PT and PH. The
 * remaining cases build geometries by hand, count the nodes of generated shapes, or drive the
 * tokenizer directly.
 */
import { expect, test } from 'vitest';
import { Plansio } from '../index.ts';

const { WKTParser, WKTToken } = Plansio.WKT;
const {
  BoundingBox,
  CoordinateType,
  GeometryBag,
  GeometryType,
  GeoWKTHelper,
  MultiPath,
  MultiPolygon,
  Path,
  Point,
  Polygon,
  Region,
} = Plansio.Qmap.Geometry;
const { BuildGeometryFromWKT: read, BuildWellKnownText: write } = GeoWKTHelper;

/**
 * Fills the list it was given and returns that same object, so a Region stays a Region for the
 * caller. Just the first two numbers of a place are used.
 */
function pathOf<List extends InstanceType<typeof Path>>(list: List, ...places: number[][]): List {
  for (const [x, y] of places) list.Add(new Point(x, y));
  return list;
}

// Most are examples of the OGC simple features standard.
test.each([
  'POINT(10 10)',
  'POLYGON((10 10,10 20,20 20,20 15,10 10))',
  'POLYGON((0 0,4 0,4 4,0 0),(1 1,2 1,2 2,1 1))',
  'MULTIPOINT((10 10),(20 20))',
  'MULTILINESTRING((10 10,20 20),(15 15,30 15))',
  'MULTIPOLYGON(((10 10,10 20,20 20,20 15,10 10)),((60 60,70 70,80 60,60 60)))',
  'GEOMETRYCOLLECTION(POINT(10 10),POINT(30 30),MULTIPOINT((15 15),(20 20)))',
  'POINT Z(10 10 5)',
  'POINT ZM(10 10 5 40)',
  'POLYGON M((0 0 1,1 0 2,1 1 3,0 0 1))',
])('keeps the OGC form %s', text => {
  expect(write(read(text))).toBe(text);
});

// Numbers have to be spelled as JavaScript prints them, as in 1e+21 or -2e-7, because the result
// is compared with the input character by character.
test.each([
  ['ePoint', 'PT ZM(1 2 3 4)'],
  ['eGeometryCollection', 'GB(PT(1 2),PH(PT(0 0),BL(1 1,2 2)),BB(1 4,3 2))'],
  ['eMultiPoint', 'MPT(PT(1 2),PT EMPTY,PT(3 4))'],
  ['eBeeline', 'BL Z(0 0 1,3 4 2)'],
  ['eBezierCurve', 'BC(0 0,1 2,3 2,4 0)'],
  ['eCircularArc', 'CA(0.1 -2e-7,5,0,-3.14)'],
  ['eEllipticArc', 'EA(1e+21 0,5,2,0.5,3.14,0.25)'],
  ['ePath', 'PH(PT(0 0),BL(1 1,2 2),CA(3 2,1,0,3.14),PH(PT(9 9),PT(8 8)))'],
  ['eMultiPath', 'MPH(PH(PT(0 0),PT(1 1)),PH(PT(5 5),PT(6 6)))'],
  ['eBoundingBox', 'BB(1 4,3 2)'],
  ['eRegion', 'RN(PT(0 0),PT(0 1),PT(1 1))'],
  ['eCircle', 'CE M(1 2 7,5)'],
  ['ePolygon', 'PN(RN(PT(0 0),PT(0 9),PT(9 9)),RN(PT(1 2),PT(1 3),PT(2 3)))'],
  ['ePath', 'C(C_E(18 7),C_GP(MPT(PT(1 2))),C_OP(T6(25000)))'],
  ['eMultiPolygon', 'MPN(PN(RN(PT(0 0),PT(0 9),PT(9 9))),PN(RN(PT(1 2),PT(1 3),PT(2 3))))'],
] as const)('keeps every %s in its own form', (kind, text) => {
  const geometry = read(text)!;
  expect(geometry.getGeometryType()).toBe(GeometryType[kind]);
  expect(`${geometry}`).toBe(text);
});

// Here the output differs from the input on purpose. Without Z or M in the tag a third ordinate is
// dropped, and a member with too few values or an unknown tag vanishes while its neighbours stay.
test.each([
  ['  point junk POINT (1 2)', 'PT(1 2)'],
  ['// a note\n/* and ) more */ # here\rPT(1 2)', 'PT(1 2)'],
  ['POINT(1 2) POINT(3 4)', 'PT(1 2)'],
  ['POINT(1 2 3)', 'PT(1 2)'],
  ['LINESTRING M(1 2 3,4 5 6)', 'PH M(PT M(1 2 3),PT M(4 5 6))'],
  ['MULTIPOINT(1 2,3 4)', 'MPT(PT(1 2))'],
  ['LINEARRING(0 0,1 0,1 1)', 'RN(PT(0 0),PT(1 0),PT(1 1))'],
  ['GEOMETRYCOLLECTION(MULTIPOINT(1 2,3 4),PT(5 6))', 'GB(MPT(PT(1 2)),PT(5 6))'],
  ['GB(PH(),UNKNOWN(7),PT(1 2))', 'GB(PH EMPTY,PT(1 2))'],
  ['GB(C(C_E(18 22202),C_OP(T6(1))),C(C_E(26 22202),C_GP(MPT(PT(7 7)))),PT(1 2))', 'GB(PT(1 2))'],
  ['GB(C(C_E(18),C_GP(MPT(PT(7 7)))),PT(1 2))', 'GB(PT(1 2))'],
  ['GB(BL(1 2),CA(0 0,5),PT(1 2))', 'GB(PT(1 2))'],
])('reads %s as %s', (text, result) => {
  expect(`${read(text)}`).toBe(result);
});

// Tags are case-sensitive, and `toString` must not pass for one although plain objects inherit
// that name. The semicolon starts no token, so reading ends before POINT is reached.
test.each(['', null, 'point(1 2)', 'BB()', 'BB(5 5)', 'CA(0 0,5)', 'toString(1 2)', ';POINT(1 2)'])(
  'finds no geometry in %s',
  text => expect(read(text)).toBeNull(),
);

test('a character that starts no token ends the reading at every depth', () => {
  const point = read('POINT(1;2)') as InstanceType<typeof Point>;
  // The x before the semicolon is kept; y was never read and stays NaN, which `toEqual` counts as
  // equal to NaN.
  expect([point.getX(), point.getY()]).toEqual([1, Number.NaN]);
  expect(`${read('MPT(PT(1 2),PT(3 4);PT(5 6))')}`).toBe('MPT(PT(1 2),PT(3 4))');
});

test('draws a shape in no more steps than anyone can see', () => {
  const shape = (steps: string) =>
    read(`C(C_E(18 18001),C_GP(MPT(PT(0 0),PT(1 1),PT(2 0))),C_OP(T6(${steps})))`) as InstanceType<
      typeof Path
    >;
  // A path of n steps has n + 1 nodes: 5 gives 6. The count is capped at 10000 steps, so 1e9 and
  // 1e999, which parses as Infinity, both give 10001 nodes.
  expect(['5', '1e9', '1e999'].map(steps => shape(steps).getCount())).toEqual([6, 10001, 10001]);
});

test('reads the floor extent of the indoor-map service as a box', () => {
  const box = read('BB(12951000.5 4865300,12951200 4865100.25)') as InstanceType<
    typeof BoundingBox
  >;
  expect([box.getIsEmpty(), box.getLeft(), box.getBottom(), box.getRight(), box.getTop()]).toEqual([
    false,
    12951000.5,
    4865100.25,
    12951200,
    4865300,
  ]);
  // The corners are left top, then right bottom. Here top 2 lies below bottom 4, which makes the
  // box empty.
  expect(read('BB(1 2,3 4)')?.getIsEmpty()).toBe(true);
});

test('reduces boxes, curves and circles to nodes in the OGC form', () => {
  expect(write(new BoundingBox(1, 4, 3, 2))).toBe('POLYGON((1 4,3 4,3 2,1 2,1 4))');
  expect(write(read('BL(0 0,3 4)'))).toBe('LINESTRING(0 0,3 4)');
  expect(write(pathOf(new Path(), [0, 0], [1, 1]))).toBe('LINEARRING(0 0,1 1)');
  // Starts at centre plus radius, 5 0; with the 99 repeats and the last node that makes 101 nodes.
  // The circle below has 1 + 358 + 1 = 360.
  expect(write(read('CA(0 0,5,0,3)'))).toMatch(/^LINEARRING\(5 0,(\S+ \S+,){99}\S+ \S+\)$/);
  expect(write(read('CE(0 0,5)'))).toMatch(/^POLYGON\(\(5 0,(\S+ \S+,){358}\S+ \S+\)\)$/);
});

test('leaves out polygons and holes that are no areas, and writes the others', () => {
  // Two nodes are one short of the three a ring needs to be written.
  const line = () => pathOf(new Region(), [0, 0], [1, 1]);
  const triangle = () => new Polygon(pathOf(new Region(), [0, 0], [0, 1], [1, 1]));
  const polygons = new MultiPolygon();
  for (const polygon of [triangle(), new Polygon(line()), triangle()]) polygons.Add(polygon);
  expect(write(polygons)).toBe('MULTIPOLYGON(((0 0,0 1,1 1)),((0 0,0 1,1 1)))');
  expect(write(new Polygon(line()))).toBe('');
  const holed = triangle();
  holed.getInteriorRings().push(line());
  expect(write(holed)).toBe('POLYGON((0 0,0 1,1 1))');
});

// The pattern leaves the depth limit open. What matters is that the brackets of the skipped part
// are still matched, so PT(3 4) is found as the second member of the bag.
test('passes over what is nested deeper than anything is', () => {
  const text = `GB(${'PH('.repeat(1e5)}PT(1 2)${')'.repeat(1e5)},PT(3 4))`;
  expect(`${read(text)}`).toMatch(/^GB\((PH\()+PH EMPTY\)+,PT\(3 4\)\)$/);
});

test('an empty member stays a member of its own', () => {
  const paths = new MultiPath();
  paths.Add(new Path());
  paths.Add(pathOf(new Path(), [0, 0], [1, 1]));
  expect(`${paths}`).toBe('MPH(PH EMPTY,PH(PT(0 0),PT(1 1)))');
  expect(read(`${paths}`)?.IsEqual(paths)).toBe(true);
  expect([write(null), write(new Path()), write(new Point(), true)]).toEqual(['', '', '']);
  const bag = new GeometryBag();
  for (const member of [new Path(), new BoundingBox(), new Point(1, 2)]) bag.Add(member);
  expect(write(bag)).toBe('GEOMETRYCOLLECTION(LINEARRING EMPTY,POLYGON EMPTY,POINT(1 2))');
  // The kinds change on the way back: the OGC form writes a path as LINEARRING and a box as
  // POLYGON, which are read as a region and a polygon.
  expect(`${read(write(bag))}`).toBe('GB(RN EMPTY,PN(RN EMPTY),PT(1 2))');
});

test('the OGC form leaves no place between commas empty', () => {
  const bag = new GeometryBag();
  const line = pathOf(new Region(), [0, 0], [1, 1]);
  const paths = new MultiPath();
  for (const path of [new Path(), pathOf(new Path(), [0, 0], [1, 1])]) paths.Add(path);
  for (const member of [new Polygon(line), line, paths, new MultiPolygon()]) bag.Add(member);
  // Members of a bag carry their own tag before EMPTY, whereas a line inside MULTILINESTRING is
  // the bare word.
  const text =
    'GEOMETRYCOLLECTION(POLYGON EMPTY,POLYGON EMPTY,MULTILINESTRING(EMPTY,(0 0,1 1)),MULTIPOLYGON EMPTY)';
  expect(write(bag)).toBe(text);
  expect(write(read(text))).toBe(text);
});

test('hands a precomputed envelope to the outer geometry', () => {
  const known = new BoundingBox(0, 1, 1, 0);
  // `toBe` compares identity: the box handed in is itself returned, not measured anew. A point
  // ignores it, as the last check shows.
  for (const text of ['POLYGON((5 5,6 6,7 5))', 'PH(PT(5 5),PT(6 6))', 'CE(5 5,1)']) {
    expect(read(text, known)?.getEnvelope()).toBe(known);
  }
  expect(read('POINT(5 5)', known)?.getEnvelope()).not.toBe(known);
});

test('cuts text into tokens', () => {
  const parser = new WKTParser('GEOGCS["W\\"G\\u0053\\n\\x",-1.5e+3]"open');
  const tokens: [number, string][] = [];
  // `Next` has to run before `getName`, which tells the text of the current token; array elements
  // are evaluated from left to right.
  for (let i = 0; i < 8; i++) tokens.push([parser.Next(), parser.getName()]);
  expect(tokens).toEqual([
    [WKTToken.eWord, 'GEOGCS'],
    [WKTToken.eSquaredStart, '['],
    [WKTToken.eString, 'W"GS\n'],
    [WKTToken.eComma, ','],
    [WKTToken.eNumber, '-1.5e+3'],
    [WKTToken.eSquaredEnd, ']'],
    [WKTToken.eString, ''],
    [WKTToken.eNone, ''],
  ]);
  const quoted = 'say "a\\b"';
  expect(WKTParser.StringToWKTString(quoted)).toBe('say \\"a\\\\b\\"');
  expect(WKTParser.WKTStringToString(WKTParser.StringToWKTString(quoted))).toBe(quoted);
  expect(CoordinateType.valueOf(1)).toBeNull();
});
