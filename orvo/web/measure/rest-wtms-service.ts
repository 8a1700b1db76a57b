/*
 * Offers measurements as promises, each made by posting a geometry. Two small factories build the
 * operations that work on a named terrain: one for plain numbers, one for results that hold length
 * and area. The operations in the plane are written out, since their path has no terrain.
 */
import { interfaceOf } from '../../core/interface-of';
import { optional, record } from '../../core/record';
import type { Envelope } from '../../geometry/envelope';
import type { Geometry } from '../../geometry/geometry';
import { post, rebuilt } from '../call';
import { geoClient } from '../geo-client';
import { IGeoService } from '../i-geo-service';
import { ServiceCapability } from '../records';

export class WTMSCapability extends record(ServiceCapability, {
  extent: optional<Envelope>(),
  $type: 'WTMSCapability',
}) {}

export class AreaLengthResult extends record({
  length: optional<number>(),
  area: optional<number>(),
  $type: 'AreaLengthResult',
}) {}

export class IWTMSService extends interfaceOf(
  IGeoService,
  'surfaceLength',
  'surfaceArea',
  'length2D',
  'length3D',
  'area2D',
  'area3D',
  'altitude',
  'verticalHeight',
) {}

/**
 * Must stand above the client class, whose base calls it while the module loads. For example,
 * number('altitude') gives an operation that posts to the terrain's name followed by altitude.
 */
const number = (method: string) => (terrain: string, geometry: Geometry) =>
  post<number>([terrain, method], {}, geometry);

/**
 * The same path, but the answer is an object and so needs rebuilding.
 */
const area = (method: string) => (terrain: string, geometry: Geometry) =>
  post([terrain, method], {}, geometry, rebuilt<AreaLengthResult>);

/** Measures in the plane and on named terrains. */
export class RestWTMSService extends geoClient('wtms', IWTMSService, {
  length2D: (geometry: Geometry) => post<number>('length2D', {}, geometry),
  area2D: (geometry: Geometry) => post('area2D', {}, geometry, rebuilt<AreaLengthResult>),
  length3D: number('length3D'),
  area3D: area('area3D'),
  surfaceLength: number('surfaceLength'),
  surfaceArea: area('surfaceArea'),
  altitude: number('altitude'),
  verticalHeight: number('verticalHeight'),
}) {}
