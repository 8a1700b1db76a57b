import { copyOf } from '../core/copy-of';
import { nonEmpty, record } from '../core/record';
import { SdkObject } from '../core/sdk-object';
import { teal } from './color';
import { solid } from './line-style';

/** How something is drawn. Hosts know it as `Symbol`. */
export class BaseSymbol extends SdkObject {
  /** Nothing: only the kinds of symbols have copies. */
  copy(): this | undefined {
    return undefined;
  }
}

/** What every kind of symbol builds on. */
export class SymbolKind extends BaseSymbol {
  override copy(): this {
    return copyOf(this);
  }
}

export class MarkerSymbol extends record(SymbolKind, { $type: 'MarkerSymbol' }) {}

/** `width` in pixels. */
export class LineSymbol extends record(SymbolKind, { width: 2, $type: 'LineSymbol' }) {}

/** `borderThickness` in pixels; `style` is the border's, an index of `LineStyle`. */
export class FillSymbol extends record(SymbolKind, {
  borderColor: teal,
  borderThickness: 1,
  style: nonEmpty(solid),
  opacity: 1,
  $type: 'FillSymbol',
}) {}
