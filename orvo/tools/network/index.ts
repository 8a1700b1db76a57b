/** Tools that find ways on a network of roads. */

export { FacilityProvider, FacilitySchema } from './facilities';
export { ClosestFacilityTool, ServiceAreaTool } from './facility-tools';
export { NetworkDrawType, NetworkTool } from './network-tool';
export { RouteTool } from './route-tool';
