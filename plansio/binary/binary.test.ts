/*
 * Checks the binary form of geometries in both byte orders. Geometries are built from text,
 * written to bytes and read back, and the resulting text is compared. The extended form must keep
 * each kind as it is, while the OGC form has to match only the OGC text. The reading tests feed
 * damaged bytes by hand and pin how much of them survives.
 */
import { describe, expect, test } from 'vitest';
import { Plansio } from '../index.ts';

const { BoundingBox, CoordinateType, GeoWKBHelper, GeoWKTHelper, GeometryType, MultiPath, Path } =
  Plansio.Qmap.Geometry;
/**
 * Both are called without their helper as `this`, so they must not rely on it.
 */
const { BuildGeometryFromWKB: read, BuildWellKnownBinary: write } = GeoWKBHelper;
const { eXDR, eNDR } = Plansio.Qmap.Utils.ByteOrderStyle;

const fromText = (text: string) => GeoWKTHelper.BuildGeometryFromWKT(text)!;
const fromHex = (hex: string) => read(Buffer.from(hex.replace(/\s/g, ''), 'hex'));
/**
 * Takes the whole buffer behind the view, so the writer's buffer must hold nothing besides the
 * record.
 */
const hexOf = (bytes: DataView | null) => Buffer.from(bytes!.buffer).toString('hex');

/**
 * Each text comes with its size in bytes. A point with z and m takes 1 for the byte order, 4 for
 * the type and 4 × 8 for its numbers: 37. Lists add 4 for their count, so the path of a point, an
 * arc and a line takes 9 + 21 + 45 + 37 = 112.
 */
const OWN_FORMS = [
  ['PT ZM(1 2 3 4)', 37],
  ['BL Z(0 0 1,3 4 2)', 53],
  ['BC(0 0,1 2,3 2,4 0)', 69],
  ['CA(0.1 -2e-7,5,0,-3.14)', 45],
  ['EA(1e+21 0,5,2,0.5,3.14,0.25)', 61],
  ['CE M(1 2 7,5)', 37],
  ['BB(0 10,20 0)', 37],
  ['PH(PT(0 0),CA(3 2,1,0,3.14),BL(1 1,2 2))', 112],
  ['PH(PT(0 0),PH(PT(9 9),PT(8 8)))', 81],
  ['RN(PT(0 0),PT(0 1),PT(1 1))', 72],
  ['MPT(PT(1 2),PT(3 4))', 51],
  ['MPH(PH(PT(0 0),PT(1 1)),PH(PT(5 5),PT(6 6)))', 111],
  ['PN(RN(PT(0 0),PT(0 9),PT(9 9)),RN(PT(1 2),PT(1 3),PT(2 3)))', 153],
  ['MPN(PN(RN(PT(0 0),PT(0 9),PT(9 9))))', 90],
  ['GB(PT Z(1 2 3),PT(1 2),PH(PT(0 0),BL(1 1,2 2)),BB(1 4,3 2))', 163],
] as const;

test.each(OWN_FORMS)('keeps %s in the form of its own', (text, size) => {
  const geometry = fromText(text);
  for (const order of [eXDR, eNDR]) {
    const bytes = geometry.ToWellKnownBinary(order, true)!;
    expect(bytes.byteLength).toBe(size);
    expect(`${read(bytes)}`).toBe(text);
  }
});

test('every kind is among them', () => {
  const kinds = OWN_FORMS.map(([text]) => fromText(text).getGeometryType());
  // A numeric enum also lists its names among its values, hence the filter. A kind added to the
  // enum fails here until the table above has a row for it.
  const all = Object.values(GeometryType).filter(code => typeof code === 'number');
  expect(all.filter(code => !kinds.includes(code))).toEqual([]);
});

// Shapes that OGC lacks are written as plain points, which shows in the sizes: the box takes 13
// bytes of heads and counts and 5 × 16 for its closed ring, 93 in all, and the circle 13 + 360 ×
// 16 = 5773.
test.each([
  ['PT(2 4)', 21],
  ['PH(PT(0 0),BL(3 4,5 6))', 57],
  ['BB(0 10,20 0)', 93],
  ['RN(PT(0 0),PT(0 1),PT(1 1))', 61],
  ['CE(0 0,5)', 5773],
  ['MPT(PT(1 2),PT(3 4))', 41],
  ['MULTILINESTRING Z((0 0 1,1 1 2),(5 5 3,6 6 4))', 123],
  ['MULTIPOLYGON(((0 0,0 9,9 9),(1 2,1 3,2 3)),((5 5,6 6,7 5)))', 183],
  ['GEOMETRYCOLLECTION(POINT Z(1 2 3),POINT(1 2),MULTIPOINT((1 2)))', 84],
])('the OGC record of %s says what its OGC text does', (text, size) => {
  const geometry = fromText(text);
  for (const order of [eXDR, eNDR]) {
    const bytes = write(geometry, order)!;
    expect(bytes.byteLength).toBe(size);
    // Compares OGC texts, as a box or circle doesn't come back as its own kind.
    expect(read(bytes)?.ToWellKnownText(false)).toBe(geometry.ToWellKnownText(false));
  }
});

