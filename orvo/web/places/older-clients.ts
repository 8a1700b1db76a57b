import { interfaceOf } from '../../core/interface-of';
import { wholly } from '../address';
import { get } from '../call';
import { callbackClient } from '../callback-client';

// The older build finds places by these two; they give the answers as they were sent.

export class IGeoCoderService extends interfaceOf('reGeocode') {}
export class IPlaceSearchService extends interfaceOf('search') {}

/** Finds the address of a place. */
export class RestGeoCoderService extends callbackClient(IGeoCoderService, {
  reGeocode: (location: string, coord_type: string, get_poi: unknown, output: string) =>
    get('regeo', { location, coord_type, get_poi, output }),
}) {}

/** Finds places by words. */
export class RestPlaceSearchService extends callbackClient(IPlaceSearchService, {
  search: (
    keyword: string,
    boundary: string,
    filter: string,
    page_size: number,
    page_index: number,
    output: string,
  ) => get('search', { keyword: wholly(keyword), boundary, filter, page_size, page_index, output }),
}) {}
