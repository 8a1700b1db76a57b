/*
 * Describes what map and tile services say of themselves, as records that carry a `$type` tag. The
 * capabilities extend `ServiceCapability`, and those of tiled services add an extent and the
 * gridset that fits their kind of tile. They hold data; only the WDMS one also looks things up, in
 * its list of entity descriptors.
 */
import { optional, record } from '../../core/record';
import type { Envelope } from '../../geometry/envelope';
import { ServiceCapability } from '../records';
import type {
  MapGridsetDescriptor,
  TerrainGridsetDescriptor,
  VectorGridsetDescriptor,
} from './gridsets';

export class WDMSEntityDescriptor extends record({
  entityName: optional<string>(),
  extent: optional<Envelope>(),
  kind: optional<unknown>(),
  $type: 'WDMSEntityDescriptor',
}) {}

export class WDMSCapability extends record(ServiceCapability, {
  entityDescriptors: optional<WDMSEntityDescriptor[]>(),
  $type: 'WDMSCapability',
}) {
  /**
   * Counts from 0 in the order of the list. A missing list, an index past its end and an entity
   * without an extent all give undefined.
   */
  getExtent(index: number): Envelope | undefined {
    return this.entityDescriptors?.[index]?.extent;
  }

  /**
   * Stops at the first entity of exactly this name, so a later namesake isn't looked at, even when
   * the first has no extent.
   */
  getExtentByName(entityName: string): Envelope | undefined {
    return this.entityDescriptors?.find(entity => entity.entityName === entityName)?.extent;
  }
}

export class WVTSEntityDescriptor extends record({
  name: optional<string>(),
  renderName: optional<string>(),
  renderField: optional<string>(),
  $type: 'WVTSEntityDescriptor',
}) {}

export class WVTSCapability extends record(ServiceCapability, {
  extent: optional<Envelope>(),
  format: optional<string>(),
  entityDescriptors: optional<WVTSEntityDescriptor[]>(),
  gridset: optional<VectorGridsetDescriptor>(),
  $type: 'WVTSCapability',
}) {}

export class WTTSCapability extends record(ServiceCapability, {
  extent: optional<Envelope>(),
  gridset: optional<TerrainGridsetDescriptor>(),
  format: optional<string>(),
  $type: 'WTTSCapability',
}) {}

export class WMSCapability extends record(ServiceCapability, {
  extent: optional<Envelope>(),
  $type: 'WMSCapability',
}) {}

export class WMTSCapability extends record(ServiceCapability, {
  extent: optional<Envelope>(),
  gridset: optional<MapGridsetDescriptor>(),
  format: optional<string>(),
  $type: 'WMTSCapability',
}) {
  /** Only services say it. */
  declare style?: string;
}

export class WOPSCapability extends record(ServiceCapability, { $type: 'WOPSCapability' }) {}
