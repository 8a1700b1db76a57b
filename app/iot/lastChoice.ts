import { store, stored } from '../common/session.ts';

/** Regular units and small places each have a memory of their own. */
type Memory = 'eqm' | 'sma';

/** What was registered last at a unit; likely the next device there is of the same kind. */
interface Choice {
  deviceId: string;
  brandId: string;
  modelId: string;
  airSwitchAcValue?: string;
}

export function lastChoice(memory: Memory, unitId: string): Choice | undefined {
  if (stored(`${memory}UnitId`) !== unitId) return;
  try {
    return JSON.parse(stored(`${memory}DataStr`));
  } catch {}
}

export function rememberChoice(
  memory: Memory,
  unitId: string,
  { typeId, brand, model }: { typeId: string; brand: string; model: string },
  more: object,
) {
  const choice: Choice = { deviceId: typeId, brandId: brand, modelId: model, ...more };
  store(`${memory}UnitId`, unitId);
  store(`${memory}DataStr`, JSON.stringify(choice));
}
