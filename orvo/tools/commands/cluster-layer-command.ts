import { optional, record } from '../../core/record';
import { Element } from '../../elements/element';
import type { FeatureSet } from '../../features/feature-set';
import { ClusterLayer } from '../../layers/cluster-layer';
import type { BaseSymbol } from '../../symbols/symbol';
import { SpatialFilter } from '../../web/features/filters';
import { Command } from '../command';
import type { CommandContext } from '../host';
import { takes } from '../takes';
import { withProgress } from '../with-progress';

const id = 'clusterLayer';

/** The page's global `orvo`, in which hosts name their layers. */
type Page = { orvo?: { mods?: { LayerName?: { clusterLayer?: string } } } };

/** Shows the points of interest in clusters. Only the older build publishes it. */
export class ClusterLayerCommand extends record(
  takes(Command, 'map', 'featureClassService', 'projectService', 'progress', 'promptbox'),
  {
    /** Of every point. */
    symbol: optional<BaseSymbol>(),
  },
) {
  clusterLayer?: ClusterLayer;
  srid!: number;

  override onCreate(context: CommandContext) {
    super.onCreate(context);
    this.srid = context.spatialRef.srid;
  }

  /** Not available while the points are there, nor during a request. */
  override isEnabled(): boolean {
    return !!this.clusterLayer?.getCount() || this.progress.status();
  }

  override onClick(_arg?: unknown) {
    const layer = this.findLayer() ?? this.createLayer();
    this.clusterLayer = layer;
    if (layer.getCount()) return;
    withProgress(
      this,
      () => this.findPoints(),
      '查询失败！',
      ({ features }) => {
        // A second click may have asked as well.
        layer.clear();
        layer.addElements(
          features.map(({ geometry }) => {
            const there = this.projectService.transform(geometry, this.srid);
            return new Element({ geometry: there, symbol: this.symbol });
          }),
        );
      },
    );
  }

  private findLayer() {
    const name = (globalThis as Page).orvo?.mods?.LayerName?.clusterLayer;
    // Whatever the host calls it, there is one at most.
    const found = (name && this.map.findLayer(name)) || this.map.findLayer(id);
    return found as ClusterLayer | undefined;
  }

  /** Hidden: the host shows it when it likes. */
  private createLayer() {
    const options = { id, name: '聚类图层', visible: false };
    const layer = new ClusterLayer({ ...options, clusterLevel: 10, fillStrokeWidth: 20 });
    this.map.addLayer(layer);
    return layer;
  }

  private findPoints() {
    const filter = new SpatialFilter({
      where: 'objectid< 10000',
      returnGeometry: true,
      spatialRel: 0,
    });
    return new Promise<FeatureSet>((done, failed) =>
      this.featureClassService.query('gis_poi', filter, done, failed),
    );
  }
}
