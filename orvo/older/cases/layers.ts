/*
 * Cases for layers: codes, visibility, drawing, editing, lookups and counts. `drawn` prepares two
 * boxes for those that look at engine features. Other cases stub just the part of the map that a
 * layer asks for, so no real map is needed.
 */
import type Style from 'ol/style/Style';
import type { Case, Sdk } from './case';

/** Two boxes on a layer, and what draws them. */
function drawn({ ele, geom, lys, syms }: Sdk) {
  const layer = new lys.ElementLayer();
  const boxes = [1, 2].map(size => {
    const geometry = new geom.Envelope({ minx: 0, maxx: size, miny: 0, maxy: size });
    return new ele.Element({ geometry, symbol: new syms.SimpleFillsymbol() });
  });
  // One at a time, as the order of adding sets the places in the older build: 1.01, then 1.02.
  for (const box of boxes) layer.add(box);
  // Features exist only once the boxes are on the layer, so the lookup has to come last.
  return { layer, boxes, features: boxes.map(box => layer.lookup(box)!) };
}

export const layers: Case[] = [
  [
    'what codes of layers, tiles and geometries stand for',
    ({ lys, geom }) => {
      // Gives all names with a code, so an unknown code yields an empty list and a doubled one
      // would show.
      const named = (table: Record<string, number>, code: number) =>
        Object.keys(table).filter(name => table[name] === code);
      const layers = [12, 14].map(code => named(lys.LayerType, code));
      return [...layers, named(lys.TileType, 103), named(geom.GeometryType, 28)];
    },
    [['ElementLayer3D'], ['VectorTileLayer'], ['WDMS'], ['LineString']],
    [['VectorTileLayer'], [], [], []],
  ],
  [
    'the farthest resolution of a layer, in map units a pixel: in metres, and in degrees',
    ({ lys }) =>
      [1, 100_000].map(metres => {
        // A view that halves its resolution with each zoom level: level 1 has 8 / 2 = 4.
        const view = {
          getResolutionForZoom: (zoom: number) => 8 / 2 ** zoom,
          getProjection: () => ({ getMetersPerUnit: () => metres }),
        };
        const layer = new lys.ElementLayer({ map: { map: { getView: () => view } } as never });
        // The least zoom sets the greatest resolution. OpenLayers hides a layer at exactly its
        // greatest resolution, so this build adds a millimetre in map units: 0.001 at one metre a
        // unit, 0.00000001 at 100,000.
        layer.setMinZoom(1);
        return layer.getLayer()?.getMaxResolution();
      }),
    [4.001, 4.00000001],
    [4, 4],
  ],
  [
    'the places of elements that come one by one',
    sdk => drawn(sdk).features.map(feature => (feature.getStyle() as Style).getZIndex()),
    [undefined, undefined],
    [1.01, 1.02],
  ],
  [
    'an element’s way to its feature, which isn’t sent',
    sdk => {
      const { boxes, features } = drawn(sdk);
      // The older build has the feature at hand on the element, but in both it stays out of the
      // JSON.
      return [
        Reflect.get(boxes[0]!, 'Enginefeature') === features[0],
        'Enginefeature' in JSON.parse(JSON.stringify(boxes[0])),
      ];
    },
    [false, false],
    [true, false],
  ],
  [
    'the handles of a box that grows',
    sdk => {
      const { layer, boxes, features } = drawn(sdk);
      layer.selectEdit(new sdk.lys.Graphic({ element: boxes[0] }));
      // The box is changed directly, so the layer learns of it only by `update`. This build then
      // still has two handles, at 0 0 and 1 1; the older one has five around the grown box.
      Object.assign(boxes[0]!.geometry!, { maxx: 3 });
      layer.update(boxes[0]!);
      return features[0]!.HighLight!.map(({ Geometry }) => Geometry!.asWkt());
    },
    ['point(0 0)', 'point(1 1)'],
    ['point(0 0)', 'point(0 1)', 'point(3 1)', 'point(3 0)', 'point(0 0)'],
  ],
  [
    'features on a layer without a symbol',
    ({ lys }) => {
      const styleOf = new lys.FeatureLayer()._layer.getStyleFunction();
      // A style function may give one style, a list or nothing, and `flat` makes these alike. The
      // older answer, 1.25, is the stroke width of OpenLayers' default style.
      return [styleOf?.({} as never, 1)].flat()[0]?.getStroke()?.getWidth();
    },
    undefined,
    1.25,
  ],
  [
    'what layers answer that lack what is looked up',
    ({ lys }) => {
      const features = new lys.FeatureLayer();
      const layers = [
        new lys.ElementLayer(),
        new lys.CanvasLayer(),
        new lys.VectorLayer(),
        features,
      ];
      // The answer must be null in every case, not undefined or an error.
      return [...layers.map(layer => layer.lookup({ id: 'a' } as never)), features.find('a')];
    },
    [null, null, null, null, null],
  ],
  [
    'the layer of code 12',
    ({ lys }) => {
      const creator = new lys.LayerCreator({ map: { getLayerCount: () => 3 } as never });
      // Code 12 stands for different kinds in the two builds, and only the older creator answers
      // with a layer of that code.
      return creator.createLayer({ layerType: 12 })?.getLayerType();
    },
    undefined,
    12,
  ],
  [
    'elements counted by kind',
    ({ ele, lys, stat }) => {
      const elementLayer = new lys.ElementLayer();
      // The kinds are strings here but numbers in the group and the item, and must match all the
      // same: two of the three elements are of kind 3.
      elementLayer.addElements(['3', '4', '3'].map(kind => new ele.Element({ kind })));
      const kindGroup = new stat.KindGroup();
      kindGroup.add({ type: 'teams', dic: [3, 4] });
      const input = new stat.KindStatInput({ ways: stat.StatWay.Count, group: 'teams' });
      const item = new stat.KindStatItem({ kind: 3 });
      // No element has this field. Counting goes by elements, so the cell still holds 2.
      item.add(new stat.StatItem({ field: new stat.StatField({ name: 'men' }) }));
      input.add(item);
      const output = new stat.ElementStatistics({ elementLayer, kindGroup }).stat(input);
      return (output as InstanceType<typeof stat.KindStatOutput>).rows[0]?.cells[0]?.value;
    },
    2,
  ],
];
