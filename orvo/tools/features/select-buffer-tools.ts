import { SpatialRel } from '../../analysis/spatial-rel';
import type { Element } from '../../elements/element';
import type { ElementBase } from '../../elements/element-base';
import type { Graphic } from '../../layers/graphic';
import type { ILayer } from '../../layers/layer';
import { SelectElementTool } from '../selection/select-element-tools';
import { SelectFeatureTool } from '../selection/select-feature-tools';
import { looksAround } from './looks-around';

// Only the older build publishes these.

/** Selects an element for the host's view that looks around it. */
export class SelectBufferElementTool extends looksAround(SelectElementTool) {
  override onSelectElement(_layer: ILayer, element?: ElementBase) {
    this.spatialFilter.geometry = (element as Element).geometry;
    this.openView();
  }

  override onUnSelectElement() {
    this.hideView();
  }
}

/** Selects a feature for the same view, which then asks by the relation "contains". */
export class SelectBufferFeatureTool extends looksAround(SelectFeatureTool) {
  constructor(options?: ConstructorParameters<typeof SelectBufferElementTool>[0]) {
    super(options);
    this.spatialFilter.spatialRel = SpatialRel.Contains;
  }

  override onSelectFeature(_layer: ILayer, feature: Graphic['feature']) {
    this.spatialFilter.geometry = feature?.geometry;
    this.openView();
  }

  override onUnSelectFeature() {
    this.hideView();
  }
}
