import type { InterfaceName } from '../frame/marks.ts';
import type { BoundingBox } from './bounding-box.ts';
import type { Curve } from './curve.ts';
import type { Geometry } from './geometry.ts';
import type { GeometryCollection } from './geometry-collection.ts';
import type { Path } from './path.ts';
import type { Point } from './point.ts';
import type { Polygon } from './polygon.ts';
import type { Region } from './region.ts';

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
  IMultiPoint: named('IMultiPoint'),
  IMultiPath: named('IMultiPath'),
  IMultiPolygon: named('IMultiPolygon'),
  ISegment: named<Curve>('ISegment'),
  IBeeline: named('IBeeline'),
  IBezierCurve: named('IBezierCurve'),
  ICircle: named('ICircle'),
  ICircularArc: named('ICircularArc'),
  IEllipticArc: named('IEllipticArc'),
  IGeoCustomized: named('IGeoCustomized'),
  IGeometryBag: named('IGeometryBag'),
};

/** Marks that no name is registered for. */
export const ICloneable: InterfaceName = 'Plansio.Qmap.Base.ICloneable' as InterfaceName;
export const IEqual: InterfaceName = 'Plansio.Qmap.Base.IEqual' as InterfaceName;
export const IIterable: InterfaceName = 'Plansio.EX.IIterable' as InterfaceName;
