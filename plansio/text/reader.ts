import { HasInterface } from '../frame/marks.ts';
import { BoundingBox } from '../geometry/bounding-box.ts';
import {
  type CustomizedClass,
  MultiPathCustomized,
  PathCustomized,
  RegionCustomized,
} from '../geometry/customized.ts';
import { type Figure, figures } from '../geometry/figures.ts';
import type { Geometry } from '../geometry/geometry.ts';
import { GeometryBag } from '../geometry/geometry-bag.ts';
import type { GeometryCollection } from '../geometry/geometry-collection.ts';
import { interfaces } from '../geometry/interfaces.ts';
import { CoordinateType, kinds } from '../geometry/kinds.ts';
import { MultiPath } from '../geometry/multi-path.ts';
import { MultiPoint } from '../geometry/multi-point.ts';
import { MultiPolygon } from '../geometry/multi-polygon.ts';
import { Path } from '../geometry/path.ts';
import { Point } from '../geometry/point.ts';
import { Polygon } from '../geometry/polygon.ts';
import { Region } from '../geometry/region.ts';
import { WKTParser, WKTToken } from './wkt-parser.ts';

const { eXY, eXYZ, eXYM, eXYZM } = CoordinateType;

/** What a tag reads; the envelope is the geometry's precomputed one. */
type Read = (parser: WKTParser, envelope?: BoundingBox) => Geometry | null;

const dimensionWords = new Map<string, number>([
  ['Z', eXYZ],
  ['M', eXYM],
  ['ZM', eXYZM],
]);

/** What a rule makes of the tokens of its group. */
interface Rule {
  /** A word gives the coordinate type, */
  type?(coordinateType: number): void;
  /** or it begins a group of its own. */
  word?(name: string): void;
  /** Called after "(" and ",", unless the place behind is empty. */
  member?(): void;
  number?(value: number): void;
}

/**
 * Reads one group, up to the ")" that closes it or the word "EMPTY". The end of the text, and a
 * ")" that closes an outer group, are left for the outer rule.
 */
function readGroup(parser: WKTParser, rule: Rule): void {
  let depth = 0;
  for (;;) {
    switch (parser.Next()) {
      case WKTToken.eNumber:
        rule.number?.(Number(parser.getName()));
        break;
      case WKTToken.eComma:
        if (rule.member && hasMember(parser)) rule.member();
        break;
      case WKTToken.eRoundStart:
        depth++;
        if (rule.member && hasMember(parser)) rule.member();
        break;
      case WKTToken.eRoundEnd:
        if (depth === 0) parser.Hold();
        if (--depth <= 0) return;
        break;
      case WKTToken.eWord:
        if (parser.getName() === 'EMPTY') return;
        rule.word?.(parser.getName());
        rule.type?.(dimensionWords.get(parser.getName()) ?? eXY);
        break;
      case WKTToken.eNone:
        parser.Hold();
        return;
    }
  }
}

function hasMember(parser: WKTParser): boolean {
  const token = parser.Next();
  parser.Hold();
  return token !== WKTToken.eComma && token !== WKTToken.eRoundEnd && token !== WKTToken.eNone;
}

/** Sets the next ordinate of a point in the order of its coordinate type. */
function setOrdinate(point: Point, index: number, value: number): void {
  if (index === 0) point.setX(value);
  else if (index === 1) point.setY(value);
  else if (index === 2 && point.geteCoordinateType() !== eXYM) point.setZ(value);
  else if (index <= 3) point.setM(value);
}

function readPoint(parser: WKTParser, coordinateType: number): Point {
  const point = new Point();
  point.seteCoordinateType(coordinateType);
  let count = 0;
  readGroup(parser, {
    type: type => point.seteCoordinateType(type),
    number: value => setOrdinate(point, count++, value),
  });
  return point;
}

/** Reads "x y,x y" into a path. */
function readPoints<List extends Path>(parser: WKTParser, path: List): List {
  let point: Point | null = null;
  let count = 0;
  readGroup(parser, {
    type(type) {
      path.seteCoordinateType(type);
      point?.seteCoordinateType(type);
    },
    member() {
      point = null;
    },
    number(value) {
      if (!point) {
        point = new Point();
        point.seteCoordinateType(path.geteCoordinateType());
        path.Add(point);
        count = 0;
      }
      setOrdinate(point, count++, value);
    },
  });
  return path;
}

