import { optional, record } from '../../core/record';
import type { ElementBase } from '../../elements/element-base';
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

/** Deletes the elements that are selected on a layer, with their tooltips; a group goes as a whole. */
export class DeleteElementCommand extends takes(DeleteGraphicCommand, 'tooltipWare') {
  override onDeleteGraphic(layer: ILayer, graphic: Graphic) {
    const element = graphic.element as ElementBase;
    const holder = layer as ElementLayer;
    // Layers of a host's own kind may not know of groups.
    const whole = holder.entryOf?.(element) ?? element;
    removeElement(element, whole, holder, this.tooltipWare);
    this.onDeleteElement(layer, whole);
  }

  onDeleteElement(_layer: ILayer, _element: ElementBase) {}
}
