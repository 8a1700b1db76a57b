import * as differences from '../../core/differences';
import type { Element } from '../../elements/element';
import type { ElementLayer } from '../../layers/element-layer';
import { Tooltip } from '../../map/widgets/records';
import { contentOf, type Description } from '../description';
import { DrawTool, type DrawToolOptions } from '../drawing/draw-tool';
import type { CommandContext } from '../host';
import { anchorOf, describeShape, shapeOf } from './describe-shape';
import { type MeasuringService, measuringService } from './host-services';

const titles = { point: '坐标测量', line: '长度测量', area: '面积测量' };

const style = { decimals: differences.measuredDecimals, axes: ['X', 'Y'] as [string, string] };

/** Measures what is drawn. It stays on a layer until its tooltip is closed. */
export class MeasureTool extends DrawTool {
  layer: ElementLayer;
  WTMSService!: MeasuringService;
  tooltipWare!: CommandContext['tooltipWare'];

  /** @param options `layer` keeps what was measured */
  constructor(options: DrawToolOptions & { layer?: ElementLayer } = {}) {
    super({ ...options, canContinue: false });
    this.layer = options.layer!;
  }

  /** Not available while the layer is hidden. */
  override isEnabled(): boolean {
    return this.layer?.visible === false;
  }

  override onCreate(context: CommandContext) {
    super.onCreate(context);
    this.tooltipWare = context.tooltipWare;
    this.WTMSService = measuringService(context);
  }

  override onEndDraw(element: Element) {
    this.layer.add(element);
    describeShape(element.geometry, this.WTMSService, style, measures => {
      // The layer may have been emptied while the service was measuring.
      if (this.layer.contains(element.id)) this.show(element, measures);
    });
    this.activeCommand(differences.selectMeasureLayer, [this.layer.getLayerId()]);
  }

  show(element: Element, measures: Description) {
    const { id, geometry } = element;
    const tooltip = new Tooltip({
      id,
      title: titles[shapeOf(geometry)!],
      anchor: anchorOf(geometry!),
      content: contentOf(measures, ':'),
      layerId: this.layer.getLayerId(),
      offset: [0, 0],
      autoPan: true,
      onClose: () => this.layer.remove(element),
    });
    this.tooltipWare.add(tooltip, false);
  }
}
