import type Style from 'ol/style/Style';
import { SdkObject } from '../../core/sdk-object';
import type { LinearGradientFillSymbol } from '../fills';
import type { BaseSymbol } from '../symbol';

/**
 * Makes the style of one shape.
 * @param symbol the symbol, or what carries it as its `Symbol`
 * @param width of the shape on the screen, in physical pixels
 */
export type GradientStyle = (
  symbol: LinearGradientFillSymbol | { Symbol: LinearGradientFillSymbol },
  width?: number,
) => Style;

/** What the map engine draws a symbol with: a style, several one over the other, or a function. */
export type EngineStyle = Style | Style[] | GradientStyle;

/** How layers get from symbols to the styles of the map engine. */
export class ISymbolConvertor extends SdkObject {
  toSymbol(_symbol?: BaseSymbol | null): EngineStyle | undefined {
    return undefined;
  }

  /** Nothing: a style doesn't tell which symbol it was made of. */
  fromSymbol(_style?: EngineStyle): BaseSymbol | undefined {
    return undefined;
  }
}
