import orvo from '..';
import { layers } from './layers';
import { renderers } from './renderers';
import { showSheet } from './sheet';
import { showToolBar } from './tool-bar';

/*
 * One map with each kind of layer and of renderer, a bar with every tool, and a printed sheet. The
 * console has the SDK as `orvo` and the map as `map`.
 */

const map = new orvo.maps.Map({
  defaultExtent: { center: [0, 0], maxZoom: 22 },
  fullExtent: [-195, -320, 195, 320],
});
map.init({ targetId: 'map' });
// A unit of the map is a pixel.
map.setResolution(1);
Object.assign(globalThis, { orvo, map });

const labels = new orvo.lys.ElementLayer();

for (const [index, [name, create]] of Object.entries({ ...layers, ...renderers }).entries()) {
  const [x, y] = [(index % 4) * 90 - 135, 200 - Math.floor(index / 4) * 110];
  const layer = create(x, y, map);
  layer.name = name;
  if (layer.getLayer()) map.addLayer(layer);
  const text = new orvo.sfs.TextSymbol({ text: name, fontSize: 11, fontFamilyName: 'system-ui' });
  const below = new orvo.geom.Point({ x, y: y - 46 });
  labels.add(new orvo.ele.Element({ geometry: below, symbol: text }));
}
map.addLayer(labels);
showToolBar(map);
showSheet();
