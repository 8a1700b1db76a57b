import type { ColorLike } from 'ol/colorlike';
import { createEmpty, extend, getCenter, getHeight, getWidth } from 'ol/extent';
import type { FeatureLike } from 'ol/Feature';
import Point from 'ol/geom/Point';
import type Cluster from 'ol/source/Cluster';
import type { StyleFunction } from 'ol/style/Style';
import * as differences from '../core/differences';
import type { ElementBase } from '../elements/element-base';
import { inPlace } from '../map/scatter';
import { Color } from '../symbols/color';
import { SymbolConvertor } from '../symbols/styles/symbol-convertor';
import type { BaseSymbol } from '../symbols/symbol';
import { type Channels, discs } from './cluster-disc';
import { AddElement } from './drawing/add-element';
import type { DrawnFeature, DrawnSource } from './drawing/drawn-feature';
import { ElementLayer, type ElementLayerOptions } from './element-layer';
import { Graphic } from './graphic';
import { GraphicSelectionSet } from './graphic-selection-set';
import { lateClusters } from './late-clusters';
import { LayerType } from './layer-type';
import { styleBy } from './renderer';

type Options = ElementLayerOptions & {
  /** Elements closer together than this are drawn as one, in pixels. */
  distance?: number;
  /** The zoom level from which each element is drawn alone. */
  clusterLevel?: number | null;
  textFillColor?: Channels;
  /** Without alpha, which follows from the number of elements. */
  fillColor?: Channels;
  fillStrokeColor?: Channels;
  /** In pixels. */
  fillStrokeWidth?: number;
};

/** Makes the symbol of a cluster; the largest one of the moment has `most` elements. */
type ClusterSymbol = (
  radius: number,
  count: number,
  most: number,
  elements: ElementBase[],
) => BaseSymbol | undefined;

const LEAST_RADIUS = 8;

/**
 * Draws elements that lie close together on the screen as one disc with their number. Listeners of the
 * pointer get the list of elements that it meets.
 */
export class ClusterLayer extends ElementLayer {
  clusterSource: Cluster<DrawnFeature>;
  /** What is drawn: the clusters, or each element alone. */
  currentClusterSource: DrawnSource;
  clusterLevel?: number | null;
  styleFunc: ClusterSymbol | null = null;
  textFillColor: Channels;
  fillColor: Channels;
  fillStrokeColor: Channels;
  fillStrokeWidth: number;
  /** Of the largest cluster. */
  maxFeatureCount = 0;
  /** At which the clusters were last measured, in map units a pixel. */
  currentResolution = 0;
  /** The cluster that was picked, which shows its members. */
  selectFeature: DrawnFeature | null = null;
  /** The state of the clusters for which the count of the largest holds. */
  private measured?: number;

  constructor(options: Options = {}) {
    super(options);
    const { wrapX = false, distance = 40 } = options;
    this.clusterSource = lateClusters(this.source, {
      wrapX,
      distance,
      geometryFunction: middleOf,
    });
    this.currentClusterSource = this.clusterSource;
    this._layer.setSource(this.clusterSource);
    this.textFillColor = options.textFillColor ?? [255, 255, 255, 1];
    this.fillColor = options.fillColor ?? [255, 255, 0];
    this.fillStrokeColor = options.fillStrokeColor ?? [255, 255, 0, 0.2];
    this.fillStrokeWidth = options.fillStrokeWidth ?? 10;
    this.clusterLevel = options.clusterLevel;
    this.setLayerStyle();
  }

  override getLayerType() {
    return LayerType.ClusterLayer;
  }

  override init() {
    super.init();
    this.setClusterLevel(this.clusterLevel);
  }

  override leave() {
    super.leave();
    this.map?.map.getView().un('change:resolution', this.switchSource);
  }

  /** Draws each element alone from a zoom level on; without one, clusters stay at all levels. */
  setClusterLevel(level?: number | null) {
    this.clusterLevel = level;
    const view = this.map?.map.getView();
    view?.un('change:resolution', this.switchSource);
    if (level == null) this.switchSource();
    else view?.on('change:resolution', this.switchSource);
  }

  getClusterLevel() {
    return this.clusterLevel;
  }

  private readonly switchSource = () => {
    const { clusterLevel: level } = this;
    const isNear = level != null && (this.map?.map.getView().getZoom() ?? 0) >= level;
    const source = isNear ? this.source : this.clusterSource;
    if (source === this.currentClusterSource) return;
    this.currentClusterSource = source;
    this._layer.setSource(source);
  };

  override addElements(list?: ElementBase[] | null) {
    const added = list?.filter(element => this.enter(element, element)) ?? [];
    const { source: canvas, index } = this;
    const { geometryConvertor } = this.addElement;
    // Those that come together share a style for each symbol: there may be thousands.
    const symbolConvertor = new SymbolConvertor({ cache: true });
    const adding = new AddElement({ canvas, index, geometryConvertor, symbolConvertor });
    adding.addInPlace(added);
  }

  removeElements(list?: ElementBase[] | null) {
    for (const element of list ?? []) this.remove(element);
  }

  /** Hosts that want another look than that of `setLayerStyle` make the symbols themselves. */
  setStyleFunc(symbolOf: ClusterSymbol | null) {
    this.styleFunc = symbolOf;
  }

