/*
 * Draws symbols in a real page and compares single pixels with the colours expected there. The
 * cases are data: each makes a symbol inside the page, which `draw` puts on one of the `shapes` in
 * a layer that all cases share, emptied in between. Two further tests look at legend pictures,
 * stacked on the page without a map, and at the numbers of a colour ramp. As the map is 200 pixels
 * wide with 0 0 in its middle, a shape's x of -60 is 40 on the page, and y runs the other way.
 */
import type { BaseSymbol } from '../symbols/symbol';
import { type Colors, expect, expectColors, openMap, quarters, test } from './sdk';

const red = '#ff0000';
const blue = '#0000ff';
const lime = '#00ff00';
const yellow = '#ffff00';
const white = '#ffffff';

/** In pixels from the middle of the map, to the right and up. */
const shapes = {
  point: 'POINT(0 0)',
  line: 'LINESTRING(-80 0,80 0)',
  area: 'POLYGON((-60 -40,60 -40,60 40,-60 40,-60 -40))',
  withIslet: 'POLYGON((-90 60,-85 60,-85 65,-90 60),(-60 -40,60 -40,60 40,-60 40,-60 -40))',
  beyondScreen: 'POLYGON((-60 -40,940 -40,1940 -40,1940 40,940 40,-60 40,-60 -40))',
};

/**
 * The function in `symbol` is sent to the page as source text, so it can use its argument and the
 * page's globals, but none of this module's constants or imports.
 */
type Case = {
  what: string;
  on: keyof typeof shapes;
  /** Runs in the page, with `what` as its argument. */
  symbol: (what: string) => BaseSymbol | Promise<BaseSymbol>;
  /** The middle of the map is at 100 100. */
  shows: Colors;
};

