import { byClass, of } from '../core/by-class';
import type { Element } from '../elements/element';
import type { ElementBase } from '../elements/element-base';
import type { ElementLayer } from '../layers/element-layer';
import { SimpleFillSymbol } from '../symbols/fills';
import { LineCombinedSymbol, SimpleLineSymbol } from '../symbols/lines';
import {
  PictureMarkerSymbol,
  SimpleMarkerSymbol,
  TextSymbol,
  VectorMarkerSymbol,
} from '../symbols/markers';
import type { BaseSymbol } from '../symbols/symbol';
import { Command } from './command';
import { takes } from './takes';

export interface SymbolEditOptions {
  id?: string;
  layer?: ElementLayer;
  /** What the host knows of the attributes of plot symbols; its views get it. */
  plotAtrributeConfig?: unknown;
}

const panel = 'plotPropertyView';

/**
 * Shows the host's view for the symbol of a part of a plot symbol, and hides it again. The tool that
 * edits plot symbols runs it; only hosts of the older build have it.
 */
export class SymbolEditCommand extends takes(Command, 'viewFacade') {
  plotLayer?: ElementLayer;
  plotAtrributeConfig?: unknown;

  constructor(options: SymbolEditOptions = {}) {
    super(options);
    this.plotLayer = options.layer;
    this.plotAtrributeConfig = options.plotAtrributeConfig;
  }

  /** @param element absent when the selection has ended */
  override onClick(element?: Element) {
    if (element) this.showEditView(element, element.symbol);
    else this.closeEditView();
  }

  showEditView(element: ElementBase, symbol?: BaseSymbol | null) {
    const view = viewFor(element, symbol);
    if (!view) return;
    const { plotLayer, plotAtrributeConfig } = this;
    this.viewFacade?.activeView(panel, view, { plotLayer, element, plotAtrributeConfig });
  }

  closeEditView() {
    this.viewFacade?.showView(panel, false);
  }
}

function viewFor({ parent }: ElementBase, symbol?: BaseSymbol | null): string | undefined {
  if (parent?.attributeSet.getCount()) return 'plotAttributeView';
  const view = symbol ? viewOf(symbol) : undefined;
  if (!parent || parent.getCount() <= 1) return view;
  const second = (parent.getItem(1) as Element).symbol;
  const isLabelled = second && viewOf(second) === 'textPropertyView';
  if (isLabelled && view === 'fillPropertyView') return view;
  return isLabelled && view === 'textPropertyView' ? undefined : 'complexPropertyView';
}

const viewOf = /* @__PURE__ */ byClass<[], string>(
  of(PictureMarkerSymbol, () => 'pictureMarkerView'),
  of(SimpleMarkerSymbol, () => 'simpleMarkerView'),
  of(VectorMarkerSymbol, () => 'vectorMarkerView'),
  of(SimpleFillSymbol, () => 'fillPropertyView'),
  of(SimpleLineSymbol, () => 'linePropertyView'),
  of(LineCombinedSymbol, () => 'lineCombinedPropertyView'),
  of(TextSymbol, () => 'textPropertyView'),
);
