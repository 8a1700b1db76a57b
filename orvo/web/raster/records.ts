/*
 * Declares the records that describe rasters and the filters that choose from them. They hold data
 * only, and each carries a `$type` naming its kind. A GRasterDescriptor wraps the raster's own
 * description, which in its defined form lists a descriptor per band.
 */
import { list, optional, record } from '../../core/record';
import type { Fields } from '../../features/fields';
import type { Envelope } from '../../geometry/envelope';
import type { Geometry } from '../../geometry/geometry';
import { ServiceCapability } from '../records';

export class WRCSCapability extends record(ServiceCapability, {
  extent: optional<Envelope>(),
  /** the workspace and the raster in it */
  wsName: optional<string>(),
  entityName: optional<string>(),
  bands: optional<unknown>(),
  $type: 'WRCSCapability',
}) {}

export class RasterDescriptor extends record({ $type: 'RasterDescriptor' }) {}

export class RasterBandDescriptor extends record({
  blockSize: optional<unknown>(),
  colorInterp: optional<unknown>(),
  noDataValue: optional<number>(),
  rasterDataType: optional<unknown>(),
  $type: 'RasterBandDescriptor',
}) {}

/**
 * Stands beside RasterDescriptor and doesn't extend it, so `instanceof RasterDescriptor` is false
 * for it; code that reads `rasterDesc` must expect either kind.
 */
export class DefinedRasterDescriptor extends record({
  bandSize: optional<number>(),
  driverName: optional<string>(),
  origin: optional<unknown>(),
  pixelCell: optional<unknown>(),
  srs: optional<unknown>(),
  rasterSize: optional<unknown>(),
  rasterBandDescs: optional<RasterBandDescriptor[]>(),
  $type: 'DefinedRasterDescriptor',
}) {}

export class GRasterDescriptor extends record({
  state: optional<unknown>(),
  id: optional<string | number>(),
  name: optional<string>(),
  srid: optional<number>(),
  fields: optional<Fields>(),
  alias: optional<string>(),
  rasterDesc: optional<RasterDescriptor | DefinedRasterDescriptor>(),
  $type: 'GRasterDescriptor',
}) {}

/** Which bands of a raster are wanted. */
export class GRasterFilter extends record({
  $type: 'GRasterFilter',
  bands: list<unknown>,
  bandFilterExpressions: list<unknown>,
}) {}

/**
 * Adds an area to the band lists it inherits, and replaces the inherited `$type` with its own.
 */
export class GSpatialRasterFilter extends record(GRasterFilter, {
  $type: 'GSpatialRasterFilter',
  geometry: optional<Geometry>(),
  withIn: optional<boolean>(),
}) {}
