import { type PlaceOptions, usePlace } from './place.ts';
import { type PointOptions, usePoint } from './point.ts';

export interface FloorPlaceOptions
  extends Omit<PointOptions, 'place' | 'caller'>,
    Pick<PlaceOptions, 'picked' | 'always'>,
    Partial<Pick<PlaceOptions, 'moved'>> {
  caller: PlaceOptions['caller'] & PointOptions['caller'];
}

/** Where a device hangs at a regular unit: building, floor, and the point there, which another floor clears. */
export function useFloorPlace({ moved, picked, always, ...options }: FloorPlaceOptions) {
  const { place, ...pickers } = usePlace({
    caller: options.caller,
    unitId: options.unitId,
    moved() {
      marking.clear();
      moved?.();
    },
    picked,
    always,
  });
  const { point, ...marking } = usePoint({ ...options, place });
  const offers = { ...pickers.offers, ...marking.offers };
  return { place, pickers, point, marking, offers };
}

export type FloorPlace = ReturnType<typeof useFloorPlace>;
