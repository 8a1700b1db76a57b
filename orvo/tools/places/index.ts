/** Tools that find addresses. */

export { ClearGeocoderCommand } from './clear-geocoder-command';
export { GeocoderTool } from './geocoder-tool';
export {
  IdentifySearchAddressTool,
  IdentifySearchAroundTool,
  SearchAroundAddressTool,
} from './search-tools';
