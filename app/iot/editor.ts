import { bridge } from 'platform';
import { ref } from 'vue';
import { call } from '../common/call.ts';
import type { EditorParam } from '../common/contracts.ts';
import { endpoints } from '../common/endpoints.ts';
import type { KnownDevice } from '../common/form/DeviceHead.vue';
import type { DeviceForm } from '../common/form/deviceForm.ts';
import type { DeviceDetail } from '../common/records.ts';
import { getCardYearLimit } from '../common/time.ts';

/** The stored record that an editor shows and changes. */
export function useStoredRecord() {
  const record = bridge.pageParam as EditorParam;
  const device = ref<DeviceDetail>();
  /** A synced record can only be looked at. */
  const readOnly = record.isShowDle && Number(record.recordStatus) !== 0;

  async function loadDevice(fill: (device: DeviceDetail) => void) {
    const answer = await call(
      endpoints.deviceDetail,
      { deviceId: record.deviceId ?? '' },
      { noAnswer: '查询设备信息发生错误' },
    );
    if (!answer?.data) return;
    device.value = answer.data;
    fill(answer.data);
  }

  async function loadPhotos({ photos }: DeviceForm) {
    const answer = await call(
      endpoints.recordPhotos,
      { installId: record.recordId },
      { noAnswer: '查询安装图片信息发生错误' },
    );
    const paths = (answer?.data ?? '').split(',');
    // More than two can't be told apart: only the first is sure.
    if (answer) photos.show(paths.length === 2 ? paths : paths.slice(0, 1));
  }

  return { record, device, readOnly, loadDevice, loadPhotos };
}

/** The fields that every update of a record carries, from the device as it was loaded. */
export const identity = (device: DeviceDetail, recordId: string) => ({
  id: device.id,
  unitId: device.unitId,
  deviceTypePid: device.deviceTypePid,
  unitName: device.unitName,
  sourceId: device.sourceId,
  controlHost: device.controlHost,
  recordId,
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
  lastUpload: device?.create_time,
  controlHost: device?.controlHost,
  maker: device?.brand,
  sourceId: device?.sourceId,
  deviceId: device?.deviceId,
});
