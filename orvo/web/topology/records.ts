/*
 * Holds the data that the topology services exchange: pairs of geometries that are sent, the parts
 * of a cut that come back, and capabilities that add only their tag to `ServiceCapability`.
 */
import { optional, record } from '../../core/record';
import type { Geometry } from '../../geometry/geometry';
import { ServiceCapability } from '../records';

/** The two parts of a cut geometry. */
export class CutResult extends record({
  $type: 'CutResult',
  leftGeometry: optional<Geometry>(),
  rightGeometry: optional<Geometry>(),
}) {}

/**
 * Has the fields of `CutResult` under another tag; the WTOS client's `cut` answers it.
 */
export class TopCutResult extends record({
  leftGeometry: optional<Geometry>(),
  rightGeometry: optional<Geometry>(),
  $type: 'TopCutResult',
}) {}

/** Two geometries on their way to a service. */
export class TopologicalGeometry extends record({
  geometry: optional<Geometry>(),
  otherGeometry: optional<Geometry>(),
  $type: 'TopologicalGeometry',
}) {}

export class WTOSCapability extends record(ServiceCapability, { $type: 'WTOSCapability' }) {}
export class WTRSCapability extends record(ServiceCapability, { $type: 'WTRSCapability' }) {}
