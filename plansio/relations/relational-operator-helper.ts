/*
 * Gathers plane geometry functions and generated relation functions into one object. The table of
 * families drives both sides of the generated part: the types derive the allowed names and
 * argument classes from it, and the runtime code walks the same table to create a function under
 * each name. Such a function keeps its operation and two kinds and hands them to `relate` with its
 * arguments.
 */
import type { InterfaceName } from '../frame/marks.ts';
import type { Geometry } from '../geometry/geometry.ts';
import type { kinds } from '../geometry/kinds.ts';
import {
  DistancePointToBoundingBox,
  DistancePointToIRing,
  DistancePointToIRing_Exterior,
  DistancePointToIRing_Interior,
  DistancePointToPolygon,
} from './distances.ts';
import { DistancePointToPointList, PointWithinNodesList } from './node-lists.ts';
import { IsRegionClockwise_DG, IsRingClockwise, IsVerticesClockwise } from './rings.ts';
import { type Operation, relate } from './rules.ts';
import * as segments from './segments.ts';

/**
 * `as const` keeps the kinds as literal types here and below; as plain strings they could not be
 * spelled into names by `NamesOf`.
 */
const points = ['Point', 'MultiPoint'] as const;
const lines = [
  'Beeline',
  'BezierCurve',
  'CircularArc',
  'EllipticArc',
  'Path',
  'MultiPath',
] as const;
const areas = ['BoundingBox', 'Region', 'Circle', 'Polygon', 'MultiPolygon'] as const;
const all = [...points, ...lines, ...areas] as const;

/** Which relations have a name of their own, as `ContainsPolygonWithPoint` has. */
const families = [
  ['Contains', points, points],
  ['Contains', lines, [...points, ...lines]],
  ['Contains', areas, all],
  ['Crosses', lines, [...lines, ...areas]],
  ['Overlaps', points, points],
  ['Overlaps', lines, lines],
  ['Overlaps', areas, areas],
  ['Intersects', all, all],
  ['Touches', all, all],
] as const;

/**
 * Spreads over the union of families and pairs each A with each B, so Contains with `points` twice
 * gives four names.
 */
type NamesOf<Family> = Family extends readonly [
  infer Operation extends string,
  readonly (infer A extends string)[],
  readonly (infer B extends string)[],
]
  ? `${Operation}${A}With${B}`
  : never;

/** The class of a kind is what its mark says that objects offer. */
type ClassOf<Name extends string> = `e${Name}` extends infer Member extends keyof typeof kinds
  ? (typeof kinds)[Member]['mark'] extends InterfaceName<infer Class>
    ? Class
    : never
  : never;

type NamedRelations = {
  /**
   * Splits the name again: `ContainsPolygonWithPoint` yields Polygon for `a` and Point for `b`,
   * each looked up by `ClassOf`.
   */
  [Name in NamesOf<(typeof families)[number]>]: Name extends `${Operation}${infer A}With${infer B}`
    ? (a: ClassOf<A> | null, b: ClassOf<B> | null) => boolean
    : never;
};

/**
 * `Object.fromEntries` loses the link between name and signature, so the cast restores it
 * unchecked.
 */
const namedRelations = Object.fromEntries(
  families.flatMap(([operation, kindsOfA, kindsOfB]) =>
    kindsOfA.flatMap(kindOfA =>
      kindsOfB.map(kindOfB => [
        `${operation}${kindOfA}With${kindOfB}`,
        (a: Geometry | null, b: Geometry | null) => relate(operation, a, b, kindOfA, kindOfB),
      ]),
    ),
  ),
) as NamedRelations;

/** Relations by name, and the plane geometry that they rest on. */
export const RelationalOperatorHelper = {
  ...segments,
  DistancePointToBoundingBox,
  DistancePointToIRing,
  DistancePointToIRing_Exterior,
  DistancePointToIRing_Interior,
  DistancePointToPolygon,
  DistancePointToPointList,
  IsRegionClockwise_DG,
  IsRingClockwise,
  IsVerticesClockwise,
  PointWithinNodesList,
  ...namedRelations,
};
