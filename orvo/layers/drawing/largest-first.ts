import { containsExtent } from 'ol/extent';
import type EngineGeometry from 'ol/geom/Geometry';
import type LinearRing from 'ol/geom/LinearRing';
import MultiPolygon from 'ol/geom/MultiPolygon';
import Polygon from 'ol/geom/Polygon';

/**
 * Gives the name of an area room. Readers make one polygon of all parts of a site, and the engine writes
 * the name into the first ring, halfway up the whole: that may be an islet, or the sea. So the largest
 * part stands alone with its holes. The engine writes a name into the others, too, unless a mere point
 * comes first there: it has no room for one.
 */
export function largestFirst(shape?: EngineGeometry): EngineGeometry | undefined {
  if (!(shape instanceof Polygon) || shape.getEnds().length < 2) return shape;
  const [largest, ...rings] = shape.getLinearRings().sort((a, b) => sizeOf(b) - sizeOf(a));
  const main = [largest!.getCoordinates()];
  const shell = new Polygon(main);
  const others: typeof main = [];
  for (const ring of rings) (liesIn(ring, shell) ? main : others).push(ring.getCoordinates());
  if (!others.length) return new Polygon(main);
  const corner = main[0]![0]!;
  const point = [corner, corner, corner, corner];
  return new MultiPolygon([main, [point, ...others]]);
}

const sizeOf = (ring: LinearRing) => Math.abs(ring.getArea());

/** Goes by the middle of an edge: a hole may touch the border with a corner. */
function liesIn(ring: LinearRing, area: Polygon): boolean {
  const [x = 0, y = 0, x2 = 0, y2 = 0] = ring.getFlatCoordinates();
  return (
    containsExtent(area.getExtent(), ring.getExtent()) &&
    area.intersectsCoordinate([(x + x2) / 2, (y + y2) / 2])
  );
}
