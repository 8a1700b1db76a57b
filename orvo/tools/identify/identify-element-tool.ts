/*
 * Builds the tooltip for a selected element. Selection goes to the inherited `identify`, which
 * measures a line or an area first and then calls `elementDes`; that adds the names to the size
 * lines, and `location` shows them.
 */
import type { Element } from '../../elements/element';
import type { ILayer } from '../../layers/layer';
import type { Description } from '../description';
import { SelectElementTool } from '../selection/select-element-tools';
import { anchorOf } from './shapes';
import { tellsSize } from './tells-size';

/** Tells of an element: its size or place, and what it is called. */
export class IdentifyElementTool extends tellsSize(SelectElementTool, 'element') {
  override onSelectElement(layer: ILayer, element?: Element) {
    this.identify(layer, element, false);
  }

  elementDes(layer: ILayer, element: Element, named: boolean, measures: string[]) {
    const { id, name, kind } = element;
    this.location(layer, element, named, [
      ...this.shapeDes(layer, element, named, measures),
      ['id', id],
      ['name', name],
      ['kind', kind],
    ]);
  }

  /** Shows what there is to tell. */
  location(layer: ILayer, element: Element, named: boolean, lines: Description) {
    const { id, geometry } = element;
    // Needs a geometry. Coming through `identify` there is one, since an element without a known
    // shape is never described.
    const place = { title: '元素识别', anchor: anchorOf(geometry!), id };
    this.showTip(layer, place, lines, named, element);
  }
}
