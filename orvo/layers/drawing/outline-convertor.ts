import Circle from 'ol/geom/Circle';
import type EngineGeometry from 'ol/geom/Geometry';
import Polygon, { fromCircle } from 'ol/geom/Polygon';
import type { Geometry } from '../../geometry/geometry';
import { ShapeConvertor } from './shape-convertor';

/** Looks round up to a few thousand pixels; thousands of circles with more would be slow. */
const CORNERS = 120;

/** What the engine shows of circles, but not of other areas. */
class Outline extends Polygon {
  constructor(corners: number[]) {
    super(corners, 'XY', [corners.length]);
  }

  /** A text that is wider shows, too. */
  override getFlatInteriorPoint(): number[] {
    const [x, y] = super.getFlatInteriorPoint() as [number, number];
    return [x, y, Number.POSITIVE_INFINITY];
  }

  /** On a map of the whole city, a dot stays. */
  protected override getSimplifiedGeometryInternal(squaredTolerance: number): Polygon {
    const halfPixel = Math.sqrt(squaredTolerance);
    const [left = 0, bottom = 0, right = 0] = this.getExtent();
    if (right - left < 2 * halfPixel) return new Outline([left, bottom, left + halfPixel, bottom]);
    return new Outline(super.getSimplifiedGeometryInternal(squaredTolerance).getFlatCoordinates());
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
    return new Outline(fromCircle(shape, CORNERS).getFlatCoordinates());
  }
}
