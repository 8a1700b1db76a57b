/*
 * Checks layers whose pictures or data come from a server, which the tests play themselves by
 * answering the page's requests. Each test opens a map of one unit a pixel, adds layers inside the
 * page, and compares the colours at chosen places; where the request matters, its query is
 * compared too. Objects that a later step needs again are kept as globals of the page, since each
 * `evaluate` runs in a scope of its own.
 */
import type { Page } from '@playwright/test';
import { expect, expectColors, openMap, test } from './sdk';

/**
 * Typed here because functions evaluated in the page use `vectors` by name; the other globals are
 * reached through strings of code instead.
 */
declare global {
  var vectors: InstanceType<typeof orvo.carto.VectorTileLayer>;
}

const [red, green, blue, white] = ['#ff0000', '#00ff00', '#0000ff', '#ffffff'];

test.beforeEach(({ page }) => openMap(page));

/**
 * Answers every address under `/pictures/` with a picture of the colour that it ends with. Other pages may
 * show them, but not read them.
 */
const servePictures = (page: Page) =>
  page.route('**/pictures/**', route => {
    // The last part of the path becomes the fill, so `/pictures/lime` gives a lime square.
    const color = route.request().url().split('/').at(-1);
    const body = `<svg xmlns="http://www.w3.org/2000/svg" width="64" height="64"><rect width="64" height="64" fill="${color}"/></svg>`;
    // The origin named here isn't the page's, so a cross-origin picture that is asked for with
    // CORS fails to load, while a plain one shows.
    const headers = { 'access-control-allow-origin': 'http://another' };
    return route.fulfill({ body, headers, contentType: 'image/svg+xml' });
  });

test('tiles, a fixed picture and a group of both', async ({ page }) => {
  await servePictures(page);
  await page.evaluate(() => {
    const { GroupLayer, ImageLayer, TileLayer } = orvo.lys;
    // Four tiles of 64 pixels around the middle of the map.
    const grid = { tileSize: 64, resolutions: [1], origin: [-64, 64] };
    // By column and row from the upper left: tile 0 0 covers 36 to 100 on the page in both
    // directions, and tile 1 1 covers 100 to 164.
    const colors = { '0 0': 'red', '1 0': 'blue', '0 1': 'lime', '1 1': 'red' };
    const tiles = new TileLayer({
      ...grid,
      tileType: 104,
      tileUrlFunction: ([, x, y]: number[]) => {
        const color = colors[`${x} ${y}` as keyof typeof colors];
        // Outside the four tiles there is no colour, so no address is given and the place stays
        // white, as at 30 50.
        return color && `/pictures/${color}`;
      },
    });
    // It lies on another host, so `crossOrigin: null` matters: with CORS the picture would be
    // refused. Its extent covers 80 to 120 on the page, over the corners where the four tiles
    // meet.
    const picture = new ImageLayer({
      imageType: 702,
      url: 'http://elsewhere/pictures/lime',
      crossOrigin: null,
      extent: [-20, -20, 20, 20],
    });
    const group = new GroupLayer({ layers: [tiles, picture] });
    map.addLayer(group);
    Object.assign(globalThis, { group, picture });
  });
  const tiles = { '50 50': red, '150 50': blue, '50 150': green, '150 150': red, '30 50': white };
  // 90 90 lies on a red tile, as does 115 115, so green there proves that the picture is drawn
  // above the tiles.
  await expectColors(page, { ...tiles, '90 90': green, '115 115': green });
  await page.evaluate('picture.setVisible(false)');
  await expectColors(page, { ...tiles, '90 90': red });
  // The first layer of the group is the tiles; the picture has to stay when they go.
  await page.evaluate('picture.setVisible(true), group.removeLayer(group.groupLayers[0])');
  await expectColors(page, { '50 50': white, '90 90': green });
  await page.evaluate('group.setVisible(false)');
  await expectColors(page, { '90 90': white });
});

