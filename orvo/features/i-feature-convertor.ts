import { interfaceOf } from '../core/interface-of';

/** Turns features into those of a map engine and back. */
export class IFeatureConvertor extends interfaceOf(
  'toFeature',
  'toFeatures',
  'fromFeature',
  'fromFeatures',
) {}
