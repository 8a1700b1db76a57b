import { equals } from 'ol/coordinate';
import { getHeight, getWidth } from 'ol/extent';
import type EngineGeometry from 'ol/geom/Geometry';
import LinearRing from 'ol/geom/LinearRing';
import MultiPolygon from 'ol/geom/MultiPolygon';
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
    if (shape instanceof LinearRing) return closed(new Polygon([shape.getCoordinates()]));
    if (shape instanceof MultiPolygon) return new MultiPolygon(shape.getPolygons().map(closed));
    return shape instanceof Polygon ? closed(shape) : shape;
  }
}

/** Without a border the engine leaves out the last position of a ring: it takes it for the first. */
function closed(area: Polygon): Polygon {
  if (!area.getLinearRings().some(isOpen)) return area;
  return new Polygon(area.getCoordinates().map(ring => [...ring, ...ring.slice(0, 1)]));
}

const isOpen = (ring: LinearRing) => !equals(ring.getFirstCoordinate(), ring.getLastCoordinate());