/** Reads the members of a collection one by one; a member that is null is left out. */
function readMembers<Collection extends GeometryCollection>(
  parser: WKTParser,
  collection: Collection,
  readMember: () => Geometry | null,
): Collection {
  readGroup(parser, {
    type: type => collection.seteCoordinateType(type),
    member: () => collection.Add(readMember()),
  });
  return collection;
}

const readTagged = <Collection extends GeometryCollection>(
  parser: WKTParser,
  collection: Collection,
): Collection => readMembers(parser, collection, () => readNested(parser));

/** Reads a polygon whose rings `readRing` fills. */
function readPolygon(
  parser: WKTParser,
  readRing: (ring: Region) => Region,
  coordinateType: number = eXY,
  envelope?: BoundingBox,
): Polygon {
  const exterior = new Region(envelope);
  exterior.seteCoordinateType(coordinateType);
  const polygon = new Polygon(exterior);
  let ring = exterior;
  let isFirst = true;
  readGroup(parser, {
    type: type => polygon.seteCoordinateType(type),
    member() {
      if (!isFirst) {
        ring = new Region();
        ring.seteCoordinateType(polygon.geteCoordinateType());
        polygon.getInteriorRings().push(ring);
      }
      isFirst = false;
      readRing(ring);
    },
  });
  return polygon;
}

const readOgcPolygon = (parser: WKTParser, coordinateType?: number, envelope?: BoundingBox) =>
  readPolygon(parser, ring => readPoints(parser, ring), coordinateType, envelope);

const readShortPolygon = (parser: WKTParser, envelope?: BoundingBox) =>
  readPolygon(parser, ring => readPath(parser, ring), eXY, envelope);

const customizedClasses = new Map<number, CustomizedClass<GeometryCollection>>([
  [kinds.ePath.code, PathCustomized],
  [kinds.eRegion.code, RegionCustomized],
  [kinds.eMultiPath.code, MultiPathCustomized],
]);

/** Reads the recipe of a shape, and makes the shape. */
function readCustomized(parser: WKTParser): Geometry | null {
  const codes: number[] = [];
  const parameters: number[] = [];
  let controls: Geometry | null = null;
  readGroup(parser, {
    word(name) {
      if (name === 'C_E') {
        readGroup(parser, { number: code => codes.push(code) });
      } else if (name === 'C_GP') {
        readGroup(parser, {
          member() {
            controls = readNested(parser);
          },
        });
      } else if (name === 'C_OP') {
        readGroup(parser, {
          word: type => {
            const isNumber = /^T[0-6]$/.test(type);
            readGroup(parser, {
              number: value => isNumber && parameters.push(value),
            });
          },
        });
      }
    },
  });
  const [kind, shape] = codes;
  const Class = customizedClasses.get(kind);
  if (!Class || shape === undefined) return null;
  if (!HasInterface(controls, interfaces.IGeometryCollection)) return null;
  const geometry = new Class(shape, controls, parameters);
  geometry.Restructure();
  return geometry;
}

/** Members of a short form have tags of their own, which say nothing new. */
function skipTag(parser: WKTParser): WKTParser {
  if (parser.Next() !== WKTToken.eWord) parser.Hold();
  return parser;
}

/** Reads a path or ring in a short form. One that was drawn by a recipe keeps only what it gives. */
function readPath<List extends Path>(parser: WKTParser, path: List): List {
  if (skipTag(parser).getName() !== 'C') return readTagged(parser, path);
  const shape = readCustomized(parser);
  if (shape) path.Merge(0, shape);
  return path;
}

/** Reads what is written as a few points; a number between commas comes as the x of a point. */
const definedBy =
  (count: number, create: (points: Point[], envelope?: BoundingBox) => Geometry): Read =>
  (parser, envelope) => {
    const path = readPoints(parser, new Path());
    if (path.getCount() < count) return null;
    const geometry = create(path.QueryNodes(), envelope);
    geometry.seteCoordinateType(path.geteCoordinateType());
    return geometry;
  };

