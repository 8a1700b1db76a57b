import type { Handlers } from './types.ts';

export const places = {
  units: ({ orgCode, unitName }, { world }) =>
    world.units.filter(unit => unit.subCenterCode === orgCode && unit.label.includes(unitName)),
} satisfies Partial<Handlers>;
