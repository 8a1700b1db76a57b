import { interfaceOf } from '../../core/interface-of';
import { get, rebuilt } from '../call';
import { geoClient } from '../geo-client';
import { IGeoService } from '../i-geo-service';
import { type Box, type FeatureInfoResult, featureInfoQuery } from './feature-info';

export class IWMSService extends interfaceOf(IGeoService, 'getMap', 'getFeatureInfo') {}

/** Tells what lies at a place of a map that the server draws. */
export class RestWMSService extends geoClient('wms', IWMSService, {
  /**
   * @param layers the layers that the map shows
   * @param x pixels from the left edge of the view
   * @param srs such as "EPSG:3857"
   */
  getFeatureInfo: (
    queryLayers: string,
    layers: string | string[],
    count: number,
    box: Box,
    width: number,
    height: number,
    x: number,
    y: number,
    srs: string,
    format: string,
  ) =>
    get(
      '',
      featureInfoQuery({ queryLayers, layers, count, box, width, height, x, y, srs, format }),
      rebuilt<FeatureInfoResult>,
    ),
}) {}
