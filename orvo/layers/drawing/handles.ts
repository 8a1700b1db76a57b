import Feature from 'ol/Feature';
import EnginePoint from 'ol/geom/Point';
import Circle from 'ol/style/Circle';
import Fill from 'ol/style/Fill';
import Style from 'ol/style/Style';
import { Element } from '../../elements/element';
import type { Point } from '../../geometry/point';
import type { Canvas, DrawnFeature } from './drawn-feature';

/** The colour of a handle tells what it moves. */
export type HandleColor = 'blue' | 'red' | 'yellow';

/** Makes a disc that stands for a point: tools move the very point, and the disc follows. */
export function handle(point: Point, color: HandleColor, zIndex?: number): DrawnFeature {
  const feature: DrawnFeature = new Feature(new EnginePoint([point.x, point.y]));
  feature.Element = new Element({ geometry: point });
  feature.Geometry = point;
  feature.setStyle(
    new Style({ zIndex, image: new Circle({ radius: 6, fill: new Fill({ color }) }) }),
  );
  return feature;
}

/** Takes the handles of a feature off its layer. */
export function removeHandles(canvas: Canvas, feature: DrawnFeature) {
  if (!feature.HighLight) return;
  canvas.getLayer()?.getSource()?.removeFeatures(feature.HighLight);
  delete feature.HighLight;
}
