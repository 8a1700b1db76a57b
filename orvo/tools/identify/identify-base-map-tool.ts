import type { ILayer } from '../../layers/layer';
import type { FeatureInfoResult } from '../../web/tiles/feature-info';
import type { CommandContext, IShowView } from '../host';
import { type AskOnceOptions, AskOnceTool } from './ask-once';

interface Options extends AskOnceOptions {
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
export class IdentifyBaseMapTool extends AskOnceTool<FeatureInfoResult> {
  layers: string;
  featureCount: number;
  srs: string;
  format: string;
  showView: IShowView;
  identifyService!: CommandContext['WMSService'];
  protected readonly complaint = '调用要素识别服务异常';

  constructor(options: Options = {}) {
    super(options);
    this.layers = options.layers!;
    this.featureCount = options.featureCount!;
    this.srs = options.srs!;
    this.format = options.format!;
    this.showView = options.showView!;
  }

  override onCreate(context: CommandContext) {
    super.onCreate(context);
    this.identifyService = context.WMSService;
  }

  protected ask(x: number, y: number) {
    const { map, layers } = this;
    const [width, height] = map.getViewSize() as [number, number];
    return this.identifyService.getFeatureInfo(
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
    );
  }

  protected show(featureInfoResult: FeatureInfoResult, layer?: ILayer) {
    this.showView.activeView({ layer, featureInfoResult, selectionSet: this.selectionSet });
  }
}