const cases: Case[] = [
  {
    what: 'dashes of 56 pixels and gaps of 24, into which the round ends reach',
    on: 'line',
    // The line starts at 20, so dashes cover 20 to 76 and 100 to 156. Round ends add half the
    // width, 5 pixels, which leaves 81 to 95 white.
    symbol: () => {
      const { Color, SimpleLineSymbol } = orvo.sfs;
      const line = new SimpleLineSymbol({ width: 10, color: new Color({ r: 255 }) });
      line.style = 0;
      return line;
    },
    shows: { '50 100': red, '88 100': white, '110 100': red, '110 108': white },
  },
  {
    what: 'lines one over the other',
    on: 'line',
    symbol: () => {
      const { Color, LineCombinedSymbol, SimpleLineSymbol } = orvo.sfs;
      // The last one is on top: blue covers 96 to 104, and red shows beside it from 88 to 112.
      const lineSymbols = [
        new SimpleLineSymbol({ width: 24, color: new Color({ r: 255 }) }),
        new SimpleLineSymbol({ width: 8, color: new Color({ b: 255 }) }),
      ];
      return new LineCombinedSymbol({ lineSymbols });
    },
    shows: { '100 100': blue, '100 108': red, '100 116': white },
  },
  {
    what: 'an area with a border',
    on: 'area',
    symbol: () => {
      const { Color, SimpleFillSymbol } = orvo.sfs;
      const [fillColor, borderColor] = [new Color({ b: 255 }), new Color({ r: 255 })];
      // Half of the border lies outside the edge at 40, so it covers 37 to 43.
      return new SimpleFillSymbol({ fillColor, borderColor, borderThickness: 6 });
    },
    shows: { '100 100': blue, '40 100': red, '30 100': white },
  },
  {
    what: 'a gradient from edge to edge',
    on: 'area',
    symbol: () => {
      const { Color, LinearGradientFillSymbol, Stop, StopCollection } = orvo.sfs;
      // The area is 120 pixels wide from 40, so 0.2 falls on 64 and 0.8 on 136. Before and after
      // these the colours are even, hence pure red at 60 and pure blue at 140.
      const stops = new StopCollection();
      stops.addStop(new Stop({ step: 0.2, color: new Color({ r: 255 }) }));
      // A stop without a colour and a missing one must not disturb the others, nor must the step
      // of 2 below, which lies beyond the end.
      for (const gap of [new Stop({ step: 0.5 }), null as never]) stops.addStop(gap);
      stops.addStop(new Stop({ step: 0.8, color: new Color({ b: 255 }) }));
      stops.addStop(new Stop({ step: 2, color: new Color({ b: 255 }) }));
      return new LinearGradientFillSymbol({ stops });
    },
    shows: { '45 100': red, '60 120': red, '140 100': blue, '155 100': blue, '170 100': white },
  },
  {
    what: 'a gradient whose first twentieth is on the screen',
    on: 'beyondScreen',
    symbol: () => {
      const { Color, LinearGradientFillSymbol, Stop, StopCollection } = orvo.sfs;
      // Steps count along the whole shape of 2000 pixels, not its visible part: 0.04 is 80 pixels
      // in, at 120, and 0.05 is at 140. Measured on the visible 160 pixels, both would fall before
      // 50 and 115 would be blue.
      const stops = new StopCollection();
      stops.addStop(new Stop({ step: 0.04, color: new Color({ r: 255 }) }));
      stops.addStop(new Stop({ step: 0.05, color: new Color({ b: 255 }) }));
      return new LinearGradientFillSymbol({ stops });
    },
    shows: { '30 100': white, '115 100': red, '145 100': blue },
  },
  {
    what: 'tiles with a picture in the middle of each',
    on: 'area',
    symbol: () => {
      const { Color, PatternMarkerFillSymbol, PictureMarkerSymbol } = orvo.sfs;
      const svg =
        '<svg xmlns="http://www.w3.org/2000/svg"><rect width="99" height="99" fill="red"/></svg>';
      const source = `data:image/svg+xml,${encodeURIComponent(svg)}`;
      const marker = new PictureMarkerSymbol({ source, width: 8, height: 8 });
      const backGround = new Color({ b: 255 });
      // A marker of 8 in a tile of 16 leaves 4 around it. With a tile's corner at 100 100, red
      // covers 104 to 112, then 120 to 128, and before that 88 to 96.
      return new PatternMarkerFillSymbol({ marker, backGround, width: 16, height: 16 });
    },
    shows: { '106 106': red, '101 101': blue, '122 106': red, '90 90': red, '100 115': blue },
  },
  {
    what: 'the icon of a device at half its size, with its middle on the place',
    on: 'point',
    symbol: async () => {
      const file = await fetch('/widget/script/new_gis/gisConfig/deviceIcons.json');
      const { icon } = (await file.json()).deviceIcons.normal['19210000'];
      const source = `data:image/png;base64,${icon}`;
      // Offsets of half the size centre the icon, which then covers 92.5 to 107.5 across and 90 to
      // 110 down.
      const size = { width: 15, height: 20, offsetX: 7.5, offsetY: 10 };
      return new orvo.syms.Picturemarkersymbol({ source, ...size });
    },
    shows: { '100 107': '#267eed', '100 112': white, '109 100': white },
  },
  {
    what: 'a picture of its own size, with its upper left corner on the place',
    on: 'point',
    symbol: () => {
      const svg =
        '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="20"><rect width="40" height="20" fill="red"/></svg>';
      const source = `data:image/svg+xml,${encodeURIComponent(svg)}`;
      // No width or height is given, so the drawing's own 40 × 20 counts: it covers 100 to 140 and
      // 100 to 120.
      return new orvo.syms.Picturemarkersymbol({ source, offsetX: 0, offsetY: 0 });
    },
    shows: { '102 102': red, '137 117': red, '97 102': white, '102 97': white },
  },
  {
    what: 'a whole drawing without a size of its own, which stands on the place',
    on: 'point',
    symbol: async () => {
      const drawing = await (await fetch('/files/quarters.svg')).text();
      const source = `data:image/svg+xml;base64,${btoa(drawing)}`;
      // This kind of marker has its lower edge on the place, so it covers 85 to 115 across and 80
      // to 100 down. The square drawing has to be stretched for that: in its own proportions it
      // would be 20 wide and leave 87 and 113 white.
      return new orvo.sfs.VectorMarkerSymbol({ source, width: 30, height: 20 });
    },
    shows: {
      ...{ '87 82': red, '113 82': blue, '87 98': lime, '113 98': yellow },
      ...{ '100 102': white, '100 78': white },
    },
  },
  {
    what: 'the same drawing from its file, around the place',
    on: 'point',
    // Unlike the vector marker, this one is centred on the place and reaches from 90 to 110 down.
    symbol: () =>
      new orvo.syms.Picturemarkersymbol({ source: '/files/quarters.svg', width: 30, height: 20 }),
    shows: { '87 92': red, '113 92': blue, '87 108': lime, '113 108': yellow, '100 112': white },
  },
  {
    what: 'a drawing that fills any size, from its file',
    on: 'point',
    symbol: () =>
      new orvo.syms.Picturemarkersymbol({ source: '/files/filling.svg', width: 30, height: 20 }),
    shows: { '87 92': red, '113 92': blue, '87 108': lime, '113 108': yellow, '100 112': white },
  },
  {
    what: 'a drawing from a service, whose address doesn’t tell',
    on: 'point',
    // The address has no file ending, so the kind of picture can't be told from it.
    symbol: () =>
      new orvo.sfs.VectorMarkerSymbol({ source: '/files/quarters?size=1', width: 30, height: 20 }),
    shows: { '87 82': red, '113 82': blue, '87 98': lime, '113 98': yellow, '100 102': white },
  },
  {
    what: 'a text on an area with an islet',
    on: 'withIslet',
    // The islet is the first ring of the shape. A text placed by that ring would be far up at the
    // left, so red at 130 100 shows that it goes by the large one, 30 pixels right of its middle.
    symbol: () => {
      const { Color, CurrencySymbol, SimpleFillSymbol, TextSymbol } = orvo.sfs;
      const foreground = new Color({ r: 255 });
      const text = { text: '█', fontSize: 30, fontFamilyName: 'sans-serif', borderThickness: 0 };
      return new CurrencySymbol({
        fillSymbol: new SimpleFillSymbol({ fillColor: new Color({ b: 255 }) }),
        textSymbol: new TextSymbol({ ...text, foreground, offsetX: 30 }),
      });
    },
    shows: { '100 100': blue, '130 100': red },
  },
];

