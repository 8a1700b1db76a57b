import type { Geometry } from '../../geometry/geometry';
import { GeometryType } from '../../geometry/geometry-type';
import type { Point } from '../../geometry/point';
import { isGeographic } from '../../geometry/spatial-reference';
import type { Description } from '../description';
import { areaText, lengthText } from '../measure-texts';
import { type MeasuringService, measureArea, measureLine, pointShown } from './host-services';

type Shape = 'point' | 'line' | 'area';
type Line = Geometry & { middlePoint(): Point };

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

interface Style {
  /** Of coordinates. */
  decimals: number;
  /** What coordinates are called that aren't degrees. */
  axes: [x: string, y: string];
}

export const usual: Style = { decimals: 4, axes: ['X ', 'Y '] };

/** Tells where a point lies, or how large anything else is, as soon as the service has answered. */
export function describeShape(
  geometry: Geometry | null | undefined,
  service: MeasuringService,
  { decimals, axes }: Style,
  tell: (description: Description) => void,
) {
  switch (shapeOf(geometry)) {
    case 'point': {
      if (geometry!.getGeometryType() !== GeometryType.Point) return tell([]);
      const { x, y } = pointShown(geometry as Point, service);
      const names = isGeographic(geometry!.getSpatialReference()) ? ['经度', '纬度'] : axes;
      return tell([x, y].map((value, axis) => [names[axis]!, value.toFixed(decimals)]));
    }
    case 'line':
      return measureLine(geometry!, service, length => tell([['长度', lengthText(length)]]));
    case 'area':
      return measureArea(geometry!, service, (perimeter, area) =>
        tell([
          ['周长', lengthText(perimeter)],
          ['面积', areaText(area)],
        ]),
      );
  }
}
