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
  const rings = area.getLinearRings();
  if (!rings.some(isOpen)) return area;
  // In the engine's own lists: symbols may have 80,000 points, at every move of the pointer.
  const lines = rings.map(ring => ring.getFlatCoordinates().concat(ring.getFirstCoordinate()));
  let end = 0;
  const ends = lines.map(line => {
    end += line.length;
    return end;
  });
  return new Polygon(lines.flat(), area.getLayout(), ends);
}

const isOpen = (ring: LinearRing) => !equals(ring.getFirstCoordinate(), ring.getLastCoordinate());
