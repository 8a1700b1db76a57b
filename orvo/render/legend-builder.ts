import { SdkObject } from '../core/sdk-object';
import type { Legend } from './legend';

/** Makes legends of layers; what one can't do, the next in the chain does. */
export class LegendBuilder extends SdkObject {
  builder?: LegendBuilder;

  setBuilder(builder?: LegendBuilder) {
    this.builder = builder;
  }

  build(key: unknown): Legend | undefined {
    return this.builder?.build(key);
  }
}
