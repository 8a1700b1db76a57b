import { ref } from 'vue';
import { type ModelsOptions, useModels } from '../common/form/models.ts';
import { type PhotosOptions, usePhotos } from '../common/form/photos.ts';
import { openWindow, type Taker } from '../contracts/index.ts';
import type { PagePath } from '../pages.ts';
import type { IotType } from '../services/index.ts';
import { useAirSwitch } from './airSwitch.ts';

export interface DeviceFormOptions
  extends Pick<ModelsOptions, 'fills'>,
    Pick<PhotosOptions, 'stored'> {
  caller: Taker<
    'sourceIdDeviceChangeRolad' | 'reloadBrandAndModel' | 'newBrandAndModelReload' | 'closeView'
  >;
  /** The page of the title bar over the photo viewer. */
  titleBar: PagePath;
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
  const { caller, titleBar, photoHint, button, unitId, sourceId, readOnly, stored } = options;
  const address = ref('');
  const photos = usePhotos(['fileUrl1', 'fileUrl2'], { titleBar, unitId, readOnly, stored });
  const { models, ...choice } = useModels({
    caller,
    sourceId,
    fills: options.fills,
  });
  const airSwitch = useAirSwitch(() => models.typeId, options.airSwitchValue);

  function pickType() {
    if (!sourceId()) return;
    openWindow('eqmSysSearchWin', { type: 'eqmDevType', sourceId: sourceId(), ...caller });
  }

  return {
    caller,
    address,
    airSwitch,
    photos,
    photoHint,
    button,
    models,
    choice,
    pickType,
    readOnly,
    offers: {
      sourceIdDeviceChangeRolad: ({ deviceTypeCode, deviceTypeName }: IotType) =>
        void choice.takeType(deviceTypeCode, deviceTypeName),
      ...choice.offers,
      ...photos.offers,
    },
  };
}

export type DeviceForm = ReturnType<typeof useDeviceForm>;
