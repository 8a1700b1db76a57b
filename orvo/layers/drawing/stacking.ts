import type Style from 'ol/style/Style';
import { type DrawnFeature, placeAt, stylesOf } from './drawn-feature';

/** From one element to the next in the drawing order. */
export const STEP = 0.01;

/** More elements than these share places where they can. */
const FEW = 1000;

/**
 * Finds places in the drawing order for elements that are added together, each above the one before.
 * The engine goes over the layer once for every place, which takes long when they are thousands.
 * Shapes that are drawn the same way keep their order within one place, too.
 */
export function stacked(features: DrawnFeature[], highest: number): number {
  let last: string | undefined;
  for (const feature of features) {
    const styles = stylesOf(feature.getStyle());
    const way = features.length > FEW ? wayOf(feature, styles) : undefined;
    if (!way || way !== last) highest += STEP;
    placeAt(feature, highest);
    last = way;
  }
  return highest;
}

/** Nothing when several are needed: the engine then draws, say, all areas before any text. */
function wayOf(feature: DrawnFeature, styles: Style[]): string | undefined {
  const type = feature.getGeometry()?.getType();
  const ways = new Set(
    styles.flatMap(style => [
      ...(type !== 'Point' && (style.getFill() || style.getStroke()) ? [type] : []),
      ...(style.getImage() ? ['image'] : []),
      ...(style.getText() ? ['text'] : []),
    ]),
  );
  return ways.size === 1 ? [...ways][0] : undefined;
}
