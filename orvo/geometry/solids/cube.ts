/*
 * Describes a box by three full edge lengths around its centre. Each length belongs to a fixed
 * axis, and `reach` passes on half of each, which the inherited `envelope` lays off on both sides
 * of the centre.
 */
import { typeTag } from '../../core/type-tag';
import type { CenteredOptions } from '../areas/centered';
import type { Vector } from '../coordinates';
import { GeometryType } from '../geometry-type';
import { Solid } from './solid';

const $type = typeTag('Cube');

export type CubeOptions = CenteredOptions & { depth: number; height: number; width: number };

export class Cube extends Solid {
  /** along z */
  depth: number;
  /** along y */
  height: number;
  /** along x */
  width: number;

  constructor(options?: CubeOptions) {
    super(options);
    this.$type = $type;
    this.depth = options?.depth as number;
    this.height = options?.height as number;
    this.width = options?.width as number;
  }

  override getGeometryType(): number {
    return GeometryType.Cube;
  }

  /** A cube has none; the call is there because all solids take it. */
  setRadius() {}

  /**
   * Width 4, height 6 and depth 10 reach 2, 3 and 5: here height runs along y, and it is depth
   * that points up.
   */
  protected override reach(): Vector {
    return { x: this.width / 2, y: this.height / 2, z: this.depth / 2 };
  }

  override copy(): Cube {
    return new Cube(this.copyOptions());
  }
}
