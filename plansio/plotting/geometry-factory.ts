import { HasInterface } from '../frame/marks.ts';
import { registered } from '../frame/registry.ts';
import type { GeoCustomized, ShapeParameter } from '../geometry/customized.ts';
import type { Geometry } from '../geometry/geometry.ts';
import type { GeometryCollection } from '../geometry/geometry-collection.ts';
import { interfaces } from '../geometry/interfaces.ts';
import type { Point } from '../geometry/point.ts';
import {
  attackArrow,
  GenerateArrowPoints,
  horizonAttackArrow,
  pilersArrow,
  straightArrow,
  tailedAttackArrow,
} from './arrows.ts';
import {
  flyingArc,
  gatheringPlace,
  highOrderBezierCurve,
  quadricBSpline,
  sequentBezierCurve,
  sequentBezierCurveClosed,
} from './curves.ts';
import { multiWayAttackArrow, twoWayAttackArrow } from './many-headed-arrows.ts';
import {
  QueryAngleOfThreePoints,
  QueryBaseLength,
  QueryBisectorNormals,
  QueryMidPoint,
  QuerySymmetryPoint,
  QueryThirdPoint,
  QueryWholeDistance,
} from './points.ts';
import { GeometryFactoryItemStyle } from './styles.ts';

interface Shape {
  /** The fewest controls that it takes. Fewer are themselves what is drawn. */
  least: number;
  /** Fewer than these are refused. */
  refusesBelow?: number;
  /** More than these are refused. */
  refusesAbove?: number;
  /** Whether the parts are an outline, which a ring closes. */
  isOutline?: boolean;
  /** How many parameters it has. Fewer count as none. */
  parameters?: number;
  draw(controls: Point[], ...parameters: never[]): Geometry[];
}

/** Every shape, under its name in `GeometryFactoryItemStyle`. */
const shapes = {
  QuadricBSpline: { least: 3, parameters: 1, draw: quadricBSpline },
  HighOrderBezierCurve: {
    least: 2,
    refusesAbove: 171, // Each point of the curve depends on all of them.
    parameters: 1,
    draw: highOrderBezierCurve,
  },
  SequentBezierCurve: { least: 3, refusesBelow: 2, draw: sequentBezierCurve },
  SequentBezierCurveClosed: { least: 3, refusesBelow: 2, draw: sequentBezierCurveClosed },
  FlyingArc: { least: 2, parameters: 2, draw: flyingArc },
  GatheringPlace: { least: 2, draw: gatheringPlace },
  ThinArrow: {
    least: 2,
    isOutline: true,
    draw: straightArrow(0.15, [Math.PI / 8.5, 0.25], [Math.PI / 13, 0.2]),
  },
  TailedThinArrow: {
    least: 2,
    isOutline: true,
    draw: straightArrow(0.15, [Math.PI / 8.5, 0.25], [Math.PI / 13, 0.2], 0.15),
  },
  BroadArrow: {
    least: 2,
    isOutline: true,
    draw: straightArrow(0.2, [Math.PI / 4, 0.3], [0.5573499526733653, 0.25]),
  },
  AttackArrow: { least: 3, parameters: 1, isOutline: true, draw: attackArrow },
  HorizonAttackArrow: { least: 2, parameters: 1, isOutline: true, draw: horizonAttackArrow },
  TailedAttackArrow: { least: 2, parameters: 1, isOutline: true, draw: tailedAttackArrow },
  TwoWayAttackArrow: { least: 3, draw: twoWayAttackArrow },
  MultiWayAttackArrow: { least: 3, draw: multiWayAttackArrow },
  PilersArrow: { least: 3, parameters: 1, isOutline: true, draw: pilersArrow },
} satisfies Record<string, Shape>;

type Shapes = typeof shapes;

type ParametersOf<Name extends keyof Shapes> =
  Parameters<Shapes[Name]['draw']> extends [Point[], ...infer Others] ? Others : [];

/**
 * Appends a shape's parts to the target, which takes over the controls' reference. Answers whether
 * the target holds anything then.
 */
