import './wiring.ts';

export { RegisterName } from './frame/registry.ts';
export { Plansio } from './names.ts';
export { configureIndoorMap, DBService } from './service/db-service.ts';
export { GeoWKTHelper } from './text/geo-wkt-helper.ts';
