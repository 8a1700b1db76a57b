/*
 * A factory builds clearing commands around view names, and each hides its views in `onClear`. The
 * inherited `onClick` calls that hook once the user has agreed, before the layers are emptied.
 */
import { takes } from '../takes';
import { ClearLayersCommand } from './clear-layers-command';

// Commands that clear layers of results and hide the host's views of them. Only the older build
// publishes these.

/* @__NO_SIDE_EFFECTS__ */
function clearWithViews(...views: string[]) {
  return class extends takes(ClearLayersCommand, 'viewFacade') {
    override onClear() {
      for (const view of views) this.viewFacade.showView(view, false);
    }
  };
}

export class ClearNetworkCommand extends clearWithViews(
  'routeInputView',
  'closestFacilityInputView',
  'closestFacilityDetailView',
  'serviceAreaInputView',
  'routeDetailView',
) {}

export class ClearBufferResultCommand extends clearWithViews(
  'bufferInputView',
  'bufferOutputView',
) {
  override onClear() {
    super.onClear();
    // Comes after `super.onClear()`, so the views are already hidden when the tool changes.
    this.activeCommand('NoopTool');
  }
}

export class ClearHeatMapCommand extends clearWithViews('heatMapRenderView') {
  override onClear() {
    super.onClear();
    this.activeCommand('NoopTool');
  }
}

/**
 * With no view names the inherited loop would do nothing, so `onClear` needn't call it.
 */
export class ClearClusterCommand extends clearWithViews() {
  override onClear() {
    this.activeCommand('NoopTool');
  }
}
