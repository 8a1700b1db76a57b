import { SdkObject } from '../../core/sdk-object';
import type { ElementBase } from '../../elements/element-base';
import { isPlain } from '../../elements/kinds';
import { type Canvas, type Convertors, type DrawnFeature, dress } from './drawn-feature';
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

  /** The element goes back to the place in the drawing order that its symbol has. */
  unSelect(element?: ElementBase | null) {
    const feature = element && this.canvas.lookup(element);
    if (!feature) return;
    feature.selected = false;
    if (isPlain(element)) dress(feature, element.symbol, this.symbolconvertor);
    this.clearSelect(feature);
  }

  clearSelect(feature: DrawnFeature) {
    removeHandles(this.canvas, feature);
  }
}
