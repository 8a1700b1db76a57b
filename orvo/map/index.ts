/** The map, its events, overlays, tooltips, page layout and export. */

export { IMap } from './i-map';
export { SdkMap as Map } from './map';
export { ZoomControl } from './zoom-control';
