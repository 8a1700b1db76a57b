/** Clients of the topology services. */

export * from './interfaces';
export { RestTopologicalOperatorService, RestWTOSService } from './operations';
export * from './records';
export * from './relation-types';
export { RestTopologicalRelationService, RestWTRSService } from './relations';
