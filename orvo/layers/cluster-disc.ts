import type { ColorLike } from 'ol/colorlike';
import Circle from 'ol/style/Circle';
import Fill from 'ol/style/Fill';
import Stroke from 'ol/style/Stroke';
import Style from 'ol/style/Style';
import Text from 'ol/style/Text';

/** Red, green and blue from 0 to 255, and alpha from 0 to 1. */
export type Channels = number[];

export interface DiscLook {
  /** Without alpha, which follows from the number of elements. */
  fillColor: Channels;
  strokeColor: ColorLike | Channels;
  strokeWidth: number;
  textColor: ColorLike | Channels;
  fontSize: number;
}

/**
 * Makes the discs that stand for clusters. Each number of elements has one disc, with the radius that
 * it was first asked for.
 */
export function discs({ fillColor, strokeColor, strokeWidth, textColor, fontSize }: DiscLook) {
  const byCount = new Map<number, Style>();
  const stroke = new Stroke({ color: strokeColor, width: strokeWidth });
  const label = {
    font: `${fontSize}px sans-serif`,
    fill: new Fill({ color: textColor }),
    stroke: new Stroke({ color: 'rgba(0, 0, 0, 0.6)', width: 3 }),
  };
  /** @param most number of elements of the largest cluster, which is the least transparent */
  return (count: number, radius: number, most: number): Style => {
    const known = byCount.get(count);
    if (known) return known;
    const fill = new Fill({ color: [...fillColor, Math.min(0.8, 0.4 + count / most)] });
    const disc = new Style({
      image: new Circle({ radius, stroke, fill }),
      text: new Text({ ...label, text: String(count) }),
    });
    byCount.set(count, disc);
    return disc;
  };
}
