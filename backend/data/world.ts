import { type UnitRow, units } from './units.ts';

export interface World {
  units: UnitRow[];
}

export const createWorld = (): World => ({ units: structuredClone(units) });
