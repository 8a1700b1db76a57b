/*
 * Pairs a geometry with its symbol and copies both along with the element, so that a copy can be
 * changed on its own.
 */
import { optional, record } from '../core/record';
import type { Geometry } from '../geometry/geometry';
import type { BaseSymbol } from '../symbols/symbol';
import { ElementBase } from './element-base';

/** One geometry, drawn by a symbol. */
export class Element extends record(ElementBase, {
  geometry: optional<Geometry | null>(),
  symbol: optional<BaseSymbol | null>(),
  $type: 'Element',
}) {
  override clone(source: Element) {
    super.clone(source);
    // A missing geometry or symbol becomes null in the copy, even where the source had undefined.
    this.geometry = source.geometry?.copy() ?? null;
    this.symbol = source.symbol?.copy() ?? null;
  }
}
