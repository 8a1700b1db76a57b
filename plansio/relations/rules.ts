import { HasInterface } from '../frame/marks.ts';
import { BoxContainsBox, BoxInteriorsMeet, BoxIntersectsBox } from '../frame/math.ts';
import type { Geometry } from '../geometry/geometry.ts';
import { interfaces } from '../geometry/interfaces.ts';
import * as arcs from './arcs.ts';
import * as areas from './areas.ts';
import * as circles from './circles.ts';
import * as lines from './lines.ts';
import { type KindName, Shape } from './shape.ts';

/** The relations that pairs of kinds have rules of their own for. */
export const operations = ['Contains', 'Crosses', 'Overlaps', 'Intersects', 'Touches'] as const;
export type Operation = (typeof operations)[number];

/** A rule knows the classes of the kinds that its row names, hence `never`. */
type Rule = (a: Shape<never>, b: Shape<never>, operation: Operation) => boolean;
type Kinds = readonly KindName[];
/** Rules are asked when the boxes of both allow the relation, unless the row says otherwise. */
type Row = readonly [a: Kinds, b: Kinds, rule: Rule, boxes?: 'whatever the boxes'];

const point: Kinds = ['Point'];
const beeline: Kinds = ['Beeline'];
const bezier: Kinds = ['BezierCurve'];
const arc: Kinds = ['CircularArc', 'EllipticArc'];
const path: Kinds = ['Path'];
const curve: Kinds = [...bezier, ...arc];
const straight: Kinds = [...beeline, ...path];
const line: Kinds = [...curve, ...straight];
const box: Kinds = ['BoundingBox'];
const region: Kinds = ['Region'];
const polygon: Kinds = ['Polygon'];
const room: Kinds = [...region, ...polygon];
const circle: Kinds = ['Circle'];
const area: Kinds = [...box, ...room, ...circle];
/** What is told by nodes. */
const outlined: Kinds = [...line, ...box, ...room];
const multiPath: Kinds = ['MultiPath'];
const multi: Kinds = ['MultiPoint', ...multiPath, 'MultiPolygon'];
const bag: Kinds = ['GeometryCollection'];
const any: Kinds = [...point, ...line, ...area, ...multi, ...bag];

const turned =
  (rule: Rule): Rule =>
  (a, b, operation) =>
    rule(b, a, operation);

const eitherWay = (a: Kinds, b: Kinds, rule: Rule, boxes?: Row[3]): Row[] => [
  [a, b, rule, boxes],
  [b, a, turned(rule), boxes],
];

const somePart: Rule = (a, b, operation) => a.parts.some(part => ask(operation, part, b));
const withSomePart: Rule = (a, b, operation) => b.parts.some(part => ask(operation, a, part));
const withEveryPart: Rule = (a, b, operation) =>
  b.parts.length > 0 && b.parts.every(part => ask(operation, a, part));

/** A bag that does more than touch somewhere doesn't touch. */
const everyMeetingPart: Rule = (a, b, operation) => {
  const meeting = a.parts.filter(part => ask('Intersects', part, b));
  return meeting.length > 0 && meeting.every(part => ask(operation, part, b));
};

const areAlike = (a: Shape, b: Shape) =>
  a.kind === b.kind || (arc.includes(a.kind!) && arc.includes(b.kind!));

/** Curves are compared with those curves of their kind that a path begins with. */
const withLeadingPart: Rule = (curve: Shape, path: Shape, operation) => {
  const end = path.parts.findIndex(part => !areAlike(part, curve));
  const leading = end < 0 ? path.parts : path.parts.slice(0, end);
  return leading.some(part => ask(operation, curve, part));
};
const someAlikePart: Rule = (path: Shape, curve: Shape, operation) =>
  path.parts.some(part => areAlike(part, curve) && ask(operation, part, curve));

/** A region is crossed as the path that it is: where it is open, nothing crosses it. */
const crossesRegion: Rule = (line: Shape, region: Shape) =>
  areas.outlinesCross(line, new Shape(region.geometry, 'Path'));

/**
 * Of several rows for a pair of kinds the first holds; without any, the answer is false. Collections
 * come first: their rules ask about their parts.
 */
