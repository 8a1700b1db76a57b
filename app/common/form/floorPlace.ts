import type { DeviceForm } from './deviceForm.ts';
import { useMonitoredObject } from './monitored.ts';
import { usePlace } from './place.ts';
import { type PointOptions, usePoint } from './point.ts';

export interface FloorPlaceOptions
  extends Pick<
    PointOptions,
    'caller' | 'unitId' | 'indoorRule' | 'withoutIndoorData' | 'unitOfFloor'
  > {
  form: DeviceForm;
  /** How the unit is served: a hosted one must say what its sensors watch. */
  serviceModel?: number | string;
  /** The monitored object can't be picked. */
  locked?: boolean;
  /** Picking the floor that is set already keeps the monitored object. */
  keepsObject?: boolean;
  deviceTypePid?: string;
  /** The monitored object that a stored record names. */
  storedObject?: () => string | undefined;
}

/** Where a device hangs at a regular unit, and what it watches there. */
export function useFloorPlace(options: FloorPlaceOptions) {
  const { caller, unitId, form } = options;
  const { place, ...placePickers } = usePlace({
    caller,
    unitId,
    moved() {
      marking.clear();
      object.monitored.clear();
    },
    picked: options.keepsObject ? undefined : () => object.monitored.clear(),
  });
  const { point, ...marking } = usePoint({ ...options, place });
  const object = useMonitoredObject(caller.name, () => ({
    unitId: unitId(),
    deviceTypePid: options.deviceTypePid,
    deviceTypeId: form.models.typeId,
    buildId: place.buildId,
    floorId: place.floorId,
    deviceAddress: form.address.value,
    monitoringObject: object.monitored.deviceId || (options.storedObject?.() ?? ''),
    ...point,
  }));
  const hosted = Number(options.serviceModel) === 3;
  const objectMissing = () => hosted && object.monitored.supported && !object.monitored.deviceId;
  const offers = { ...placePickers.offers, ...marking.offers };
  const pickMonitored = () => {
    if (!options.locked) object.pickMonitored();
  };
  return { place, placePickers, point, marking, ...object, pickMonitored, objectMissing, offers };
}

export type FloorPlace = ReturnType<typeof useFloorPlace>;
