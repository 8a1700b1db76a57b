import { fileURLToPath } from 'node:url';
import { expect, test } from '@playwright/test';
import type sdk from '..';
import { expectColors } from './sdk';

const engine = fileURLToPath(new URL('../../node_modules/ol/dist/ol.js', import.meta.url));

// A page of 200 × 200 pixels with a small loader of named modules, which is given the map engine.
const html = `
  <!doctype html>
  <meta name="viewport" content="width=device-width">
  <style>body { margin: 0 }</style>
  <div id="map" style="width: 200px; height: 200px"></div>
  <script>
    const modules = new Map();
    function define(name, needs, make) {
      if (modules.has(name)) return;
      modules.set(name, () => {
        const value = make(...needs.map(need => modules.get(need)()));
        modules.set(name, () => value);
        return value;
      });
    }
  </script>
  <script src="ol.js"></script>
  <script>define('ol', [], () => ol)</script>
  <script src="/widget/script/new_gis/gis.js"></script>`;

declare const modules: Map<string, () => unknown>;

test('a page with a loader of named modules draws a plotted symbol', async ({ page }) => {
  await page.route('/older/', route => route.fulfill({ contentType: 'text/html', body: html }));
  await page.route('/older/ol.js', route => route.fulfill({ path: engine }));
  await page.goto('/older/');
  const before = await page.evaluate(() => orvo.maps.Map);
  expect(before).toBeNull();

  await page.evaluate(() => {
    modules.get('gis')!();
    const { maps, lys, ele, syms, geom, algm } = orvo as typeof sdk;
    const map = new maps.Map({ defaultExtent: { center: [0, 0], maxZoom: 24 } });
    map.init({ targetId: 'map' });
    map.setResolution(1);

    const plot = new algm.Plot();
    const at = (x: number, y: number) => new geom.Point({ x, y });
    plot.setControlPoints([at(-50, -50), at(50, -50), at(50, 50)]);
    const [geometry] = new algm.RectangleAlgorithm().createGeometries(plot)!;
    const symbol = new syms.SimpleFillsymbol({ fillColor: new syms.Color({ r: 255 }) });
    const layer = new lys.ElementLayer();
    map.addLayer(layer);
    layer.add(new ele.Element({ geometry, symbol }));
  });
  await expectColors(page, { '100 100': '#ff0000', '60 140': '#ff0000' });
});
