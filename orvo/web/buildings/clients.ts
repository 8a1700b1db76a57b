/*
 * Defines the filters and capabilities of the building services, and the clients that send them.
 * Two clients come from geoClient and promise their answers; the third comes from callbackClient
 * and takes a success and a failure function after its own arguments. An operation only describes
 * its request as a Call; the base class sends it and passes the rebuilt answer to the call's read
 * function, if it has one.
 */
import { interfaceOf } from '../../core/interface-of';
import { nonEmpty, optional, record } from '../../core/record';
import type { Envelope } from '../../geometry/envelope';
import type { Geometry } from '../../geometry/geometry';
import { get, post, rebuilt, withFields } from '../call';
import { callbackClient } from '../callback-client';
import { geoClient } from '../geo-client';
import { IGeoService } from '../i-geo-service';
import { layerCalls } from '../layer-calls';
import { ServiceCapability } from '../records';
import type { GridsetDescriptor } from '../tiles/gridsets';
import type { Mesh } from './mesh';
import type { MeshSet } from './mesh-set';

export class WbsQueryFilter extends record({
  $type: 'WbsQueryFilter',
  subFields: nonEmpty('*'),
  where: optional<string>(),
  returnContent: nonEmpty(false),
}) {}

export class WbsSpatialFilter extends record(WbsQueryFilter, {
  $type: 'WbsSpatialFilter',
  geometry: optional<Geometry>(),
  spatialRel: optional<number>(),
}) {}

export class WBMSCapability extends record(ServiceCapability, {
  extent: optional<Envelope>(),
  $type: 'WBMSCapability',
}) {}

export class WBTSCapability extends record(ServiceCapability, {
  extent: optional<Envelope>(),
  gridset: optional<GridsetDescriptor>(),
  format: optional<string>(),
  $type: 'WBTSCapability',
}) {}

export class IWBMSService extends interfaceOf(IGeoService) {}
export class IWBTSService extends interfaceOf(IGeoService) {}
export class IWebBuildingService extends interfaceOf('query', 'getContent') {}

/** Finds and changes the buildings of layers. */
export class RestWBMSService extends geoClient('wbms', IWBMSService, {
  ...layerCalls<{
    /**
     * These members only tell the compiler which types the layer operations take and give; nothing
     * of them exists at run time.
     */
    row: Mesh;
    rows: MeshSet;
    page: { entityCollection?: MeshSet };
    filter: WbsQueryFilter;
  }>(),
  getContent: (layerName: string, id: string | number) =>
    get('getContent', { layerName, id }, rebuilt),
}) {}

/** Describes layers of tiled buildings; the map engine itself fetches the tiles. */
export class RestWBTSService extends geoClient('wbts', IWBTSService) {}

/** Finds buildings by where they stand. */
export class RestWebBuildingService extends callbackClient(IWebBuildingService, {
  // Of the filter, only the geometry is sent, as the body. A call without a filter throws before
  // anything is sent.
  query: (layerName: string, { geometry }: WbsSpatialFilter) =>
    post('query', { layerName }, geometry, (meshes: MeshSet) => {
      // The fields come first because reset also drops gaps in the list, and convert would throw
      // on a gap. As convert returns nothing, the set is returned separately.
      withFields(meshes).convert();
      return meshes;
    }),
  // Without a read function the answer is passed on as it was sent, not rebuilt.
  getContent: (layerName: string, id: string | number) => get('getContent', { layerName, id }),
}) {}
