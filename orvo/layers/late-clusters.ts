import Cluster, { type Options } from 'ol/source/Cluster';
import type { DrawnFeature, DrawnSource } from './drawing/drawn-feature';

/**
 * Clusters that are looked for when they are drawn next. By itself, the engine looks for all of them at
 * every change of a single feature.
 */
export function lateClusters(
  source: DrawnSource,
  options: Omit<Options<DrawnFeature>, 'source'>,
): Cluster<DrawnFeature> {
  const clusters = new Cluster<DrawnFeature>(options);
  // `setSource` would have the engine listen.
  Object.assign(clusters, { source });
  source.on('change', () => {
    // Else hit tests would find what has gone.
    clusters.clear();
    // The engine looks again when it draws at another resolution than before.
    Object.assign(clusters, { resolution: undefined });
  });
  return clusters;
}
