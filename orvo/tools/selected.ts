import type { ElementBase } from '../elements/element-base';
import type { ElementLayer } from '../layers/element-layer';
import { Graphic } from '../layers/graphic';
import type { GraphicSelectionSet } from '../layers/graphic-selection-set';

/** Empties the selection, and takes its look off what was selected on whichever layer. */
export function unselectAll(selection: GraphicSelectionSet) {
  for (const graphic of selection.graphiclist) graphic.layer?.unSelect(graphic);
  selection.clear();
}

/** What is selected on a layer. */
export const selectedOn = (
  selection: GraphicSelectionSet | undefined,
  layerId: string | number | undefined,
): Graphic[] =>
  selection?.graphiclist.filter(({ layer }) => layer && layer.getLayerId() === layerId) ?? [];

/** Puts an element that was drawn on a layer, where it stays, selected. */
export function keepSelected(
  element: ElementBase,
  layer: ElementLayer,
  selection: GraphicSelectionSet,
) {
  const graphic = new Graphic({ layer, element });
  layer.add(element);
  layer.select(graphic);
  selection.add(graphic);
}
