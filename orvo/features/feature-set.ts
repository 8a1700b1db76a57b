import { SdkObject } from '../core/sdk-object';
import { typeTag } from '../core/type-tag';
import { removeItem } from '../geometry/point-list';
import { Feature } from './feature';
import type { Fields } from './fields';
import { dropGaps } from './row';

const $type = typeTag('FeatureSet');

/** Features that share one field list. */
export class FeatureSet extends SdkObject {
  $type: string;
  features: Feature[];
  fields?: Fields | null;

  constructor(fields?: Fields) {
    super();
    this.$type = $type;
    this.features = [];
    this.fields = fields;
  }

  /** A feature of empty values, which is not in the set yet. */
  createFeature(): Feature {
    return new Feature(this.fields ?? undefined);
  }

  add(feature: Feature) {
    this.features.push(feature);
  }

  remove(feature: Feature) {
    removeItem(this.features, feature);
  }

  getCount(): number {
    return this.features.length;
  }

  getFeature(index: number): Feature | undefined {
    return this.features[index];
  }

  /** The list itself: changes to it change the set. */
  getFeatures(): Feature[] {
    return this.features;
  }

  /** Hands the set's fields to features that arrived without them. */
  reset() {
    dropGaps(this.features);
    for (const feature of this.features) feature.fields = this.fields;
  }
}
