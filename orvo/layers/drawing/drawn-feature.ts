import type Feature from 'ol/Feature';
import type EngineGeometry from 'ol/geom/Geometry';
import type VectorSource from 'ol/source/Vector';
import type Style from 'ol/style/Style';
import type { ElementBase } from '../../elements/element-base';
import type { IGeometryConvertor } from '../../formats/i-geometry-convertor';
import type { Geometry } from '../../geometry/geometry';
import type { GradientStyle, ISymbolConvertor } from '../../symbols/i-symbol-convertor';
import type { BaseSymbol } from '../../symbols/symbol';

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
  /** What the style was made of. */
  Symbol?: BaseSymbol | null;
  /** Makes the style at each drawing, for symbols that span the shape. */
  StyleFunc?: GradientStyle;
  /** Whether the element is being edited; `HighLight` then holds its handles. */
  selected?: boolean;
  HighLight?: DrawnFeature[];
};

export type DrawnSource = VectorSource<DrawnFeature>;

/** What turns elements into features. */
export interface Convertors {
  symbolConvertor: ISymbolConvertor;
  geometryConvertor: IGeometryConvertor<EngineGeometry>;
}

/** As much of a layer as the operations on its features need. */
export interface Canvas {
  lookup(element: object): DrawnFeature | undefined;
  getLayer(): { getSource(): DrawnSource | null } | undefined;
  update(element: ElementBase, symbolOnly?: boolean): void;
}

/** Gives a feature the look of a symbol, at a place in the drawing order where one is named. */
export function dress(
  feature: DrawnFeature,
  symbol: BaseSymbol | null | undefined,
  convertor: ISymbolConvertor,
  zIndex?: number,
) {
  const style = convertor.toSymbol(symbol);
  feature.Symbol = symbol;
  feature.StyleFunc = typeof style === 'function' ? style : undefined;
  if (typeof style === 'function') return feature.setStyle(undefined);
  if (zIndex !== undefined) for (const each of [style ?? []].flat()) each.setZIndex(zIndex);
  feature.setStyle(style);
}

/** The place of a feature in the drawing order; none when its style doesn't say. */
export function zIndexOf(feature?: DrawnFeature): number | undefined {
  const [style] = [feature?.getStyle()].flat() as (Style | undefined)[];
  return style?.getZIndex?.();
}
