import { ITopoOperation } from '../../analysis/interfaces';
import { interfaceOf } from '../../core/interface-of';
import { withOperations } from '../../core/mix';
import { IGeoService } from '../i-geo-service';

/** The operations that the device offers too, asked of a server. */
export class ITopologicalOperatorService extends ITopoOperation {}
export class IWTOSService extends withOperations(ITopoOperation, IGeoService) {}

/** Tells how two geometries lie to each other. */
export class ITopologicalRelationService extends interfaceOf(
  'contains',
  'crosses',
  'disjoint',
  'equals',
  'intersects',
  'overlaps',
  'touches',
  'within',
  'judgeTopoRelation',
) {}
export class IWTRSService extends withOperations(ITopologicalRelationService, IGeoService) {}
