import * as differences from '../../core/differences';
import { optional, record } from '../../core/record';
import type { ILayer } from '../../layers/layer';
import { Command } from '../command';
import { confirmed } from '../confirmed';
import type { CommandContext } from '../host';
import { selectedOn, unselectAll } from '../selected';
import { takes } from '../takes';

type Countable = ILayer & { getCount?(): number };

/** Empties layers, with their tooltips and the selection. */
export class ClearLayersCommand extends record(
  takes(Command, 'map', 'tooltipWare', 'graphicSelectionSet'),
  {
    /** By id or name; without them, all layers of the map are emptied. */
    layerIds: optional<(string | number)[]>(),
  },
) {
  /** Not available while the layers that it names are empty. */
  override isEnabled(): boolean {
    if (!this.map) return false;
    if (!this.layerIds) return differences.clearAllIsGrey;
    return !this.getLayers().some(layer => (layer as Countable).getCount?.());
  }

  /** @param question what the user has to agree to first */
  override onClick(question?: unknown) {
    const layers = this.getLayers();
    confirmed(this, question, () => {
      this.onClear(layers);
      this.clearLayer(layers, this.tooltipWare);
      this.map.tool?.onClearLayers?.(layers);
      unselectAll(this.graphicSelectionSet);
      this.notify();
    });
  }

  /** For commands that have more to clear; it comes first. */
  onClear(_layers: ILayer[]) {}

  getLayers(): ILayer[] {
    return this.layerIds?.flatMap(id => this.map.findLayer(id) ?? []) ?? this.map.getLayers();
  }

  clearLayer(layers: ILayer[], tooltips: CommandContext['tooltipWare']) {
    for (const layer of layers) {
      const id = layer.getLayerId();
      for (const graphic of this.findLayerGrahpic(id)) layer.unSelect(graphic);
      layer.clear();
      tooltips.remove(id);
    }
  }

  /** What is selected on a layer. */
  findLayerGrahpic(layerId?: string | number) {
    return selectedOn(this.graphicSelectionSet, layerId);
  }
}
