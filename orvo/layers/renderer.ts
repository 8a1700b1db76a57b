import type { FeatureLike } from 'ol/Feature';
import type { StyleFunction } from 'ol/style/Style';
import type { ISymbolConvertor } from '../symbols/styles/i-symbol-convertor';
import type { BaseSymbol } from '../symbols/symbol';
import { engineStyle, unlessOdd } from './drawing/drawn-feature';

/** Decides how each feature of a layer looks. */
export interface Renderer {
  /** Whether it answers symbols; else it draws on its own account what `render` is given. */
  canRender(feature?: object, resolution?: number): boolean | undefined;
  /**
   * Layers ask at every drawing, and keep a style for each symbol: features that look alike get the
   * very same one.
   */
  render(feature: object, resolution?: number): BaseSymbol | null | undefined;
  /** Takes back what it has drawn for one feature on its own account. */
  forget?(feature: object): void;
  /** The layer no longer wants it. */
  unRender(): void;
  /** The layer shows or hides. */
  show(visible: boolean): void;
}

/**
 * The engine's style of features whose symbols are chosen one by one. Several symbols are drawn one
 * above the other.
 */
export function styleBy<Drawn extends FeatureLike>(
  symbolOf: (drawn: Drawn, resolution: number) => BaseSymbol | BaseSymbol[] | null | undefined,
  convertor: ISymbolConvertor,
): StyleFunction {
  return (drawn, resolution) => {
    const styleOf = (symbol?: BaseSymbol | null) => {
      const style = engineStyle(symbol, convertor);
      return typeof style === 'function' ? style(drawn, resolution) : style;
    };
    const chosen = unlessOdd(() => symbolOf(drawn as Drawn, resolution));
    return Array.isArray(chosen)
      ? chosen.flatMap(symbol => styleOf(symbol) ?? [])
      : styleOf(chosen);
  };
}
