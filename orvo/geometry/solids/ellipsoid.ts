/*
 * Describes an ellipsoid by one radius for each axis around its centre. The radii go through
 * `reach` to the inherited `envelope`, which converts x and y to map units and leaves z in metres.
 */
import { typeTag } from '../../core/type-tag';
import type { CenteredOptions } from '../areas/centered';
import type { Vector } from '../coordinates';
import { GeometryType } from '../geometry-type';
import { Solid } from './solid';

const $type = typeTag('Ellipsoid');

export type EllipsoidOptions = CenteredOptions & {
  radiusX: number;
  radiusY: number;
  radiusZ: number;
};

export class Ellipsoid extends Solid {
  radiusX: number;
  radiusY: number;
  radiusZ: number;

  constructor(options?: EllipsoidOptions) {
    super(options);
    this.$type = $type;
    this.radiusX = options?.radiusX as number;
    this.radiusY = options?.radiusY as number;
    this.radiusZ = options?.radiusZ as number;
  }

  override getGeometryType(): number {
    return GeometryType.Ellipsoid;
  }

  /**
   * Needs all three radii, as each is overwritten; one left out would become undefined.
   */
  setRadius(radiusX: number, radiusY: number, radiusZ: number) {
    this.radiusX = radiusX;
    this.radiusY = radiusY;
    this.radiusZ = radiusZ;
  }

  /**
   * Nothing is halved, since radii are measured from the centre: radii 1, 2 and 3 give a box of 2
   * by 4 by 6 metres.
   */
  protected override reach(): Vector {
    return { x: this.radiusX, y: this.radiusY, z: this.radiusZ };
  }

  override copy(): Ellipsoid {
    return new Ellipsoid(this.copyOptions());
  }
}
