import { holds } from '../core/holds';
import { list, optional, own, record } from '../core/record';
import type { Color } from '../symbols/color';

export class LegendItem extends record({
  color: optional<string | Color>(),
  /** A page element that holds the picture. */
  svg: optional<HTMLElement>(),
  /** The picture's address. */
  image: optional<string | HTMLCanvasElement>(),
  /** Of the picture, in pixels; else it is as large as its file. */
  height: optional<number>(),
  content: optional<unknown>(),
}) {}

/** What a renderer says of itself beside the map. */
export class Legend extends holds(
  record({
    id: optional<string>(),
    items: own(list<LegendItem>),
    layerId: optional<string | number>(),
    name: optional<string>(),
  }),
  'items',
) {
  clear() {
    this.items.length = 0;
  }
}
