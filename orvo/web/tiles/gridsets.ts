import { list, optional, record } from '../../core/record';
import type { Envelope } from '../../geometry/envelope';

/** One level of a tile pyramid. */
export class TileMatrix extends record({
  name: optional<string>(),
  level: optional<number>(),
  /** in map units per pixel */
  resolution: optional<number>(),
  rowNum: optional<number>(),
  colNum: optional<number>(),
  $type: 'TileMatrix',
}) {}

/** A tile pyramid. */
export class GridsetDescriptor extends record({
  name: optional<string>(),
  type: optional<unknown>(),
  tileMatrixs: list<TileMatrix>,
  $type: 'GridsetDescriptor',
}) {
  /** Where the tiles are counted from; only services say it. */
  declare origin?: { x: number; y: number };
}

const plane = {
  boundingBox: optional<Envelope>(),
  /** in pixels */
  tileWidth: optional<number>(),
  tileHeight: optional<number>(),
};

export class MapGridsetDescriptor extends record(GridsetDescriptor, {
  ...plane,
  $type: 'MapGridsetDescriptor',
}) {}

export class VectorGridsetDescriptor extends record(GridsetDescriptor, {
  ...plane,
  $type: 'VectorGridsetDescriptor',
}) {}

export class TerrainGridsetDescriptor extends record(GridsetDescriptor, {
  $type: 'TerrainGridsetDescriptor',
}) {}
