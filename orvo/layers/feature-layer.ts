import { isEmpty } from 'ol/extent';
import Feature from 'ol/Feature';
import type { StyleFunction, StyleLike } from 'ol/style/Style';
import { Deserializer } from '../core/deserializer';
import * as differences from '../core/differences';
import { RestHttp } from '../core/http/rest-http';
import type { Entity } from '../features/entities/entity';
import type { GFeatureCollection } from '../features/entities/g-entity-collection';
import type { GFeature } from '../features/entities/g-feature';
import type { GeometryProperty } from '../features/entities/geometry-property';
import type { Feature as SimpleFeature } from '../features/feature';
import type { FeatureSet } from '../features/feature-set';
import { geometryOf } from '../features/row';
import { Envelope } from '../geometry/envelope';
import type { Geometry } from '../geometry/geometry';
import { removeItem } from '../geometry/point-list';
import { SymbolConvertor } from '../symbols/styles/symbol-convertor';
import type { BaseSymbol } from '../symbols/symbol';
import { addressOf } from '../web/address';
import { ask } from '../web/ask';
import { post, withAnyFields } from '../web/call';
import { type DrawnFeature, engineStyle } from './drawing/drawn-feature';
import { SiteConvertor } from './drawing/site-convertor';
import { Graphic } from './graphic';
import { IFeatureLayer } from './interfaces';
import { relaysPointer } from './pointer-relay';
import { type Renderer, styleBy } from './renderer';
import type { WFS } from './sources/descriptors';
import type { Source } from './sources/source';
import { SourceType } from './sources/source-type';
import { type VectorLayerOptions, vectorBacked } from './vector-backed';

export type FeatureLayerOptions = ConstructorParameters<typeof IFeatureLayer>[0] &
  VectorLayerOptions & {
    /** Draws the features that no renderer draws. */
    symbol?: BaseSymbol | null;
    /** Draws those that are selected. */
    selectSymbol?: BaseSymbol | null;
  };

/**
 * Draws features: simple ones, and the entities of feature services. Listeners of the pointer get the
 * feature that it meets.
 */
export class FeatureLayer extends relaysPointer(vectorBacked(IFeatureLayer, 'Feature')) {
  /** Keeps a style for each symbol: renderers hand back the very same ones. */
  symbolConvertor = new SymbolConvertor({ cache: true });
  geometryConvertor = new SiteConvertor();
  symbol?: StyleLike;
  selectSymbol?: StyleLike;
  /** In the order of addition. What was added twice is here twice. */
  features: Entity[] = [];
  featureRenders: Renderer[] = [];
  /** Changes when the layer is emptied: what was asked for before then is no longer wanted. */
  private filling = {};

  constructor(options: FeatureLayerOptions = {}) {
    super(options);
    const { symbol, selectSymbol } = options;
    if (symbol) this.symbol = engineStyle(symbol, this.symbolConvertor);
    if (selectSymbol) this.selectSymbol = engineStyle(selectSymbol, this.symbolConvertor);
    const own: StyleFunction = (drawn, resolution) =>
      typeof this.symbol === 'function' ? this.symbol(drawn, resolution) : this.symbol;
    // Without a style of ours the engine has its own.
    this._layer.setStyle(symbol || !differences.bareFeaturesShow ? own : undefined);
    this.showAsAsked();
  }

  override init() {
    super.init();
    this.showBeside(!!this.visible);
  }

  /** With its group, the layer leaves the map as it is. */
  override leave() {
    super.leave();
    this.showBeside(false);
  }

  /** Shows or hides what renderers have drawn on their own account, such as charts. */
  showBeside(shown: boolean) {
    for (const renderer of this.featureRenders) renderer.show(shown);
  }

  /** Adds what a feature service finds; other sources have nothing for this layer. */
  override setSource(source?: Source) {
    if (source?.getSourceType?.() !== SourceType.WFS) return;
    const { url = '', name, filter, token } = source as WFS;
    const client = { http: new RestHttp({ token }), deserializer: new Deserializer() };
    const { filling } = this;
    const show = (found?: GFeatureCollection) => {
      if (filling === this.filling) this.addFeatureCollection(withAnyFields(found));
    };
    const { path, query, ...call } = post('find', { layerName: name }, filter, show);
    // A failure stands in the console by then.
    ask(client, addressOf(url, path, query), call).catch(() => {});
  }

  add(feature?: SimpleFeature | null) {
    this.draw([feature]);
  }

  addFeatures(set?: FeatureSet | null) {
    if (!set) return;
    const features = Array.from({ length: set.getCount() }, (_, place) => set.getFeature(place));
    this.draw(features);
  }

  /** Entities without a geometry are left out. */
  addFeatureCollection(collection?: GFeatureCollection | null) {
    if (!collection) return;
    const column = collection.getIdentityIndex();
    const shapeOf = (entity?: Entity) =>
      entity?.getPropertyByIndex(column)?.getValue() as Geometry | null | undefined;
    this.draw(collection.entities.filter(shapeOf), shapeOf);
  }

  addFeature(entity?: GFeature | null) {
    if (entity?.getGeometry()) this.draw([entity]);
  }

