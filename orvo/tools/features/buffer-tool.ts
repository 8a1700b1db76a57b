import { optional, record } from '../../core/record';
import type { IShowView } from '../host';
import { BufferDrawing } from './buffer-drawing';

/** Draws a geometry for a view that looks around it. */
export class BufferTool extends record(BufferDrawing, { showView: optional<IShowView>() }) {
  override openView() {
    const { drawGeometry: geometry, inputlayer, outputlayer } = this;
    this.showView!.activeView({ geometry, bufferLayers: { inputlayer, outputlayer } });
  }

  override hideView() {
    this.showView!.displayView(false);
  }
}
