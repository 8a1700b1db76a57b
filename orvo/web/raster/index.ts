/** Clients of the raster services. */

export {
  ICutLayerService,
  RestCutRasterLayerService,
  RestCutVectorLayerService,
} from './cut-layers';
export * from './records';
export { IWRCSService, RestWRCSService } from './rest-wrcs-service';
