/*
 * Checks how `SourceCreator` turns what a service tells about itself into a source, and what
 * copies of sources keep. The table of cases runs each kind through creation, its code, its fields
 * and a copy; the other tests cover joined extents, input without a source, and undeclared fields.
 */
import { expect, test } from 'vitest';
import { Envelope } from '../../geometry/envelope';
import { TileWMS, WDMS } from './descriptors';
import { SourceCreator } from './source-creator';
import { SourceType } from './source-type';

const address = 'https://gis/maps';

/**
 * Width and height differ, so a mix-up shows: WMTS takes 256 alone, vector tiles take [256, 512].
 */
const gridset = {
  name: 'g',
  tileMatrixs: [4, 2, 1].map((resolution, level) => ({ name: `${level}`, resolution })),
  origin: { x: -10, y: 20 },
  tileWidth: 256,
  tileHeight: 512,
};

const levels = {
  projection: 'EPSG:4490',
  layers: 'city',
  format: 'image/png',
  matrix: 3,
  matrixIds: ['0', '1', '2'],
  matrixSet: 'g',
  matrixPrefix: 'g:',
  origin: [-10, 20],
  resolutions: [4, 2, 1],
};

test.each([
  ['WMSCapability', SourceType.TileWMS, { layers: 'city', projection: 'EPSG:4490', styles: '' }],
  ['WMTSCapability', SourceType.WMTS, { ...levels, style: 'day', tileSize: 256 }],
  ['WVTSCapability', SourceType.VectorTile, { ...levels, tileSize: [256, 512] }],
  ['WTTSCapability', SourceType.Terrain, { url: `${address}/city`, requestWaterMask: true }],
  ['WBTSCapability', SourceType.Tile3D, { url: `${address}/city/tileset.json` }],
  ['WBMSCapability', SourceType.WBMS, { url: address, name: 'city' }],
  ['WFSCapability', SourceType.WFS, { url: address, name: 'city' }],
])('a source of %s', ($type, code, fields) => {
  // The tag carries more than the class name, and the creator must still be found by its first
  // part.
  const capability = {
    $type: `${$type} ,urn:orvo:sdk`,
    name: 'city',
    srid: 4490,
    format: 'image/png',
    style: 'day',
    gridset,
  };
  const source = SourceCreator.createSource(address, capability)!;
  expect(source.getSourceType()).toBe(code);
  expect(source).toMatchObject(fields);
  const copy = source.copy()!;
  expect(copy).toEqual(source);
  // `toEqual` ignores classes, so the kind of the copy is checked by its code.
  expect(copy.getSourceType()).toBe(code);
});

test('layers that are drawn together cover what each covers, as far as it is known', () => {
  const extents: Record<string, Envelope> = {
    a: new Envelope({ minx: 0, miny: 0, maxx: 2, maxy: 2 }),
    c: new Envelope({ minx: 1, miny: 1, maxx: 5, maxy: 3 }),
  };
  const capability = {
    $type: 'WDMSCapability',
    name: 'town',
    srid: 3857,
    // Knows nothing of 'b', which must be skipped: a and c together reach from 0, 0 to 5, 3.
    getExtentByName: (name: string) => extents[name],
  };
  const source = SourceCreator.createSource(address, capability, ['a', 'b', 'c'], ['x', 'y']);
  expect(source).toBeInstanceOf(WDMS);
  const extent = { minx: 0, miny: 0, maxx: 5, maxy: 3 };
  expect(source).toMatchObject({ catalog: 'town', layers: 'a,b,c', styles: 'x,y', extent });
});

test('no source for what is none', () => {
  // Every plain object inherits `toString`, so a lookup that isn't limited to own keys would find
  // a function for the last one.
  const capabilities = [undefined, null, {}, { $type: 'WESCapability' }, { $type: 'toString' }];
  const sources = capabilities.map(capability => SourceCreator.createSource(address, capability));
  expect(sources).toEqual(capabilities.map(() => undefined));
});

test('a copy has the declared fields only', () => {
  // `TileLayer.setSource` writes `levelShift` onto sources in the same way; a copy must not carry
  // it along.
  const source = Object.assign(new TileWMS({ url: address }), { levelShift: 3 });
  expect(source.copy()).toEqual(new TileWMS({ url: address }));
});
