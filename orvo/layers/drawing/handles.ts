import Feature from 'ol/Feature';
import EnginePoint from 'ol/geom/Point';
import Circle from 'ol/style/Circle';
import Fill from 'ol/style/Fill';
import Style from 'ol/style/Style';
import { Element } from '../../elements/element';
import type { Point } from '../../geometry/point';
import type { Canvas, DrawnFeature } from './drawn-feature';

/** How a handle looks. */
export const disc = (color: string) =>
  new Style({ image: new Circle({ radius: 6, fill: new Fill({ color }) }) });

/**
 * Makes what stands for a point: tools move the very point, and the handle follows. Whatever comes onto
 * the layer, or is raised there, lies beneath.
 */
export function handle(point: Point, symbol: Style): DrawnFeature {
  const feature: DrawnFeature = new Feature(new EnginePoint([point.x, point.y]));
  feature.Element = new Element({ geometry: point });
  feature.Geometry = point;
  const style = symbol.clone();
  style.setZIndex(Number.POSITIVE_INFINITY);
  feature.setStyle(style);
  return feature;
}

/** Takes the handles of a feature off its layer. */
export function removeHandles(canvas: Canvas, feature: DrawnFeature) {
  if (!feature.HighLight) return;
  canvas.getLayer()?.getSource()?.removeFeatures(feature.HighLight);
  delete feature.HighLight;
}
