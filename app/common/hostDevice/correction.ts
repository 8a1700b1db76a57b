import { type DeviceDetail, endpoints, type MapPoint } from '../../services/index.ts';
import { call } from '../call.ts';
import { UNKNOWN_ERROR } from '../feedback.ts';
import { isMarked } from '../form/point.ts';
import { findDevice } from '../form/storedRecord.ts';
import { type SubmitSteps, useSubmit } from '../form/submit.ts';
import { useKnown } from '../known.ts';
import { stored } from '../session.ts';
import { dealAlarm } from './alarm.ts';
import { type HostDeviceOptions, useHostDevice } from './hostDevice.ts';

/** In what the forms that correct a host device differ. */
export interface CorrectionOptions
  extends Pick<HostDeviceOptions, 'caller' | 'readOnly' | 'alarmId'> {
  deviceId: string;
  /** The point on the indoor map that the form starts with, where the device has none of its own. */
  mapPoint?: Partial<MapPoint>;
  fromType: string | undefined;
  /** What comes once the change was taken, when it isn't for an alarm. */
  followUp?: SubmitSteps['followUp'];
}

/** A device on a control host, as the archive holds it, and the change that the installer applies for. */
export function useCorrection(options: CorrectionOptions) {
  const { caller, deviceId, mapPoint = {}, fromType, alarmId, followUp, readOnly } = options;
  const detail = useKnown(
    () => deviceId,
    () => findDevice(deviceId, UNKNOWN_ERROR),
    show,
  );
  const device = useHostDevice({
    caller,
    deviceId,
    readOnly,
    alarmId,
    unitId: () => detail.value?.unitId ?? '',
    deviceTypePid: () => detail.value?.deviceTypePid ?? '',
  });
  const { type, wiring, address, site } = device;

  function show(found: DeviceDetail) {
    device.fill(found);
    address.value = found.deviceAddress ?? '';
    const { mapx, mapy } = isMarked(found.mapx, found.mapy) ? found : mapPoint;
    site.fill({ ...found, mapx, mapy });
  }

  const send = () =>
    call(
      endpoints.changeHostDevice,
      {
        buildId: site.place.buildId,
        devicePrimaryKey: detail.value?.id,
        deviceTypeId: type.id,
        floorId: site.place.floorId,
        laMake: wiring.laMake,
        deviceAddress: address.value,
        ...site.point,
        fromType,
        operationModule: 3,
        laLoop: wiring.laLoop,
        laPoint: wiring.laPoint,
        twoCode: wiring.twoCode,
        userId: stored('userId'),
        userName: stored('usename'),
      },
      { isStep: Boolean(alarmId) },
    );

  return {
    device,
    submission: useSubmit({
      record: detail,
      checks: device.checks,
      marking: site.marking,
      send,
      followUp: alarmId ? () => dealAlarm(alarmId) : followUp,
    }),
  };
}
