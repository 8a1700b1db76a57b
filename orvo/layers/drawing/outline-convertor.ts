import Circle from 'ol/geom/Circle';
import type EngineGeometry from 'ol/geom/Geometry';
import Polygon, { fromCircle } from 'ol/geom/Polygon';
import type { Geometry } from '../../geometry/geometry';
import { ShapeConvertor } from './shape-convertor';

/** Looks round up to a few thousand pixels; thousands of circles with more would be slow. */
const CORNERS = 120;

/** Stays a dot on a map of the whole city. Of other areas that small, the engine draws nothing. */
class Outline extends Polygon {
  protected override getSimplifiedGeometryInternal(squaredTolerance: number): Polygon {
    const halfPixel = Math.sqrt(squaredTolerance);
    const [left = 0, bottom = 0, right = 0] = this.getExtent();
    if (right - left < 2 * halfPixel) {
      return new Polygon([left, bottom, left + halfPixel, bottom], 'XY', [4]);
    }
    return super.getSimplifiedGeometryInternal(squaredTolerance);
  }
}

/**
 * Makes outlines of circles. Of what shares a place in the drawing order, the engine paints circles after
 * all other areas: they would cover what is drawn on them.
 */
export class OutlineConvertor extends ShapeConvertor {
  override toGeometry(geometry?: Geometry | null): EngineGeometry | undefined {
    const shape = super.toGeometry(geometry);
    if (!(shape instanceof Circle)) return shape;
    const outline = fromCircle(shape, CORNERS);
    return new Outline(outline.getFlatCoordinates(), outline.getLayout(), outline.getEnds());
  }
}
