import { configureIndoorMap, DBService } from 'plansio/service';
import { store, stored } from './session.ts';
import { indoorMap } from './settings.ts';

configureIndoorMap({ ...indoorMap, adminCode: () => stored('STATIC_AdminCode') });

/**
 * The indoor-map service's code for a unit; nothing when the service doesn't tell. The store keeps
 * the code of one unit, for the pages that come next.
 */
export function adminCodeOf(unitId: string): Promise<string | undefined> {
  if (stored('STATIC_AdminCode') && stored('STATIC_AdminCodeUnit') === unitId) {
    return Promise.resolve(stored('STATIC_AdminCode'));
  }
  return new Promise(resolve =>
    DBService.queryAdminCode(unitId, code => {
      if (code) {
        store('STATIC_AdminCode', code);
        store('STATIC_AdminCodeUnit', unitId);
      }
      resolve(code || undefined);
    }),
  );
}

/** Whether the indoor map knows a floor; nothing when the service doesn't tell. */
export async function haveIndoorAreaData(unitId: string, floorId: string) {
  await adminCodeOf(unitId);
  return new Promise<boolean | undefined>(resolve =>
    DBService.haveIndoorAreaData(unitId, floorId, resolve),
  );
}
