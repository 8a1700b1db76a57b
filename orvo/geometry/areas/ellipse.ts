/*
 * Describes an ellipse by a centre and two semi-axes, and derives its box and its polygon text
 * from them on request.
 */
import { typeTag } from '../../core/type-tag';
import type { Envelope } from '../envelope';
import { GeometryType } from '../geometry-type';
import { Centered, type CenteredOptions } from './centered';
import { outline } from './outline';

const $type = typeTag('Ellipse');

export type EllipseOptions = CenteredOptions & { axisX: number; axisY: number };

/** An ellipse along the coordinate axes, which the semi-axes measure. */
export class Ellipse extends Centered {
  axisX: number;
  axisY: number;

  constructor(options?: EllipseOptions) {
    super(options);
    this.$type = $type;
    // Without options both semi-axes are undefined, whatever their type says, until someone sets
    // them.
    this.axisX = options?.axisX as number;
    this.axisY = options?.axisY as number;
  }

  override getGeometryType(): number {
    return GeometryType.Ellipse;
  }

  override envelope(): Envelope | undefined {
    return this.boxAround({ x: this.axisX, y: this.axisY, z: 0 });
  }

  override copy(): Ellipse {
    return new Ellipse(this.copyOptions());
  }

  override asWkt(digits?: number): string | undefined {
    // `outline` reads the coordinates of the centre, so an ellipse without one has no text.
    if (!this.center) return undefined;
    return `polygon(${this.points2WKT(outline(this.center, this.axisX, this.axisY), digits)})`;
  }
}
