import { optional, record } from '../../core/record';
import type { Element } from '../../elements/element';
import type { Geometry } from '../../geometry/geometry';
import type { Point } from '../../geometry/point';
import type { ElementLayer } from '../../layers/element-layer';
import { DrawTool } from '../drawing/draw-tool';
import type { CommandContext } from '../host';
import { keepSelected, unselectAll } from '../selected';

/** What a view that looks around geometries works on. */
export const bufferLayers = {
  /** Keeps what the view looks around. */
  inputlayer: optional<ElementLayer>(),
  /** For what the view finds. */
  outputlayer: optional<ElementLayer>(),
};

interface Buffering {
  inputlayer?: ElementLayer;
  outputlayer?: ElementLayer;
  progress?: CommandContext['progress'];
}

/** During a request, and while one of the layers is hidden, there is no looking around. */
export function isBlocked({ inputlayer, outputlayer, progress }: Buffering): boolean {
  const isHidden = [inputlayer, outputlayer].some(layer => layer?.visible === false);
  return isHidden || !!progress?.status();
}

/** Draws a geometry for a view that looks around it. The derived tool has the view. */
export class BufferDrawing extends record(DrawTool, bufferLayers) {
  progress?: CommandContext['progress'];
  selectionSet!: CommandContext['graphicSelectionSet'];
  drawGeometry?: Geometry | null;

  override isEnabled(): boolean {
    return isBlocked(this);
  }

  override onCreate(context: CommandContext) {
    super.onCreate(context);
    this.selectionSet = context.graphicSelectionSet;
    this.progress = context.progress;
  }

  override deactivate() {
    super.deactivate();
    this.hideView();
    this.cancelSelected();
  }

  /** Before all else: a point is finished by the very press that begins it. */
  override beginDraw(point: Point) {
    this.cancelSelected();
    super.beginDraw(point);
  }

  override onEndDraw(element: Element) {
    this.drawGeometry = element.geometry;
    // First: this tool hides its view and empties the selection when another takes its place.
    this.activeCommand('SelectBufferElement');
    this.openView();
    keepSelected(element, this.inputlayer!, this.selectionSet);
  }

  cancelSelected() {
    if (this.inputlayer) unselectAll(this.selectionSet);
  }

  openView() {}

  hideView() {}
}