test('the bytes are those of the OGC', () => {
  const point = '00 00000001 4000000000000000 4010000000000000';
  expect(`${fromHex(point)}`).toBe('PT(2 4)');
  expect(hexOf(write(fromText('POINT(2 4)'), eXDR))).toBe(point.replaceAll(' ', ''));
  // Type 1001, the standard's point with z, is 03e9 in hex and stands low byte first here.
  expect(hexOf(write(fromText('POINT Z(2 4 0)'), eNDR)).slice(0, 10)).toBe('01e9030000');
  expect(hexOf(write(new BoundingBox(0, 10, 20, 0), eNDR, true)).slice(0, 10)).toBe('0b15000000');
});

test('an empty geometry has no bytes, an empty member has a place', () => {
  // The box counts as empty since its second y lies above its first, unlike in the box 0 10, 20 0.
  expect([
    write(null, eNDR),
    write(new Path(), eNDR),
    write(new BoundingBox(1, 2, 3, 4), eNDR),
  ]).toEqual([null, null, null]);
  const paths = new MultiPath();
  paths.Add(new Path());
  for (const extended of [false, true]) {
    expect(`${read(write(paths, eNDR, extended))}`).toBe('MPH(PH EMPTY)');
  }
});

describe('reading', () => {
  // The number 1 as a big-endian float of 64 bits.
  const x = '3ff0000000000000';

  // Whole points read before the damage are kept and the rest is dropped. The line cut within a
  // point promises three points but has three numbers, so only the first pair remains.
  test.each([
    ['a point cut after x', `00 00000007 00000001 00 00000001 ${x}`, 'GB(PT EMPTY)'],
    [
      'a line cut within a point',
      `00 00000007 00000002 00 00000002 00000003 ${x} ${x} ${x}`,
      'GB(PH(PT(1 1)))',
    ],
    ['an arc without angles', `0a 00000007 00000001 0a 0000000d ${x} ${x} ${x}`, 'GB(CA EMPTY)'],
    [
      'a member cut short',
      `00 00000005 00000002 00 00000002 00000001 ${x} ${x} 00 00000002 00000001 ${x}`,
      'MPH(PH(PT(1 1)))',
    ],
    [
      'members up to one of an unknown kind',
      `00 00000007 00000003 00 00000001 ${x} ${x} 00 00000063 00 00000001 ${x} ${x}`,
      'GB(PT(1 1))',
    ],
    [
      'an unknown kind in a bag within a polygon list',
      `0a 00000007 00000002 0a 00000012 00000002 00 00000063 00 00000001 ${x} ${x} 00 00000001 ${x} ${x}`,
      'GB(PH EMPTY)',
    ],
    ['a count beyond all bytes', `00 00000004 ffffffff ${x} ${x}`, 'MPT(PT(1 1))'],
    [
      'points of a multipoint that have heads',
      `00 00000004 00000002 00 00000001 ${x} ${x} 00 00000001 ${x} ${x}`,
      'MPT(PT(1 1),PT(1 1))',
    ],
    ['any other order byte as big-endian', `02 00000001 ${x} ${x}`, 'PT(1 1)'],
  ])('%s', (_, hex, text) => {
    expect(`${fromHex(hex)}`).toBe(text);
  });

  // Nothing can be kept when the head itself is incomplete, as with four bytes instead of five, or
  // names an unknown type.
  test.each([
    '',
    '00 000000',
    `00 00000063 ${x} ${x}`,
    `00 000003e8 ${x} ${x}`,
    `0a 000007d0 ${x}`,
  ])('finds no geometry in "%s"', hex => expect(fromHex(hex)).toBeNull());

  test('ends at a depth that nothing has', () => {
    // Each nine bytes open a bag that announces one member, so 100,000 bags lie within one
    // another. Reading and printing them must end without exhausting the call stack.
    const bag = fromHex('000000000700000001'.repeat(1e5));
    expect(`${bag}`).toBe('');
  });

  test('begins where the view does', () => {
    // `subarray` shares the memory, so three foreign bytes lie ahead of the record; a reader that
    // ignored the view's offset would begin with them.
    const bytes = Buffer.from(`ffffff0000000001${x}${x}`, 'hex').subarray(3);
    expect(`${read(bytes)}`).toBe('PT(1 1)');
    expect(read(bytes)?.geteCoordinateType()).toBe(CoordinateType.eXY);
  });
});
