import { reactive, ref } from 'vue';
import { openWindow, type Taker, type WiredDevice } from '../../contracts/index.ts';
import type { DeviceType } from '../../services/index.ts';
import type { Check } from '../form/checks.ts';
import { type FloorPlaceOptions, useFloorPlace } from '../form/floorPlace.ts';
import { isDeviceTaken } from './alarm.ts';

export interface HostDeviceOptions
  extends Pick<FloorPlaceOptions, 'unitId' | 'deviceId' | 'readOnly'> {
  caller: FloorPlaceOptions['caller'] & Taker<'typeChangeRolad'>;
  /** The system whose types are offered. */
  deviceTypePid: () => string;
  /** The alarm that the form handles by putting its device in order. */
  alarmId?: string;
}

/** What every form for a device on a control host has: its type, how it is wired, and where it hangs. */
export function useHostDevice({ deviceTypePid, alarmId, ...options }: HostDeviceOptions) {
  const type = reactive({ id: '', name: '' });
  const wiring = reactive({ laMake: '', laLoop: '', laPoint: '', twoCode: '' });
  const address = ref('');
  const site = useFloorPlace(options);

  /** Shows the type and the wiring that a record or an alarm holds. */
  function fill(device: WiredDevice) {
    type.id = device.deviceTypeId ?? '';
    type.name = device.deviceTypeName ?? '';
    wiring.laMake = device.laMake ?? '';
    wiring.laLoop = device.laLoop ?? '';
    wiring.laPoint = device.laPoint ?? '';
    wiring.twoCode = device.twoCode ?? '';
  }

  function typeChangeRolad({ id, name }: DeviceType) {
    Object.assign(type, { id, name });
  }

  return {
    type,
    wiring,
    address,
    site,
    fill,
    typeChangeRolad,
    pickType: () =>
      openWindow('eqmSysSearchWin', {
        type: 'eqmType',
        deviceTypePid: deviceTypePid(),
        ...options.caller,
      }),
    checks: (): Check[] => [
      // By a form of the same alarm that was left while it sent.
      [Boolean(alarmId && isDeviceTaken(alarmId)), '该警情的设备已提交'],
      [!type.id, '请选择设备类型'],
      [!wiring.laMake, '请输入设备主机号'],
      [!site.place.buildId, '请选择设备楼栋'],
      [!site.place.floorId, '请选择设备楼层'],
      [!address.value, '请填写安装位置'],
    ],
    offers: { ...site.offers, typeChangeRolad },
  };
}

export type HostDevice = ReturnType<typeof useHostDevice>;
