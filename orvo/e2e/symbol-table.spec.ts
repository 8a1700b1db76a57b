/*
 * Checks how a symbol table reads an XML library and the files it refers to, all served from
 * `files` by a route set up before each test. What needs no file must be in the table as soon as
 * `load` returns, and the rest once its promise resolves. A missing file costs just its own
 * symbol, whereas a missing or broken library makes `load` throw.
 */
import { expect, expectColors, test } from './sdk';

/**
 * Entries cover the odd cases: `Key` in either spelling, a width with a unit, a key used twice, of
 * which the last counts, and a line without a key, which is left out. Colours of eight digits have
 * alpha first, so `#80ff0000` is red with alpha 128.
 */
const library = `<?xml version="1.0" encoding="utf-8"?>
<Symbols>
  <MarkerSymbol Key="hydrant" Color="#80ff0000" Size="7" Style="9"/>
  <LineSymbol key="route" Width="3px" Color="#f00"/>
  <LineSymbol Key="twice" Width="1"/>
  <LineSymbol Key="twice" Width="8"/>
  <LineSymbol Width="5"/>
  <FillSymbol Key="floor"/>
  <FillSymbol Key="clear" Opacity="0"/>
  <TextSymbol Key="label" Foreground="#0000ff" OffSetX="4"/>
  <PictureMarkerSymbol Key="camera" source="camera.svg" width="20" height="10"/>
  <PictureMarkerSymbol Key="lost" source="lost.png"/>
  <VectorMarkerSymbol Key="sign" source="sign.svg" width="100" height="100" offsetX="0.5" offsetY="0.5"/>
  <Marker3DSymbol Key="pump" source="pump.glb" heading="90"/>
  <Marker3DSymbol Key="lost model" source="lost.glb"/>
  <TextureLineSymbol Key="hose" source="/files/camera.svg" Width="2"/>
</Symbols>`;

const svg = (content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="30" height="30">${content}</svg>`;

const files: Record<string, string> = {
  'library.xml': library,
  'camera.svg': svg('<rect width="30" height="30" fill="red"/>'),
  // The block stands for itself only when the text arrives as it was written.
  'sign.svg': svg('<title>消防栓</title><text y="30" font-size="40" fill="red">█</text>'),
  'pump.glb': 'glTF',
  'broken.xml': '<Symbols>',
};

test.beforeEach(async ({ page }) => {
  await page.route('/files/*', route => {
    const name = new URL(route.request().url()).pathname.split('/').pop()!;
    const contentType = name.endsWith('.svg') ? 'image/svg+xml' : 'text/plain';
    // Names not listed, such as `lost.png`, get a 404.
    return name in files
      ? route.fulfill({ body: files[name], contentType })
      : route.fulfill({ status: 404 });
  });
});

test('a symbol table has the symbols of its library, with their files in them', async ({
  page,
}) => {
  const [atOnce, later] = await page.evaluate(async () => {
    const table = new orvo.sfs.SymbolTable({ baseUrl: '/files/' });
    const loading = table.load('/files/library.xml');
    // Taken as text before the wait, since the same `symbols` object is read again afterwards.
    const atOnce = JSON.stringify(table.symbols);
    await loading;
    return [atOnce, JSON.stringify(table.symbols)].map(text => JSON.parse(text));
  });
  expect(Object.keys(atOnce).join()).toBe('hydrant,route,twice,floor,clear,label');
  expect(atOnce).toMatchObject({
    hydrant: { fillColor: { r: 255, a: 128 }, size: 7, style: 'circle', borderColor: { g: 181 } },
    route: { width: 3, color: { r: 255, a: 255 }, style: 5 },
    twice: { width: 8 },
    floor: { opacity: 0.6 },
    clear: { opacity: 0 },
    label: { text: 'Text', fontFamilyName: '宋体', fontSize: 25, offsetX: 4, offsetY: 0 },
  });
  const { lost, 'lost model': lostModel, ...loaded } = later;
  expect([lost, lostModel]).toEqual([undefined, undefined]);
  // The camera's SVG has become a PNG, and the hose takes its width of 30 from its picture, not
  // the 2 in the library.
  expect(loaded).toMatchObject({
    camera: {
      width: 20,
      height: 10,
      opacity: 1,
      source: expect.stringMatching(/^data:image\/png;base64,/),
    },
    sign: { offsetX: 0.5, offsetY: 0.5 },
    pump: { heading: 90, source: Buffer.from('glTF').toString('base64') },
    hose: { width: 30, texture: { width: 30, height: 30 } },
  });
});

test('a sign in Chinese shows', async ({ page }) => {
  await page.evaluate(async () => {
    const options = { source: '/files/sign.svg' };
    const { source } = await orvo.sfs.SymbolCreator.createVectorMarkerSymbolAsync(options);
    const picture = new Image();
    picture.src = source!;
    document.getElementById('map')!.append(picture);
  });
  // The picture starts at the page's upper left corner, so 10 15 falls within the block.
  await expectColors(page, { '10 15': '#ff0000' });
});

test('what is no library is told at once', async ({ page }) => {
  const failures = await page.evaluate(() =>
    ['broken.xml', 'nowhere.xml'].map(name => {
      // `load` isn't awaited: the error has to be thrown by the call itself. A promise would come
      // back as `[object Promise]` and fail the comparison.
      try {
        return String(new orvo.sfs.SymbolTable().load(`/files/${name}`));
      } catch (error) {
        return (error as Error).message;
      }
    }),
  );
  expect(failures).toEqual([
    'No symbol library at /files/broken.xml: 200',
    'No symbol library at /files/nowhere.xml: 404',
  ]);
});
