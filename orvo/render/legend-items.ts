import { isExactly } from '../core/by-class';
import { CurrencySymbol } from '../symbols/currency-symbol';
import { PictureMarkerSymbol } from '../symbols/markers';
import type { BaseSymbol } from '../symbols/symbol';
import { SymbolToImage } from '../symbols/symbol-to-image';
import { LegendItem } from './legend';

/** What a legend shows of a symbol: of an area or a marker with a name, the area or the marker. */
export const withoutName = (symbol?: BaseSymbol): BaseSymbol | undefined =>
  isExactly(symbol, CurrencySymbol) ? (symbol.fillSymbol ?? symbol.markerSymbol ?? symbol) : symbol;

export function itemWithPicture(
  content: unknown,
  symbol?: BaseSymbol,
  width?: number,
  height?: number,
): LegendItem {
  const shown = withoutName(symbol);
  const image = new SymbolToImage().toImage(shown, width, height);
  const isFile = isExactly(shown, PictureMarkerSymbol);
  return new LegendItem({ content, image, height: isFile ? height : undefined });
}
