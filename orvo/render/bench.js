/* Both run in a page that has the SDK as `orvo`, the bare engine as `ol` and an element `map`. */

function byRenderer() {
  const { Color, SimpleMarkerSymbol } = orvo.sfs;
  const { Feature, Field, Fields } = orvo.fea;
  // No renderer is given to the view here, only its centre and zoom limit; together with the
  // resolution of 1 set below they give the same view as in the other function.
  const map = new orvo.maps.Map({ defaultExtent: { center: [0, 0], maxZoom: 24 } });
  map.init({ targetId: 'map' });
  map.setResolution(1);
  const layer = new orvo.lys.FeatureLayer();
  map.addLayer(layer);
  const fields = new Fields();
  fields.add(new Field({ name: 'state' }));
  const features = new orvo.fea.FeatureSet();
  for (let i = 0; i < 10_000; i++) {
    const feature = new Feature(fields);
    // The row isn't rounded down, so each point lies 0.08 above the one before. For i = 250, x is
    // 50 * 4 - 200 = 0 and y is 2.5 * 8 - 400 = -380. The other function uses the same formula,
    // which keeps the two pictures alike.
    feature.geometry = new orvo.geom.Point({ x: (i % 100) * 4 - 200, y: (i / 100) * 8 - 400 });
    feature.setValue('state', i % 10);
    features.add(feature);
  }
  layer.addFeatures(features);
  const renderer = new orvo.render.UniqueValueRenderer({ fieldName: 'state' });
  for (let value = 0; value < 10; value++) {
    const color = new Color({ r: value * 25 });
    const symbol = new SimpleMarkerSymbol({ size: 3, fillColor: color, borderColor: color });
    renderer.addValue(new orvo.render.UniqueValueInfo({ value, symbol }));
  }
  layer.render(renderer);
  for (let i = 0; i < 3; i++) {
    // Marks the layer as changed, so that the synchronous draw below styles the features anew.
    // Without it, later rounds could reuse what the first one prepared.
    layer.getLayer().changed();
    map.getMapControl().renderSync();
  }
  return map;
}

function byStyleFunction() {
  const { Circle, Fill, Stroke, Style } = ol.style;
  // The ten styles are made once and looked up by state, so the style function creates nothing for
  // a feature. State 3 gets a red of 75.
  const styles = Array.from({ length: 10 }, (_, value) => {
    const color = [value * 25, 0, 0, 1];
    const stroke = new Stroke({ color, width: 1 });
    return new Style({ image: new Circle({ radius: 3, fill: new Fill({ color }), stroke }) });
  });
  const source = new ol.source.Vector();
  const layer = new ol.layer.Vector({ source, style: feature => styles[feature.get('state')] });
  const view = new ol.View({ center: [0, 0], resolution: 1, maxZoom: 24 });
  const map = new ol.Map({ target: 'map', controls: [], layers: [layer], view });
  const features = Array.from({ length: 10_000 }, (_, i) => {
    const geometry = new ol.geom.Point([(i % 100) * 4 - 200, (i / 100) * 8 - 400]);
    return new ol.Feature({ geometry, state: i % 10 });
  });
  source.addFeatures(features);
  for (let i = 0; i < 3; i++) {
    // As in the other function, each round forces a new styling before it draws.
    layer.changed();
    map.renderSync();
  }
  return map;
}

export default [
  {
    name: '10,000 features styled by value against a bare style function of the engine',
    goal: 1.3,
    inPage: true,
    sdk: byRenderer,
    yardstick: byStyleFunction,
  },
];
