import { interfaceOf } from '../../core/interface-of';
import { geoClient } from '../geo-client';
import { IGeoService } from '../i-geo-service';

export class ITiledService extends interfaceOf(IGeoService, 'getTileTaskDescriptor', 'getTile') {}

export class IWDMSService extends interfaceOf('getMap') {}
export class IWVTSService extends interfaceOf(ITiledService) {}
export class IWTTSService extends interfaceOf(IGeoService) {}
export class IWMTSService extends interfaceOf(ITiledService) {}
export class IWOPSService extends interfaceOf(IGeoService) {}

// These services only describe their layers to us: the map engine itself fetches the tiles.

/** Maps of entity sets. */
export class RestWDMSService extends geoClient('wdms', IWDMSService) {}

/** Vector tiles. */
export class RestWVTSService extends geoClient('wvts', IWVTSService) {}

/** Terrain tiles. */
export class RestWTTSService extends geoClient('wtts', IWTTSService) {}

/** Tiled maps. */
export class RestWMTSService extends geoClient('wmts', IWMTSService) {}

/** Tiles of 3-D objects. */
export class RestWOPSService extends geoClient('wops', IWOPSService) {}
