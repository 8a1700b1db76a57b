import { configureIndoorMap, DBService } from 'plansio/service';
import { bridge } from 'platform';
import { never } from './call.ts';
import { store, stored } from './session.ts';
import { indoorMap } from './settings.ts';

/** The unit that this page asks about; the store may hold another's code. */
let unit = '';

configureIndoorMap({ ...indoorMap, adminCode: () => knownAdminCode(unit) });

/** The code that the store holds for a unit; it keeps that of one unit, for the pages that come next. */
export const knownAdminCode = (unitId: string) =>
  (stored('STATIC_AdminCodeUnit') === unitId && stored('STATIC_AdminCode')) || undefined;

/** The indoor-map service's code for a unit; nothing when the service doesn't tell. */
export async function adminCodeOf(unitId: string) {
  return knownAdminCode(unitId) ?? askAdminCode(unitId);
}

/** Asks for a unit's code whatever the store holds: it may have been wrong, or have changed since. */
export function askAdminCode(unitId: string) {
  store('STATIC_AdminCode', '');
  return new Promise<string | undefined>(resolve =>
    DBService.queryAdminCode(unitId, code => {
      if (code) {
        store('STATIC_AdminCode', code);
        store('STATIC_AdminCodeUnit', unitId);
      }
      resolve(code || undefined);
    }),
  );
}

/**
 * Whether the indoor map knows a floor: null when the service has nothing to say, nothing when no answer
 * came. Without the unit's code it knows none, whatever there is.
 */
export async function haveIndoorAreaData(unitId: string, floorId: string) {
  const adminCode = await adminCodeOf(unitId);
  if (bridge.closed) return never;
  if (!adminCode) return undefined;
  unit = unitId;
  return new Promise<boolean | null | undefined>(resolve =>
    DBService.haveIndoorAreaData(unitId, floorId, resolve),
  );
}

/** A floor's upper left and lower right corner, as text; nothing when the service doesn't tell. */
export function floorCorners(unitId: string, floorId: string) {
  if (bridge.closed) return never;
  unit = unitId;
  return new Promise<string | undefined>(resolve =>
    DBService.queryIndoorAreaExtent(floorId, resolve),
  );
}
