import type { Graphic } from '../../layers/graphic';
import type { GraphicSelectionSet } from '../../layers/graphic-selection-set';
import type { ILayer } from '../../layers/layer';
import type { Pointer } from '../../map/i-map';
import type { CommandContext } from '../host';
import { unselectAll } from '../selected';
import { takes } from '../takes';
import { Tool, type ToolOptions } from '../tool';

export interface SelectToolOptions extends ToolOptions {
  /** Codes of `LayerType`: what lies on layers of these kinds can be selected. */
  layerTypes?: number[];
}

/**
 * Selects what is pressed. Of several layers the one wins that came onto the map first, whatever lies
 * above it.
 */
export class SelectTool extends takes(Tool, 'map') {
  layerTypes: number[];
  /** Shared by all commands. */
  selectionSet!: GraphicSelectionSet;
  /** Where to select, once the tool was run with a list; else on all layers of its kinds. */
  layers: ILayer[] = [];

  constructor(options: SelectToolOptions = {}) {
    super(options);
    this.layerTypes = options.layerTypes ?? [];
  }

  override deactivate() {
    super.deactivate();
    this.cancelSelected();
    this.onUnSelectGraphic();
  }

  override onCreate(context: CommandContext) {
    super.onCreate(context);
    this.selectionSet = context.graphicSelectionSet;
  }

  /** @param layers names or ids; the first list holds for good */
  override onClick(layers?: unknown) {
    super.onClick(layers);
    if (!Array.isArray(layers) || this.layers.length) return;
    this.layers = layers.flatMap(layer => this.map.findLayer(layer) ?? []);
  }

  override onMouseDown(...[, , x, y]: Pointer) {
    if (!this.canContinue(this.selectionSet)) this.cancelSelected();
    this.select(x, y);
  }

  drags(): boolean {
    return false;
  }

  /** Whether the next press adds to the selection. */
  canContinue(_selection: GraphicSelectionSet): boolean {
    return false;
  }

  selectGraphic(layer: ILayer, graphic: Graphic) {
    graphic.layer = layer;
    layer.select(graphic);
    this.selectionSet.add(graphic);
  }

  unSelectGraphic(layer: ILayer, graphic: Graphic) {
    layer.unSelect(graphic);
    this.selectionSet.remove(graphic);
  }

  cancelSelected() {
    unselectAll(this.selectionSet);
  }

  /** The layers of the tool's kinds. */
  getLayers(): ILayer[] {
    return this.map.getLayers().filter(layer => this.contains(layer.getLayerType()));
  }

  select(x: number, y: number): boolean {
    return this.selectLayers(this.layers.length ? this.layers : this.getLayers(), x, y);
  }

  /** @returns whether something is there */
  selectLayers(layers: ILayer[], x: number, y: number): boolean {
    const found = this.getSelectedGraphic(layers, x, y);
    if (found) this.onSelectGraphic(found.layer, found.graphic);
    else this.onUnSelectGraphic();
    return !!found;
  }

  getSelectedGraphic(layers: ILayer[], x: number, y: number) {
    for (const layer of layers) {
      const graphic = layer.hitTest(x, y);
      if (!graphic) continue;
      this.selectGraphic(layer, graphic);
      return { layer, graphic };
    }
    return undefined;
  }

  contains(layerType?: number): boolean {
    return this.layerTypes.includes(layerType!);
  }

  onSelectGraphic(_layer: ILayer, _graphic: Graphic) {}

  /** A press has met nothing, or the tool is over. */
  onUnSelectGraphic() {}
}
