import { optional, record } from '../../core/record';
import type { ElementBase } from '../../elements/element-base';
import { groupOf, isPlot } from '../../elements/kinds';
import type { ElementLayer } from '../../layers/element-layer';
import type { Graphic } from '../../layers/graphic';
import type { ILayer } from '../../layers/layer';
import { Command } from '../command';
import { confirmed } from '../confirmed';
import { selectedOn, unselectAll } from '../selected';
import { takes } from '../takes';
import { removeElement, unselect } from './deletion';

/** Deletes what is selected on a layer; what that means, the derived commands know. */
export class DeleteGraphicCommand extends record(takes(Command, 'graphicSelectionSet'), {
  layer: optional<ILayer>(),
}) {
  /** Not available while nothing is selected on the layer. */
  override isEnabled(): boolean {
    return !this.findLayerGrahpic().length;
  }

  /** @param question what the user has to agree to first */
  override onClick(question?: unknown) {
    confirmed(this, question, () => {
      this.cancelSelected();
      this.deleteSelected();
      unselectAll(this.graphicSelectionSet);
    });
  }

  /** What is selected on the layer. */
  findLayerGrahpic(): Graphic[] {
    return selectedOn(this.graphicSelectionSet, this.layer?.getLayerId());
  }

  cancelSelected() {
    for (const graphic of this.findLayerGrahpic()) unselect(graphic);
  }

  deleteSelected() {
    for (const graphic of this.findLayerGrahpic()) {
      if (graphic.layer) this.onDeleteGraphic(graphic.layer, graphic);
      this.graphicSelectionSet.remove(graphic);
    }
    this.notify();
  }

  onDeleteGraphic(_layer: ILayer, _graphic: Graphic) {}
}

/**
 * Takes a plot symbol out of its group, of which the rest stays.
 * @param entry what the layer lists of it
 * @returns what goes: the symbol, with the groups that hold nothing else
 */
function leaveGroup(symbol: ElementBase, entry: ElementBase, layer: ElementLayer): ElementBase {
  if (symbol === entry) return symbol;
  const group = groupOf(symbol)!;
  if (group.getCount() === 1) return leaveGroup(group, entry, layer);
  // Hidden first, it can come back to its place in the drawing order.
  layer.showElement(symbol, false);
  group.remove(symbol);
  layer.update(group);
  return symbol;
}

/**
 * Deletes the elements that are selected on a layer, with their tooltips. A group goes as a whole; but a
 * plot symbol, which its tool marks alone, goes alone.
 */
export class DeleteElementCommand extends takes(DeleteGraphicCommand, 'tooltipWare') {
  override onDeleteGraphic(layer: ILayer, graphic: Graphic) {
    const element = graphic.element as ElementBase;
    const holder = layer as ElementLayer;
    // Layers of a host's own kind may not know of groups.
    const entry = holder.entryOf?.(element) ?? element;
    // It may have gone with another part of its group: an undo would bring it back twice.
    const hasGone = holder.lists?.(entry) === false;
    const whole = isPlot(element) ? leaveGroup(element, entry, holder) : entry;
    removeElement(element, whole, holder, this.tooltipWare);
    if (!hasGone) this.onDeleteElement(layer, whole);
  }

  onDeleteElement(_layer: ILayer, _element: ElementBase) {}
}
