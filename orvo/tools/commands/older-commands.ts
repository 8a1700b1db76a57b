import { optional, record } from '../../core/record';
import type { Graphic } from '../../layers/graphic';
import type { ILayer } from '../../layers/layer';
import { Command } from '../command';
import type { CommandContext, ViewFacade } from '../host';
import { selectedOn } from '../selected';
import { takes } from '../takes';
import { CompositeCommand } from './composite-command';
import { DeleteGraphicCommand } from './delete-commands';

// Only the older build publishes these.

/** Opens a view of the host. */
export class ActiveViewCommand extends takes(Command, 'viewFacade') {
  override onClick(...request: unknown[]) {
    this.viewFacade.activeView(...(request as Parameters<ViewFacade['activeView']>));
  }
}

/** Shows or hides a view of the host. */
export class ToggleViewCommand extends Command {
  /** One for all: that of the context which was handed out last. */
  static viewFacade?: ViewFacade;

  override onCreate(context: CommandContext) {
    super.onCreate(context);
    ToggleViewCommand.viewFacade = context.viewFacade;
  }

  override onClick(...request: unknown[]) {
    ToggleViewCommand.viewFacade!.showView(...(request as Parameters<ViewFacade['showView']>));
  }
}

/** Takes the selection off one layer. */
export class CancelSelectedCommand extends record(takes(Command, 'graphicSelectionSet'), {
  layerId: optional<string | number>(),
}) {
  override onClick() {
    for (const graphic of selectedOn(this.graphicSelectionSet, this.layerId)) {
      graphic.layer!.unSelect(graphic);
      this.graphicSelectionSet.remove(graphic);
    }
  }
}

/** Runs several clearing commands when the user agrees, and clears all tooltips. */
export class CompositeClearsCommand extends record(takes(CompositeCommand, 'tooltipWare'), {
  cmds: optional<string[]>(),
}) {
  override onClick(question: unknown) {
    const clear = () => {
      super.onClick(this.cmds ?? []);
      this.tooltipWare.clear();
    };
    // Hosts may reject what the user declines.
    this.messageBox(question as string).result.then(clear, () => {});
  }
}

/** Deletes the features that are selected on a layer. */
export class DeleteFeatureCommand extends DeleteGraphicCommand {
  override onDeleteGraphic(layer: ILayer, { feature }: Graphic) {
    (layer as ILayer & { remove(feature: unknown): void }).remove(feature);
    this.onDeleteFeature(feature);
  }

  onDeleteFeature(_feature: unknown) {}
}

/** Saves what the map shows as a picture. */
export class ExportMapCommand extends takes(Command, 'map') {
  override onClick() {
    this.map.export('地图', 'png');
  }
}
