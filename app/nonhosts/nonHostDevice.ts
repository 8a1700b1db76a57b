import { ref } from 'vue';
import { useDataItems } from '../common/form/dataItems.ts';
import { type FloorPlaceOptions, useFloorPlace } from '../common/form/floorPlace.ts';
import type { StoredPlace } from '../common/form/place.ts';
import type { StoredPoint } from '../common/form/point.ts';
import { type SystemsOptions, useSystems } from '../common/form/systems.ts';

interface NonHostDeviceOptions {
  caller: SystemsOptions['caller'] & FloorPlaceOptions['caller'];
  unitId: () => string;
  readOnly?: () => boolean;
  /** What a record holds for the data items of its type. */
  stored?: () => Record<string, unknown>;
}

/** What a device without a host is, as a record holds it. */
type StoredKind = {
  [Name in
    | 'deviceTypePid'
    | 'parentTypeName'
    | 'deviceTypeId'
    | 'deviceName'
    | 'brand'
    | 'model'
    | 'deviceAddress']?: string | null;
};

/** What every form for a device without a host has: what it is, where it hangs, and what its type asks for. */
export function useNonHostDevice({ caller, unitId, readOnly, stored }: NonHostDeviceOptions) {
  const { system, models, offers, ...choice } = useSystems({ caller });
  const items = useDataItems(() => models.typeId, stored);
  const site = useFloorPlace({ caller, unitId, readOnly });
  const address = ref('');

  function fill(record: StoredKind & StoredPlace & StoredPoint) {
    system.id = record.deviceTypePid ?? '';
    system.name = record.parentTypeName ?? '';
    models.typeId = record.deviceTypeId ?? '';
    models.typeName = record.deviceName ?? '';
    models.brand = record.brand ?? '';
    models.model = record.model ?? '';
    address.value = record.deviceAddress ?? '';
    site.fill(record);
  }

  return {
    system,
    models,
    choice,
    items,
    site,
    address,
    fill,
    offers: { ...offers, ...site.offers },
  };
}

export type NonHostDevice = ReturnType<typeof useNonHostDevice>;
