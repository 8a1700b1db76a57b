/*
 * Joins a stored install record to the device form, so that an editor can show and correct it. The
 * page parameter names the record; the device detail and the photo paths are looked up from it,
 * and `show` copies the detail into the form before it calls the editor's own `fill`. `update`
 * sends the changes along with identifying fields of that detail, then opens the success page.
 */
import { computed } from 'vue';
import { call } from '../common/call.ts';
import { succeed } from '../common/feedback.ts';
import { findDevice, isReadOnly } from '../common/form/storedRecord.ts';
import { transNullundefinedToline as orLine } from '../common/helpers/text.ts';
import { getCardYearLimit } from '../common/helpers/time.ts';
import { lookUp, useKnown } from '../common/known.ts';
import { stored } from '../common/session.ts';
import { openWindow, pageParam, type Taker } from '../contracts/index.ts';
import { type DeviceDetail, endpoints, type FieldsOf } from '../services/index.ts';
import type { KnownDevice } from './DeviceHead.vue';
import { type DeviceFormOptions, useDeviceForm } from './deviceForm.ts';

interface EditorOptions extends Pick<DeviceFormOptions, 'caller' | 'titleBar'> {
  /** Shows what only this editor has of the device. */
  fill: (device: DeviceDetail) => void;
}

/** The stored record that an editor shows and changes. */
export function useStoredRecord({ fill, ...options }: EditorOptions) {
  const record = pageParam('eqm24HInsMessWin');
  const recordId = () => record.recordId;
  // `show` and the photo callback use `form`, which is declared further down, so neither may run
  // before `useDeviceForm` has returned. `photos` has to precede the form, which takes it as
  // `stored`.
  const detail = useKnown(recordId, () => findDevice(record.deviceId), show);
  const photos = useKnown(recordId, findPhotos, paths => form.photos.show(paths));
  const unitId = () => detail.value?.unitId ?? '';
  const readOnly = isReadOnly(record);

  const form = useDeviceForm({
    ...options,
    unitId,
    sourceId: () => detail.value?.sourceId ?? '',
    fills: ['brand', 'model'],
    airSwitchValue: () => detail.value?.airSwitchAcValue ?? '',
    photoHint: '设备imei/序列号照片。',
    button: '确认修改',
    readOnly,
    stored: photos,
  });

  const head = computed(
    (): KnownDevice => ({
      unitName: detail.value?.unitName,
      lastUpload: orLine(detail.value?.create_time),
      controlHost: detail.value?.controlHost,
      maker: detail.value?.brand,
      sourceId: detail.value?.sourceId,
      deviceId: detail.value?.deviceId,
    }),
  );

  function show(device: DeviceDetail) {
    const { deviceTypeId: typeId, deviceTypeName, brand, model, deviceAddress } = device;
    // A changed `typeId` sets off the form's air-switch watcher, which reads the stored rating
    // through `airSwitchValue`; so the rating isn't copied here.
    Object.assign(form.models, {
      typeId,
      typeName: deviceTypeName ?? '',
      brand: brand ?? '',
      model: model ?? '',
    });
    form.address.value = deviceAddress ?? '';
    fill(device);
  }

  async function findPhotos() {
    const fields = { installId: record.recordId };
    const feedback = { noAnswer: '查询安装图片信息发生错误' };
    const found = await lookUp(endpoints.recordPhotos, fields, feedback);
    // A result that isn't a string is passed on as it is. Of strings, 'a,b' gives both paths, but
    // 'a,b,c' gives just 'a'.
    if (typeof found !== 'string') return found;
    const paths = found.split(',');
    // More than two can't be told apart: only the first is sure.
    return paths.length === 2 ? paths : paths.slice(0, 1);
  }

  /** Sends the correction; from the success page the installer goes back to `caller`. */
  async function update(changes: FieldsOf<'updateInstallRecord'>, caller: Taker<'reload'>) {
    // The cast holds only once the detail has arrived; before that, this destructuring throws.
    const { id, unitId, deviceTypePid, unitName, sourceId, controlHost } =
      detail.value as DeviceDetail;
    // `changes` is spread last, so an editor's value replaces a field of the same name above it.
    const answer = await call(endpoints.updateInstallRecord, {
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
    });
    // Without an answer, the photos are kept and the page stays open.
    if (!answer) return;
    form.photos.letGo();
    succeed(answer.message);
    openWindow('eqmUpdateSuccWin', caller);
  }

  return { record, detail, photos, unitId, readOnly, form, head, update };
}

/** The communication card as a record holds it; editors send it back unchanged. */
export const cardOf = ({ cardno, cardStartDate, cardEndDate, manufactureDate }: DeviceDetail) => ({
  cardno: cardno ?? '',
  cardYearLimit:
    (cardStartDate && cardEndDate && getCardYearLimit(cardStartDate, cardEndDate)) || '',
  cardStartDate: cardStartDate?.split(' ')[0] ?? '',
  manufactureDate: manufactureDate ?? '',
});
