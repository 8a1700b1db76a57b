import { optional, record } from '../core/record';
import type { SimpleFillSymbol } from './fills';
import type { TextSymbol } from './markers';
import { type MarkerSymbol, SymbolKind } from './symbol';

/** An area, a marker and a text drawn together. */
export class CurrencySymbol extends record(SymbolKind, {
  fillSymbol: optional<SimpleFillSymbol>(),
  markerSymbol: optional<MarkerSymbol>(),
  textSymbol: optional<TextSymbol>(),
  $type: 'CurrencySymbol',
}) {}
