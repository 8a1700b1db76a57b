import { interfaceOf } from '../../core/interface-of';
import { IGeoService } from '../i-geo-service';

/** The entities of layers. */
export class IWFSService extends interfaceOf(
  IGeoService,
  'find',
  'findOne',
  'delete',
  'save',
  'count',
  'pageQuery',
) {}

/** The entities of element layers, which stand in named groups. */
export class IWESService extends interfaceOf(
  IGeoService,
  'listGroups',
  'findByGroup',
  'deleteByGroup',
  'save',
) {}

/** Reading files of many formats. */
export class IWFDSService extends interfaceOf(IGeoService, 'formatted') {}

/** What tables of features there are, and their fields. */
export class IFeatureClassDesService extends interfaceOf('list', 'find') {}

/** The rows of tables of features. */
export class IFeatureClassService extends interfaceOf(
  'query',
  'pageQuery',
  'add',
  'addFeatures',
  'delete',
  'deleteByFilter',
  'update',
  'updateByFilter',
) {}

/** The surroundings of a geometry, and the features in them. */
export class IBufferService extends interfaceOf('buffer') {}
