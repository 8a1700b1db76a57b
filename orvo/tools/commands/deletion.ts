import type { ElementBase } from '../../elements/element-base';
import type { ElementLayer } from '../../layers/element-layer';
import type { Graphic } from '../../layers/graphic';
import type { ILayer } from '../../layers/layer';
import type { CommandContext } from '../host';

/** Only layers of elements have handles. */
type Editable = ILayer & { unSelectEdit?(graphic: Graphic): void };

/** Takes the handles off what is being edited. */
export function unselect(graphic: Graphic) {
  (graphic.layer as Editable).unSelectEdit?.(graphic);
}

/**
 * Takes an element off its layer, and its tooltip first.
 * @param whole the group that goes with it, or the element itself
 */
export function removeElement(
  element: ElementBase,
  whole: ElementBase,
  layer: ElementLayer,
  tooltips: CommandContext['tooltipWare'],
) {
  tooltips.remove(element.id);
  layer.remove(whole);
}
