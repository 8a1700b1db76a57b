/*
 * A rectangle is computed from control points, drawn as an element and turned into a legend, then
 * the map is exported as a picture. Colours on the page prove the first two, the name of the
 * download the last.
 */
import { expect, expectColors, openMap, test } from '../sdk';
import type { OlderSdk } from './published';

test.use({ build: 'older' });

test('a page with a loader of named modules draws a plotted symbol, its legend and its picture', async ({
  page,
}) => {
  await openMap(page);
  await page.evaluate(() => {
    const { lys, ele, syms, geom, algm, models } = orvo as OlderSdk;
    const plot = new algm.Plot();
    const at = (x: number, y: number) => new geom.Point({ x, y });
    plot.setControlPoints([at(-50, -50), at(50, -50), at(50, 50)]);
    const [geometry] = new algm.RectangleAlgorithm().createGeometries(plot)!;
    const symbol = new syms.SimpleFillsymbol({ fillColor: new syms.Color({ r: 255 }) });
    const layer = new lys.ElementLayer();
    map.addLayer(layer);
    const element = new ele.Element({ geometry, symbol });
    layer.add(element);
    document.body.append(new models.DefaultLegendBuilder({ map }).convert(element)!);
  });
  // The first two points lie in the rectangle, (60, 140) near its first control point. The third
  // is outside it and belongs to the legend.
  await expectColors(page, { '100 100': '#ff0000', '60 140': '#ff0000', '15 215': '#ff0000' });
  // Waiting starts before the export does, so the download cannot slip past unnoticed.
  const [picture] = await Promise.all([
    page.waitForEvent('download'),
    page.evaluate('map.export("地图")'),
  ]);
  expect(picture.suggestedFilename()).toBe('地图.png');
});
