import type { FeatureLike } from 'ol/Feature';
import Select from 'ol/interaction/Select';
import Circle from 'ol/style/Circle';
import Fill from 'ol/style/Fill';
import Style, { type StyleFunction } from 'ol/style/Style';

/** More than these stay together when their cluster is picked. */
const MOST_SCATTERED = 10;

/** Shows the members of a cluster, each by its own style, when the mouse comes over it or it is tapped. */
export const clusterScatter = () =>
  new Select({
    condition: ({ type, originalEvent }) =>
      type === 'singleclick' || (type === 'pointermove' && originalEvent.type === 'pointermove'),
    style: scattered,
  });

const scattered: StyleFunction = (cluster, resolution) => {
  const members: FeatureLike[] = cluster.get('features') ?? [];
  if (members.length > MOST_SCATTERED) return styleOf(cluster, resolution);
  // All but unseen, and yet it holds the mouse.
  const fill = new Fill({ color: 'rgba(255, 255, 255, 0.01)' });
  const ground = new Style({ image: new Circle({ radius: cluster.get('radius'), fill }) });
  return [ground, ...members.flatMap(member => styleOf(member, resolution)).reverse()];
};

function styleOf(feature: FeatureLike, resolution: number): Style[] {
  const style = feature.getStyleFunction()?.(feature, resolution) ?? [];
  return Array.isArray(style) ? style : [style];
}