  /**
   * Changes the look of the clusters; what isn't given is as the layer was made.
   * @param distance see the layer's options; the present one when not given
   * @param fillColor `#rrggbb`
   * @param fontSize in pixels
   */
  setLayerStyle(
    distance?: number,
    fillColor?: string,
    strokeColor?: ColorLike | Channels,
    strokeWidth?: number,
    textColor?: ColorLike | Channels,
    fontSize = 10,
  ) {
    if (distance !== undefined) this.clusterSource.setDistance(distance);
    this.selectFeature = null;
    const discOf = discs({
      fillColor: fillColor ? Color.fromHex(fillColor).toArray().slice(0, 3) : this.fillColor,
      strokeColor: strokeColor ?? this.fillStrokeColor,
      strokeWidth: strokeWidth ?? this.fillStrokeWidth,
      textColor: textColor ?? this.textFillColor,
      fontSize,
    });
    const bySymbol = styleBy(cluster => {
      const { length } = membersOf(cluster);
      return this.styleFunc?.(radiusOf(cluster), length, this.maxFeatureCount, elementsOf(cluster));
    }, this.addElement.symbolConvertor);

    this._layer.setStyle((cluster, resolution) => {
      const members = membersOf(cluster);
      // An element that is drawn alone, whose symbol the engine doesn't draw.
      if (!members.length) return;
      this.measure(cluster, resolution);
      if (members.length === 1 || cluster === this.selectFeature) return own(members, resolution);
      if (this.styleFunc) return bySymbol(cluster, resolution);
      return discOf(members.length, radiusOf(cluster), this.maxFeatureCount);
    });
  }

  /** Finds out how large a cluster is, and how large the largest. */
  private measure(cluster: FeatureLike, resolution: number) {
    const revision = this.clusterSource.getRevision();
    if (revision !== this.measured) {
      this.measured = revision;
      this.currentResolution = resolution;
      this.maxFeatureCount = 0;
      for (const other of this.clusterSource.getFeatures()) {
        this.maxFeatureCount = Math.max(this.maxFeatureCount, membersOf(other).length);
      }
    }
    if (radiusOf(cluster) !== undefined) return;
    const members = membersOf(cluster);
    const extent = createEmpty();
    for (const member of members) extend(extent, member.getGeometry()!.getExtent());
    const radius = (getWidth(extent) + getHeight(extent)) / 4 / resolution;
    const atLeast = members.length > 1 ? LEAST_RADIUS : 0;
    // Silently: the layer is being drawn.
    (cluster as DrawnFeature).set('radius', Math.max(radius, atLeast), true);
  }

  /**
   * What a feature stands for. All clusters are made anew at each change, but the former ones show
   * until the next frame: they stand for those of their elements that are still on the layer.
   */
  private heldBy(feature: FeatureLike): ElementBase[] {
    return elementsOf(feature).filter(element => super.holds(feature) || this.lookup(element));
  }

  override holds(feature: FeatureLike) {
    return this.heldBy(feature).length > 0;
  }

  /** An element that is drawn alone. A cluster is no answer: it shows its elements from now on. */
  override hitTest(x: number, y: number): Graphic | null {
    const found = this.featuresAt(x, y) as DrawnFeature[];
    if (differences.pickedClustersScatter) this.scatter(found);
    const alone = found.map(feature => this.heldBy(feature)).find(({ length }) => length === 1);
    return alone ? new Graphic({ element: alone[0] }) : null;
  }

  private scatter(found: DrawnFeature[]) {
    const picked = found.findLast(feature => this.heldBy(feature).length > 1) ?? null;
    if (picked === this.selectFeature) return;
    this.selectFeature = picked;
    this._layer.changed();
  }

  /** Every element at a pixel, also those in clusters. */
  override hitTestList(x: number, y: number): GraphicSelectionSet {
    const graphics = new GraphicSelectionSet();
    for (const element of this.featuresAt(x, y).flatMap(feature => this.heldBy(feature))) {
      graphics.add(new Graphic({ element }));
    }
    return graphics;
  }

  override hitAt(x: number, y: number): ElementBase[] | undefined {
    const lowest = this.featuresAt(x, y).at(-1);
    return lowest && this.heldBy(lowest);
  }
}

/** Of a cluster; an element that is drawn alone has none. */
const membersOf = (cluster: FeatureLike): DrawnFeature[] => cluster.get('features') ?? [];

const radiusOf = (cluster: FeatureLike): number => cluster.get('radius');

/** What a feature stands for, alone or as a cluster. */
function elementsOf(feature: FeatureLike): ElementBase[] {
  const members = feature.get('features') ?? [feature];
  return members.map(({ Element }: DrawnFeature) => Element);
}

/** Lines and areas belong to the clusters around their middles. */
function middleOf(feature: DrawnFeature): Point {
  const geometry = feature.getGeometry();
  if (!geometry || geometry.getType() === 'Point') return geometry as Point;
  return new Point(getCenter(geometry.getExtent()));
}

/** How the members of a cluster look by themselves. */
function own(members: DrawnFeature[], resolution: number): ReturnType<StyleFunction> {
  const [first] = members as [DrawnFeature];
  const isPoint = members.length === 1 && first.getGeometry()?.getType() === 'Point';
  // The cluster lies where the point does.
  return isPoint ? first.getStyleFunction()?.(first, resolution) : inPlace(members, resolution);
}