const rules: Record<Operation, Row[]> = {
  Contains: [
    [bag, any, somePart],
    [any, bag, withEveryPart],
    [box, any, () => true],
    [curve, multiPath, lines.holdsEveryPath],
    [any, multi, withEveryPart],
    [multi, any, somePart],

    [point, point, lines.samePlace],
    [arc, point, arcs.holdsPoint],
    [line, point, lines.holdsPoint],
    [straight, straight, lines.holdsLine],
    [beeline, bezier, lines.holdsStraight],
    [bezier, beeline, lines.holdsStraight],
    [bezier, bezier, lines.holdsLine],
    [arc, arc, arcs.holdsArc, 'whatever the boxes'],
    [curve, path, withLeadingPart],
    [path, curve, someAlikePart],

    [circle, point, circles.holdsPoint, 'whatever the boxes'],
    [circle, arc, circles.holdsArc],
    [circle, circle, circles.holdsCircle],
    [circle, outlined, circles.holdsNodes],
    [room, point, areas.holdsPoint],
    [polygon, beeline, areas.holdsBeeline],
    [room, line, areas.holdsLine],
    [room, circle, areas.holdsCircle],
    [room, outlined, areas.holdsArea],
  ],
  Crosses: [
    [bag, any, somePart],
    [[...line, ...multiPath], bag, turned(somePart)],
    [any, multi, withSomePart],
    [multi, any, somePart],

    [beeline, beeline, lines.crossStraight],
    [line, circle, turned(circles.reachesInto)],
    [line, region, crossesRegion],
    [line, outlined, areas.outlinesCross],
  ],
  Overlaps: [
    [bag, any, somePart],
    [any, bag, turned(somePart)],
    ...eitherWay(line, multiPath, lines.overlapsSomePath),
    [any, multi, withSomePart],
    [multi, any, somePart],

    [point, point, lines.samePlace],
    [straight, straight, lines.overlap],
    ...eitherWay(beeline, bezier, lines.overlapStraight),
    [bezier, bezier, lines.overlap],
    [['EllipticArc'], ['CircularArc'], turned(arcs.holdsAnEnd)],
    [arc, arc, arcs.holdsAnEnd],
    ...eitherWay(curve, path, withLeadingPart),

    [box, box, (a: Shape, b: Shape) => BoxInteriorsMeet(...a.sides, ...b.sides)],
    [circle, circle, circles.reachesInto],
    [area, area, (a, b) => ask('Intersects', a, b) && !ask('Touches', a, b)],
  ],
  Intersects: [
    [bag, any, somePart],
    [any, bag, turned(somePart)],
    [any, multi, withSomePart],
    [multi, any, somePart],

    ...eitherWay(any, point, (a, p) => ask('Contains', a, p), 'whatever the boxes'),
    [box, box, () => true],
    ...eitherWay(circle, [...outlined, ...circle], circles.reaches),
    [outlined, outlined, areas.meet],
  ],
  Touches: [
    [bag, any, everyMeetingPart],
    [any, bag, turned(everyMeetingPart)],
    ...eitherWay(['MultiPolygon'], ['MultiPoint'], withEveryPart),
    [any, multi, withSomePart],
    [multi, any, somePart],

    ...eitherWay(circle, any, circles.touches),
    ...eitherWay(area, point, areas.holdsOnBoundary),
    ...eitherWay(any, point, (a, p) => ask('Contains', a, p)),
    [line, line, areas.outlinesTouch],
    ...eitherWay(area, line, areas.touchesLine),
    [box, box, (a, b) => !ask('Overlaps', a, b)],
    [area, area, areas.touch],
  ],
};

const found = new Map<string, Row | undefined>();

/** Looked up once for each pair that is asked about: relations with many parts ask thousands of times. */
function rowFor(operation: Operation, a: KindName, b: KindName): Row | undefined {
  const pair = `${operation} ${a} ${b}`;
  if (!found.has(pair)) {
    const row = rules[operation].find(
      ([kindsA, kindsB]) => kindsA.includes(a) && kindsB.includes(b),
    );
    found.set(pair, row);
  }
  return found.get(pair);
}

/** The answer for two shapes that are not empty. */
export function ask(operation: Operation, a: Shape, b: Shape): boolean {
  const row = a.kind && b.kind && rowFor(operation, a.kind, b.kind);
  if (!row) return false;
  const [, , rule, whateverTheBoxes] = row;
  if (!whateverTheBoxes) {
    const boxes = [...a.sides, ...b.sides] as const;
    // An empty box lies in every other, but meets none.
    if (!BoxIntersectsBox(...boxes)) return false;
    if (operation === 'Contains' && !BoxContainsBox(...boxes)) return false;
  }
  return rule(a as Shape<never>, b as Shape<never>, operation);
}

const isThere = (geometry: unknown): geometry is Geometry =>
  HasInterface(geometry, interfaces.IGeometry) && !geometry.getIsEmpty();

/**
 * False where a geometry is missing or empty, or is none. The kinds to take them for are their own if
 * not given.
 */
export function relate(
  operation: Operation,
  a: Geometry | null | undefined,
  b: Geometry | null | undefined,
  kindOfA?: KindName,
  kindOfB?: KindName,
): boolean {
  return isThere(a) && isThere(b) && ask(operation, new Shape(a, kindOfA), new Shape(b, kindOfB));
}
