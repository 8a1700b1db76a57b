import { interfaceOf } from '../../core/interface-of';
import { get, post, rebuilt } from '../call';
import { geoClient } from '../geo-client';
import { IGeoService } from '../i-geo-service';

export class IWRCSService extends interfaceOf(
  IGeoService,
  'add',
  'subtract',
  'multiply',
  'divide',
  'floor',
  'ceil',
  'floating',
  'maximum',
  'minimum',
  'summary',
  'mean',
  'variance',
  'count',
  'ignoreCount',
  'statistics',
) {}

/** Calculates each cell with a value, and stores the result as a new raster. */
const withValue =
  (method: string) =>
  (layer: string, value: number, outputWorkspace: string, outputEntity: string) =>
    get([layer, method], { value, outputWorkspace, outputEntity }, rebuilt);

/** Converts each cell, and stores the result as a new raster. */
const converted =
  (method: string) => (layer: string, outputWorkspace: string, outputEntity: string) =>
    get([layer, method], { outputWorkspace, outputEntity }, rebuilt);

/** Takes all cells together. */
const taken = (method: string) => (layer: string, body: unknown) => post([layer, method], {}, body);

/** Calculates with the cells of rasters. */
export class RestWRCSService extends geoClient('wrcs', IWRCSService, {
  add: withValue('add'),
  subtract: withValue('subtract'),
  multiply: withValue('multiply'),
  divide: withValue('divide'),
  floor: converted('floor'),
  ceil: converted('ceil'),
  floating: converted('floating'),
  maximum: taken('maximum'),
  minimum: taken('minimum'),
  summary: taken('summary'),
  mean: taken('mean'),
  variance: taken('variance'),
  count: taken('count'),
  ignoreCount: taken('ignoreCount'),
  statistics: taken('statistics'),
}) {}
