/*
 * Describes an upright cylinder whose two ends may differ in radius. Both radii and the height are
 * stored as given, and `reach` reduces them to one distance an axis for the inherited `envelope`.
 * `getRadius` isn't overridden, so it answers undefined as in the base class.
 */
import { typeTag } from '../../core/type-tag';
import type { CenteredOptions } from '../areas/centered';
import type { Vector } from '../coordinates';
import { GeometryType } from '../geometry-type';
import { Solid } from './solid';

const $type = typeTag('Cylinder');

export type CylinderOptions = CenteredOptions & {
  bottomRadius: number;
  topRadius: number;
  height: number;
  slices?: number;
};

/** A cylinder, or a cone without its tip, whose centre lies halfway up. */
export class Cylinder extends Solid {
  bottomRadius: number;
  topRadius: number;
  height: number;
  /** How many side facets to draw it with. */
  slices?: number;

  constructor(options?: CylinderOptions) {
    super(options);
    this.$type = $type;
    this.bottomRadius = options?.bottomRadius as number;
    this.topRadius = options?.topRadius as number;
    this.height = options?.height as number;
    this.slices = options?.slices;
  }

  override getGeometryType(): number {
    return GeometryType.Cylinder;
  }

  /**
   * Takes the top first, although the options name the bottom first; both are numbers, so the
   * compiler won't notice a swap.
   */
  setRadius(top: number, bottom: number) {
    this.topRadius = top;
    this.bottomRadius = bottom;
  }

  protected override reach(): Vector {
    // The wider end decides the box: a top of 2 and a bottom of 5 reach 5 sideways.
    const radius = Math.max(this.topRadius, this.bottomRadius);
    return { x: radius, y: radius, z: this.height / 2 };
  }

  override copy(): Cylinder {
    return new Cylinder(this.copyOptions());
  }
}
