import { HasInterface } from '../frame/marks.ts';
import type { Geometry } from './geometry.ts';
import { interfaces } from './interfaces.ts';
import { CoordinateType } from './kinds.ts';
import type { Point } from './point.ts';

/** What the OGC forms keep of a geometry; `code` is its kind code in the OGC binary form. */
export type OgcForm =
  | { code: 1; point: Point }
  | { code: 2; nodes: Point[] }
  | { code: 3; rings: Point[][] }
  | { code: 4; nodes: Point[] }
  | { code: 5; lines: Point[][] }
  | { code: 6; polygons: Point[][][] }
  | { code: 7; members: Geometry[] };

/** Reduces curves, circles and boxes to their nodes. */
export function ogcFormOf(geometry: Geometry): OgcForm {
  if (HasInterface(geometry, interfaces.IPoint)) return { code: 1, point: geometry };
  if (HasInterface(geometry, interfaces.IMultiPoint)) {
    return { code: 4, nodes: geometry.getItems() };
  }
  if (HasInterface(geometry, interfaces.IMultiPath)) {
    return { code: 5, lines: geometry.getItems().map(path => path.QueryNodes()) };
  }
  if (HasInterface(geometry, interfaces.IMultiPolygon)) {
    return { code: 6, polygons: geometry.getItems().map(ringsOf) };
  }
  if (HasInterface(geometry, interfaces.IGeometryBag)) {
    return { code: 7, members: geometry.getItems() };
  }
  if (HasInterface(geometry, interfaces.ICurve) && !HasInterface(geometry, interfaces.IRegion)) {
    return { code: 2, nodes: geometry.QueryNodes() };
  }
  return { code: 3, rings: ringsOf(geometry) };
}

/** The outer ring of an area, then its holes; none without an outer ring. */
function ringsOf(area: Geometry): Point[][] {
  if (HasInterface(area, interfaces.IPolygon)) {
    const exterior = area.getExteriorRing();
    return exterior ? [exterior, ...area.getInteriorRings()].map(ring => ring.QueryNodes()) : [];
  }
  if (
    HasInterface(area, interfaces.IRegion) ||
    HasInterface(area, interfaces.ICircle) ||
    HasInterface(area, interfaces.IBoundingBox)
  ) {
    return [area.QueryNodes()];
  }
  return [];
}

/** The coordinate type that a geometry is written with. A box has no z or m, whatever it says. */
export const writtenTypeOf = (geometry: Geometry): number =>
  (!HasInterface(geometry, interfaces.IBoundingBox) &&
    CoordinateType.valueOf(geometry.geteCoordinateType())) ||
  CoordinateType.eXY;
