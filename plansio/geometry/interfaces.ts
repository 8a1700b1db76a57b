/*
 * Builds the names that geometry classes are marked with and ties each to the type that a
 * successful test gives. Classes put them on their prototypes with `MarkInterface`, the kind table
 * uses them as marks and as lists of accepted items, and `HasInterface` looks for them on a value.
 * All imports are type-only, so classes such as `GeometryBag` can import the names without a cycle
 * at run time.
 */
import type { Beeline } from '../curves/beeline.ts';
import type { BezierCurve } from '../curves/bezier-curve.ts';
import type { Circle } from '../curves/circle.ts';
import type { CircularArc } from '../curves/circular-arc.ts';
import type { EllipticArc } from '../curves/elliptic-arc.ts';
import type { InterfaceName } from '../frame/marks.ts';
import type { BoundingBox } from './bounding-box.ts';
import type { Curve } from './curve.ts';
import type { GeoCustomized } from './customized.ts';
import type { Geometry } from './geometry.ts';
import type { GeometryBag } from './geometry-bag.ts';
import type { GeometryCollection } from './geometry-collection.ts';
import type { MultiPath } from './multi-path.ts';
import type { MultiPoint } from './multi-point.ts';
import type { MultiPolygon } from './multi-polygon.ts';
import type { Path } from './path.ts';
import type { Point } from './point.ts';
import type { Polygon } from './polygon.ts';
import type { Region } from './region.ts';

/**
 * The type argument exists for the compiler alone: `named<Point>('IPoint')` is the plain string
 * 'Plansio.Qmap.Geometry.IPoint'. Nothing checks that type and name belong together, so a wrong
 * pair would let callers use members that the object lacks.
 */
const named = <Offers = Geometry>(name: string): InterfaceName<Offers> =>
  `Plansio.Qmap.Geometry.${name}` as InterfaceName<Offers>;

/** The interface names of the geometries, each registered under itself. */
export const interfaces = {
  IGeometry: named('IGeometry'),
  ITopologicalOperator: named('ITopologicalOperator'),
  IRelationalOperator: named('IRelationalOperator'),
  IGeometryDescription: named('IGeometryDescription'),
  IBoundingBox: named<BoundingBox>('IBoundingBox'),
  IGeometryCollection: named<GeometryCollection>('IGeometryCollection'),
  IPoint: named<Point>('IPoint'),
  ICurve: named<Curve>('ICurve'),
  IPath: named<Path>('IPath'),
  IRing: named<Region>('IRing'),
  IArea: named('IArea'),
  IRegion: named<Region>('IRegion'),
  IPolygon: named<Polygon>('IPolygon'),
  IMultiPoint: named<MultiPoint>('IMultiPoint'),
  IMultiPath: named<MultiPath>('IMultiPath'),
  IMultiPolygon: named<MultiPolygon>('IMultiPolygon'),
  ISegment: named<Curve>('ISegment'),
  IBeeline: named<Beeline>('IBeeline'),
  IBezierCurve: named<BezierCurve>('IBezierCurve'),
  ICircle: named<Circle>('ICircle'),
  ICircularArc: named<CircularArc>('ICircularArc'),
  IEllipticArc: named<EllipticArc>('IEllipticArc'),
  IGeoCustomized: named<GeoCustomized>('IGeoCustomized'),
  IGeometryBag: named<GeometryBag>('IGeometryBag'),
};

/** Marks that no name is registered for. */
export const ICloneable: InterfaceName = 'Plansio.Qmap.Base.ICloneable' as InterfaceName;
export const IEqual: InterfaceName = 'Plansio.Qmap.Base.IEqual' as InterfaceName;
/**
 * Put on collections, whereas the two marks above go on the base of all geometries.
 */
export const IIterable: InterfaceName = 'Plansio.EX.IIterable' as InterfaceName;
