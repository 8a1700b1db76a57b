import type Feature from 'ol/Feature';
import type Geometry from 'ol/geom/Geometry';
import Select from 'ol/interaction/Select';
import type VectorLayer from 'ol/layer/Vector';
import Circle from 'ol/style/Circle';
import Fill from 'ol/style/Fill';
import Style, { type StyleFunction } from 'ol/style/Style';

/** More than these stay together when their cluster is picked. */
const MOST_SCATTERED = 10;

/** Shows the members of a cluster in their places when the mouse comes over it or it is tapped. */
export function clusterScatter() {
  const select = new Select({
    condition: ({ type, originalEvent }) =>
      type === 'singleclick' || (type === 'pointermove' && originalEvent.type === 'pointermove'),
    filter: feature => !!feature.get('features'),
    style: (cluster, resolution) => {
      const members: Feature[] = cluster.get('features');
      if (members.length > MOST_SCATTERED) {
        const layer = select.getLayer(cluster as Feature) as VectorLayer | undefined;
        return layer?.getStyleFunction()?.(cluster, resolution);
      }
      // All but unseen, and yet it holds the mouse.
      const fill = new Fill({ color: 'rgba(255, 255, 255, 0.01)' });
      const ground = new Style({ image: new Circle({ radius: cluster.get('radius') ?? 0, fill }) });
      return [ground, ...inPlace(members, resolution).reverse()];
    },
  });
  return select;
}

/** The styles of a cluster's members, each at its own place instead of the cluster's. */
export const inPlace = (members: Feature[], resolution: number): Style[] =>
  members.flatMap(member =>
    stylesOf(member.getStyleFunction(), member, resolution).map(style => {
      const placed = style.clone();
      // Gradients are drawn with more than the shape.
      placed.setGeometry(style.getGeometryFunction()(member) as Geometry);
      return placed;
    }),
  );

const stylesOf = (style: StyleFunction | undefined, feature: Feature, resolution: number) =>
  [style?.(feature, resolution) ?? []].flat();
