import type { Entity } from '../features/entities/entity';
import { valueUnder } from '../features/row';
import { SymbolConvertor } from '../symbols/styles/symbol-convertor';
import type { BaseSymbol } from '../symbols/symbol';
import type { DrawnFeature } from './drawing/drawn-feature';
import { FeatureLayer } from './feature-layer';
import { type Renderer, styleBy } from './renderer';

/** Draws features by the value of a field. Pop-ups stand above them, as above pins. */
export class FeatureRenderLayer extends FeatureLayer {
  offset: [x: number, y: number] = [0, -32];

  override getOffset() {
    return this.offset;
  }

  override render(renderer: Renderer): void;
  /**
   * @param field name of the field that decides
   * @param symbols by value of the field; "default" has the one for all other values
   * @param choose decides in their place, anew at each drawing
   */
  override render(
    field: string | null | undefined,
    symbols?: Record<string, BaseSymbol>,
    choose?: (feature: Entity) => BaseSymbol | undefined,
  ): void;
  override render(
    by: Renderer | string | null | undefined,
    symbols: Record<string, BaseSymbol> = {},
    choose?: (feature: Entity) => BaseSymbol | undefined,
  ) {
    if (by && typeof by !== 'string') return super.render(by);
    const byValue = (feature: Entity) => {
      const value = String(valueUnder(feature, by ?? ''));
      return Object.hasOwn(symbols, value) ? symbols[value] : symbols.default;
    };
    const symbolOf = (drawn: DrawnFeature) => (choose ?? byValue)(drawn.Feature as Entity);
    this._layer.setStyle(styleBy(symbolOf, new SymbolConvertor({ cache: !choose })));
  }
}
