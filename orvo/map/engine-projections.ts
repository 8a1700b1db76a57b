import type { Extent } from 'ol/extent';
import { addProjection, get as projectionOf } from 'ol/proj';
import Projection from 'ol/proj/Projection';
import { register } from 'ol/proj/proj4';
import proj4 from 'proj4';
import { definitions } from '../measure/projections';

const half = 20037508.342789244;
const square = [-half, -half, half, half];

const systems = [
  { code: 'EPSG:2436', units: 'm', extent: square },
  { code: 'EPSG:4509', units: 'm', extent: square },
  { code: 'EPSG:4490', units: 'degrees', extent: [73.487345, 3.832361, 135.087387, 53.561602] },
] as const;

let known = false;

/** Tells the engine of the systems that it doesn't know by itself; once, when one is first wanted. */
export function knowProjections() {
  if (known) return;
  known = true;
  for (const { code } of systems) proj4.defs(code, definitions[code.slice(5)] as string);
  register(proj4);
  for (const { code, units, extent } of systems) {
    addProjection(new Projection({ code, units, extent: [...extent] }));
  }
}

/** The engine's projection of a code, or the same over an extent of its own. */
export function projectionWithin(code = 'EPSG:3857', extent?: Extent): Projection {
  knowProjections();
  const projection = projectionOf(code) as Projection;
  // The engine takes systems with other units for different ones, and then distorts every tile.
  return extent ? new Projection({ code, extent, units: projection?.getUnits() }) : projection;
}
