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
    const simple = super.getSimplifiedGeometryInternal(squaredTolerance);
    const corners = simple.getFlatCoordinates();
    // Else all of them have fallen onto one place of the engine's grid.
    if (corners.length > 4) return simple;
    const [x = 0, y = 0] = corners;
    return new Polygon([x, y, x + Math.sqrt(squaredTolerance), y], 'XY', [4]);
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
