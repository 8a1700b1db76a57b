import type { Coordinate } from 'ol/coordinate';
import { lastBase } from '../../core/mix';
import type { Class } from '../../core/sdk-object';
import type { Coordinates } from '../../geometry/coordinates';
import { Graphic } from '../../layers/graphic';
import type { ILayer } from '../../layers/layer';
import { Tooltip } from '../../map/widgets/records';
import { contentOf, type Description } from '../description';
import type { CommandContext } from '../host';
import type { SelectRenderFeatureTool } from '../selection/select-feature-tools';
import type { SelectTool } from '../selection/select-tool';
import { takes } from '../takes';
import { type MeasuringService, measuringService, showTooltip } from './host-services';

type Place = Partial<Pick<Tooltip, 'id' | 'title' | 'anchor'>>;

/** What tools share that tell of what they select. */
export interface Identifying {
  tooltipWare: CommandContext['tooltipWare'];
  measureService: MeasuringService;
  /** Of the map. */
  spatialRef: CommandContext['spatialRef'];
  /** Of what was told of last. */
  lastLayer?: ILayer;
  /**
   * Tells of something on a layer; up to the tools.
   * @param named whether the host has named it, in place of a press
   */
  identify(layer: ILayer, found: object | undefined, named: boolean): void;
  /**
   * Shows a tooltip. Earlier ones stay; closing any of them empties the selection.
   * @param found what it tells of
   */
  showTip(layer: ILayer, place: Place, lines: Description, named: boolean, found?: object): void;
}

/** @param link the member under which graphics hold what the tool selects */
/* @__NO_SIDE_EFFECTS__ */
export function identifies<Base extends Class<SelectTool>>(
  Base: Base,
  link: 'element' | 'feature',
): new (
  ...options: ConstructorParameters<Base>
) => InstanceType<Base> & Identifying {
  class Identifies
    extends takes(
      Base as unknown as typeof SelectTool,
      'tooltipWare',
      'locationService',
      'spatialRef',
    )
    implements Identifying
  {
    static readonly [lastBase] = Base;
    measureService!: MeasuringService;
    lastLayer?: ILayer;
    lastTip?: Tooltip;
    /** Where things were pressed: answers about them may come after the next press. */
    private readonly presses = new WeakMap<object, Coordinate>();

    override onCreate(context: CommandContext) {
      super.onCreate(context);
      this.measureService = measuringService(context);
    }

    /** @param arg may name something on a layer: it is told of as if it had been pressed */
    override onClick(arg?: { layer?: ILayer; feature?: object }) {
      super.onClick(arg);
      if (!arg) return;
      this.cancelSelected();
      const { layer, feature } = arg;
      if (!layer || !feature) return;
      if (link === 'element') this.selectGraphic(layer, new Graphic({ element: feature }));
      else (this as unknown as SelectRenderFeatureTool).selectFeature(layer, feature);
      this.identify(layer, feature, true);
    }

    override getSelectedGraphic(layers: ILayer[], x: number, y: number) {
      const found = super.getSelectedGraphic(layers, x, y);
      const pressed = found?.graphic[link];
      if (pressed) this.presses.set(pressed, this.map.getCoordinateFromPixel([x, y]));
      return found;
    }

    identify(_layer: ILayer, _found: object | undefined, _named: boolean) {}

    showTip(layer: ILayer, place: Place, lines: Description, named: boolean, found?: object) {
      const tooltip = new Tooltip({
        ...place,
        content: contentOf(lines, ': '),
        layerId: layer.getLayerId(),
        offset: layer.getOffset(),
        onClose: () => this.cancelSelected(),
      });
      this.lastLayer = layer;
      showTooltip(this, tooltip, named);
      const press = !named && found && this.presses.get(found);
      // The middle of something large may lie beyond the edge of the map.
      if (press && !this.isInSight(place.anchor)) {
        const [x, y] = press;
        this.tooltipWare.update(new Tooltip({ id: tooltip.id, anchor: { x, y } }));
      }
    }

    private isInSight(place?: Coordinates): boolean {
      const pixel = place && this.map.getPixelFromCoordinate([place.x, place.y]);
      const size = this.map.getViewSize() ?? [];
      return !!pixel?.every((start, axis) => start >= 0 && start < size[axis]!);
    }
  }
  return Identifies as never;
}
