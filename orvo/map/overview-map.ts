import EngineOverviewMap, { type Options } from 'ol/control/OverviewMap';
import { SdkObject } from '../core/sdk-object';

/** A small map that shows where the map is: a control for `addControl`, with the engine's own options. */
export class OverviewMap extends SdkObject {
  constructor(options: Options = {}) {
    super(options);
    // biome-ignore lint/correctness/noConstructorReturn: the engine only takes controls of its own.
    return new EngineOverviewMap(options) as never;
  }
}
