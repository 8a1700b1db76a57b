import { RestHttp } from '../../core/http/rest-http';
import { nonEmpty, optional, own, record } from '../../core/record';
import type { Feature } from '../../features/feature';
import { FeatureFormatter, type FeaturesRecord } from '../../features/feature-formatter';
import { addressOf } from '../address';
import type { Failure, Success } from '../ask';
import { type Box, featureInfoQuery } from './feature-info';

/** Tells what features of one layer lie at a place of a map. */
export class IdentifyService extends record({
  /** the whole address of the WMS */
  url: optional<string>(),
  layer: optional<string>(),
  format: nonEmpty('image/png'),
  count: nonEmpty(50),
  srs: optional<string>(),
  http: own(() => new RestHttp()),
}) {
  /** @param size width and height of the view, in pixels */
  identify(
    [width, height]: number[],
    box: Box,
    x: number,
    y: number,
    success?: Success<Feature[] | undefined>,
    failure?: Failure,
  ) {
    const { url, layer, count, srs, format } = this;
    const map = { queryLayers: layer, layers: layer, count, srs, format };
    const query = featureInfoQuery({ ...map, box, width, height, x, y });
    this.http
      .get(addressOf(url!, '', query), 'json', null, 'application/json')
      .then(answer => FeatureFormatter.fromJson(answer as FeaturesRecord))
      .then(
        features => success?.(features),
        error => failure?.(error),
      );
  }
}
