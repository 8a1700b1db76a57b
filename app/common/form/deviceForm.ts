import { ref } from 'vue';
import type { Caller } from '../contracts.ts';
import { useAirSwitch } from './airSwitch.ts';
import { type ModelsOptions, useModels } from './models.ts';
import { usePhotos } from './photos.ts';

export interface DeviceFormOptions extends Pick<ModelsOptions, 'fills' | 'typeTaken' | 'locked'> {
  caller: Caller;
  /** The page of the title bar over the photo viewer. */
  titleBar: string;
  /** What the first photo shall show. */
  photoHint: string;
  /** Text of the main button. */
  button: string;
  unitId: () => string;
  /** The maker's code. */
  sourceId: () => string;
  /** The air-switch value that a stored record holds. */
  airSwitchValue?: () => string;
  /** The record can only be looked at: it can't be sent, and its photos stay. */
  readOnly?: boolean;
}

/** What every form and editor of a networked device has: type, brand, model, position and photos. */
export function useDeviceForm(options: DeviceFormOptions) {
  const { caller, titleBar, photoHint, button, unitId, sourceId, readOnly } = options;
  const address = ref('');
  const airSwitch = useAirSwitch(options.airSwitchValue);
  const photos = usePhotos(2, { titleBar, unitId, readOnly });
  const { models, ...choice } = useModels({
    caller,
    sourceId,
    fills: options.fills,
    locked: options.locked,
    typeTaken(typeId) {
      airSwitch.apply(typeId);
      options.typeTaken?.(typeId);
    },
  });
  const offers = { ...choice.offers, ...photos.offers };
  return {
    caller,
    address,
    airSwitch,
    photos,
    photoHint,
    button,
    models,
    choice,
    offers,
    readOnly,
  };
}

export type DeviceForm = ReturnType<typeof useDeviceForm>;
