/** Meetings over the real-time hub. Only the older build publishes them. */

export { ConsultHub } from './consult-hub';
export { ConnectStateObserver, ConsultServiceCallback, IConsultService } from './consult-service';
export { HubConsultService } from './hub-consult-service';
export * from './meeting';
export * from './messages';
export { IConsultQueryService, RestConsultQueryService } from './rest-consult-query-service';
