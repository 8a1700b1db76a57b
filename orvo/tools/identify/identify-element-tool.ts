import type { Element } from '../../elements/element';
import type { ILayer } from '../../layers/layer';
import type { Description } from '../description';
import { SelectElementTool } from '../selection/select-element-tools';
import { anchorOf, describeShape, usual } from './describe-shape';
import { identifies } from './identifies';

/** Tells of an element: its size or place, and what it is called. */
export class IdentifyElementTool extends identifies(SelectElementTool, 'element') {
  override onSelectElement(layer: ILayer, element?: Element) {
    const { geometry, id, name, kind } = element ?? {};
    describeShape(geometry, this.measureService, usual, shape => {
      const place = { title: '元素识别', anchor: anchorOf(geometry!), id };
      const names: Description = [
        ['id', id],
        ['name', name],
        ['kind', kind],
      ];
      this.location(layer, place, [...shape, ...names]);
    });
  }
}
