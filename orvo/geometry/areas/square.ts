/*
 * Describes a square by its centre and the length of its side, and derives its box from them.
 */
import { typeTag } from '../../core/type-tag';
import { Envelope } from '../envelope';
import { GeometryType } from '../geometry-type';
import { Centered, type CenteredOptions } from './centered';

const $type = typeTag('Square');

export type SquareOptions = CenteredOptions & { side: number };

/** A square along the coordinate axes. */
export class Square extends Centered {
  side: number;

  constructor(options?: SquareOptions) {
    super(options);
    this.$type = $type;
    this.side = options?.side as number;
  }

  override getGeometryType(): number {
    return GeometryType.Square;
  }

  override copy(): Square {
    return new Square(this.copyOptions());
  }

  /** Flat and without a spatial reference. */
  override envelope(): Envelope | undefined {
    // The box reaches half a side each way: side 4 around x 10 spans 8 to 12.
    const half = this.side / 2;
    const box = this.boxAround({ x: half, y: half, z: 0 });
    // The fixed values come after the spread so that they replace those of the box. Without a box
    // the result is undefined.
    return box && new Envelope({ ...box, minz: 0, maxz: 0, spatialReference: undefined });
  }
}
