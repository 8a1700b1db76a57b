/** The HTTP client of the service clients. */

export { IHttp } from './i-http';
export { RequestErrorEvent } from './request-error-event';
export { RestHttp } from './rest-http';
export { WebSocket } from './web-socket';
