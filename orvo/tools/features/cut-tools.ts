import type { Element } from '../../elements/element';
import type { Envelope } from '../../geometry/envelope';
import type { ElementLayer } from '../../layers/element-layer';
import { DrawTool, type DrawToolOptions } from '../drawing/draw-tool';
import type { CommandContext, IShowView } from '../host';
import { keepSelected } from '../selected';
import { takes } from '../takes';

interface Options extends DrawToolOptions {
  /** Keeps what was drawn. */
  cutInputLayer?: ElementLayer;
}

/** Draws what is to be cut out; it stays on a layer, selected. */
class CutTool extends DrawTool {
  cutInputLayer: ElementLayer;
  selectionSet!: CommandContext['graphicSelectionSet'];

  constructor(options: Options = {}) {
    super(options);
    this.cutInputLayer = options.cutInputLayer!;
  }

  override onCreate(context: CommandContext) {
    super.onCreate(context);
    this.selectionSet = context.graphicSelectionSet;
  }

  override onEndDraw(element: Element) {
    keepSelected(element, this.cutInputLayer, this.selectionSet);
  }
}

/** Downloads what a service has of the drawn box. */
export class CutRasterLayerTool extends takes(CutTool, 'cutRasterLayerService') {
  override onEndDraw(element: Element) {
    super.onEndDraw(element);
    const ignore = () => {};
    this.cutRasterLayerService.cutRaster(element.geometry as Envelope, ignore, ignore);
  }
}

/** Hands the drawn area to a view. */
export class CutVectorLayerTool extends CutTool {
  showView: IShowView;

  constructor(options: Options & { showView?: IShowView } = {}) {
    super(options);
    this.showView = options.showView!;
  }

  override onEndDraw(element: Element) {
    super.onEndDraw(element);
    this.showView.activeView({ geometry: element.geometry });
  }
}