  private draw(
    list: (Entity | null | undefined)[],
    shapeOf: (feature: Entity) => Geometry | null | undefined = geometryOf,
  ) {
    const features = list.filter(feature => !!feature);
    // All of them first: the list goes by the features that those which come back still have.
    for (const feature of features) this.index.enlist(this.features, feature, other => [other]);
    const drawn = features.map(feature => {
      const shape: DrawnFeature = this.index.take(feature) ?? new Feature();
      shape.setGeometry(this.geometryConvertor.toGeometry(shapeOf(feature)));
      shape.setStyle(undefined);
      shape.Feature = feature;
      return shape;
    });
    this.source.addFeatures(drawn);
    this.drawBeside(features);
  }

  /** Has renderers draw that answer no symbols. */
  private drawBeside(features: Entity[], renderers = this.featureRenders) {
    for (const renderer of renderers) {
      if (renderer.canRender()) continue;
      for (const feature of features) renderer.render(feature);
      if (!this.visible) renderer.show(false);
    }
  }

  remove(feature: Entity) {
    const drawn = this.lookup(feature);
    this.index.keep(feature, drawn);
    if (drawn) this.source.removeFeature(drawn);
    removeItem(this.features, feature);
    for (const renderer of this.featureRenders) renderer.forget?.(feature);
  }

  /** Draws a feature anew whose geometry has changed. */
  update(feature?: SimpleFeature | null) {
    if (feature) this.reshape(feature, geometryOf(feature));
  }

  /** The same for an entity. Of several geometries it shows the last. */
  updateEntity(entity?: Entity | null) {
    const geometries = entity?.properties?.filter(property => property && 'geometry' in property);
    const last = geometries?.at(-1) as GeometryProperty | undefined;
    if (entity && last) this.reshape(entity, last.geometry);
  }

  private reshape(feature: Entity, geometry?: Geometry | null) {
    const drawn = this.lookup(feature);
    if (!drawn) return;
    drawn.setGeometry(this.geometryConvertor.toGeometry(geometry));
    const moving = this.featureRenders.filter(renderer => renderer.forget);
    for (const renderer of moving) renderer.forget!(feature);
    this.drawBeside([feature], moving);
  }

  getCount(): number {
    return this.features.length;
  }

  get(index: number): Entity | undefined {
    return this.features[index];
  }

  /** The engine's feature; its member `Feature` is the one of that id. */
  find(objectId: unknown): DrawnFeature | null {
    // A number and its text are the same.
    // biome-ignore lint/suspicious/noDoubleEquals: see above
    const isMeant = (feature: Entity) => (feature as SimpleFeature).objectId == objectId;
    const found = this.features.find(isMeant);
    return found ? this.lookup(found) : null;
  }

  /** @param fast whether the engine tells nobody of the single features */
  override clear(fast = false) {
    this.source.clear(fast);
    this.features.length = 0;
    this.filling = {};
    this.unRender();
  }

  /** The features whose extents meet a box. */
  boxSelect(box?: Envelope | null): Graphic[] | undefined {
    if (!box) return undefined;
    const { minx, miny, maxx, maxy } = box;
    const drawn = this.source.getFeaturesInExtent([minx, miny, maxx, maxy]);
    return drawn.map(({ Feature: feature }) => new Graphic({ feature }));
  }

  /** What the features cover; a box without bounds when there are none. */
  getExtent(): Envelope {
    const spatialReference = this.map?.getSrid();
    const extent = this.source.getExtent();
    if (!extent || isEmpty(extent)) return new Envelope({ spatialReference });
    const [minx, miny, maxx, maxy] = extent;
    return new Envelope({ minx, miny, maxx, maxy, spatialReference });
  }

  override select(graphic?: Graphic | null) {
    if (this.selectSymbol) this.restyle(graphic, this.selectSymbol);
  }

  override unSelect(graphic?: Graphic | null) {
    this.restyle(graphic, undefined);
  }

  selectEdit(graphic?: Graphic | null) {
    this.select(graphic);
  }

  unSelectEdit(graphic?: Graphic | null) {
    this.unSelect(graphic);
  }

  private restyle(graphic?: Graphic | null, style?: StyleLike) {
    if (graphic?.feature) this.lookup(graphic.feature)?.setStyle(style);
  }

  override setVisible(visible: boolean) {
    super.setVisible(visible);
    this.showBeside(visible);
  }

  /** Draws the features as a renderer wants it, or has the renderer draw them. */
  render(renderer: Renderer) {
    const isKnown = this.featureRenders.includes(renderer);
    if (!isKnown) this.featureRenders.push(renderer);
    if (renderer.canRender()) {
      const symbolOf = (drawn: DrawnFeature) => renderer.render(drawn.Feature!);
      this._layer.setStyle(styleBy(symbolOf, this.symbolConvertor));
    } else {
      // Anew, or what it has drawn would stay beneath.
      if (isKnown) renderer.unRender();
      this.drawBeside(this.features, [renderer]);
    }
  }

  /**
   * Takes a renderer off, or all of them. The features keep the looks that the last one gave them.
   */
  unRender(renderer?: Renderer) {
    for (const each of renderer ? [renderer] : this.featureRenders.splice(0)) each.unRender();
    if (renderer) removeItem(this.featureRenders, renderer);
  }
}
