import { interfaceOf } from '../core/interface-of';

/** Builds new geometries from existing ones. */
export class ITopoOperation extends interfaceOf(
  'boundary',
  'buffer',
  'simplify',
  'convexHull',
  'difference',
  'intersect',
  'union',
  'symmetricDifference',
  'clip',
  'cut',
) {}

/** Tells how two geometries lie to each other. */
export class ITopoRelation extends interfaceOf(
  'contains',
  'crosses',
  'disjoint',
  'equal',
  'overlap',
  'within',
  'touches',
  'intersect',
) {}
