import { lastBase } from '../../core/mix';
import type { Class } from '../../core/sdk-object';
import { Graphic } from '../../layers/graphic';
import type { ILayer } from '../../layers/layer';
import { Tooltip } from '../../map/widgets/records';
import { contentOf, type Description } from '../description';
import type { CommandContext } from '../host';
import type { SelectTool } from '../selection/select-tool';
import {
  leaveTooltips,
  type MeasuringService,
  measuringService,
  showTooltip,
} from './host-services';

type Place = Pick<Tooltip, 'id' | 'title' | 'anchor'>;

/** What tools share that tell of what they select. */
export interface Identifying {
  measureService: MeasuringService;
  /** Shows a tooltip. Earlier ones stay; closing any of them empties the selection. */
  location(layer: ILayer, place: Partial<Place>, description: Description): void;
}

/** @param link the member under which graphics hold what the tool selects */
/* @__NO_SIDE_EFFECTS__ */
export function identifies<Base extends Class<SelectTool>>(
  Base: Base,
  link: 'element' | 'feature',
): new (
  ...options: ConstructorParameters<Base>
) => InstanceType<Base> & Identifying {
  class Identifies extends (Base as Class<SelectTool>) implements Identifying {
    static readonly [lastBase] = Base;
    tooltipWare!: CommandContext['tooltipWare'];
    measureService!: MeasuringService;
    locationService!: CommandContext['locationService'];
    /** What the host has named, while it is told of. */
    named?: object;
    /** Of what was told of last. */
    lastLayer?: ILayer;
    lastTip?: Tooltip;

    override onCreate(context: CommandContext) {
      super.onCreate(context);
      this.tooltipWare = context.tooltipWare;
      this.measureService = measuringService(context);
      this.locationService = context.locationService;
    }

    /** @param arg may name something on a layer: it is told of as if it had been pressed */
    override onClick(arg?: { layer?: ILayer; feature?: object }) {
      super.onClick(arg);
      if (!arg) return;
      this.cancelSelected();
      const { layer, feature } = arg;
      if (!layer || !feature) return;
      const graphic = new Graphic({ [link]: feature });
      this.selectGraphic(layer, graphic);
      this.named = feature;
      this.onSelectGraphic(layer, graphic);
      this.named = undefined;
    }

    override onUnSelectGraphic() {
      super.onUnSelectGraphic();
      leaveTooltips(this);
    }

    location(layer: ILayer, place: Partial<Place>, description: Description) {
      const tooltip = new Tooltip({
        ...place,
        content: contentOf(description, ': '),
        layerId: layer.getLayerId(),
        offset: layer.getOffset(),
        onClose: () => this.cancelSelected(),
      });
      this.lastLayer = layer;
      showTooltip(this, tooltip);
    }
  }
  return Identifies as never;
}
