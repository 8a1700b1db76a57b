import Circle from 'ol/geom/Circle';
import type EngineGeometry from 'ol/geom/Geometry';
import { fromCircle } from 'ol/geom/Polygon';
import type { Geometry } from '../../geometry/geometry';
import { ShapeConvertor } from './shape-convertor';

/** Looks round up to a few thousand pixels; thousands of circles with more would be slow. */
const CORNERS = 120;

/**
 * Makes outlines of circles. Of what shares a place in the drawing order, the engine paints circles after
 * all other areas: they would cover what is drawn on them.
 */
export class OutlineConvertor extends ShapeConvertor {
  override toGeometry(geometry?: Geometry | null): EngineGeometry | undefined {
    const shape = super.toGeometry(geometry);
    return shape instanceof Circle ? fromCircle(shape, CORNERS) : shape;
  }
}
