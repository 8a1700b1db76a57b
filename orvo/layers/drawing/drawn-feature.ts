import { getWidth } from 'ol/extent';
import type Feature from 'ol/Feature';
import type EngineGeometry from 'ol/geom/Geometry';
import type VectorSource from 'ol/source/Vector';
import type Style from 'ol/style/Style';
import type { StyleFunction, StyleLike } from 'ol/style/Style';
import type { ElementBase } from '../../elements/element-base';
import type { IGeometryConvertor } from '../../formats/i-geometry-convertor';
import type { Geometry } from '../../geometry/geometry';
import type { LinearGradientFillSymbol } from '../../symbols/fills';
import type { ISymbolConvertor } from '../../symbols/styles/i-symbol-convertor';
import type { BaseSymbol } from '../../symbols/symbol';
import type { FeatureIndex } from './feature-index';
import { largestFirst } from './largest-first';

/** A feature of the engine with the object of the SDK that it draws. */
export type DrawnFeature = Feature & {
  /** Set on an element layer. */
  Element?: ElementBase;
  /** Set on a feature layer. */
  Feature?: object;
  /** Set on a heat map. */
  Heat?: object;
  /** The geometry; set on a vector layer. */
  Vector?: Geometry;
  /** What the shape was made of; of an edit handle the very vertex that it moves. */
  Geometry?: Geometry | null;
  /** Those of a group when it was last drawn. */
  Members?: ElementBase[];
  /** What the style was made of. */
  Symbol?: BaseSymbol | null;
  /** Whether the element is being edited; `HighLight` then holds its handles. */
  selected?: boolean;
  HighLight?: DrawnFeature[];
  /** In the drawing order, for styles that are made at each drawing. */
  Place?: number;
  /** Whether what it drew has left the map, and may come back by it. */
  isFree?: boolean;
};

export type DrawnSource = VectorSource<DrawnFeature>;

/** What turns elements into features. */
export interface Convertors {
  symbolConvertor: ISymbolConvertor;
  geometryConvertor: IGeometryConvertor<EngineGeometry>;
}

/** As much of a layer as the operations on its features need. */
export interface Canvas {
  addElement: { add(element: ElementBase): void };
  removeElement: { remove(element: ElementBase): void };
  index: FeatureIndex;
  lookup(element: object): DrawnFeature | null;
  getLayer(): { getSource(): DrawnSource | null } | undefined;
  update(element: ElementBase, symbolOnly?: boolean): void;
}

/**
 * Leaves out what fails. Else one odd geometry, symbol or renderer would stop every frame of the whole
 * map, and keep away what was added together with it.
 */
export function unlessOdd<Made>(make: () => Made): Made | undefined {
  try {
    return make();
  } catch (error) {
    console.warn('Left out:', error);
    return undefined;
  }
}

/**
 * What the engine draws a symbol with. Gradients span the shape, so that their style is made at each
 * drawing.
 */
export function engineStyle(
  symbol: BaseSymbol | null | undefined,
  convertor: ISymbolConvertor,
): Style | Style[] | StyleFunction | undefined {
  const style = unlessOdd(() => convertor.toSymbol(symbol));
  if (typeof style !== 'function') return style;
  return (feature, resolution) => {
    const extent = feature.getGeometry()?.getExtent();
    const width = extent ? (getWidth(extent) / resolution) * devicePixelRatio : 0;
    const made = unlessOdd(() => style(symbol as LinearGradientFillSymbol, width));
    stack(made, (feature as DrawnFeature).Place);
    return made;
  };
}

/** Gives a feature the look of a symbol, at a place in the drawing order where one is named. */
export function dress(
  feature: DrawnFeature,
  symbol: BaseSymbol | null | undefined,
  convertor: ISymbolConvertor,
  zIndex?: number,
) {
  feature.Symbol = symbol;
  feature.setStyle(engineStyle(symbol, convertor));
  makeRoomForText(feature);
  if (zIndex !== undefined) placeAt(feature, zIndex);
}

/** Sees to it that an area shows the text that its symbol has. */
export function makeRoomForText(feature: DrawnFeature) {
  const hasText = stylesOf(feature.getStyle()).some(style => style.getText());
  if (hasText) feature.setGeometry(largestFirst(feature.getGeometry()));
}

/** Gives a feature a place in the drawing order. */
export function placeAt(feature: DrawnFeature, zIndex: number) {
  feature.Place = zIndex;
  stack(feature.getStyle(), zIndex);
}

function stack(style?: StyleLike | null, zIndex?: number) {
  if (zIndex !== undefined) for (const each of stylesOf(style)) each.setZIndex(zIndex);
}

/** The place of a feature in the drawing order; none when its style doesn't say. */
export function zIndexOf(feature?: DrawnFeature | null): number | undefined {
  const style = feature?.getStyle();
  return typeof style === 'function' ? feature?.Place : stylesOf(style)[0]?.getZIndex();
}

/** The styles that a feature has of its own; none when they are made at each drawing. */
export const stylesOf = (style?: StyleLike | null): Style[] =>
  typeof style === 'function' ? [] : ([style ?? []].flat() as Style[]);
