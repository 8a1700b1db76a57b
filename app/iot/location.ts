import { reactive } from 'vue';
import { openWindow, type Taker } from '../contracts/index.ts';
import type { Location } from '../services/index.ts';

/** The shop or residence of a small place where a device hangs, with its householder. */
export function useLocation(caller: Taker<'newLocationReload'>, unitId: () => string) {
  const location = reactive({ locationId: '', locationName: '', userName: '', phone: '' });

  /** A place without a householder takes the former one's name and phone away. */
  const take = ({ locationId, locationName = '', userName = '', phone = '' }: Location) =>
    void Object.assign(location, { locationId, locationName, userName, phone });

  return {
    location,
    take,
    pickLocation: () => openWindow('hostSmallEqmSearchWin', { unitId: unitId(), ...caller }),
    offers: { newLocationReload: take },
  };
}

export type LocationPlace = ReturnType<typeof useLocation>;
