/** The map, its events, overlays, tooltips, page layout and export. */

export { ICamera, IGlobe } from './globe';
export { IMap } from './i-map';
export { IPageLayout } from './i-page-layout';
export { LocationService } from './location-service';
export { SdkMap as Map } from './map';
export { OverviewMap } from './overview-map';
export { PageLayout } from './page-layout';
export * from './widgets';
export { ZoomControl } from './zoom-control';
