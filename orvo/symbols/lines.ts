import { nonEmpty, optional, record } from '../core/record';
import { black, Color, teal } from './color';
import { solid } from './line-style';
import { LineSymbol, SymbolKind } from './symbol';
import type { Texture } from './texture';

/** A line of one colour; `style` is an index of `LineStyle`. */
export class SimpleLineSymbol extends record(LineSymbol, {
  color: teal,
  style: nonEmpty(solid),
  $type: 'SimpleLineSymbol',
}) {}

const yellow = () => new Color({ r: 255, g: 255, a: 153 });

/** Lines drawn one over the other, such as a road with its borders. */
export class LineCombinedSymbol extends record(SymbolKind, {
  lineSymbols: () => [
    new SimpleLineSymbol({ width: 24 }),
    new SimpleLineSymbol({ width: 16, color: yellow() }),
  ],
  $type: 'LineCombinedSymbol',
}) {
  add(symbol: SimpleLineSymbol) {
    this.lineSymbols.push(symbol);
  }

  remove(index: number) {
    this.lineSymbols.splice(index, 1);
  }

  get(index: number): SimpleLineSymbol | undefined {
    return this.lineSymbols[index];
  }

  getCount(): number {
    return this.lineSymbols.length;
  }

  /** Nothing is left to do: the list holds the very symbols, changes included. */
  set(_symbol: SimpleLineSymbol) {}
}

export class TextureLineSymbol extends record(LineSymbol, {
  texture: optional<Texture>(),
  $type: 'TextureLineSymbol',
}) {}

/** A line and an area described together; no converter draws it. */
export class MixSymbol extends record(SymbolKind, {
  lineStyle: solid,
  lineWidth: 5,
  lineColor: black,
  fill: optional<SymbolKind>(),
  $type: 'MixSymbol',
}) {}
