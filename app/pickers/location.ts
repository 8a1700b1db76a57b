import { answer, type Caller } from '../common/contracts.ts';
import type { Location } from '../common/records.ts';

/** Hands a shop or residence to the form that asked, with what forms know of one. */
export function takeLocation(
  request: Caller,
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
