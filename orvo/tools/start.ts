import type { ElementBase } from '../elements/element-base';
import type { ElementLayer } from '../layers/element-layer';
import { Graphic } from '../layers/graphic';
import type { SdkMap } from '../map/map';

/**
 * Marks the first vertex of a drawing that a finger has begun: there is no line yet, and no pointer that
 * shows the place.
 * @returns what takes the mark away
 */
export function showStart(map: SdkMap, layer: ElementLayer, element: ElementBase) {
  if (!map.isTouched) return undefined;
  const graphic = new Graphic({ layer, element });
  layer.selectEdit(graphic);
  return () => layer.unSelectEdit(graphic);
}
