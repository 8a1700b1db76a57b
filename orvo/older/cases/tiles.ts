/*
 * Checks how tile and vector tile layers set up their OpenLayers sources, without loading a tile.
 * Cases for tile layers go through sourceOf, which builds a layer from shared service settings,
 * and sent goes one step further and reads the query of a generated tile address. Vector tile
 * layers come from vectorTiles, and their inner layer is examined directly.
 */
import type EngineTileLayer from 'ol/layer/Tile';
import type UrlTile from 'ol/source/UrlTile';
import type { LayerMap } from '../../layers/engine-layer';
import type { Case, Sdk } from './case';

type Options = NonNullable<ConstructorParameters<Sdk['lys']['TileLayer']>[0]>;

const [wms, google, arcGis] = [101, 201, 207];
/**
 * Defaults for sourceOf. The url has to be absolute, since sent parses the tile address with new
 * URL, which throws on a relative one.
 */
const service = { url: 'https://tiles', projection: 'EPSG:3857', layers: 'a', style: 'day' };

function sourceOf({ lys }: Sdk, options: Options) {
  // The options come last, so a case can override any of the service settings.
  const layer = new lys.TileLayer({ ...service, ...options });
  return (layer.getLayer() as EngineTileLayer<UrlTile>).getSource()!;
}

/** Values that a service gets with the request for a tile. */
function sent(sdk: Sdk, options: Options, names: string[]) {
  const source = sourceOf(sdk, options);
  // The tile is given as zoom, column and row, here zoom 1, column 1, row 0, followed by a pixel
  // ratio of 1.
  const address = source.getTileUrlFunction()([1, 1, 0], 1, source.getProjection()!);
  return names.map(name => new URL(address!).searchParams.get(name));
}

type VectorTileOptions = ConstructorParameters<Sdk['carto']['VectorTileLayer']>[0];

/** The builds have the class in different namespaces. */
function vectorTiles({ lys, carto }: Sdk, options?: VectorTileOptions) {
  const { VectorTileLayer } = { ...lys, ...carto };
  return new VectorTileLayer(options);
}

/** Each zoom level shows half as much as the one before. */
const view = { getResolutionForZoom: (zoom: number) => 2 ** -zoom };
const map = { map: { getView: () => view } } as unknown as LayerMap;

export const tiles: Case[] = [
  [
    'the version and the style of a WMS',
    sdk => sent(sdk, { tileType: wms }, ['VERSION', 'STYLES']),
    ['1.1.0', 'day'],
    ['1.3.0', ''],
  ],
  [
    'levels of a WMS',
    sdk => sourceOf(sdk, { tileType: wms }).getTileGrid()!.getResolutions().length,
    21,
    43,
  ],
  [
    'what the host asks an ArcGIS server',
    sdk => {
      // The two formats differ on purpose, so the answer shows which one reached the request.
      // Parameter names are case-sensitive when read back, and one that is absent gives null.
      const params = { FORMAT: 'JPG', LAYERS: 'show:1' };
      const options = { tileType: arcGis, format: 'PNG8', params };
      return sent(sdk, options, ['FORMAT', 'LAYERS', 'format']);
    },
    ['PNG8', null, null],
    ['JPG', 'show:1', null],
  ],
  [
    'tiles in the next worlds',
    sdk => sourceOf(sdk, { tileType: google, wrapX: true }).getWrapX(),
    false,
    true,
  ],
  [
    'zoom limits of a WMS with large tiles',
    ({ lys }) => {
      // With the view above, zoom 3 has the resolution 2 ** -3, or 1/8. The other expected value,
      // 1/16, is that of zoom 4, one level further in.
      const layer = new lys.TileLayer({ tileType: wms, tileSize: 512, maxZoom: 3, map });
      return layer.getLayer()!.getMinResolution();
    },
    1 / 8,
    1 / 16,
  ],
  [
    'vector tiles whose size is not told',
    sdk => {
      const layer = vectorTiles(sdk, { url: service.url, format: 'mvt' });
      return layer._layer.getSource()?.getTileGrid()?.getTileSize(0);
    },
    undefined,
    256,
  ],
  [
    'vector tiles drawn with several symbols, one of which changes',
    sdk => {
      const symbols = [1, 2].map(width => new sdk.syms.SimpleLinesymbol({ width }));
      const layer = vectorTiles(sdk);
      // The renderer hands out the same two symbol objects for whatever feature it gets, so a
      // later change to one of them can be seen through it.
      layer.render({
        canRender: () => true,
        render: () => symbols as never,
        unRender() {},
        show() {},
      });
      const styleOf = layer._layer.getStyleFunction()!;
      // Asks the style function afresh on each call. After the first width becomes 5, styles that
      // were kept still give 1 and 2, while styles made anew give 5 and 2.
      const widths = () =>
        [styleOf({} as never, 1)].flat().map(style => style?.getStroke()?.getWidth());
      const first = widths();
      symbols[0]!.width = 5;
      return [first, widths()];
    },
    [
      [1, 2],
      [1, 2],
    ],
    [
      [1, 2],
      [5, 2],
    ],
  ],
];
