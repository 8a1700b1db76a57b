import type { Element } from '../../elements/element';
import type { ElementBase } from '../../elements/element-base';
import type { ElementLayer } from '../../layers/element-layer';
import type { ILayer } from '../../layers/layer';
import { DrawTool, type DrawToolOptions } from '../drawing/draw-tool';
import type { CommandContext, IShowView } from '../host';
import { keepSelected } from '../selected';
import { SelectElementTool } from '../selection/select-element-tools';
import type { SelectToolOptions } from '../selection/select-tool';

interface SearchOptions extends DrawToolOptions {
  /** Keeps what was drawn, and gets what the view finds. */
  geoCoderLayer?: ElementLayer;
  /** Searches for addresses. */
  showView?: IShowView;
}

/** Draws a geometry for a view that searches for addresses around it. */
export class SearchAroundAddressTool extends DrawTool {
  geoCoderLayer: ElementLayer;
  showView: IShowView;
  selectionSet!: CommandContext['graphicSelectionSet'];

  constructor(options: SearchOptions = {}) {
    super({ ...options, cursor: options.cursor ?? 'help' });
    this.geoCoderLayer = options.geoCoderLayer!;
    this.showView = options.showView!;
  }

  override onCreate(context: CommandContext) {
    super.onCreate(context);
    this.selectionSet = context.graphicSelectionSet;
  }

  override onEndDraw(element: Element) {
    const { geoCoderLayer, showView } = this;
    keepSelected(element, geoCoderLayer, this.selectionSet);
    showView.displayView('searchAddressView', false);
    showView.activeView({ geometry: element.geometry, geoCoderLayer });
  }
}

/** What a search has found is shown by elements that know their address. */
type Found = ElementBase & { address?: unknown };

/** Tells a view the address of what is pressed. */
class AddressTool extends SelectElementTool {
  /** Where to select. */
  layerIds?: (string | number)[];
  callBack?: (address: unknown) => void;

  constructor(options: SelectToolOptions & { layerIds?: (string | number)[] } = {}) {
    super(options);
    this.layerIds = options.layerIds;
  }

  override onClick(callBack?: unknown) {
    super.onClick(this.layerIds);
    this.callBack = callBack as this['callBack'];
  }

  override onSelectElement(_layer: ILayer, element?: Found) {
    this.callBack?.(element?.address);
  }
}

/** For the view that searches for addresses. */
export class IdentifySearchAddressTool extends AddressTool {}

/** For the view that searches around a geometry. */
export class IdentifySearchAroundTool extends AddressTool {}