/**
 * Each place tells one shape from another: a triangle and a star reach up to 86 but not down to
 * 114, and `cross` and `x` have opposite colours at 100 114 and 109 109. The circle still covers
 * 113 113, about 18 pixels from the middle, so a size of 20 isn't its full width.
 */
const markers: Record<string, Case['shows']> = {
  circle: { '100 100': red, '113 113': red, '116 116': white },
  square: { '100 100': red, '112 112': red, '118 100': white },
  triangle: { '100 100': red, '100 86': red, '100 114': white },
  star: { '100 100': red, '100 86': red, '100 114': white },
  cross: { '100 100': red, '100 114': red, '109 109': white },
  x: { '100 100': red, '100 114': white, '109 109': red },
};

for (const [style, shows] of Object.entries(markers)) {
  cases.push({
    what: style,
    on: 'point',
    // The style comes in as the argument, which is the case's `what`, because the loop's variable
    // doesn't exist in the page.
    symbol: style => {
      const red = new orvo.sfs.Color({ r: 255 });
      const colors = { fillColor: red, borderColor: red, borderThickness: 4 };
      return new orvo.sfs.SimpleMarkerSymbol({ ...colors, style, size: 20 });
    },
    shows,
  });
}

test('each kind of symbol is drawn on the map', async ({ page }) => {
  // The pattern also matches the address with `?size=1`.
  await page.route('/files/quarters*', route =>
    route.fulfill({ body: quarters, contentType: 'image/svg+xml' }),
  );
  // Without kept proportions the drawing fills any box by itself.
  const filling = quarters.replace('<svg', '<svg preserveAspectRatio="none"');
  await page.route('/files/filling.svg', route =>
    route.fulfill({ body: filling, contentType: 'image/svg+xml' }),
  );
  await openMap(page);
  await page.evaluate(() => map.addLayer(new orvo.lys.ElementLayer({ name: 'shapes' })));
  for (const { what, on, symbol, shows } of cases) {
    // A handle keeps the symbol in the page as the object it is; returned by value, it would lose
    // its class and methods. Promises are awaited here too.
    const made = await page.evaluateHandle(symbol, what);
    await page.evaluate(draw, [made, shapes[on]] as const);
    await expectColors(page, shows, what);
  }
});

