import type { PictureMarkerSymbol } from '../../symbols/markers';
import { expect, expectColors, openMap, test } from '../sdk';
import type { OlderSdk } from './published';

test.use({ build: 'older' });

const library = `
  <Symbols>
    <LineSymbol Key="stray" Width="2"/>
    <LineSymbols><LineSymbol Key="route" Width="3"/></LineSymbols>
    <PictureMarkerSymbols>
      <PictureMarkerSymbol Key="camera" source="red.svg" width="20" height="20" offsetX="10" offsetY="10"/>
    </PictureMarkerSymbols>
    <VectorMarkerSymbols>
      <VectorMarkerSymbol Key="sign" source="red.svg" width="20" height="20"/>
    </VectorMarkerSymbols>
  </Symbols>`;
const redSquare =
  '<svg xmlns="http://www.w3.org/2000/svg" width="30" height="30"><rect width="30" height="30" fill="red"/></svg>';

test('markers of a library hold their pictures as bare texts, which the map and legends show', async ({
  page,
}) => {
  await page.route('/files/library.xml', route => route.fulfill({ body: library }));
  await page.route('/files/red.svg', route =>
    route.fulfill({ body: redSquare, contentType: 'image/svg+xml' }),
  );
  await openMap(page);
  const symbols = await page.evaluateHandle(() => {
    const table = new orvo.syms.SymbolTable({ baseUrl: '/files/' });
    table.load('/files/library.xml');
    return table.symbols as Record<string, PictureMarkerSymbol>;
  });
  const sources = () =>
    symbols.evaluate(all => Object.entries(all).map(([key, { source }]) => [key, source]));
  await expect.poll(sources).toEqual([
    ['route', undefined],
    ['camera', expect.stringMatching(/^iVBOR/)],
    ['sign', expect.stringMatching(/^PHN2Z/)],
  ]);
  await symbols.evaluate(({ camera, sign }) => {
    const layer = new orvo.lys.ElementLayer();
    map.addLayer(layer);
    for (const [x, symbol] of [
      [-50, camera],
      [50, sign],
    ] as const) {
      layer.add(new orvo.ele.Element({ geometry: new orvo.geom.Point({ x, y: 0 }), symbol }));
    }
    const { DefaultLegendBuilder } = (orvo as OlderSdk).models;
    document.body.append(new DefaultLegendBuilder().createImg(camera!));
  });
  // The camera lies around its place, the sign stands on it.
  await expectColors(page, {
    '50 108': '#ff0000',
    '150 92': '#ff0000',
    '150 108': '#ffffff',
    '15 215': '#ff0000',
  });
});
