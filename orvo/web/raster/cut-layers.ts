import { escapedAddress } from '../../core/http/escaped';
import { interfaceOf } from '../../core/interface-of';
import { optional, record } from '../../core/record';
import type { FeatureSet } from '../../features/feature-set';
import { addressOf } from '../address';
import { post, withFields } from '../call';
import { callbackClient } from '../callback-client';
import type { SpatialFilter } from '../features/filters';
import { type Box, boxText } from '../tiles/feature-info';

export class ICutLayerService extends interfaceOf('cutRaster', 'cutVector') {}

/** Cuts a piece out of a coverage. */
export class RestCutRasterLayerService extends record(ICutLayerService, {
  url: optional<string>(),
  /** of the coverage service */
  version: optional<string>(),
  crs: optional<string>(),
  coverage: optional<string>(),
  /** in pixels */
  width: optional<number>(),
  height: optional<number>(),
  format: optional<string>(),
}) {
  /** The page downloads the piece as a file: no code hears of it, nor of a failure. */
  cutRaster(envelope: Box) {
    const { url, version, crs, coverage, width, height, format } = this;
    const link = document.createElement('a');
    // A picture or an error would take the page's place. "download" alone keeps it only where the
    // service has the page's own origin.
    link.download = '';
    link.target = '_blank';
    link.href = escapedAddress(
      addressOf(url!, '', {
        version,
        crs,
        request: 'GetCoverage',
        coverage,
        bbox: boxText(envelope),
        width,
        height,
        format,
        service: 'WCS',
      }),
    );
    document.body.append(link);
    link.click();
    link.remove();
  }
}

/** Cuts out the features of a table that lie in an area. */
export class RestCutVectorLayerService extends callbackClient(ICutLayerService, {
  cutVector: (tableName: string, filter: SpatialFilter) =>
    post('cutVector', { tableName }, filter, withFields<FeatureSet>),
}) {}
