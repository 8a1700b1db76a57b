/*
 * Keeps each added geometry in two places: a list that answers counts and indexes, and a feature
 * in the source that draws it. Adding, removing and clearing must change both, or they drift
 * apart. Hit tests of the base layer hand out graphics, whose geometry leads back to the feature
 * when one is selected.
 */
import Feature from 'ol/Feature';
import type { StyleLike } from 'ol/style/Style';
import type { Geometry } from '../geometry/geometry';
import { removeItem } from '../geometry/point-list';
import { SymbolConvertor } from '../symbols/styles/symbol-convertor';
import type { BaseSymbol } from '../symbols/symbol';
import { type DrawnFeature, engineStyle } from './drawing/drawn-feature';
import { ShapeConvertor } from './drawing/shape-convertor';
import type { Graphic } from './graphic';
import { IVectorLayer } from './interfaces';
import { type VectorLayerOptions, vectorBacked } from './vector-backed';

type Options = ConstructorParameters<typeof IVectorLayer>[0] &
  VectorLayerOptions & {
    /** Draws the geometries; without it they don't show. */
    symbol?: BaseSymbol | null;
    /** Draws those that are selected. */
    selectSymbol?: BaseSymbol | null;
  };

/** Draws bare geometries, all with one symbol. */
export class VectorLayer extends vectorBacked(IVectorLayer, 'Vector') {
  geometryConvertor = new ShapeConvertor();
  symbol?: StyleLike;
  selectSymbol?: StyleLike;
  /** In the order of addition. What was added twice is here twice. */
  private readonly geometries: Geometry[] = [];

  constructor(options: Options = {}) {
    // The default stands first, so a host's `wrapX: false` wins. An explicit `undefined` replaces
    // it too, and the base then falls back to false.
    super({ wrapX: true, ...options });
    const convertor = new SymbolConvertor();
    this.symbol = engineStyle(options.symbol, convertor);
    this.selectSymbol = engineStyle(options.selectSymbol, convertor);
    this._layer.setStyle(this.symbol);
    this.showAsAsked();
  }

  add(geometry?: Geometry | null) {
    if (!geometry) return;
    const feature: DrawnFeature = new Feature(this.geometryConvertor.toGeometry(geometry));
    // Hit tests of the base build their graphic from this member, and its index is made for the
    // same name.
    feature.Vector = geometry;
    this.geometries.push(geometry);
    this.source.addFeature(feature);
  }

  remove(geometry: Geometry) {
    const feature = this.lookup(geometry);
    if (!feature) return;
    removeItem(this.geometries, geometry);
    this.source.removeFeature(feature);
  }

  /** Draws a geometry anew that has changed. */
  update(geometry: Geometry) {
    // Only the shape is exchanged; the feature stays, and with it the style of a selection.
    this.lookup(geometry)?.setGeometry(this.geometryConvertor.toGeometry(geometry));
  }

  getCount(): number {
    return this.geometries.length;
  }

  get(index: number): Geometry | undefined {
    return this.geometries[index];
  }

  override clear() {
    this.source.clear();
    this.geometries.length = 0;
  }

  override select(graphic?: Graphic) {
    this.restyle(graphic, this.selectSymbol);
  }

  override unSelect(graphic?: Graphic) {
    this.restyle(graphic, this.symbol);
  }

  selectEdit(graphic?: Graphic) {
    this.select(graphic);
  }

  unSelectEdit(graphic?: Graphic) {
    this.unSelect(graphic);
  }

  private restyle(graphic?: Graphic, style?: StyleLike) {
    // The style goes onto the feature itself, where it comes before the layer's. Undefined hands
    // the drawing back to the layer's style.
    if (graphic?.geometry) this.lookup(graphic.geometry)?.setStyle(style);
  }
}
