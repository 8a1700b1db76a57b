import { optional, record } from '../../core/record';
import { ClearLayersCommand } from '../commands/clear-layers-command';
import type { IShowView } from '../host';

/** Clears what searches for addresses have left: layers, views and all tooltips. */
export class ClearGeocoderCommand extends record(ClearLayersCommand, {
  showView: optional<IShowView & { hideViews(shown: boolean): void }>(),
}) {
  override onClear() {
    this.showView!.hideViews(false);
    this.activeCommand('NoopTool');
    this.tooltipWare!.clear();
  }
}
