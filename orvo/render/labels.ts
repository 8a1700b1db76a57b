import { textOf } from '../core/text-of';
import { valueUnder } from '../features/row';
import type { TextSymbol } from '../symbols/markers';
import type { BaseSymbol } from '../symbols/symbol';
import type { RenderedFeature } from './feature-renderer';

/** More than a map shows at a time. */
const MANY = 50_000;

/** Symbols that say something of their feature: one copy for each text. */
export class LabelledSymbols {
  private readonly symbols = new Map<string, BaseSymbol>();

  /**
   * @param fieldValue features that differ in it have symbols of their own
   * @returns the symbol as it is when it has no text part
   */
  label(
    symbol: BaseSymbol | undefined,
    feature: RenderedFeature,
    labelField: string | undefined,
    fieldValue?: unknown,
  ): BaseSymbol | undefined {
    if (!hasText(symbol)) return symbol;
    const name = labelField ?? '';
    // Rows and the features of tiles have values, but no properties.
    const text = textOf(feature.getProperty?.(name)?.getValue() ?? valueUnder(feature, name));
    const key = fieldValue === undefined ? text : `${text}_${fieldValue}`;
    let labelled = this.symbols.get(key);
    if (!labelled) {
      const copy = symbol.copy() as typeof symbol;
      copy.textSymbol.text = text;
      labelled = copy;
      // Times and readings never come again, but would stay.
      if (this.symbols.size > MANY) this.symbols.clear();
      this.symbols.set(key, labelled);
    }
    return labelled;
  }
}

const hasText = (symbol?: BaseSymbol): symbol is BaseSymbol & { textSymbol: TextSymbol } =>
  Boolean((symbol as { textSymbol?: TextSymbol } | undefined)?.textSymbol);
