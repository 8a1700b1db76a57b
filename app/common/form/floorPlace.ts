import { type PlaceOptions, type StoredPlace, usePlace } from './place.ts';
import { type PointOptions, type StoredPoint, usePoint } from './point.ts';

export interface FloorPlaceOptions
  extends Omit<PointOptions, 'place' | 'caller'>,
    Pick<PlaceOptions, 'picked'>,
    Partial<Pick<PlaceOptions, 'moved'>> {
  caller: PlaceOptions['caller'] & PointOptions['caller'];
}

/** Where a device hangs at a regular unit: building, floor, and the point there, which another floor clears. */
export function useFloorPlace({ moved, picked, ...options }: FloorPlaceOptions) {
  const { place, fill, ...pickers } = usePlace({
    caller: options.caller,
    unitId: options.unitId,
    moved() {
      marking.clear();
      moved?.();
    },
    picked,
  });
  const { point, ...marking } = usePoint({ ...options, place });
  const offers = { ...pickers.offers, ...marking.offers };
  return {
    place,
    pickers,
    point,
    marking,
    offers,
    /** Shows where a stored record says that the device hangs. */
    fill(record: StoredPlace & StoredPoint) {
      fill(record);
      marking.fill(record);
    },
  };
}

export type FloorPlace = ReturnType<typeof useFloorPlace>;
