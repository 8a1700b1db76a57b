import { computed, ref } from 'vue';
import { call } from '../common/call.ts';
import { succeed } from '../common/feedback.ts';
import { transNullundefinedToline as orLine } from '../common/helpers/text.ts';
import { getCardYearLimit } from '../common/helpers/time.ts';
import { stored } from '../common/session.ts';
import { openWindow, pageParam, type Taker } from '../contracts/index.ts';
import { type DeviceDetail, endpoints, type FieldsOf } from '../services/index.ts';
import type { KnownDevice } from './DeviceHead.vue';
import { type DeviceFormOptions, useDeviceForm } from './deviceForm.ts';

interface EditorOptions extends Pick<DeviceFormOptions, 'caller' | 'titleBar'> {
  /** Brand and model of a synced record can't be picked. */
  locks?: boolean;
  /** Shows what only this editor has of the device. */
  fill: (device: DeviceDetail) => void;
}

/** The stored record that an editor shows and changes. */
export function useStoredRecord({ locks, fill, ...options }: EditorOptions) {
  const record = pageParam('eqm24HInsMessWin');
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
    photoHint: '设备imei/序列号照片。',
    button: '确认修改',
    readOnly,
    locked: locks && readOnly,
  });

  const head = computed(
    (): KnownDevice => ({
      unitName: device.value?.unitName,
      lastUpload: orLine(device.value?.create_time),
      controlHost: device.value?.controlHost,
      maker: device.value?.brand,
      sourceId: device.value?.sourceId,
      deviceId: device.value?.deviceId,
    }),
  );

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

  /** Sends the correction of a loaded device; from the success page the installer goes back to `caller`. */
  async function update(
    { id, unitId, deviceTypePid, unitName, sourceId, controlHost }: DeviceDetail,
    changes: FieldsOf<'updateInstallRecord'>,
    caller: Taker<'reload'>,
  ) {
    const answer = await call(
      endpoints.updateInstallRecord,
      {
        id,
        unitId,
        deviceTypePid,
        unitName,
        sourceId,
        controlHost,
        recordId: record.recordId,
        operatorName: stored('usename'),
        trialId: 'APP_IOT_INSTALL',
        ...changes,
      },
      { noAnswer: '修改失败,请稍后再试' },
    );
    if (!answer) return;
    form.photos.letGo();
    succeed(answer.message);
    openWindow('eqmUpdateSuccWin', caller);
  }

  return { record, device, unitId, readOnly, form, head, loadDevice, loadPhotos, update };
}

/** The communication card as a record holds it; editors send it back unchanged. */
export const cardOf = ({ cardno, cardStartDate, cardEndDate, manufactureDate }: DeviceDetail) => ({
  cardno: cardno ?? '',
  cardYearLimit: cardStartDate && cardEndDate ? getCardYearLimit(cardStartDate, cardEndDate) : '',
  cardStartDate: cardStartDate?.split(' ')[0] ?? '',
  manufactureDate: manufactureDate ?? '',
});
