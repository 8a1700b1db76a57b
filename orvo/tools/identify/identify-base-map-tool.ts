import type { GraphicSelectionSet } from '../../layers/graphic-selection-set';
import type { Pointer } from '../../map/i-map';
import type { CommandContext, IShowView } from '../host';
import { unselectAll } from '../selected';
import { Tool, type ToolOptions } from '../tool';
import { withProgress } from '../with-progress';

interface Options extends ToolOptions {
  /** The layer that the view is told of. */
  layerId?: string | number;
  /** As the service names them. */
  layers?: string;
  /** So many features at most. */
  featureCount?: number;
  /** Such as "EPSG:3857". */
  srs?: string;
  /** Of the pictures that the service draws. */
  format?: string;
  /** Shows what was found. */
  showView?: IShowView;
}

/** Asks the map's server, once, what lies under the pointer. */
export class IdentifyBaseMapTool extends Tool {
  layerId?: string | number;
  layers: string;
  featureCount: number;
  srs: string;
  format: string;
  showView: IShowView;
  map!: CommandContext['map'];
  selectionSet?: GraphicSelectionSet;
  identifyService!: CommandContext['WMSService'];
  progress!: CommandContext['progress'];
  promptbox!: CommandContext['promptbox'];

  constructor(options: Options = {}) {
    super(options);
    this.layerId = options.layerId;
    this.layers = options.layers!;
    this.featureCount = options.featureCount!;
    this.srs = options.srs!;
    this.format = options.format!;
    this.showView = options.showView!;
  }

  override onCreate(context: CommandContext) {
    super.onCreate(context);
    this.map = context.map;
    this.selectionSet = context.graphicSelectionSet;
    this.identifyService = context.WMSService;
    this.progress = context.progress;
    this.promptbox = context.promptbox;
  }

  override onMouseDown(...[, , x, y]: Pointer) {
    this.cancelSelected();
    const { map, layers, selectionSet } = this;
    const layer = this.layerId === undefined ? undefined : map.findLayer(this.layerId);
    const [width, height] = map.getViewSize() as [number, number];
    withProgress(
      this,
      () =>
        this.identifyService.getFeatureInfo(
          layers,
          [layers],
          this.featureCount,
          map.getExtent(),
          width,
          height,
          x,
          y,
          this.srs,
          this.format,
        ),
      '调用要素识别服务异常',
      featureInfoResult => this.showView.activeView({ layer, featureInfoResult, selectionSet }),
    );
    this.activeCommand('NoopTool');
  }

  cancelSelected() {
    if (this.selectionSet) unselectAll(this.selectionSet);
  }
}
