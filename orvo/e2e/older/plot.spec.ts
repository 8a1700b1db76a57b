import { expectColors, openMap, test } from '../sdk';

test.use({ build: 'older' });

test('a page with a loader of named modules draws a plotted symbol', async ({ page }) => {
  await openMap(page);
  await page.evaluate(() => {
    const { lys, ele, syms, geom, algm } = orvo;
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
