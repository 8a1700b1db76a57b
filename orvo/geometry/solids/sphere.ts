/*
 * Describes a sphere by a single radius in metres around its centre. The radius serves `getRadius`
 * as well as `reach`, so a change by `setRadius` shows in the next envelope.
 */
import { typeTag } from '../../core/type-tag';
import type { CenteredOptions } from '../areas/centered';
import type { Vector } from '../coordinates';
import { GeometryType } from '../geometry-type';
import { Solid } from './solid';

const $type = typeTag('Sphere');

export type SphereOptions = CenteredOptions & { radius: number };

export class Sphere extends Solid {
  radius: number;

  constructor(options?: SphereOptions) {
    super(options);
    this.$type = $type;
    this.radius = options?.radius as number;
  }

  override getGeometryType(): number {
    return GeometryType.Sphere;
  }

  setRadius(radius: number) {
    this.radius = radius;
  }

  override getRadius(): number {
    return this.radius;
  }

  /**
   * The same on all axes before conversion; in a map of degrees the envelope's x and y then differ
   * in scale from its z.
   */
  protected override reach(): Vector {
    return { x: this.radius, y: this.radius, z: this.radius };
  }

  override copy(): Sphere {
    return new Sphere(this.copyOptions());
  }
}
