/*
 * Gives the same symbol whatever the feature is. With labels on, it hands symbol, feature and
 * label field to its store of labelled symbols.
 */
import { optional, record } from '../core/record';
import type { BaseSymbol } from '../symbols/symbol';
import { FeatureRenderer, type RenderedFeature } from './feature-renderer';
import { LabelledSymbols } from './labels';

/** One symbol for every feature. */
export class SimpleRenderer extends record(FeatureRenderer, {
  symbol: optional<BaseSymbol>(),
  showLabel: false,
  labelField: optional<string>(),
}) {
  /**
   * Lives as long as the renderer, so equal labels can share a symbol between calls.
   */
  private readonly labelled = new LabelledSymbols();

  override canRender() {
    return true;
  }

  override render(feature: RenderedFeature) {
    if (!this.showLabel) return this.symbol;
    return this.labelled.label(this.symbol, feature, this.labelField);
  }
}