test('a WMS draws the visible part as one picture', async ({ page }) => {
  await servePictures(page);
  // The wait starts before the layer is added, otherwise the request could pass before anyone
  // listens.
  const [request] = await Promise.all([
    page.waitForRequest(/pictures/),
    page.evaluate(() => {
      const service = { imageType: 301, url: '/pictures/red', layers: 'a,b' };
      map.addLayer(new orvo.lys.ImageLayer(service));
    }),
  ]);
  const { BBOX: box, ...values } = Object.fromEntries(new URL(request.url()).searchParams);
  expect(values).toMatchObject({ VERSION: '1.1.1', LAYERS: 'a,b', WIDTH: '200', HEIGHT: '200' });
  // 200 pixels at one unit each, around 0 0, reach from -100 to 100 both ways.
  expect(box).toBe('-100,-100,100,100');
});

/* The examples of the formats' specifications: a point, a line and a square of one degree. */

const square = [
  [
    [100, 0],
    [101, 0],
    [101, 1],
    [100, 1],
    [100, 0],
  ],
];
/**
 * Shared by the GeoJSON and, as an arc, by the TopoJSON, so both formats describe the same shapes.
 */
const line = [
  [102, 0],
  [103, 1],
  [104, 0],
  [105, 1],
];

const geojson = {
  type: 'FeatureCollection',
  features: [
    {
      type: 'Feature',
      geometry: { type: 'Point', coordinates: [102, 0.5] },
      properties: { prop0: 'value0' },
    },
    {
      type: 'Feature',
      geometry: { type: 'LineString', coordinates: line },
      properties: { prop0: 'value0', prop1: 0 },
    },
    {
      type: 'Feature',
      geometry: { type: 'Polygon', coordinates: square },
      properties: { prop0: 'value0', prop1: { this: 'that' } },
    },
  ],
};

/**
 * Without a `transform`, arcs hold plain coordinates. Arc 0 is the line and arc 1 the ring of the
 * square, which is why the polygon has `[[1]]`, a list of rings, and the line has just `[0]`.
 */
const topojson = {
  type: 'Topology',
  objects: {
    example: {
      type: 'GeometryCollection',
      geometries: [
        { type: 'Point', properties: { prop0: 'value0' }, coordinates: [102, 0.5] },
        { type: 'LineString', properties: { prop0: 'value0', prop1: 0 }, arcs: [0] },
        {
          type: 'Polygon',
          properties: { prop0: 'value0', prop1: { this: 'that' } },
          arcs: [[1]],
        },
      ],
    },
  },
  arcs: [line, square[0]],
};

/** As `@maplibre/vt-pbf` writes one of the published test tiles: a square that covers the tile. */
const mvt =
  'GkV4AgoOY2xpcHBlZC1zcXVhcmUogCASGAgBEgIAABgDIg4JAAAagEAAAIBA/z8ADxoEdHlwZSIOCgxleGFjdCBleHRlbnQ=';

const prop0 = { key: 'prop0', value: 'value0' };
const prop1 = { key: 'prop1', value: { this: 'that' } };

