import { optional, record } from '../core/record';
import type { Renderer } from '../layers/renderer';
import { FeatureRenderer } from './feature-renderer';

/** Leaves the features of each layer inside a vector tile to a renderer of its own. */
export class SimpleVectorTileRenderer extends record(FeatureRenderer, {
  /** By name of the layer. */
  renders: optional<Record<string, Renderer>>(),
}) {
  override canRender() {
    return true;
  }

  override render(feature: { getLayer(): string | undefined }, resolution?: number) {
    const renderer = this.renders?.[feature.getLayer() ?? ''];
    return renderer?.render(feature, resolution);
  }
}
