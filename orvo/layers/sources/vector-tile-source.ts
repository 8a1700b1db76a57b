/*
 * Turns a host's options into an engine source for vector tiles. Options that fail `isCut` are
 * refused first, then the encoding is picked whose pattern fits `format`, and its reader is joined
 * with the tile grid. Both refusals come before the source is built.
 */
import type { FeatureLike } from 'ol/Feature';
import type FeatureFormat from 'ol/format/Feature';
import GeoJSON from 'ol/format/GeoJSON';
import MVT from 'ol/format/MVT';
import TopoJSON from 'ol/format/TopoJSON';
import VectorTile from 'ol/source/VectorTile';
import * as differences from '../../core/differences';
import { type VectorTileAddressOptions, vectorTileAddress } from './tile-addresses';
import { type TileGridOptions, tileGrid } from './tile-grid';

export interface VectorTileSourceOptions extends TileGridOptions, VectorTileAddressOptions {
  /** "mvt", "geojson" or "topojson", or the media type of one of them. */
  format?: string;
}

interface Encoding {
  /** What services call it. */
  names: RegExp;
  mediaType: string;
  reader(): FeatureFormat<FeatureLike>;
}

/**
 * The first pattern that fits wins: "application/geo+json" passes the first two and ends at the
 * GeoJSON reader. Case counts, so "MVT" fits none, and neither does the empty string of a missing
 * format.
 */
const encodings: Encoding[] = [
  {
    names: /^mvt$|mapbox-vector/,
    mediaType: 'application/x-protobuf;type=mapbox-vector',
    reader: () => new MVT(),
  },
  {
    names: /topojson/,
    mediaType: 'application/json;type=topojson',
    reader: () => new TopoJSON({ layerName: 'layer' }),
  },
  {
    names: /geojson|geo\+json/,
    mediaType: 'application/json;type=geojson',
    reader: () => new GeoJSON(),
  },
];

/** Throws when the options don't say how the service cuts its tiles, or which form they have. */
export function vectorTileSource(options: VectorTileSourceOptions): VectorTile<FeatureLike> {
  const { format = '' } = options;
  if (!isCut(options)) throw new Error('Vector tiles need a tile size or a projection');
  const encoding = encodings.find(({ names }) => names.test(format));
  if (!encoding) throw new Error(`No vector tiles are of the form "${format}"`);
  return new VectorTile({
    ...tileGrid(options, 18),
    format: encoding.reader(),
    // The address gets the media type from the table, whichever name the host used.
    tileUrlFunction: place => vectorTileAddress(options, encoding.mediaType, place),
  });
}

/**
 * Either one suffices. With `vectorTilesNeedSize` off, even empty options pass.
 */
export const isCut = ({ tileSize, projection }: TileGridOptions) =>
  !differences.vectorTilesNeedSize || !!(tileSize || projection);
