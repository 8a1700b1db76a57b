import { nonEmpty, optional, record } from '../../core/record';
import type { Geometry } from '../../geometry/geometry';

/** Which rows of a table are wanted, and which of their fields, divided by commas. */
export class QueryFilter extends record({
  $type: 'QueryFilter',
  subFields: nonEmpty('*'),
  where: optional<string>(),
  returnGeometry: nonEmpty(false),
}) {}

export class SpatialFilter extends record(QueryFilter, {
  $type: 'SpatialFilter',
  geometry: optional<Geometry | null>(),
  spatialRel: optional<number>(),
}) {}

/** The same for layers, whose services decide what they send of each entity. */
export class GQueryFilter extends record({
  $type: 'GQueryFilter',
  subFields: nonEmpty('*'),
  where: nonEmpty(''),
}) {}

export class GSpatialFilter extends record(GQueryFilter, {
  $type: 'GSpatialFilter',
  geometry: optional<Geometry | null>(),
  spatialRelType: optional<number>(),
}) {}
