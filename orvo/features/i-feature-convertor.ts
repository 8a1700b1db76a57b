import type EngineFeature from 'ol/Feature';
import { SdkObject } from '../core/sdk-object';
import type { Feature } from './feature';
import type { FeatureSet } from './feature-set';

/** Turns features into those of a map engine and back. */
export class IFeatureConvertor extends SdkObject {
  toFeature(_feature: Feature): EngineFeature | undefined {
    return undefined;
  }

  toFeatures(_features: FeatureSet): EngineFeature[] | undefined {
    return undefined;
  }

  fromFeature(_feature: EngineFeature): Feature | undefined {
    return undefined;
  }

  fromFeatures(_features: EngineFeature[]): FeatureSet | undefined {
    return undefined;
  }
}
