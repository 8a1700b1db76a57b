/*
 * Turns a symbol into what the map engine draws: one style, an array of them for combined lines,
 * or undefined. `toSymbol` first settles the cases of no symbol, a cached style or a caller's own
 * style; otherwise the table picks a maker by the symbol's class. The makers draw on shared
 * helpers for strokes, marker images and area colours, and `together` combines these with `label`
 * in one style.
 */
import Fill from 'ol/style/Fill';
import Style from 'ol/style/Style';
import Text from 'ol/style/Text';
import { byClass, of } from '../../core/by-class';
import * as differences from '../../core/differences';
import { CurrencySymbol } from '../currency-symbol';
import { LinearGradientFillSymbol, PatternMarkerFillSymbol, SimpleFillSymbol } from '../fills';
import { LineCombinedSymbol, SimpleLineSymbol } from '../lines';
import {
  PictureMarkerSymbol,
  RegularShapeMarkerSymbol,
  SimpleMarkerSymbol,
  TextSymbol,
  VectorMarkerSymbol,
} from '../markers';
import type { BaseSymbol, MarkerSymbol } from '../symbol';
import { areaColors, patternStyle } from './fill-styles';
import { gradientStyle } from './gradient-style';
import { type EngineStyle, ISymbolConvertor } from './i-symbol-convertor';
import { icon, markerImage } from './marker-images';
import { radians, stroke } from './stroke';

const line = ({ color, width, style }: SimpleLineSymbol) =>
  new Style({ stroke: stroke(color, width, style) });

const marker = (symbol: MarkerSymbol) => new Style({ image: markerImage(symbol) });

function vectorMarker(symbol: VectorMarkerSymbol) {
  // Those of the older build have no offsets at first, and stand on the place as well.
  const { offsetX = 0.5, offsetY = 1 } = symbol;
  // The defaults above apply to undefined alone: offsets left out give 0.5 and 1, but null for
  // both gives 0 and 0.
  const [x, y] = [offsetX ?? 0, offsetY ?? 0];
  return new Style({ image: icon(symbol, [x, 'fraction'], [y, 'fraction'], 'svg+xml') });
}

/**
 * A thickness of 0 is swapped for `differences.zeroOutline` before `stroke` sees it, and one left
 * out gives a width of 1.
 */
const label = (symbol: TextSymbol) =>
  new Text({
    textAlign: symbol.textAlign as CanvasTextAlign,
    textBaseline: 'middle',
    font: `normal ${symbol.fontSize}px ${symbol.fontFamilyName}`,
    text: (symbol.text as unknown) === 0 ? '0' : symbol.text, // The engine shows no 0.
    fill: new Fill({ color: symbol.foreground?.toArray() }),
    stroke: stroke(
      symbol.borderColor,
      symbol.borderThickness === 0 ? differences.zeroOutline : symbol.borderThickness,
    ),
    offsetX: symbol.offsetX,
    offsetY: symbol.offsetY,
    rotation: radians(symbol.rotation),
  });

/**
 * Spreading an absent fill adds nothing, so a symbol with some of the three parts missing still
 * gives a style.
 */
const together = ({ fillSymbol, markerSymbol, textSymbol }: CurrencySymbol) =>
  new Style({
    ...(fillSymbol && areaColors(fillSymbol)),
    image: markerSymbol && markerImage(markerSymbol),
    text: textSymbol && label(textSymbol),
  });

const styleOf = /* @__PURE__ */ byClass<[], EngineStyle>(
  of(SimpleLineSymbol, line),
  of(LineCombinedSymbol, ({ lineSymbols }) => (lineSymbols ?? []).map(line)),
  of(SimpleFillSymbol, symbol => new Style(areaColors(symbol))),
  of(SimpleMarkerSymbol, marker),
  of(PictureMarkerSymbol, marker),
  of(RegularShapeMarkerSymbol, marker),
  of(VectorMarkerSymbol, vectorMarker),
  of(TextSymbol, symbol => new Style({ text: label(symbol) })),
  of(CurrencySymbol, together),
  of(LinearGradientFillSymbol, () => gradientStyle),
  of(PatternMarkerFillSymbol, patternStyle),
);

/** Makes the map engine's styles of symbols. */
export class SymbolConvertor extends ISymbolConvertor {
  /** The styles by the very symbol. A symbol that changes keeps the style it has. */
  symbolCache?: WeakMap<BaseSymbol, EngineStyle | undefined>;

  constructor(options?: { cache?: boolean }) {
    super(options);
    // Weak keys let a symbol's entry go once nothing else holds the symbol.
    this.symbolCache = options?.cache ? new WeakMap() : undefined;
  }

  /** @returns nothing for the kinds that the engine doesn't draw */
  override toSymbol(symbol?: BaseSymbol | null): EngineStyle | undefined {
    // This must come before the cache, since a weak map takes no null as a key.
    if (!symbol) return new Style();
    // `has` decides, not `get`, since undefined is also kept as the result for kinds without a
    // style.
    if (this.symbolCache?.has(symbol)) return this.symbolCache.get(symbol);
    // A caller may have put a style of its own there.
    const { tag } = symbol as { tag?: EngineStyle };
    const style = tag || styleOf(symbol);
    this.symbolCache?.set(symbol, style);
    return style;
  }
}