const readFigure = ({ points, numbers, create }: Figure): Read =>
  definedBy(points + numbers, (read, envelope) => {
    const rest = read.slice(points).map(number => number.getX());
    return create(read.slice(0, points), rest, envelope);
  });

const readers = new Map<string, Read>([
  ['POINT', parser => readPoint(parser, eXY)],
  ['LINESTRING', (parser, envelope) => readPoints(parser, new Path(envelope))],
  ['LINEARRING', (parser, envelope) => readPoints(parser, new Region(envelope))],
  ['POLYGON', (parser, envelope) => readOgcPolygon(parser, eXY, envelope)],
  [
    'MULTIPOINT',
    (parser, envelope) => {
      const points = new MultiPoint(envelope);
      return readMembers(parser, points, () => readPoint(parser, points.geteCoordinateType()));
    },
  ],
  [
    'MULTILINESTRING',
    (parser, envelope) => {
      const paths = new MultiPath(envelope);
      return readMembers(parser, paths, () => {
        const path = new Path();
        path.seteCoordinateType(paths.geteCoordinateType());
        return readPoints(parser, path);
      });
    },
  ],
  [
    'MULTIPOLYGON',
    (parser, envelope) => {
      const polygons = new MultiPolygon(envelope);
      return readMembers(parser, polygons, () =>
        readOgcPolygon(parser, polygons.geteCoordinateType()),
      );
    },
  ],
  ['GEOMETRYCOLLECTION', (parser, envelope) => readTagged(parser, new GeometryBag(envelope))],

  ['PT', parser => readPoint(parser, eXY)],
  ...figures.map(figure => [figure.kind.tag, readFigure(figure)] as const),
  // A box is written as two corners, the upper left and the lower right.
  [
    'BB',
    definedBy(
      2,
      ([upperLeft, lowerRight]) =>
        new BoundingBox(upperLeft.getX(), upperLeft.getY(), lowerRight.getX(), lowerRight.getY()),
    ),
  ],
  ['PH', (parser, envelope) => readTagged(parser, new Path(envelope))],
  ['RN', (parser, envelope) => readTagged(parser, new Region(envelope))],
  ['PN', readShortPolygon],
  [
    'MPT',
    (parser, envelope) =>
      readMembers(parser, new MultiPoint(envelope), () => readPoint(skipTag(parser), eXY)),
  ],
  [
    'MPH',
    (parser, envelope) =>
      readMembers(parser, new MultiPath(envelope), () => readPath(parser, new Path())),
  ],
  [
    'MPN',
    (parser, envelope) =>
      readMembers(parser, new MultiPolygon(envelope), () => readShortPolygon(skipTag(parser))),
  ],
  ['GB', (parser, envelope) => readTagged(parser, new GeometryBag(envelope))],
  ['C', readCustomized],
]);

/** Nothing is nested so deep; a text that says so would only exhaust the stack. */
const DEEPEST = 200;

/** Reads the next geometry of a group; null when its place holds none. */
function readNested(parser: WKTParser): Geometry | null {
  for (;;) {
    switch (parser.Next()) {
      case WKTToken.eWord: {
        const read = parser.getDepth() < DEEPEST && readers.get(parser.getName());
        if (read) return read(parser);
        break;
      }
      case WKTToken.eRoundStart:
      case WKTToken.eRoundEnd:
      case WKTToken.eComma:
      case WKTToken.eNone:
        parser.Hold();
        return null;
    }
  }
}

/**
 * Reads the first geometry of a text in either form; null when there is none. The envelope is
 * handed to the geometry as it is, except to a point or a box.
 */
export function BuildGeometryFromWKT(text: `BB(${string})`): BoundingBox | null;
export function BuildGeometryFromWKT(
  text: string | null | undefined,
  envelope?: BoundingBox,
): Geometry | null;
export function BuildGeometryFromWKT(
  text: string | null | undefined,
  envelope?: BoundingBox,
): Geometry | null {
  if (!text) return null;
  const parser = new WKTParser(text);
  while (parser.Next() !== WKTToken.eNone) {
    const read = parser.getToken() === WKTToken.eWord && readers.get(parser.getName());
    if (read) return read(parser, envelope);
  }
  return null;
}
