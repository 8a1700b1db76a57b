/*
 * Draws selected elements with an altered copy of their symbol, while the element keeps its own.
 * Selecting goes down through groups and dresses the feature of each plain member. Unselecting has
 * the canvas draw the element anew from the symbol that was left untouched.
 */
import { byClass, of } from '../../core/by-class';
import { SdkObject } from '../../core/sdk-object';
import type { Element } from '../../elements/element';
import type { ElementBase } from '../../elements/element-base';
import { isGroup, isPlain } from '../../elements/kinds';
import { Color } from '../../symbols/color';
import { SimpleFillSymbol } from '../../symbols/fills';
import { LineCombinedSymbol, SimpleLineSymbol } from '../../symbols/lines';
import { SimpleMarkerSymbol } from '../../symbols/markers';
import type { BaseSymbol } from '../../symbols/symbol';
import { type Canvas, type Convertors, dress, unlessOdd, zIndexOf } from './drawn-feature';

/**
 * Changes the symbol it is given, so callers must pass a copy. A line of width 2 becomes 3.
 */
function emphasize(line: SimpleLineSymbol | undefined, color: Color) {
  if (line) Object.assign(line, { color, width: line.width + 1 });
}

/**
 * Of a combined line the first part alone is changed. A symbol of a class without an entry here
 * keeps its look.
 */
const highlight = /* @__PURE__ */ byClass<[color: Color], void>(
  of(SimpleLineSymbol, emphasize),
  of(LineCombinedSymbol, ({ lineSymbols }, color) => emphasize(lineSymbols[0], color)),
  of(SimpleMarkerSymbol, (symbol, fillColor) => void Object.assign(symbol, { fillColor })),
  of(SimpleFillSymbol, (symbol, borderColor) => {
    Object.assign(symbol, { borderColor, borderThickness: symbol.borderThickness + 1 });
  }),
);

/** Shows which elements are selected. Pictures and texts look as before. */
export class SelectElement extends SdkObject {
  color = new Color({ r: 0, g: 255, b: 255 });
  canvas: Canvas;
  symbolconvertor: Convertors['symbolConvertor'];

  constructor(options: Pick<Convertors, 'symbolConvertor'> & { canvas: Canvas }) {
    super(options);
    this.canvas = options.canvas;
    this.symbolconvertor = options.symbolConvertor;
  }

  /** A group is shown by its members. */
  select(element: ElementBase) {
    if (isGroup(element)) for (const member of element.elements) this.select(member);
    const feature = this.canvas.lookup(element);
    if (!feature || !isPlain(element)) return;
    // When no copy can be had, the element's own symbol is used. The feature keeps its present
    // place in the drawing order.
    const symbol = unlessOdd(() => this.createSymbol(element)) ?? element.symbol;
    dress(feature, symbol, this.symbolconvertor, zIndexOf(feature));
  }

  unSelect(element: ElementBase) {
    this.canvas.update(element, true);
  }

  /**
   * Each call starts from the element's own symbol, so selecting twice doesn't add up: width 2
   * gives 3 both times.
   */
  createSymbol({ symbol }: Element): BaseSymbol | undefined {
    const copy = symbol?.copy();
    if (copy) highlight(copy, this.color);
    return copy;
  }
}
