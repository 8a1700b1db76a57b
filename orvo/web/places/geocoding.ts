/*
 * Describes the requests of a geocoding service and the records its answers are rebuilt into. Each
 * method only builds a call with a path, a query and `rebuilt` as its reader; the base made by
 * `geoClient` is given these builders together with the interface. Both searches share one
 * builder, so paging and the treatment of empty texts are the same for them.
 */
import { interfaceOf } from '../../core/interface-of';
import { optional, record } from '../../core/record';
import type { Point } from '../../geometry/point';
import { wholly } from '../address';
import { get, rebuilt } from '../call';
import { geoClient } from '../geo-client';
import { IGeoService } from '../i-geo-service';
import { ServiceCapability } from '../records';

export class GeocodeData extends record({
  $type: 'GeocodeData',
  id: optional<string | number>(),
  location: optional<Point>(),
  /** in one line */
  formattedAddress: optional<string>(),
  address: optional<unknown>(),
  name: optional<string>(),
  poicode: optional<string>(),
  poiname: optional<string>(),
  principal: optional<string>(),
  telephone: optional<string>(),
  fax: optional<string>(),
}) {}

export class GeoAddress extends record({
  $type: 'GeoAddress',
  province: optional<string>(),
  city: optional<string>(),
  district: optional<string>(),
  street: optional<string>(),
  streetNumber: optional<string>(),
}) {}

export class GeoSearchData extends record({
  $type: 'GeoSearchData',
  count: optional<number>(),
  datas: optional<GeocodeData[]>(),
}) {}

/**
 * The `$type` given here takes the place of the one in ServiceCapability, while name and srid are
 * inherited.
 */
export class WGCSCapability extends record(ServiceCapability, {
  indexName: optional<string>(),
  $type: 'WGCSCapability',
}) {}

export class IWGCSService extends interfaceOf(
  IGeoService,
  'geocoder',
  'regeocoder',
  'search',
  'search2',
) {}

/**
 * An empty keyword, boundary or filter becomes undefined, as if it had not been given. The numbers
 * pass unchanged, so a page index of 0 is kept. `search2` comes through here with its circle
 * written as the boundary: x 120, y 30 and radius 500 give "nearby(120,30,500)".
 */
const search = (
  layerName: string,
  keyword?: string,
  boundary?: string,
  srid?: number,
  filter?: string,
  pageIndex?: number,
  pageSize?: number,
) =>
  get(
    'search',
    {
      layerName,
      keyword: keyword ? wholly(keyword) : undefined,
      boundary: boundary || undefined,
      srid,
      filter: filter || undefined,
      page_index: pageIndex,
      page_size: pageSize,
    },
    rebuilt<GeoSearchData>,
  );

/** Finds places by words, and addresses by places. */
export class RestWGCSService extends geoClient('wgcs', IWGCSService, {
  // Here the keyword is required and goes through `wholly` even when empty, and an srid of 0
  // becomes undefined, whereas `search` would pass the 0 on.
  geocoder: (layerName: string, keyword: string, boundary?: string, srid?: number) =>
    get(
      'geocoder',
      {
        layerName,
        keyword: wholly(keyword),
        boundary: boundary || undefined,
        srid: srid || undefined,
      },
      rebuilt<GeocodeData[]>,
    ),
  /**
   * @param location x and y, divided by a comma
   * @param radius how far around it to look
   */
  regeocoder: (layerName: string, location: string, srid: number, radius?: number) =>
    get('regeocoder', { layerName, location, srid, radius }, rebuilt<GeocodeData[]>),
  search,
  /** Searches in a circle. */
  search2: (
    layerName: string,
    keyword: string | undefined,
    { x, y }: Pick<Point, 'x' | 'y'>,
    radius: number,
    srid?: number,
    filter?: string,
    pageIndex?: number,
    pageSize?: number,
  ) => search(layerName, keyword, `nearby(${x},${y},${radius})`, srid, filter, pageIndex, pageSize),
}) {}
