/*
 * Builds select tools that deal in features where the base tool deals in graphics. A press runs
 * through the base tool's hit test, and the feature is unwrapped from the graphic for the hooks
 * that subclasses override; calls from outside wrap a feature the other way.
 */
import { Graphic } from '../../layers/graphic';
import type { ILayer } from '../../layers/layer';
import { LayerType } from '../../layers/layer-type';
import { SelectTool, type SelectToolOptions } from './select-tool';

type Feature = NonNullable<Graphic['feature']>;

/* @__NO_SIDE_EFFECTS__ */
function selectsFeatures(layerType: number) {
  return class extends SelectTool {
    constructor(options?: SelectToolOptions) {
      // Stands after the spread, so the fixed kind wins over `layerTypes` in the options.
      super({ ...options, layerTypes: [layerType] });
    }

    selectFeature(layer: ILayer, feature: Feature) {
      this.selectGraphic(layer, new Graphic({ feature }));
    }

    unSelectFeature(layer: ILayer, feature: Feature) {
      // Looks for the graphic that was selected with this very feature object, since a new wrapper
      // would be a different object from the one in the selection.
      const selected = this.selectionSet.graphiclist.find(graphic => graphic.feature === feature);
      this.unSelectGraphic(layer, selected ?? new Graphic({ feature }));
    }

    override onSelectGraphic(layer: ILayer, graphic: Graphic) {
      this.onSelectFeature(layer, graphic.feature);
    }

    override onUnSelectGraphic() {
      this.onUnSelectFeature();
    }

    onSelectFeature(_layer: ILayer, _feature?: Feature) {}

    onUnSelectFeature() {}
  };
}

/** Selects features of feature layers. */
export class SelectFeatureTool extends selectsFeatures(LayerType.FeatureLayer) {}

/** Selects what vector tiles draw. */
export class SelectRenderFeatureTool extends selectsFeatures(LayerType.VectorTileLayer) {}
