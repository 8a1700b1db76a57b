/** The map, its events, overlays, tooltips, page layout and export. */

export { IMap } from './i-map';
