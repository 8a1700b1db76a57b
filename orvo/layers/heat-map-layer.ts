import Feature from 'ol/Feature';
import Heatmap from 'ol/layer/Heatmap';
import VectorSource from 'ol/source/Vector';
import { optional, record } from '../core/record';
import type { Geometry } from '../geometry/geometry';
import { removeItem } from '../geometry/point-list';
import { type DrawnFeature, type DrawnSource, unlessOdd } from './drawing/drawn-feature';
import { FeatureIndex } from './drawing/feature-index';
import { ShapeConvertor } from './drawing/shape-convertor';
import { engineBacked } from './engine-layer';
import { IHeatMapLayer } from './interfaces';
import type { VectorLayerOptions } from './vector-backed';

/** A point of a heat map; its weight lies between 0 and 1. */
export class Heat extends record({
  geometry: optional<Geometry | null>(),
  weight: optional<number>(),
}) {}

type Options = ConstructorParameters<typeof IHeatMapLayer>[0] &
  VectorLayerOptions & {
    /** Colours from cold to hot, as in CSS. */
    gradient?: string[];
    /** In pixels. */
    blur?: number;
    radius?: number;
  };

/** Draws points the hotter the closer together they lie. */
export class HeatMapLayer extends engineBacked(IHeatMapLayer) {
  declare _layer: Heatmap;
  geometryConvertor = new ShapeConvertor();
  source: DrawnSource;
  /** In the order of addition. What was added twice is here twice. */
  private readonly heats: Heat[] = [];
  private readonly index: FeatureIndex;

  constructor(options: Options = {}) {
    super(options);
    const { gradient, blur, radius, wrapX = false } = options;
    this.map = options.map ?? null;
    this.source = new VectorSource({ wrapX });
    this.index = new FeatureIndex(this.source, 'Heat');
    this._layer = new Heatmap({
      source: this.source,
      // The engine has its own in place of absent ones, but null would stop the whole map.
      gradient: gradient ?? undefined,
      blur: blur ?? undefined,
      radius: radius ?? undefined,
    });
    // It takes WebGL, which remote desktops don't have.
    const render = this._layer.render.bind(this._layer);
    this._layer.render = (frame, target) => unlessOdd(() => render(frame, target)) ?? null;
    this.showAsAsked();
  }

  add(heat?: Heat | null) {
    this.addHeats([heat]);
  }

  addHeats(heats?: (Heat | null | undefined)[] | null) {
    const added = heats?.filter(heat => !!heat) ?? [];
    for (const heat of added) this.heats.push(heat);
    this.source.addFeatures(added.map(heat => this.featureOf(heat)));
  }

  private featureOf(heat: Heat): DrawnFeature {
    const feature: DrawnFeature = new Feature(this.geometryConvertor.toGeometry(heat.geometry));
    feature.set('weight', heat.weight);
    feature.Heat = heat;
    return feature;
  }

  remove(heat: Heat) {
    const feature = this.lookup(heat);
    if (!feature) return;
    removeItem(this.heats, heat);
    this.source.removeFeature(feature);
  }

  /** Draws a point with its new weight. One that has moved must be removed and added again. */
  update(heat: Heat) {
    this.lookup(heat)?.set('weight', heat.weight);
  }

  /** The engine's feature that draws a point. */
  lookup(heat: Heat) {
    return this.index.get(heat);
  }

  get(index: number): Heat | undefined {
    return this.heats[index];
  }

  getCount(): number {
    return this.heats.length;
  }

  override clear() {
    this.source.clear();
    this.heats.length = 0;
  }

  getBlur() {
    return this._layer.getBlur();
  }

  setBlur(blur: number) {
    this._layer.setBlur(blur);
  }

  getRadius() {
    return this._layer.getRadius();
  }

  setRadius(radius: number) {
    this._layer.setRadius(radius);
  }

  getGradient() {
    return this._layer.getGradient();
  }

  setGradient(colors: string[]) {
    this._layer.setGradient(colors);
  }
}
