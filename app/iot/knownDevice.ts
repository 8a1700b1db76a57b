import type { InstallFormRequest } from '../common/contracts.ts';
import type { KnownDevice } from '../common/form/DeviceHead.vue';

/** The head rows of a device that is about to be installed. */
export const knownDevice = (device: InstallFormRequest): KnownDevice => ({
  unitName: device.label,
  lastUpload: device.create_time,
  controlHost: device.only_code,
  maker: device.factory,
  sourceId: device.from_cmpany,
});
