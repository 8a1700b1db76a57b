/** Clients of services, a folder for each kind; here what they share. */

export { AjaxHttp } from './ajax-http';
export * from './buildings';
export * from './catalogue';
export * from './devices';
export * from './features';
export * from './files';
export { HttpInterface } from './http-interface';
export { IGeoDataService, IGeoService } from './i-geo-service';
export * from './measure';
export * from './network';
export * from './places';
export * from './raster';
export * from './records';
export { RestGeoService } from './rest-geo-service';
export { TgPromise } from './tg-promise';
export * from './tiles';
export * from './topology';
