import { getHeight, getWidth } from 'ol/extent';
import type EngineGeometry from 'ol/geom/Geometry';
import LinearRing from 'ol/geom/LinearRing';
import Polygon from 'ol/geom/Polygon';
import { GeometryConvertor } from '../../formats/geometry-convertor';
import type { Geometry } from '../../geometry/geometry';
import { unlessOdd } from './drawn-feature';

/** Makes the shapes that layers draw: none of what has no place on the map. */
export class ShapeConvertor extends GeometryConvertor {
  override toGeometry(geometry?: Geometry | null): EngineGeometry | undefined {
    const shape = unlessOdd(() => super.toGeometry(geometry));
    const extent = shape?.getExtent() ?? [];
    if (![getWidth(extent), getHeight(extent)].every(Number.isFinite)) return undefined;
    // The engine draws rings only as areas.
    return shape instanceof LinearRing ? new Polygon([shape.getCoordinates()]) : shape;
  }
}
