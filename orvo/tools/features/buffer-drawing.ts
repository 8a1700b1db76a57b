import { optional, record } from '../../core/record';
import type { Element } from '../../elements/element';
import type { Geometry } from '../../geometry/geometry';
import type { Point } from '../../geometry/point';
import type { ElementLayer } from '../../layers/element-layer';
import { DrawTool } from '../drawing/draw-tool';
import type { CommandContext } from '../host';
import { keepSelected, unselectAll } from '../selected';
import { takes } from '../takes';

/** What a view works on that looks around geometries. */
export interface BufferLayers {
  /** Keeps what the view looks around. */
  inputlayer?: ElementLayer;
  /** For what the view finds. */
  outputlayer?: ElementLayer;
}

export const layerFields = {
  inputlayer: optional<ElementLayer>(),
  outputlayer: optional<ElementLayer>(),
};

type Buffering = BufferLayers & { progress?: CommandContext['progress'] };

/** Nothing is looked around during a request, nor while one of the layers is hidden. */
export function isBlocked({ inputlayer, outputlayer, progress }: Buffering): boolean {
  const isHidden = [inputlayer, outputlayer].some(layer => layer?.visible === false);
  return isHidden || !!progress?.status();
}

/** Draws a geometry for a view that looks around it. The derived tool has the view. */
export class BufferDrawing extends record(takes(DrawTool, 'progress'), layerFields) {
  selectionSet!: CommandContext['graphicSelectionSet'];
  drawGeometry?: Geometry | null;

  override isEnabled(): boolean {
    return isBlocked(this);
  }

  override onCreate(context: CommandContext) {
    super.onCreate(context);
    this.selectionSet = context.graphicSelectionSet;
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
