import type { ElementBase } from '../../elements/element-base';
import type { Graphic } from '../../layers/graphic';
import type { ILayer } from '../../layers/layer';
import { LayerType } from '../../layers/layer-type';
import { SelectTool, type SelectToolOptions } from './select-tool';

/** Selects elements, plot symbols among them. */
export class SelectElementTool extends SelectTool {
  constructor(options?: SelectToolOptions) {
    const { ElementLayer, CanvasLayer, ClusterLayer } = LayerType;
    super({ ...options, layerTypes: [ElementLayer, CanvasLayer, ClusterLayer] });
  }

  override onSelectGraphic(layer: ILayer, graphic: Graphic) {
    this.onSelectElement(layer, graphic.element as ElementBase);
  }

  override onUnSelectGraphic() {
    this.onUnSelectElement();
  }

  onSelectElement(_layer: ILayer, _element?: ElementBase) {}

  onUnSelectElement() {}
}

/** Clusters have no order of their own. */
type OrderedLayer = ILayer & {
  bringTop?(element: ElementBase): void;
  sendBottom?(element: ElementBase): void;
};

/** Puts an element above all others of its layer. */
export class BringElementTopTool extends SelectElementTool {
  override onSelectElement(layer: ILayer, element?: ElementBase) {
    if (element) (layer as OrderedLayer).bringTop?.(element);
  }
}

/** Puts an element below all others of its layer. */
export class SendElementBottomTool extends SelectElementTool {
  override onSelectElement(layer: ILayer, element?: ElementBase) {
    if (element) (layer as OrderedLayer).sendBottom?.(element);
  }
}
