import type { GFeature } from '../../features/entities/g-feature';
import type { FeatureLayer } from '../../layers/feature-layer';

/** A feature that is to be drawn or reshaped, while a view beside the map shows its values. */
export interface FeatureEdit {
  layer: FeatureLayer;
  entity: GFeature;
  /** A code of `GEntityPropertyTypes`. */
  dataType: number;
  sureCallback?(): void;
  cancelCallback?(): void;
}
