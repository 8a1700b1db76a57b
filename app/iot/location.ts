import { reactive } from 'vue';
import { openWindow, type PickerRequest } from '../common/contracts.ts';
import type { Location } from '../common/records.ts';

/** The shop or residence of a small place where a device hangs, with its householder. */
export function useLocation(caller: PickerRequest, unitId: () => string) {
  const location = reactive({ locationId: '', locationName: '', userName: '', phone: '' });

  return {
    location,
    pickLocation: () => openWindow('hostSmallEqmSearchWin', { unitId: unitId(), ...caller }),
    newLocationReload({ locationId, locationName, userName, phone }: Location) {
      Object.assign(location, { locationId, locationName, userName, phone });
    },
  };
}
