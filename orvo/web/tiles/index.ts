/** Clients of the map and tile services. */

export * from './capabilities';
export * from './clients';
export { FeatureInfoResult, FeatureInfoResultItem } from './feature-info';
export * from './gridsets';
export { IdentifyService } from './identify-service';
export { IWMSService, RestWMSService } from './rest-wms-service';