type Create<Name extends keyof Shapes> = (
  target: GeometryCollection,
  controls: GeometryCollection,
  ...parameters: ParametersOf<Name>
) => boolean;

type Creators = { [Name in keyof Shapes as `Create${Name}`]: Create<Name> };

function create(
  shape: Shape,
  target: GeometryCollection,
  controls: GeometryCollection,
  parameters: readonly unknown[],
): boolean {
  const given = controls.getItems().filter(item => HasInterface(item, interfaces.IPoint));
  const { refusesBelow = 0, refusesAbove = Number.POSITIVE_INFINITY } = shape;
  if (given.length < refusesBelow || given.length > refusesAbove) return false;
  const copies = given.map(point => {
    const copy = point.Clone();
    // Or the target would bring it into another reference than the points that are drawn.
    copy.setSpatialReference(null);
    return copy;
  });
  const isDrawn = copies.length >= shape.least;
  for (const part of isDrawn ? shape.draw(copies, ...(parameters as never[])) : copies) {
    target.Add(part);
  }
  if (isDrawn && shape.isOutline && HasInterface(target, interfaces.IRing)) target.Close();
  target.setSpatialReference(controls.getSpatialReference());
  return !target.getIsEmpty();
}

const creators = Object.fromEntries(
  Object.entries<Shape>(shapes).map(([name, shape]) => [
    `Create${name}`,
    (target: GeometryCollection, controls: GeometryCollection, ...parameters: unknown[]) =>
      create(shape, target, controls, parameters),
  ]),
) as unknown as Creators;

const shapesByCode = new Map<number, Shape>(
  Object.entries(shapes).map(([name, shape]) => [
    GeometryFactoryItemStyle[`e${name as keyof Shapes}`],
    shape,
  ]),
);

/** The control points, or the list of them that is the first item. */
function controlsOf(geometry: GeoCustomized): GeometryCollection | null {
  const controls = geometry.getGeoParams();
  if (!HasInterface(controls, interfaces.IGeometryCollection)) return null;
  const first = controls.get(0);
  return HasInterface(first, interfaces.IGeometryCollection) ? first : controls;
}

/** More than anyone can see. A recipe may come from outside, and more would keep the page busy. */
const MOST_STEPS = 10_000;

const drawable = (parameter: ShapeParameter) =>
  typeof parameter === 'number' ? Math.min(parameter, MOST_STEPS) : parameter;

/** Appends the parts that a customized geometry's recipe gives; false for an unknown shape. */
function CreateGeoCustomized(geometry: GeoCustomized): boolean {
  const shape = shapesByCode.get(geometry.getGeoCode());
  const controls = controlsOf(geometry);
  if (!shape || !controls) return false;
  const given = (geometry.getObjParams() ?? []).map(drawable);
  const count = shape.parameters ?? 0;
  return create(shape, geometry, controls, given.length < count ? [] : given.slice(0, count));
}

interface OtherFactory {
  CreateGeoCustomized?(geometry: GeoCustomized): boolean;
}

/** Also asks the factories that a host registered as "GeometryFactory2" to "GeometryFactory10". */
export function CreateGeoCustomizedEx(geometry: GeoCustomized): boolean {
  if (CreateGeoCustomized(geometry)) return true;
  for (let number = 2; number <= 10; number++) {
    const factory = registered(`Plansio.Qmap.Geometry.GeometryFactory${number}`) as
      | OtherFactory
      | undefined;
    if (factory?.CreateGeoCustomized?.(geometry)) return true;
  }
  return false;
}

/** Builds plotting shapes out of a few control points. */
export const GeometryFactory = {
  QueryMidPoint,
  QueryThirdPoint,
  QueryAngleOfThreePoints,
  QueryBisectorNormals,
  QueryWholeDistance,
  QueryBaseLength,
  QuerySymmetryPoint,
  GenerateArrowPoints,
  ...creators,
  CreateGeoCustomized,
  CreateGeoCustomizedEx,
};
