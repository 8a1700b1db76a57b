/*
 * Takes the selected mark and the handles off a feature. A plain element is also dressed again in
 * its own symbol, but a group just loses mark and handles, and its members aren't visited.
 */
import { SdkObject } from '../../core/sdk-object';
import type { CompositeElement } from '../../elements/composite-element';
import type { Element } from '../../elements/element';
import type { ElementBase } from '../../elements/element-base';
import { isGroup, isPlain } from '../../elements/kinds';
import { type Canvas, type Convertors, type DrawnFeature, dress, zIndexOf } from './drawn-feature';
import { removeHandles } from './handles';

/** Ends the editing of an element. */
export class UnselectEditElement extends SdkObject {
  canvas: Canvas;
  symbolconvertor: Convertors['symbolConvertor'];

  constructor(options: Pick<Convertors, 'symbolConvertor'> & { canvas: Canvas }) {
    super(options);
    this.canvas = options.canvas;
    this.symbolconvertor = options.symbolConvertor;
  }

  unSelect(item?: ElementBase | null) {
    if (isPlain(item)) this.unSelectElement(item);
    else if (isGroup(item)) this.unSelectElements(item);
  }

  /** One that was edited goes back to the place in the drawing order that its symbol has. */
  unSelectElement(element: Element) {
    const feature = this.canvas.lookup(element);
    if (!feature) return;
    // Has to be read before the mark is reset below. A feature that was selected passes no place,
    // so the symbol decides; one that wasn't keeps the place it has, for instance after being
    // brought to the top.
    const zIndex = feature.selected ? undefined : zIndexOf(feature);
    feature.selected = false;
    dress(feature, element.symbol, this.symbolconvertor, zIndex);
    this.clearSelect(feature);
  }

  /**
   * Nothing is dressed here, since the members carry the symbols.
   */
  unSelectElements(group: CompositeElement) {
    const feature = this.canvas.lookup(group);
    if (!feature) return;
    feature.selected = false;
    this.clearSelect(feature);
  }

  clearSelect(feature: DrawnFeature) {
    removeHandles(this.canvas, feature);
  }
}
