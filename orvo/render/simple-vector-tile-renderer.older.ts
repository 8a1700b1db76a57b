import { optional, record } from '../core/record';
import { VectorTileRenderer } from './vector-tile-renderer';

/** Draws every feature of a vector tile with the same symbols. */
export class SimpleVectorTileRenderer extends record(VectorTileRenderer, {
  symbols: optional<unknown>(),
}) {
  canRender() {
    return true;
  }

  render() {
    return this.symbols;
  }
}
