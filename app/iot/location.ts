import { reactive } from 'vue';
import { type Caller, openWindow } from '../common/contracts.ts';
import type { Location } from '../common/records.ts';

/** The shop or residence of a small place where a device hangs, with its householder. */
export function useLocation(caller: Caller, unitId: () => string) {
  const location = reactive({ locationId: '', locationName: '', userName: '', phone: '' });

  const take = ({ locationId, locationName, userName, phone }: Location) =>
    void Object.assign(location, { locationId, locationName, userName, phone });

  return {
    location,
    take,
    pickLocation: () => openWindow('hostSmallEqmSearchWin', { unitId: unitId(), ...caller }),
    offers: { newLocationReload: take },
  };
}

export type LocationPlace = ReturnType<typeof useLocation>;
