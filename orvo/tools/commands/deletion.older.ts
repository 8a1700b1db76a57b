import type { ElementBase } from '../../elements/element-base';
import type { ElementLayer } from '../../layers/element-layer';
import type { Graphic } from '../../layers/graphic';
import type { CommandContext } from '../host';

/** Handles go with the element itself. */
export function unselect(graphic: Graphic) {
  graphic.layer!.unSelect(graphic);
}

/**
 * Takes an element off its layer, and then its tooltip.
 * @param whole the group that goes with it, or the element itself
 */
export function removeElement(
  element: ElementBase,
  whole: ElementBase,
  layer: ElementLayer,
  tooltips: CommandContext['tooltipWare'],
) {
  layer.remove(whole);
  tooltips.remove(element.id);
}
