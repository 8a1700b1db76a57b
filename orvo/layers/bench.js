/*
 * Both run in a page that has the SDK as `orvo`, the bare engine as `ol` and an element `map`. They
 * answer what is to stay in memory.
 */

function elements() {
  const { Color, Element, SimpleMarkerSymbol } = orvo.sfs;
  const map = new orvo.maps.Map({ defaultExtent: { center: [0, 0], maxZoom: 24 } });
  map.init({ targetId: 'map' });
  map.setResolution(1);
  const layer = new orvo.lys.ElementLayer();
  map.addLayer(layer);
  const list = Array.from({ length: 10_000 }, (_, i) => {
    const geometry = new orvo.geom.Point({ x: (i % 100) * 4 - 200, y: (i / 100) * 8 - 400 });
    const fillColor = new Color({ r: i % 256 });
    return new Element({ geometry, symbol: new SimpleMarkerSymbol({ size: 3, fillColor }) });
  });
  layer.addElements(list, true);
  map.getMapControl().renderSync();
  for (let i = 0; i < 50; i++) layer.hitTest(i * 7, i * 15);
  return map;
}

function features() {
  const { Circle, Fill, Stroke, Style } = ol.style;
  const source = new ol.source.Vector();
  const layer = new ol.layer.Vector({ source });
  const view = new ol.View({ center: [0, 0], resolution: 1, maxZoom: 24 });
  const map = new ol.Map({ target: 'map', controls: [], layers: [layer], view });
  const list = Array.from({ length: 10_000 }, (_, i) => {
    const feature = new ol.Feature(new ol.geom.Point([(i % 100) * 4 - 200, (i / 100) * 8 - 400]));
    const fill = new Fill({ color: [i % 256, 0, 0, 1] });
    const stroke = new Stroke({ color: [19, 181, 177, 0.6], width: 1 });
    feature.setStyle(new Style({ image: new Circle({ radius: 3, fill, stroke }) }));
    return feature;
  });
  source.addFeatures(list);
  map.renderSync();
  const options = { layerFilter: other => other === layer };
  for (let i = 0; i < 50; i++) map.forEachFeatureAtPixel([i * 7, i * 15], found => found, options);
  return map;
}

export default [
  {
    name: '10,000 elements added, drawn and hit-tested against the bare engine',
    goal: 1.3,
    inPage: true,
    sdk: elements,
    yardstick: features,
  },
];
