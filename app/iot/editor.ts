import { bridge } from 'platform';
import { ref } from 'vue';
import { call } from '../common/call.ts';
import type { EditorParam } from '../common/contracts.ts';
import { endpoints } from '../common/endpoints.ts';
import type { KnownDevice } from '../common/form/DeviceHead.vue';
import { type DeviceFormOptions, useDeviceForm } from '../common/form/deviceForm.ts';
import { transNullundefinedToline as orLine } from '../common/helpers/text.ts';
import { getCardYearLimit } from '../common/helpers/time.ts';
import type { DeviceDetail } from '../common/records.ts';
import { stored } from '../common/session.ts';

interface EditorOptions
  extends Pick<DeviceFormOptions, 'window' | 'frame' | 'titleBar' | 'typeTaken'> {
  /** Brand and model of a synced record can't be picked. */
  locks?: boolean;
  /** Shows what only this editor has of the device. */
  fill: (device: DeviceDetail) => void;
}

/** The stored record that an editor shows and changes. */
export function useStoredRecord({ locks, fill, ...options }: EditorOptions) {
  const record = bridge.pageParam as EditorParam;
  const device = ref<DeviceDetail>();
  const unitId = () => device.value?.unitId ?? '';
  /** A synced record can only be looked at. */
  const readOnly = record.isShowDle && Number(record.recordStatus) !== 0;

  const form = useDeviceForm({
    ...options,
    unitId,
    sourceId: () => device.value?.sourceId ?? '',
    fills: ['brand', 'model'],
    airSwitchValue: () => device.value?.airSwitchAcValue ?? '',
    readOnly,
    locked: locks && readOnly,
  });
  form.airSwitch.photoHint = '设备安装位置照片。';

  async function loadDevice() {
    const answer = await call(
      endpoints.deviceDetail,
      { deviceId: record.deviceId ?? '' },
      { noAnswer: '查询设备信息发生错误' },
    );
    if (!answer?.data) return;
    const { deviceTypeId: typeId, deviceTypeName, brand, model, deviceAddress } = answer.data;
    device.value = answer.data;
    Object.assign(form.models, {
      typeId,
      typeName: deviceTypeName ?? '',
      brand: brand ?? '',
      model: model ?? '',
    });
    form.address.value = deviceAddress ?? '';
    form.airSwitch.apply(typeId);
    fill(answer.data);
  }

  async function loadPhotos() {
    const answer = await call(
      endpoints.recordPhotos,
      { installId: record.recordId },
      { noAnswer: '查询安装图片信息发生错误' },
    );
    const paths = (answer?.data ?? '').split(',');
    // More than two can't be told apart: only the first is sure.
    if (answer) form.photos.show(paths.length === 2 ? paths : paths.slice(0, 1));
  }

  return { record, device, unitId, readOnly, form, loadDevice, loadPhotos };
}

/** The fields that every update of a record begins with, from the device as it was loaded. */
export const identity = (device: DeviceDetail, recordId: string) => ({
  id: device.id,
  unitId: device.unitId,
  deviceTypePid: device.deviceTypePid,
  unitName: device.unitName,
  sourceId: device.sourceId,
  controlHost: device.controlHost,
  recordId,
  operatorName: stored('usename'),
  trialId: 'APP_IOT_INSTALL',
});

/** The communication card as a record holds it; editors send it back unchanged. */
export const cardOf = ({ cardno, cardStartDate, cardEndDate, manufactureDate }: DeviceDetail) => ({
  cardno: cardno ?? '',
  cardYearLimit: cardStartDate && cardEndDate ? getCardYearLimit(cardStartDate, cardEndDate) : '',
  cardStartDate: cardStartDate?.split(' ')[0] ?? '',
  manufactureDate: manufactureDate ?? '',
});

/** The head rows of a stored record. */
export const storedDevice = (device?: DeviceDetail): KnownDevice => ({
  unitName: device?.unitName,
  lastUpload: orLine(device?.create_time),
  controlHost: device?.controlHost,
  maker: device?.brand,
  sourceId: device?.sourceId,
  deviceId: device?.deviceId,
});
