import type { Element } from '../../elements/element';
import type { Geometry } from '../../geometry/geometry';
import type { Point } from '../../geometry/point';
import type { ElementLayer } from '../../layers/element-layer';
import { DrawTool, type DrawToolOptions } from '../drawing/draw-tool';
import type { CommandContext, IShowView } from '../host';
import { keepSelected, unselectAll } from '../selected';

interface Options extends DrawToolOptions {
  /** Keeps what was drawn. */
  inputlayer?: ElementLayer;
  /** For what the view finds. */
  outputlayer?: ElementLayer;
  /** Asks for what lies around the drawn geometry. */
  showView?: IShowView;
}

/** Draws a geometry for a view that looks around it. */
export class BufferTool extends DrawTool {
  inputlayer?: ElementLayer;
  outputlayer?: ElementLayer;
  progress?: CommandContext['progress'];
  selectionSet!: CommandContext['graphicSelectionSet'];
  drawGeometry?: Geometry | null;
  showView: IShowView;

  constructor(options: Options = {}) {
    super(options);
    this.inputlayer = options.inputlayer;
    this.outputlayer = options.outputlayer;
    this.showView = options.showView!;
  }

  /** Not available during a request, nor while one of the layers is hidden. */
  override isEnabled(): boolean {
    const isHidden = [this.inputlayer, this.outputlayer].some(layer => layer?.visible === false);
    return isHidden || !!this.progress?.status();
  }

  override onCreate(context: CommandContext) {
    super.onCreate(context);
    this.selectionSet = context.graphicSelectionSet;
    this.progress = context.progress;
  }

  override deactivate() {
    super.deactivate();
    this.showView.displayView(false);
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
    const { inputlayer, outputlayer } = this;
    this.showView.activeView({
      geometry: this.drawGeometry,
      bufferLayers: { inputlayer, outputlayer },
    });
    keepSelected(element, inputlayer!, this.selectionSet);
  }

  cancelSelected() {
    if (this.inputlayer) unselectAll(this.selectionSet);
  }
}
