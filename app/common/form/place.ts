import { reactive } from 'vue';
import { openWindow, type Taker } from '../../contracts/index.ts';
import type { Building, Floor } from '../../services/index.ts';
import { Dao } from '../dao.ts';
import { type FloorForm, type FloorWindow, floorForms } from './floorForms.ts';

export interface PlaceOptions {
  caller: Taker<'buildChangeRolad' | 'floorChangeRolad'> & { name: FloorWindow };
  unitId: () => string;
  /** The device stands elsewhere now: what was chosen for the old place no longer holds. */
  moved: () => void;
  /** A building or floor was picked, be it the same. */
  picked?: () => void;
}

/** Building and floor as a record holds them. */
export type StoredPlace = Partial<Record<keyof Place, string | null>>;

interface Place {
  buildId: string;
  buildName: string;
  floorId: string;
  floorName: string;
}

/** Building and floor of a device. A building with a single floor fills the floor in by itself. */
export function usePlace({ caller, unitId, moved, picked }: PlaceOptions) {
  const { always, asksFloor }: FloorForm = floorForms[caller.name];
  const place = reactive<Place>({ buildId: '', buildName: '', floorId: '', floorName: '' });

  /** Shows the place that a stored record holds. */
  function fill({ buildId, buildName, floorId, floorName }: StoredPlace) {
    place.buildId = buildId ?? '';
    place.buildName = buildName ?? '';
    place.floorId = floorId ?? '';
    place.floorName = floorName ?? '';
  }

  async function buildChangeRolad({ buildId, buildName }: Building) {
    if (always || buildId !== place.buildId) moved();
    picked?.();
    place.buildId = buildId;
    place.buildName = buildId ? buildName : '';
    place.floorId = '';
    place.floorName = '';
    const floor = buildId && !asksFloor && (await Dao.getEqmFloor(unitId(), buildId));
    const untouched = place.buildId === buildId && !place.floorId;
    if (floor && untouched) floorChangeRolad(floor);
  }

  /** A unit with a single building fills it in by itself, when the form opens. */
  async function findBuilding() {
    const building = await Dao.getByUnitId(unitId());
    if (building && !place.buildId) buildChangeRolad(building);
  }

  function floorChangeRolad({ floorId, floorName }: Floor) {
    if (always || floorId !== place.floorId) moved();
    picked?.();
    place.floorId = floorId;
    place.floorName = floorName;
  }

  function pickBuilding() {
    if (!unitId()) return;
    openWindow('eqmSysSearchWin', { type: 'eqmBuild', unitId: unitId(), ...caller });
  }

  function pickFloor() {
    const { buildId, buildName } = place;
    if (!unitId() || !buildId) return;
    openWindow('eqmSysSearchWin', {
      type: 'eqmFloor',
      unitId: unitId(),
      buildId,
      buildName,
      ...caller,
    });
  }

  return {
    place,
    fill,
    findBuilding,
    pickBuilding,
    pickFloor,
    offers: { buildChangeRolad, floorChangeRolad },
  };
}
