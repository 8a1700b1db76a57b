/*
 * Both directions are stubs that ignore their argument and give undefined, so a class that extends
 * this has to override them.
 */
import { SdkObject } from '../core/sdk-object';
import type { FeatureSet } from '../features/feature-set';

/** Writes and reads features as GML 3. */
export class IGMLFormat extends SdkObject {
  constructor(_options?: object) {
    super();
  }

  toGML(_features: FeatureSet): string | undefined {
    return undefined;
  }

  fromGML(_source: string | Document): FeatureSet | undefined {
    return undefined;
  }
}