// `beside` is the colour at 90 90, inside the tile but off the one-degree square. The MVT square
// fills its whole tile, so it's red there. Formats with named layers give that name as a further
// property, which GeoJSON doesn't have.
for (const { format, body, layer, properties, beside } of [
  {
    format: 'mvt',
    body: Buffer.from(mvt, 'base64'),
    layer: 'clipped-square',
    properties: [
      { key: 'type', value: 'exact extent' },
      { key: 'layer', value: 'clipped-square' },
    ],
    beside: red,
  },
  { format: 'geojson', body: geojson, layer: undefined, properties: [prop0, prop1], beside: white },
  {
    format: 'application/json;type=topojson',
    body: topojson,
    layer: 'example',
    properties: [prop0, prop1, { key: 'layer', value: 'example' }],
    beside: white,
  },
]) {
  test(`vector tiles as ${format}`, async ({ page }) => {
    const asked: string[] = [];
    await page.route(/\/vectors\?/, route => {
      const { search } = new URL(route.request().url());
      asked.push(search);
      // Only the tile in the first column and row exists. The pattern also requires that these two
      // parameters come last in the query.
      if (!/TILECOL=0&TILEROW=0$/.test(search)) return route.fulfill({ status: 404 });
      return route.fulfill({ body: Buffer.isBuffer(body) ? body : JSON.stringify(body) });
    });
    await page.evaluate(format => {
      // A twentieth of a degree a pixel, and one tile of five degrees.
      const resolution = 111319.49079327358 / 20;
      // The tile is 100 pixels wide and centred, so it covers 50 to 150 on the page. Longitude 100
      // falls on 50, and the square of one degree covers 50 to 70 across and 80 to 100 down.
      const west = 100 * 20 * resolution;
      map.setCenter({ x: west + 50 * resolution, y: 0 });
      map.setResolution(resolution);
      globalThis.vectors = new orvo.carto.VectorTileLayer({
        ...{ url: '/vectors', layers: 'city', matrixSet: 'web', matrixPrefix: 'P', format },
        ...{ tileSize: 100, resolutions: [resolution], origin: [west, 50 * resolution] },
      });
      const { Color, SimpleFillSymbol } = orvo.sfs;
      const fillColor = new Color({ r: 255 });
      const symbol = new SimpleFillSymbol({ fillColor, borderColor: fillColor });
      // Just polygons are accepted. The point at 102, 0.5 would fall exactly on 90 90, so white
      // there shows that features which the renderer refuses aren't drawn.
      vectors.render({
        canRender: feature => (feature as { getType(): string }).getType() === 'Polygon',
        render: () => symbol,
        unRender() {},
        show() {},
      });
      map.addLayer(vectors);
    }, format);
    await expectColors(page, { '60 90': red, '90 90': beside, '30 90': white });
    // The query is compared as it was sent, with `/`, `;` and `=` unescaped. For the JSON formats
    // the type is what follows the last `=`, or the whole name: both `geojson` and
    // `application/json;type=topojson` work. Other tiles may be asked for as well, hence
    // `toContain`.
    expect(asked).toContain(
      `?REQUEST=GetTile&SERVICE=WMTS&VERSION=1.0.0&LAYER=city&STYLE=&TILEMATRIX=P0&TILEMATRIXSET=web&FORMAT=application/${
        format === 'mvt' ? 'x-protobuf;type=mapbox-vector' : `json;type=${format.split('=').at(-1)}`
      }&TILECOL=0&TILEROW=0`,
    );
    // One hit at 60 90 and none at 30 90, outside the tile, make a count of 1.
    const found = await page.evaluate(() => {
      const feature = vectors.hitTest(60, 90)!.feature as InstanceType<
        typeof orvo.carto.RenderFeature
      >;
      const { minx, maxx } = feature.getExtent();
      return {
        count: vectors.hitTestList(60, 90).length + vectors.hitTestList(30, 90).length,
        layer: feature.getLayer(),
        properties: feature.getProperties(),
        width: maxx > minx,
      };
    });
    expect(found).toEqual({ count: 1, layer, properties, width: true });

    // A renderer given to a layer already on the map must redraw it, here from red to blue. A
    // gradient with a single stop fills evenly.
    await page.evaluate(() => {
      const { Color, LinearGradientFillSymbol, Stop, StopCollection } = orvo.sfs;
      const stops = new StopCollection();
      stops.addStop(new Stop({ step: 0.5, color: new Color({ b: 255 }) }));
      const symbol = new LinearGradientFillSymbol({ stops });
      vectors.render(new orvo.render.SimpleRenderer({ symbol }));
    });
    await expectColors(page, { '60 90': blue, '30 90': white });
  });
}

test('a heat map is hot where its points are', async ({ page }) => {
  await page.evaluate(() => {
    const { Heat, HeatMapLayer } = orvo.lys;
    // Both ends of the gradient are the same red, so the expected colour doesn't depend on where
    // along it a heat falls.
    const heatMap = new HeatMapLayer({ radius: 20, blur: 1, gradient: ['#f00', '#f00'] });
    map.addLayer(heatMap);
    const heats = [-50, 50].map(x => new Heat({ geometry: new orvo.geom.Point({ x }), weight: 1 }));
    heatMap.addHeats(heats);
    Object.assign(globalThis, { heatMap });
  });
  await expectColors(page, { '50 100': red, '150 100': red, '100 100': white });
  // Removing the first heat, at -50, must clear 50 100 and leave the other alone.
  await page.evaluate('heatMap.remove(heatMap.get(0))');
  await expectColors(page, { '50 100': white, '150 100': red });
});
