/*
 * Walks down from an element or group to the features that draw it, ends their selected state and
 * handles, and takes them out of the source. An element without a feature is passed over.
 */
import { SdkObject } from '../../core/sdk-object';
import type { CompositeElement } from '../../elements/composite-element';
import type { ElementBase } from '../../elements/element-base';
import { isGroup } from '../../elements/kinds';
import type { Canvas, DrawnSource } from './drawn-feature';
import { removeHandles } from './handles';

/** Takes the features of elements off the map. */
export class RemoveElement extends SdkObject {
  canvas: Canvas;
  source: DrawnSource;

  constructor(options: { canvas: Canvas; source: DrawnSource }) {
    super(options);
    this.canvas = options.canvas;
    this.source = options.source;
  }

  remove(item?: ElementBase | null) {
    if (isGroup(item)) this.removeElements(item);
    else if (item) this.removeElement(item);
  }

  removeElements(group: CompositeElement) {
    // The list kept on the group's feature goes before the group's own, so a member that has since
    // left the group is still taken off. It has to be read before the group's feature goes.
    const { Members: members = group.elements } = this.canvas.lookup(group) ?? {};
    for (const member of members) this.remove(member);
    this.removeElement(group);
  }

  /** Leaves the members of a group where they are. */
  removeElement(item: ElementBase) {
    const feature = this.canvas.lookup(item);
    if (!feature) return;
    feature.selected = false;
    removeHandles(this.canvas, feature);
    this.source.removeFeature(feature);
  }
}
