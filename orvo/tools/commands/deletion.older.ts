import type { ElementBase } from '../../elements/element-base';
import { wholeOf } from '../../elements/kinds';
import type { ElementLayer } from '../../layers/element-layer';
import type { Graphic } from '../../layers/graphic';
import type { CommandContext } from '../host';

/** Handles go with the element itself. */
export function unselect(graphic: Graphic) {
  graphic.layer!.unSelect(graphic);
}

/** Takes an element off its layer with the group that holds it, and then its tooltip. */
export function removeElement(
  element: ElementBase,
  layer: ElementLayer,
  tooltips: CommandContext['tooltipWare'],
) {
  layer.remove(wholeOf(element));
  tooltips.remove(element.id);
}
