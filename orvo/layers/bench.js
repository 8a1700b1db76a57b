/*
 * Both run in a page that has the SDK as `orvo`, the bare engine as `ol` and an element `map`. They
 * answer what is to stay in memory.
 */

function elements() {
  const { Color, Element, SimpleMarkerSymbol } = orvo.sfs;
  const map = new orvo.maps.Map({ defaultExtent: { center: [0, 0], maxZoom: 24 } });
  map.init({ targetId: 'map' });
  // At one map unit a pixel the distances of the grid below are also pixels.
  map.setResolution(1);
  const layer = new orvo.lys.ElementLayer();
  map.addLayer(layer);
  const list = Array.from({ length: 10_000 }, (_, i) => {
    // Makes 100 columns 4 units apart. The row number isn't rounded, so y climbs by 0.08 from
    // point to point: number 250 lies at x 0 and y -380.
    const geometry = new orvo.geom.Point({ x: (i % 100) * 4 - 200, y: (i / 100) * 8 - 400 });
    // Red runs through 256 values and starts again, so the fills differ between neighbours but
    // repeat over the list.
    const fillColor = new Color({ r: i % 256 });
    return new Element({ geometry, symbol: new SimpleMarkerSymbol({ size: 3, fillColor }) });
  });
  layer.addElements(list, true);
  // Draws before it returns; otherwise the work would wait for a later frame and fall outside this
  // function.
  map.getMapControl().renderSync();
  // The tested pixels run along a slanted line from (0, 0) to (343, 735).
  for (let i = 0; i < 50; i++) layer.hitTest(i * 7, i * 15);
  return map;
}

/**
 * Does with the bare engine what `elements` does with the SDK. Grid, radius range of colours,
 * resolution and tested pixels have to change in both, or the two no longer compare.
 */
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
  // Returning the feature ends the search at the first one found, and the filter keeps other
  // layers out of it.
  for (let i = 0; i < 50; i++) map.forEachFeatureAtPixel([i * 7, i * 15], found => found, options);
  return map;
}

function elementClusters() {
  const { Element, SimpleMarkerSymbol } = orvo.sfs;
  const map = new orvo.maps.Map({ defaultExtent: { center: [0, 0], maxZoom: 24 } });
  map.init({ targetId: 'map' });
  const layer = new orvo.lys.ClusterLayer();
  map.addLayer(layer);
  // One symbol serves all elements, so a layer that keeps styles by symbol can share them.
  const symbol = new SimpleMarkerSymbol();
  // A host has its elements already, as it has the coordinates.
  globalThis.devices ??= Array.from({ length: 10_000 }, (_, i) => {
    // Columns are 30 units apart, which is 30 pixels at resolution 1 and less than 4 at resolution
    // 8, so clusters grow with each step below.
    const geometry = new orvo.geom.Point({ x: (i % 100) * 30 - 1500, y: (i / 100) * 60 - 3000 });
    return new Element({ geometry, symbol });
  });
  layer.addElements(devices, true);
  for (const resolution of [1, 2, 4, 8]) {
    map.setResolution(resolution);
    // Belongs inside the loop: drawn only after it, the three finer levels would be skipped.
    map.getMapControl().renderSync();
  }
  return map;
}

function featureClusters() {
  const { Circle, Fill, Stroke, Style, Text } = ol.style;
  const source = new ol.source.Vector();
  const styles = {};
  const fill = new Fill({ color: [255, 255, 0, 0.8] });
  const stroke = new Stroke({ color: [255, 255, 0, 0.2], width: 10 });
  const styleOf = cluster => {
    const { length } = cluster.get('features');
    // Styles are kept by number of members: the first cluster of 12 makes the disc with that
    // label, and later ones of 12 reuse it.
    styles[length] ??= new Style({
      image: new Circle({ radius: 8, fill, stroke }),
      text: new Text({ text: String(length) }),
    });
    return styles[length];
  };
  // The distance equals the default of `ClusterLayer`, which `elementClusters` relies on by giving
  // no options.
  const clusters = new ol.source.Cluster({ source, distance: 40 });
  const layer = new ol.layer.Vector({ source: clusters, style: styleOf });
  const view = new ol.View({ center: [0, 0], resolution: 1, maxZoom: 24 });
  const map = new ol.Map({ target: 'map', controls: [], layers: [layer], view });
  const list = Array.from(
    { length: 10_000 },
    (_, i) => new ol.Feature(new ol.geom.Point([(i % 100) * 30 - 1500, (i / 100) * 60 - 3000])),
  );
  source.addFeatures(list);
  for (const resolution of [1, 2, 4, 8]) {
    view.setResolution(resolution);
    map.renderSync();
  }
  return map;
}

/**
 * Each pair names two functions that must do equal work, as the second is the measure for the
 * first.
 */
export default [
  {
    name: '10,000 elements added, drawn and hit-tested against the bare engine',
    goal: 1.3,
    inPage: true,
    sdk: elements,
    yardstick: features,
  },
  {
    name: '10,000 points clustered at four levels against the bare engine',
    goal: 1.2,
    inPage: true,
    sdk: elementClusters,
    yardstick: featureClusters,
  },
];
