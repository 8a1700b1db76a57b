import type { Extent } from 'ol/extent';
import Cluster, { type Options } from 'ol/source/Cluster';
import type { DrawnFeature, DrawnSource } from './drawing/drawn-feature';

/**
 * Clusters that are looked for when they are drawn next, or asked for. By itself, the engine looks for
 * all of them at every change of a single feature.
 */
export function lateClusters(
  source: DrawnSource,
  options: Omit<Options<DrawnFeature>, 'source'>,
): Cluster<DrawnFeature> {
  // The engine may arrive later than this file.
  class LateClusters extends Cluster<DrawnFeature> {
    private lastResolution?: number;

    forget() {
      // Else hit tests would find what has gone.
      this.clear();
      this.lastResolution = this.resolution ?? this.lastResolution;
      // The engine looks again when it draws at another resolution than before.
      this.resolution = undefined;
    }

    private look() {
      if (this.resolution !== undefined || this.lastResolution === undefined) return;
      this.resolution = this.lastResolution;
      this.refresh();
    }

    override getFeatures() {
      this.look();
      return super.getFeatures();
    }

    override getExtent(extent?: Extent) {
      this.look();
      return super.getExtent(extent);
    }
  }

  const clusters = new LateClusters(options);
  // `setSource` would have the engine listen.
  Object.assign(clusters, { source });
  source.on('change', () => clusters.forget());
  return clusters;
}
