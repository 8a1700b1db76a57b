/** Clients of the measuring services. */

export { AreaAndLengthResult, RestMeasureService } from './rest-measure-service';
export {
  AreaLengthResult,
  IWTMSService,
  RestWTMSService,
  WTMSCapability,
} from './rest-wtms-service';
