/*
 * Loads a symbol library from XML in the older build and checks what becomes of its markers'
 * pictures. Routes answer for the library and its drawing, the page fills a symbol table, and a
 * handle to that table's symbols serves both the polling of their sources and the drawing on the
 * map. The last step compares pixels of the map and of a legend image below it.
 */
import type { PictureMarkerSymbol } from '../../symbols/markers';
import { expect, expectColors, openMap, quarters, test } from '../sdk';
import type { OlderSdk } from './published';

test.use({ build: 'older' });

/**
 * The stray symbol stands outside a group, and the list expected below, which is exact, has no
 * entry for it.
 */
const library = `
  <Symbols>
    <LineSymbol Key="stray" Width="2"/>
    <LineSymbols><LineSymbol Key="route" Width="3"/></LineSymbols>
    <PictureMarkerSymbols>
      <PictureMarkerSymbol Key="camera" source="quarters.svg" width="20" height="20" offsetX="10" offsetY="10"/>
    </PictureMarkerSymbols>
    <VectorMarkerSymbols>
      <VectorMarkerSymbol Key="sign" source="quarters.svg" width="20" height="20"/>
    </VectorMarkerSymbols>
  </Symbols>`;

test('markers of a library hold their pictures as bare texts, which the map and legends show', async ({
  page,
}) => {
  await page.route('/files/library.xml', route => route.fulfill({ body: library }));
  await page.route('/files/quarters.svg', route =>
    route.fulfill({ body: quarters, contentType: 'image/svg+xml' }),
  );
  await openMap(page);
  // The handle is taken before loading has ended, so later evaluations through it see whichever
  // entries have arrived by then.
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
  // The map's middle is at 100 100 on the page, so the camera's place is 50 100. Offsets of half
  // its size spread it over 40 to 60 and 90 to 110, while the sign covers 140 to 160 and 80 to
  // 100.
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
    ...{ '42 92': '#ff0000', '58 108': '#ffff00' },
    ...{ '142 82': '#ff0000', '158 82': '#0000ff', '142 98': '#00ff00', '158 98': '#ffff00' },
    '150 108': '#ffffff',
    '5 205': '#ff0000',
  });
});
