import { optional, record } from '../core/record';
import { teal } from './color';
import * as newer from './symbol.ts';

export { BaseSymbol, SymbolKind } from './symbol.ts';

/** `offsetX` and `offsetY` belong to every marker and text. */
export class MarkerSymbol extends record(newer.MarkerSymbol, {
  offsetX: optional<number>(),
  offsetY: optional<number>(),
}) {}

export class LineSymbol extends record(newer.LineSymbol, { color: teal }) {}

/** The border's style is that of the kinds of areas. */
export class FillSymbol extends record(newer.FillSymbol, { style: optional<number>() }) {}