/**
 * Runs in the page, so it finds the layer by name there. Clearing comes first, or the symbol of
 * the case before would still show.
 */
function draw([symbol, wkt]: readonly [BaseSymbol, string]) {
  const layer = map.findLayer('shapes') as InstanceType<typeof orvo.lys.ElementLayer>;
  layer.clear();
  const geometry = orvo.sfs.GeometryFormatter.fromWKT(wkt);
  layer.add(new orvo.sfs.Element({ geometry, symbol }));
}

test('legends get pictures of symbols, all opaque', async ({ page }) => {
  await page.evaluate(() => {
    const { Color, SimpleFillSymbol, SimpleLineSymbol, SimpleMarkerSymbol, TextSymbol } = orvo.sfs;
    // Alpha is 0, yet the pictures have to be solid red.
    const red = new Color({ r: 255, a: 0 });
    const blue = new Color({ b: 255 });
    const dashed = new SimpleLineSymbol({ width: 4, color: red });
    dashed.style = 0;
    const area = new SimpleFillSymbol({ fillColor: red, borderColor: blue, borderThickness: 6 });
    const symbols = [
      new SimpleMarkerSymbol({ style: 'square', size: 8, fillColor: red }),
      dashed,
      area,
      new TextSymbol({ text: '█\n█', fontSize: 20, fontFamilyName: 'monospace', foreground: red }),
    ];
    const sources = symbols.map(symbol => new orvo.sfs.SymbolToImage().toImage(symbol, 40, 20));
    // Of a map with names.
    const named = new orvo.sfs.CurrencySymbol({ fillSymbol: area, textSymbol: new TextSymbol() });
    const renderer = new orvo.render.UniqueValueRenderer({ symbol: named });
    sources.push(renderer.createLegend(40, 20).getItem(0)!.image);
    for (const source of sources) {
      const picture = new Image();
      picture.src = source as string;
      picture.style.display = 'block';
      document.body.append(picture);
    }
    // With the map gone, the pictures start at the top, at 0, 20, 40, 60 and 102 down. The fourth,
    // with two lines of text, grows to 42 instead of the 20 asked for, which moves the last one to
    // 102.
    document.getElementById('map')!.remove();
  });
  await expectColors(page, {
    '20 10': red,
    '27 17': white, // a circle
    '3 30': red,
    '8 30': white,
    '13 30': red,
    '20 50': red,
    '1 50': blue,
    '5 70': red,
    '5 95': red,
    '20 112': red,
    '1 112': blue,
  });
  await expect(page.locator('img').nth(3)).toHaveJSProperty('height', 42);
});

test('a ramp leads through the colours of its stops', async ({ page }) => {
  const ramp = await page.evaluate(() => {
    const { Color, ColorRampEx, Stop } = orvo.sfs;
    const stops = [
      new Stop({ step: 0, color: new Color() }),
      new Stop({ step: 1, color: new Color({ r: 200, a: 9 }) }),
    ];
    return new ColorRampEx({ stops, size: 4 }).createRamp().map(color => color.toHex());
  });
  // Each of the four colours is taken from the middle of its quarter: 200 × 0.125 is 25, or `19`,
  // then 75, 125 and 175. Alpha comes first in the text and stays `ff`, although the last stop has
  // 9.
  expect(ramp).toEqual(['#ff190000', '#ff4b0000', '#ff7d0000', '#ffaf0000']);
});
