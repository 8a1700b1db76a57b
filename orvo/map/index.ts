/** The map, its events, overlays, tooltips, page layout and export. */

export { ICamera, IGlobe } from './globe';
export { IMap } from './i-map';
export { SdkMap as Map } from './map';
export * from './widgets';
export { ZoomControl } from './zoom-control';
