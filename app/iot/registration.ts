import { call } from '../common/call.ts';
import { succeed } from '../common/feedback.ts';
import { openWindow, pageParam } from '../contracts/index.ts';
import { endpoints, type FieldsOf } from '../services/index.ts';
import type { KnownDevice } from './DeviceHead.vue';
import { type DeviceFormOptions, useDeviceForm } from './deviceForm.ts';

type RegistrationOptions = Pick<DeviceFormOptions, 'caller' | 'fills'>;

/** The device that a form was opened to register, and sending it in. */
export function useRegistration(options: RegistrationOptions) {
  // With the device comes its unit, as the picker gave it: `value` is the id, `label` the name.
  const device = pageParam('eqmInsMessWin');
  const unitId = () => device.value;

  const form = useDeviceForm({
    ...options,
    unitId,
    sourceId: () => device.from_cmpany,
    titleBar: 'photoView_frame',
    photoHint: '请拍摄设备安装前照片，确保imei/序列号清晰可见。',
    button: '确认安装',
  });

  const head: KnownDevice = {
    unitName: device.label,
    lastUpload: device.create_time,
    controlHost: device.only_code,
    maker: device.factory,
    sourceId: device.from_cmpany,
  };

  /** Gives whether the service took the record; the installer goes on from the success page then. */
  async function register(fields: FieldsOf<'addInstallRecord'>) {
    const answer = await call(endpoints.addInstallRecord, fields);
    if (!answer) return false;
    succeed(answer.message);
    openWindow('eqmInstallSuccWin', { name: 'iotIndexWin', frameName: 'iotIndexFrm' });
    return true;
  }

  return { device, unitId, form, head, register };
}
