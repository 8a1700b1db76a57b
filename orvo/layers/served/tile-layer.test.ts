/*
 * Checks tile layers by the addresses they would ask for, without loading anything: a layer is
 * made from options, its engine source is taken out, and that source's own function turns a tile's
 * place into an address. Later tests exchange the source of a living layer, then give it a small
 * fake map to see zoom limits and listeners at work. The order matters there: limits and waiting
 * listeners take effect only once `map` is set and `init` has run.
 */
import type LayerGroup from 'ol/layer/Group';
import type EngineTileLayer from 'ol/layer/Tile';
import { get as projectionOf } from 'ol/proj';
import type UrlTile from 'ol/source/UrlTile';
import type WMTS from 'ol/source/WMTS';
import View from 'ol/View';
import { expect, test, vi } from 'vitest';
import type { LayerMap } from '../engine-layer';
import { TileType } from '../layer-type';
import { BaiduMap, TileWMS, WMTS as WMTSSource, XYZ } from '../sources';
import { TileLayer } from './tile-layer';

type Options = NonNullable<ConstructorParameters<typeof TileLayer>[0]>;
type Place = [z: number, x: number, y: number];

const url = 'https://tiles';
const mercator = projectionOf('EPSG:3857')!;

const sourceOf = (layer: TileLayer) =>
  (layer.getLayer() as EngineTileLayer<UrlTile>).getSource() as UrlTile;

/** What the layer asks for to show a tile, counted from the upper left. */
const addressOf = (source: UrlTile, place: Place) =>
  source.getTileUrlFunction()(place, 1, mercator);

/**
 * Compares parameters by name, so that their order in the address doesn't matter.
 */
const valuesIn = (address?: string) => Object.fromEntries(new URL(address!).searchParams);

// Rows count downwards from the origin. `{-y}` counts from below: level 3 has 8 rows, so row 2
// becomes 8 - 1 - 2 = 5. In the case with an extent, that extent fits into the single row above
// the origin, which is -1 from above and 0 from below. Baidu's rows grow upwards, so -6 becomes 5
// and 0 becomes -1, and a minus is written as M.
test.each<[Options, Place, string | undefined]>([
  [{ tileType: TileType.XYZ, url: `${url}/{z}/{x}/{y}` }, [3, 5, 2], `${url}/3/5/2`],
  [{ tileType: TileType.XYZ, url: `${url}/{z}/{x}/{-y}` }, [3, 5, 2], `${url}/3/5/5`],
  [
    { tileType: TileType.XYZ, url: `${url}/{-y}`, extent: [0, 0, 90, 60], origin: [0, 0] },
    [2, 1, -1],
    `${url}/0`,
  ],
  [{ tileType: TileType.Google, url: `${url}/{z}/{x}/{y}` }, [3, 5, 2], `${url}/3/5/2`],
  [{ tileType: TileType.OpenStreetMap, url: `${url}/{z}/{x}/{y}` }, [3, 5, 2], `${url}/3/5/2`],
  [
    { tileType: TileType.BaiduMap, url },
    [12, -3, -6],
    `${url}/?qt=tile&x=M3&y=5&z=12&styles=pl&udt=20151021&scaler=1&p=1`,
  ],
  [
    { tileType: TileType.BaiduMap, url, baiduType: 2 },
    [12, 3, 0],
    `${url}/u=x=3;y=M1;z=12;v=009;type=sate&fm=46&udt=20150504`,
  ],
  [
    {
      tileType: TileType.BaiduMap,
      baiduType: 99,
      // Gets column, row and level in this order, already turned into Baidu's way of writing: -3,
      // -6 and 12 arrive as M3, 5 and 12.
      tileUrlFunction: (...place: unknown[]) => place.join(),
    },
    [12, -3, -6],
    'M3,5,12',
  ],
  [{ tileType: TileType.BaiduMap, url, baiduType: 5 }, [12, 3, 0], undefined],
])('%o asks for %o at %s', (options, place, address) => {
  expect(addressOf(sourceOf(new TileLayer(options)), place)).toBe(address);
});

test('a WMTS knows its tiles by their levels', () => {
  const services = { url, layers: 'city', matrixSet: 'web', matrixPrefix: 'P', style: 'day' };
  const source = sourceOf(new TileLayer({ tileType: TileType.WMTS, ...services })) as WMTS;
  // The published scale set of Web Mercator.
  const grid = source.getTileGrid()!;
  expect(grid.getResolutions()).toHaveLength(18);
  expect(grid.getResolution(0)).toBeCloseTo(156543.03392804097, 8);
  // Each level halves the resolution, so the last of the 18 is the first divided by 2 ** 17.
  expect(grid.getResolution(17)).toBeCloseTo(1.194328566955879, 12);
  expect(grid.getOrigin(0)).toEqual([-20037508.342789244, 20037508.342789244]);
  expect(valuesIn(addressOf(source, [3, 5, 2]))).toMatchObject({
    layer: 'city',
    style: 'day',
    Format: 'image/png',
    tilematrixset: 'web',
    TileMatrix: 'P3',
    TileCol: '5',
    TileRow: '2',
  });
});

