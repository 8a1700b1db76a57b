/** Clients of the network analysis: routes, facilities, service areas. */

export * from './answers';
export * from './clients';
export * from './requests';
export { Road, RoadInfo } from './roads';
