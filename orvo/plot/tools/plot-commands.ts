import type { ElementBase } from '../../elements/element-base';
import type { ElementLayer } from '../../layers/element-layer';
import type { ILayer } from '../../layers/layer';
import { Command } from '../../tools/command';
import { ClearLayersCommand } from '../../tools/commands/clear-layers-command';
import { DeleteElementCommand } from '../../tools/commands/delete-commands';
import { ActiveViewCommand } from '../../tools/commands/older-commands';
import type { CommandContext } from '../../tools/host';
import { takes } from '../../tools/takes';

// Commands around the layer of the plot symbols. Only the older build publishes these.

/** Removes all symbols. Their layer must come first in `layerIds`. */
export class PlotClearCommand extends takes(ClearLayersCommand, 'plotPlugin', 'viewFacade') {
  override onClear([layer]: ILayer[]) {
    this.viewFacade.showView('plotPropertyView', false);
    const plots = layer as ElementLayer;
    // Not `elements`: a layer of two parts has more than that.
    const all = Array.from({ length: plots?.getCount() ?? 0 }, (_, place) => plots.get(place));
    for (const element of all as ElementBase[]) {
      this.plotPlugin?.removeElement(this, element.id!);
      plots.remove(element);
    }
    this.plotPlugin?.clear();
  }
}

/** Deletes the selected symbols. */
export class PlotDeleteCommand extends takes(DeleteElementCommand, 'plotPlugin', 'viewFacade') {
  override onDeleteElement(_layer: ILayer, element: ElementBase) {
    this.viewFacade.showView('plotPropertyView', false);
    this.plotPlugin?.removeElement(this, element.id!);
  }
}

interface ViewOptions {
  id?: string;
  /** That of the symbols. */
  layer?: ElementLayer;
  user?: unknown;
  /** What the host's view has to know about attributes. */
  plotAtrributeConfig?: unknown;
}

/** Opens a view of the host that works on the symbols. */
/* @__NO_SIDE_EFFECTS__ */
function plotView(panel: string, view: string, ...told: ('user' | 'plotAtrributeConfig')[]) {
  return class extends takes(Command, 'viewFacade', 'progress') {
    plotLayer?: ElementLayer;
    user?: unknown;
    plotAtrributeConfig?: unknown;

    constructor(options: ViewOptions = {}) {
      super(options);
      this.plotLayer = options.layer;
      for (const name of told) this[name] = options[name];
    }

    /** Not available while a request is under way. */
    override isEnabled(): boolean {
      return !!this.progress?.status();
    }

    override onClick(_arg?: unknown) {
      const request = Object.fromEntries(told.map(name => [name, this[name]]));
      this.viewFacade.activeView(panel, view, { plotLayer: this.plotLayer, ...request });
    }
  };
}

export class PlotSchemaSaveCommand extends plotView('centerView', 'plotSchemaSaveView', 'user') {
  /** Nor while there is nothing to save. */
  override isEnabled(): boolean {
    return !this.plotLayer?.getCount() || super.isEnabled();
  }
}

export class PlotSchemaListCommand extends plotView('rightView', 'plotSchemaListView', 'user') {}

export class PlotTypeStatisticCommand extends plotView(
  'rightView',
  'plotTypeStatisticView',
  'user',
  'plotAtrributeConfig',
) {}

export class PlotAttributeStatisticCommand extends plotView(
  'rightView',
  'plotAttributeStatisticView',
  'user',
  'plotAtrributeConfig',
) {}

/** Opens the host's list of symbols, with the one that is selected. */
export class PlotManagerCommand extends ActiveViewCommand {
  /** One for all of these commands. */
  static selectedElement?: ElementBase | null;
  plotLayer?: ElementLayer;
  user?: unknown;

  constructor(options: ViewOptions = {}) {
    super(options);
    this.plotLayer = options.layer;
    this.user = options.user;
  }

  override onCreate(context: CommandContext) {
    super.onCreate(context);
    context.plotPlugin?.addSucessor(this);
  }

  override onClick() {
    const { plotLayer, user } = this;
    const { selectedElement } = PlotManagerCommand;
    super.onClick('rightView', 'plotManagerView', { plotLayer, user, selectedElement });
  }

  selectElement(_source: unknown, element?: ElementBase | null) {
    PlotManagerCommand.selectedElement = element;
  }

  unSelectElement() {
    PlotManagerCommand.selectedElement = undefined;
  }

  removeElement(_source: unknown, id: string) {
    if (PlotManagerCommand.selectedElement?.id === id) this.unSelectElement();
  }
}
