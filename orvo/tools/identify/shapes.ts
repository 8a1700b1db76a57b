import type { Geometry } from '../../geometry/geometry';
import { GeometryType } from '../../geometry/geometry-type';
import type { Point } from '../../geometry/point';

type Shape = 'point' | 'line' | 'area';
export type Line = Geometry & { middlePoint(): Point };

/** What there is to tell of a kind of geometry; of other kinds there is nothing. */
const shapes: Record<number, Shape | undefined> = {
  [GeometryType.Point]: 'point',
  [GeometryType.MultiPoint]: 'point',
  [GeometryType.Polyline]: 'line',
  [GeometryType.LineString]: 'line',
  [GeometryType.MultiLineString]: 'line',
  [GeometryType.Polygon]: 'area',
  [GeometryType.MultiPolygon]: 'area',
  [GeometryType.Circle]: 'area',
  [GeometryType.Ellipse]: 'area',
  [GeometryType.Square]: 'area',
  [GeometryType.Envelope]: 'area',
};

export const shapeOf = (geometry?: Geometry | null): Shape | undefined =>
  geometry ? shapes[geometry.getGeometryType()] : undefined;

/** Where a tooltip points that tells of a geometry. */
export function anchorOf(geometry: Geometry): Point | undefined {
  if (geometry.getGeometryType() === GeometryType.Point) return geometry as Point;
  if (shapeOf(geometry) === 'line') return (geometry as Line).middlePoint();
  return geometry.envelope()?.center();
}
