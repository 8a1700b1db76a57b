/*
 * Builds the calls by which two server services compute new geometries. Each entry only describes
 * a request by its path, parameters and body; `callbackClient` and `geoClient` turn the entries
 * into the methods of a class. Calls on one geometry are shared, while those on two differ in the
 * body that the service takes.
 */
import type { Geometry } from '../../geometry/geometry';
import { post, rebuilt } from '../call';
import { callbackClient } from '../callback-client';
import { geoClient } from '../geo-client';
import { ITopologicalOperatorService, IWTOSService } from './interfaces';
import { type CutResult, type TopCutResult, TopologicalGeometry } from './records';

/** What both services build from one geometry. */
const ofOne = {
  boundary: (geometry: Geometry) => post('boundary', {}, geometry, rebuilt<Geometry>),
  buffer: (geometry: Geometry, distance: number) =>
    post('buffer', { distance }, geometry, rebuilt<Geometry>),
  simplify: (geometry: Geometry, distanceTolerance: number) =>
    post('simplify', { distanceTolerance }, geometry, rebuilt<Geometry>),
  convexHull: (geometry: Geometry) => post('convexHull', {}, geometry, rebuilt<Geometry>),
};

/**
 * Posts the two geometries as a list in the order of the arguments, which matters for
 * `difference`. `Result` only types the answer.
 */
const ofList =
  <Result = Geometry>(path: string) =>
  (geometry: Geometry, otherGeometry: Geometry) =>
    post(path, {}, [geometry, otherGeometry], rebuilt<Result>);

/** Has a server build new geometries from existing ones. */
export class RestTopologicalOperatorService extends callbackClient(ITopologicalOperatorService, {
  ...ofOne,
  difference: ofList('difference'),
  intersect: ofList('intersect'),
  union: ofList('union'),
  symmetricDifference: ofList('symmetricDifference'),
  clip: ofList('clip'),
  cut: ofList<CutResult>('cut'),
}) {}

/**
 * Posts the pair as a record with named fields instead of a list. The path needn't be the method's
 * name: `symmetricDifference` asks for 'symDifference' here.
 */
const ofPair =
  <Result = Geometry>(path: string) =>
  (geometry: Geometry, otherGeometry: Geometry) =>
    post(path, {}, new TopologicalGeometry({ geometry, otherGeometry }), rebuilt<Result>);

/** The same as a service of the GIS server. */
export class RestWTOSService extends geoClient('wtos', IWTOSService, {
  ...ofOne,
  difference: ofPair('difference'),
  intersect: ofPair('intersect'),
  union: ofPair('union'),
  symmetricDifference: ofPair('symDifference'),
  clip: ofPair('clip'),
  cut: ofPair<TopCutResult>('cut'),
}) {}
