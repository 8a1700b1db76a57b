import { type Figure, figures } from '../geometry/figures.ts';
import type { Geometry } from '../geometry/geometry.ts';
import { GeometryBag } from '../geometry/geometry-bag.ts';
import type { GeometryCollection } from '../geometry/geometry-collection.ts';
import { CoordinateType, kinds } from '../geometry/kinds.ts';
import { MultiPath } from '../geometry/multi-path.ts';
import { MultiPoint } from '../geometry/multi-point.ts';
import { MultiPolygon } from '../geometry/multi-polygon.ts';
import { Path } from '../geometry/path.ts';
import { Point } from '../geometry/point.ts';
import { Polygon } from '../geometry/polygon.ts';
import { Region } from '../geometry/region.ts';
import { ByteOrderStyle } from '../reference/byte-converter.ts';
import { ByteReader } from './byte-reader.ts';
import { EXTENDED } from './writer.ts';

const { eXY, eXYZ, eXYM, eXYZM } = CoordinateType;

/** Length of a record's head: a byte for order and form, and the type. */
const HEAD = 5;

/** Nothing is nested so deep; bytes that say so would only exhaust the stack. */
const DEEPEST = 100;

/** Reads what follows the head of a record, as far as there is something. */
type ReadBody = (bytes: ByteReader, type: number) => Geometry;

function typed<Typed extends Geometry>(geometry: Typed, type: number): Typed {
  geometry.seteCoordinateType(type);
  return geometry;
}

function readPoint(bytes: ByteReader, type: number): Point {
  const point = new Point(bytes.number(), bytes.number());
  if (type === eXYZ || type === eXYZM) point.setZ(bytes.number(0));
  if (type === eXYM || type === eXYZM) point.setM(bytes.number(0));
  return typed(point, type);
}

/** Adds the members one by one, but none that is cut short. */
function readMembers<Collection extends GeometryCollection>(
  bytes: ByteReader,
  collection: Collection,
  readMember: ReadBody,
): Collection {
  const type = collection.geteCoordinateType();
  const count = bytes.count();
  for (let i = 0; i < count; i++) {
    const member = readMember(bytes, type);
    if (bytes.isOver) break;
    collection.Add(member);
  }
  return collection;
}

/** Adds members that say themselves what they are; the last may be cut short. */
function readRecords<Collection extends GeometryCollection>(
  bytes: ByteReader,
  collection: Collection,
): Collection {
  const count = bytes.count();
  for (let i = 0; i < count && !bytes.isOver; i++) collection.Add(readRecord(bytes));
  return collection;
}

function readRings(bytes: ByteReader, type: number, readRing: (ring: Region) => void): Polygon {
  const polygon = new Polygon(typed(new Region(), type));
  const count = bytes.count();
  for (let i = 0; i < count && !bytes.isOver; i++) {
    const ring = i === 0 ? polygon.getExteriorRing()! : typed(new Region(), type);
    readRing(ring);
    if (i > 0) polygon.getInteriorRings().push(ring);
  }
  return polygon;
}

const readLine: ReadBody = (bytes, type) => readMembers(bytes, typed(new Path(), type), readPoint);

const readArea: ReadBody = (bytes, type) =>
  readRings(bytes, type, ring => readMembers(bytes, ring, readPoint));

/** The head of a member whose kind is known says nothing new. */
const afterHead =
  (readBody: ReadBody): ReadBody =>
  (bytes, type) => {
    bytes.skip(HEAD);
    return readBody(bytes, type);
  };

const readFigure =
  ({ points, numbers, create }: Figure): ReadBody =>
  (bytes, type) => {
    const places = Array.from({ length: points }, () => readPoint(bytes, type));
    const values = Array.from({ length: numbers }, () => bytes.number());
    return typed(create(places, values), type);
  };

const collectionOf =
  (Collection: new () => GeometryCollection): ReadBody =>
  (bytes, type) =>
    readRecords(bytes, typed(new Collection(), type));

/** Other programs give each point of a multipoint a head of its own. */
const readMemberPoint: ReadBody = (bytes, type) =>
  (bytes.isHeadNext(1 + type) ? afterHead(readPoint) : readPoint)(bytes, type);

/** By the kind code of the OGC form. */
const ogcReaders = new Map<number, ReadBody>([
  [1, readPoint],
  [2, readLine],
  [3, readArea],
  [4, (bytes, type) => readMembers(bytes, typed(new MultiPoint(), type), readMemberPoint)],
  [5, (bytes, type) => readMembers(bytes, typed(new MultiPath(), type), afterHead(readLine))],
  [6, (bytes, type) => readMembers(bytes, typed(new MultiPolygon(), type), afterHead(readArea))],
  [7, collectionOf(GeometryBag)],
]);

/** By the kind's own code. */
const extendedReaders = new Map<number, ReadBody>([
  [kinds.ePoint.code, readPoint],
  ...figures.map(figure => [figure.kind.code, readFigure(figure)] as const),
  [kinds.ePath.code, collectionOf(Path)],
  [kinds.eRegion.code, collectionOf(Region)],
  [kinds.eMultiPoint.code, collectionOf(MultiPoint)],
  [kinds.eMultiPath.code, collectionOf(MultiPath)],
  [kinds.eMultiPolygon.code, collectionOf(MultiPolygon)],
  [kinds.eGeometryCollection.code, collectionOf(GeometryBag)],
  [
    kinds.ePolygon.code,
    (bytes, type) =>
      readRings(bytes, type, ring => {
        bytes.skip(HEAD);
        readRecords(bytes, ring);
      }),
  ],
]);

/** Null, and the end of all reading, at a kind that is not known: nothing tells where it ends. */
function readRecord(bytes: ByteReader): Geometry | null {
  const readers = bytes.byte() < EXTENDED ? ogcReaders : extendedReaders;
  const type = bytes.count();
  const code = type % 1000 || type;
  const read = readers.get(code);
  if (!read || bytes.depth > DEEPEST) {
    bytes.end();
    return null;
  }
  bytes.depth++;
  const geometry = read(bytes, CoordinateType.valueOf(type - code) ?? eXY);
  bytes.depth--;
  return geometry;
}

/**
 * Reads one record in either form. What is cut short gives a geometry of what there is; null is
 * answered for bytes that don't begin with a known kind.
 */
export function BuildGeometryFromWKB(bytes: ArrayBufferView | null | undefined): Geometry | null {
  if (!bytes || bytes.byteLength < HEAD) return null;
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const isLittleEndian = view.getInt8(0) % 10 === ByteOrderStyle.eNDR;
  return readRecord(new ByteReader(view, isLittleEndian));
}
