/** Clients of the feature and entity services, and their filters. */

export { RestWESService, RestWFDSService, RestWFSService } from './entity-clients';
export { GQueryFilter, GSpatialFilter, QueryFilter, SpatialFilter } from './filters';
export * from './interfaces';
export * from './records';
export {
  RestBufferService,
  RestFeatureClassDesService,
  RestFeatureClassService,
} from './table-clients';
