import { expect, expectColors, openMap, test } from './sdk';

const [red, white] = ['#ff0000', '#ffffff'];

test('a layer draws its elements and finds them', async ({ page }) => {
  await openMap(page);
  await page.evaluate(() => {
    const { Color, Element, SimpleFillSymbol } = orvo.sfs;
    const geometry = new orvo.geom.Envelope({ minx: -50, miny: -50, maxx: 50, maxy: 50 });
    const symbol = new SimpleFillSymbol({ fillColor: new Color({ r: 255 }) });
    const layer = new orvo.lys.ElementLayer({ name: 'shapes' });
    map.addLayer(layer);
    layer.add(new Element({ geometry, symbol }));
  });
  await expectColors(page, { '100 100': red, '20 20': white });
  const found = await page.evaluate(() => {
    const layer = map.findLayer('shapes') as InstanceType<typeof orvo.lys.ElementLayer>;
    return layer.hitTest(100, 100)?.element === layer.get(0) && layer.hitTest(20, 20) === null;
  });
  expect(found).toBe(true);
});
