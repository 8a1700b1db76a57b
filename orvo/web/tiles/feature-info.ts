import { optional, record } from '../../core/record';
import type { GEntity } from '../../features/entities/g-entity';
import type { Envelope } from '../../geometry/envelope';
import type { Query } from '../address';

export class FeatureInfoResultItem extends record({
  $type: 'FeatureInfoResultItem',
  layer: optional<string>(),
  entity: optional<GEntity>(),
}) {}

/** What lies at a place of a map; services tag it by a shorter name. */
export class FeatureInfoResult extends record({
  $type: 'FeatureInfo',
  featureInfos: optional<FeatureInfoResultItem[]>(),
}) {}

export type Box = Pick<Envelope, 'minx' | 'miny' | 'maxx' | 'maxy'>;

/** A pixel of a view, and the map that it shows. */
type Place = {
  box: Box;
  width: number;
  height: number;
  x: number;
  y: number;
  queryLayers?: string;
  layers?: string | string[];
  count?: number;
  srs?: string;
  format?: string;
};

/** Asks a WMS what lies at a place. */
export const featureInfoQuery = (place: Place): Query => ({
  REQUEST: 'GetFeatureInfo',
  EXCEPTIONS: 'application/json',
  BBOX: boxText(place.box),
  X: Math.round(place.x),
  Y: Math.round(place.y),
  INFO_FORMAT: 'application/json',
  QUERY_LAYERS: place.queryLayers,
  FEATURE_COUNT: place.count,
  Layers: place.layers,
  Srs: place.srs,
  WIDTH: place.width,
  HEIGHT: place.height,
  format: place.format,
});

export const boxText = ({ minx, miny, maxx, maxy }: Box) => [minx, miny, maxx, maxy].join();
