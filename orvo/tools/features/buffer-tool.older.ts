import type { Element } from '../../elements/element';
import { BufferDrawing } from './buffer-drawing';
import { looksAround } from './looks-around';

/** Draws a geometry for the host's view that looks around it. */
export class BufferTool extends looksAround(BufferDrawing) {
  override onEndDraw(element: Element) {
    this.spatialFilter.geometry = element.geometry;
    super.onEndDraw(element);
  }
}
