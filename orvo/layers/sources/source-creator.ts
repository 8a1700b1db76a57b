import { tagName } from '../../core/type-tag';
import { Envelope } from '../../geometry/envelope';
import * as kinds from './descriptors';
import type { Source } from './source';

/** As much of what services tell about a layer as its source needs. */
interface Capability {
  $type?: string;
  name?: string;
  srid?: number;
  format?: string;
  style?: string;
  gridset?: Gridset;
  getExtentByName?(name: string): Envelope | undefined;
}

interface Gridset {
  name: string;
  tileMatrixs: { name: string; resolution: number }[];
  origin: { x: number; y: number };
  tileWidth: number;
  tileHeight: number;
}

/** What a host wants to see of a service that draws several layers together. */
type Names = string | string[];

type Create = (url: string, capability: Capability, layers?: Names, styles?: Names) => Source;

const systemOf = ({ srid }: Capability) => `EPSG:${srid}`;

/** What pictures and vector tiles have in common. */
function tiles(url: string, capability: Capability) {
  const { name, tileMatrixs, origin } = capability.gridset as Gridset;
  return {
    url,
    projection: systemOf(capability),
    layers: capability.name,
    format: capability.format,
    matrix: tileMatrixs.length,
    matrixIds: tileMatrixs.map(({ name }) => name),
    resolutions: tileMatrixs.map(({ resolution }) => resolution),
    matrixSet: name,
    matrixPrefix: `${name}:`,
    origin: [origin.x, origin.y],
  };
}

const joined = (names: Names = []) => [names].flat().join();

/** By the class of what the service tells. */
const creators: Record<string, Create> = {
  WMSCapability: (url, capability) =>
    new kinds.TileWMS({ url, projection: systemOf(capability), layers: capability.name }),

  WMTSCapability: (url, capability) =>
    new kinds.WMTS({
      ...tiles(url, capability),
      style: capability.style,
      tileSize: capability.gridset?.tileWidth,
    }),

  WVTSCapability(url, capability) {
    const { tileWidth, tileHeight } = capability.gridset as Gridset;
    return new kinds.VectorTile({ ...tiles(url, capability), tileSize: [tileWidth, tileHeight] });
  },

  WTTSCapability: (url, { name }) =>
    new kinds.Terrain({
      url: `${url}/${name}`,
      requestVertexNormals: true,
      requestWaterMask: true,
    }),

  WBTSCapability: (url, { name }) =>
    new kinds.Tile3D({
      url: `${url}/${name}/tileset.json`,
      maximumOfLoadedTiles: 40,
      maximumScreenSpaceError: 8,
      maximumMemoryUsage: 60,
    }),

  WOPSCapability: (url, { name }) => new kinds.Tile3D({ url: `${url}/${name}/tileset.json` }),
  WBMSCapability: (url, { name }) => new kinds.WBMS({ url, name }),
  WFSCapability: (url, { name }) => new kinds.WFS({ url, name }),

  WDMSCapability(url, capability, layers, styles) {
    let extent = new Envelope({ spatialReference: capability.srid });
    for (const name of joined(layers).split(',')) {
      const covered = capability.getExtentByName?.(name);
      if (covered) extent = extent.union(covered);
    }
    return new kinds.WDMS({
      url,
      projection: systemOf(capability),
      catalog: capability.name,
      layers: joined(layers),
      styles: joined(styles),
      extent,
    });
  },
};

export const SourceCreator = {
  /**
   * Makes the source for what a service tells about itself; nothing for services without one.
   * @param url the service's address
   * @param layers what to show of a service that draws several layers together
   * @param styles how to draw them
   */
  createSource(
    url: string,
    capability?: object | null,
    layers?: Names,
    styles?: Names,
  ): Source | undefined {
    const name = tagName((capability as Capability | undefined)?.$type);
    if (!Object.hasOwn(creators, name)) return undefined;
    return creators[name]?.(url, capability as Capability, layers, styles);
  },
};
