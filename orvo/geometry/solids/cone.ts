/*
 * Describes an upright cone by its base radius and height, around a centre that it has from its
 * base class. The constructor only stores the options, so without them both measures are undefined
 * until somebody sets them. `reach` gives the metres from the centre to each side, from which the
 * inherited `envelope` makes the box.
 */
import { typeTag } from '../../core/type-tag';
import type { CenteredOptions } from '../areas/centered';
import type { Vector } from '../coordinates';
import { GeometryType } from '../geometry-type';
import { Solid } from './solid';

const $type = typeTag('Cone');

export type ConeOptions = CenteredOptions & {
  radius: number;
  height: number;
  slices?: number;
};

/** A cone whose centre lies halfway up. */
export class Cone extends Solid {
  /** of the base */
  radius: number;
  height: number;
  /** How many side facets to draw it with. */
  slices?: number;

  constructor(options?: ConeOptions) {
    super(options);
    this.$type = $type;
    this.radius = options?.radius as number;
    this.height = options?.height as number;
    this.slices = options?.slices;
  }

  override getGeometryType(): number {
    return GeometryType.Cone;
  }

  setRadius(radius: number) {
    this.radius = radius;
  }

  override getRadius(): number {
    return this.radius;
  }

  /**
   * Only z is halved, as a radius already starts at the centre: radius 5 and height 12 reach 5, 5
   * and 6.
   */
  protected override reach(): Vector {
    return { x: this.radius, y: this.radius, z: this.height / 2 };
  }

  override copy(): Cone {
    return new Cone(this.copyOptions());
  }
}
