import { optional, own, record } from '../../core/record';
import type { EntitySet } from '../../features/entities/entity-set';
import type { FeatureSet } from '../../features/feature-set';
import type { Fields } from '../../features/fields';
import type { Envelope } from '../../geometry/envelope';
import type { Geometry } from '../../geometry/geometry';
import { ServiceCapability } from '../records';
import type { SpatialFilter } from './filters';

/** A field that only answers fill. */
const answered = <Value>() => own<Value | null>(() => null);

export class WFSCapability extends record(ServiceCapability, {
  extent: optional<Envelope>(),
  fields: optional<Fields>(),
  type: optional<unknown>(),
  $type: 'WFSCapability',
}) {}

export class WESCapability extends record(ServiceCapability, {
  fields: optional<Fields>(),
  $type: 'WESCapability',
}) {}

export class WFDSCapability extends record(ServiceCapability, { $type: 'WFDSCapability' }) {}

/** One page of the entities that match, and how many match in all. */
export class GQueryOutput extends record({
  $type: 'GQueryOutput',
  count: answered<number>(),
  entityCollection: answered<EntitySet>(),
}) {}

/** A table of features. */
export class FeatureClassDes extends record({
  alias: answered<string>(),
  featureType: answered<unknown>(),
  name: answered<string>(),
  fields: answered<Fields>(),
  $type: 'FeatureClassDes',
}) {}

/** One page of the features that match, and how many match in all. */
export class QueryOutput extends record({
  $type: 'QueryOutput',
  count: answered<number>(),
  featureSet: answered<FeatureSet>(),
}) {}

/** Asks for the features of a table around a geometry. */
export class BufferInput extends record({
  $type: 'BufferInput',
  tableName: optional<string>(),
  spatialFilter: optional<SpatialFilter>(),
  /** in the server's units */
  distance: optional<number>(),
}) {}

export class BufferOutput extends record({
  $type: 'BufferOutput',
  featureSet: optional<FeatureSet>(),
  bufferArea: optional<Geometry>(),
}) {}
