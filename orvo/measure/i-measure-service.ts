import { interfaceOf } from '../core/interface-of';

/** Measures surfaces, distances and heights on a server. */
export class IMeasureService extends interfaceOf(
  'measureSurface',
  'measure2D',
  'measure3D',
  'altitude',
  'altitudes',
) {}