test('a WMS draws each tile', () => {
  // Where both are given, `style` wins over `styles`.
  const options = { url, layers: 'a,b', style: 'day', styles: 'night', tiled: true };
  const source = sourceOf(new TileLayer({ tileType: TileType.WMS, ...options }));
  const values = valuesIn(addressOf(source, [1, 1, 0]));
  const { BBOX: box, ...others } = values;
  expect(others).toMatchObject({
    ...{ LAYERS: 'a,b', STYLES: 'day', TILED: 'true', VERSION: '1.1.0' },
    ...{ SRS: 'EPSG:3857', WIDTH: '256', HEIGHT: '256' },
  });
  // Level 1 has two by two tiles; column 1 of row 0 is the upper right quarter, from the middle of
  // the world to its corner.
  expect(box!.split(',').map(Number)).toEqual([0, 0, 20037508.342789244, 20037508.342789244]);
});

test('another source takes the place of the first', () => {
  const layer = new TileLayer({ tileType: TileType.XYZ, url, levelShift: 2 });
  const first = sourceOf(layer);
  layer.setSource(new BaiduMap({ url }));
  expect(sourceOf(layer)).not.toBe(first);
  layer.setSource(new TileWMS({ url, styles: 'night' }));
  expect(valuesIn(addressOf(sourceOf(layer), [0, 0, 0]))).toMatchObject({ STYLES: 'night' });
  // Servers may refuse to draw without the word.
  const plain = sourceOf(new TileLayer({ tileType: TileType.WMS, url }));
  expect(valuesIn(addressOf(plain, [0, 0, 0]))).toMatchObject({ STYLES: '' });
  const resolutions = [8, 4, 2];
  layer.setSource(new WMTSSource({ url, resolutions, origin: [7, 9] }));
  const grid = sourceOf(layer).getTileGrid()!;
  expect([grid.getResolutions(), grid.getOrigin(0)]).toEqual([resolutions, [7, 9]]);
  const last = new XYZ({ url });
  layer.setSource(last);
  // The shift belongs to the layer, which passes it on to a source made without one. Level 0 then
  // starts two halvings further down, at a quarter of the usual resolution.
  expect(last).toHaveProperty('levelShift', 2);
  expect(sourceOf(layer).getTileGrid()!.getResolution(0)).toBeCloseTo(156543.03392804097 / 4, 8);
});

test('Tianditu shows several services one above the other', () => {
  const urls = ['ground', 'names'].map(name => `${url}/DataServer?T=${name}`);
  const layer = new TileLayer({ tileType: TileType.Tianditu, urls });
  const group = layer.getLayer() as LayerGroup;
  const sources = group.getLayersArray().map(layer => layer.getSource() as UrlTile);
  expect(sources.map(source => addressOf(source, [3, 5, 2]))).toEqual(
    urls.map(address => `${address}&x=5&y=2&l=3`),
  );
  layer.setSource(new XYZ({ url }));
  // The group taken before the change is the one looked at: it is refilled in place, so a map that
  // holds it needs no new layer.
  expect(group.getLayersArray()).toHaveLength(1);
});

const mapOf = () => {
  const view = new View();
  return { map: { getView: () => view }, on: vi.fn(), un: vi.fn() } as unknown as LayerMap;
};

// Limits count the levels of the tiles, the view counts zooms for tiles of 256 pixels. Each
// doubling of the size adds one: level 10 of 1024 pixels is zoom 10 + 2 = 12, and of 64 pixels 10
// - 2 = 8.
test.each([
  [256, 10],
  [512, 11],
  [1024, 12],
  [128, 9],
  [64, 8],
])('tiles of %i pixels stay within their levels', (tileSize, level) => {
  const limits = { minZoom: 5, maxZoom: 10 };
  const layer = new TileLayer({ tileType: TileType.XYZ, url, tileSize, ...limits });
  // Without a map there is no view to convert zooms with, so the limits wait for `init`.
  expect(layer.getLayer()!.getMaxResolution()).toBe(Number.POSITIVE_INFINITY);
  layer.map = mapOf();
  layer.init();
  expect(layer.getMinZoom()).toBeCloseTo(5, 9);
  expect(layer.getMaxZoom()).toBeCloseTo(10, 9);
  // The greatest zoom gives the least resolution, as resolution shrinks while zoom grows.
  expect(layer.getLayer()!.getMinResolution()).toBeCloseTo(156543.03392804097 / 2 ** level, 9);
  layer.maxZoom = 7;
  expect(layer.maxZoom).toBeCloseTo(7, 9);
});

test('listeners hear of the layer, and of the map', () => {
  const layer = new TileLayer();
  const [seen, clicked] = [vi.fn(), vi.fn()];
  layer.on('visible', seen);
  layer.on('click', clicked);
  // The layer is visible from the start, and a value that changes nothing isn't told.
  layer.setVisible(true);
  expect(seen).not.toHaveBeenCalled();
  layer.setVisible(false);
  expect(seen.mock.calls).toEqual([[layer, false]]);
  expect(layer.getLayer()!.getVisible()).toBe(false);
  // Writing the field tells the listeners a second time but leaves the engine's layer hidden; only
  // `setVisible` reaches that.
  layer.visible = true;
  expect([seen.mock.calls.length, layer.getLayer()!.getVisible()]).toEqual([2, false]);
  layer.map = mapOf();
  layer.init();
  // The click listener came before the map and was kept until the first `init`; a second one must
  // not register it again, or each click would be told twice.
  layer.init();
  expect(layer.map!.on).toHaveBeenCalledExactlyOnceWith('click', clicked);
});
