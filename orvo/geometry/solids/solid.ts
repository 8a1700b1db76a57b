import { Centered } from '../areas/centered';
import type { Vector } from '../coordinates';
import type { Envelope } from '../envelope';
import { toMapUnits } from '../length-convertor';

/** Base of the solids, whose measures are in metres whatever the map units; hosts don't see it. */
export abstract class Solid extends Centered {
  /** How far the solid reaches from its centre on every axis, in metres. */
  protected abstract reach(): Vector;

  override envelope(): Envelope | undefined {
    const { x, y, z } = this.reach();
    const code = this.spatialReference;
    return this.boxAround({ x: toMapUnits(x, code), y: toMapUnits(y, code), z });
  }

  getRadius(): number | undefined {
    return undefined;
  }
}
