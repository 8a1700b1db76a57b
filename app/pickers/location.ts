import { answer, type LocationRequest } from '../contracts/index.ts';
import type { Location } from '../services/index.ts';

/** Hands a shop or residence to the form that asked, with what forms know of one. */
export function takeLocation(
  request: LocationRequest,
  { locationId, projectType, locationName, locationAddress, userName, phone }: Location,
) {
  answer(request, 'newLocationReload', {
    locationId,
    projectType,
    locationName,
    locationAddress,
    userName,
    phone,
  });
}
