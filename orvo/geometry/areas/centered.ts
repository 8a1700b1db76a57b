import * as differences from '../../core/differences';
import { lastBase } from '../../core/mix';
import type { Vector } from '../coordinates';
import { Envelope } from '../envelope';
import { Geometry, type GeometryOptions } from '../geometry';
import type { Point } from '../point';

export type CenteredOptions = GeometryOptions & { center?: Point };

/** Base of the figures that are given by a centre and measures; hosts don't see it. */
export class Centered extends Geometry {
  static readonly [lastBase] = Geometry;

  center?: Point;

  constructor(options?: CenteredOptions) {
    super(options);
    this.center = options?.center;
  }

  setCenter(point: Point) {
    this.center = point;
  }

  getCenter(): Point | undefined {
    return this.center;
  }

  /** The box that reaches so far from the centre on every axis; none without a centre. */
  protected boxAround({ x, y, z }: Vector): Envelope | undefined {
    if (!this.center) return undefined;
    return new Envelope({
      minx: this.center.x - x,
      maxx: this.center.x + x,
      miny: this.center.y - y,
      maxy: this.center.y + y,
      minz: this.center.z - z,
      maxz: this.center.z + z,
      spatialReference: differences.envelopesKeepReference ? this.spatialReference : undefined,
    });
  }

  /** Options for a copy that has a centre of its own. */
  protected copyOptions(): this {
    return { ...this, coordinateDimension: undefined, center: this.center?.copy() };
  }
}
