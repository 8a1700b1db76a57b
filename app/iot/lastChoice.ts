import { store, stored } from '../common/session.ts';

/** What was registered last at a small place; likely the next device there is of the same kind. */
interface Choice {
  deviceId: string;
  brandId: string;
  modelId: string;
  locationId: string;
  airSwitchAcValue?: string;
}

export function lastChoice(unitId: string): Choice | undefined {
  if (stored('smaUnitId') !== String(unitId)) return;
  try {
    return JSON.parse(stored('smaDataStr'));
  } catch {}
}

export function rememberChoice(unitId: string, choice: Choice) {
  store('smaUnitId', unitId);
  store('smaDataStr', JSON.stringify(choice));
}
