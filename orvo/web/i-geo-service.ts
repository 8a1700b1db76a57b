import { interfaceOf } from '../core/interface-of';

/** What every service tells about itself. */
export class IGeoService extends interfaceOf(
  'getCapability',
  'getCapabilities',
  'getIdentification',
  'getOperations',
) {}

/** Names the operations of a service of rows. */
export class IGeoDataService extends interfaceOf(
  IGeoService,
  'find',
  'findOne',
  'delete',
  'save',
  'getLayerInfo',
  'count',
  'pageQuery',
) {}
