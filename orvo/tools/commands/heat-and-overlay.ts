import { optional, record } from '../../core/record';
import type { ElementBase } from '../../elements/element-base';
import type { ElementLayer } from '../../layers/element-layer';
import type { HeatMapLayer } from '../../layers/heat-map-layer';
import { Command } from '../command';
import { confirmed } from '../confirmed';
import { DrawTool, type DrawToolOptions } from '../drawing/draw-tool';
import { keepSelected } from '../selected';
import { takes } from '../takes';

// Heat maps and overlays, whose views the host has. Only the older build publishes these.

type HeatMapOptions = DrawToolOptions & {
  /** Keeps the areas that were drawn. */
  heatInputLayer?: ElementLayer;
  heatLayer?: HeatMapLayer;
};

/** Draws the area of a heat map, which the host then fills. */
export class HeatMapTool extends takes(DrawTool, 'viewFacade', 'graphicSelectionSet') {
  heatInputLayer?: ElementLayer;
  heatLayer?: HeatMapLayer;

  constructor(options: HeatMapOptions = {}) {
    super(options);
    this.heatInputLayer = options.heatInputLayer;
    this.heatLayer = options.heatLayer;
  }

  /** Not available while there is a heat map. */
  override isEnabled(): boolean {
    return !!this.heatLayer?.getCount();
  }

  override onEndDraw(element: ElementBase) {
    const { heatLayer, heatInputLayer, graphicSelectionSet: selectionSet } = this;
    keepSelected(element, heatInputLayer!, selectionSet!);
    const request = { heatLayer, element, selectionSet, heatInputLayer };
    this.viewFacade.activeView('centerView', 'heatMapRenderView', request);
  }

  override deactivate() {
    super.deactivate();
    this.viewFacade.showView('bufferInputView', false);
  }
}

/** Shows the host's list of overlays. */
export class OverlayWareCommand extends record(takes(Command, 'viewFacade'), {
  layer: optional<ElementLayer>(),
}) {
  override onClick(_arg?: unknown) {
    this.viewFacade.activeView('rightView', 'overlayWareView', { layer: this.layer });
    this.activeCommand('NoopTool');
  }
}

/** Removes all overlays, with the shapes that carry them. */
export class ClearOverlayCommand extends record(takes(Command, 'overlayWare', 'viewFacade'), {
  layer: optional<ElementLayer>(),
}) {
  /** Not available while there are none. */
  override isEnabled(): boolean {
    return this.overlayWare?.getCount() === 0;
  }

  /** @param question what the user has to agree to first */
  override onClick(question?: unknown) {
    confirmed(this, question, () => {
      this.onClear();
      this.notify();
    });
  }

  onClear() {
    this.overlayWare.clear();
    this.layer!.clear();
    this.viewFacade.activeView('', 'overlayWareView', { layer: this.layer });
    this.activeCommand('NoopTool');
  }
}

/** Draws one shape, to which the host attaches an overlay. */
export class AddOverlayTool extends takes(DrawTool, 'viewFacade') {
  layer?: ElementLayer;

  constructor(options: DrawToolOptions & { layer?: ElementLayer } = {}) {
    super({ ...options, canContinue: false });
    this.layer = options.layer;
  }

  /** Not available while the layer is hidden. */
  override isEnabled(): boolean {
    return this.layer?.visible === false;
  }

  override onEndDraw(ele: ElementBase) {
    const { layer, map } = this;
    this.viewFacade.activeView('centerView', 'addOverlayView', { layer, ele, map });
    map.setCursor('default');
  }
}
