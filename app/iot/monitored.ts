import { reactive, watch } from 'vue';
import { endpoints } from '../common/../services/index.ts';
import { call } from '../common/call.ts';
import { fail, standard } from '../common/feedback.ts';
import type { FloorPlace } from '../common/form/floorPlace.ts';
import { onEvent, openWindow, type WindowParams } from '../contracts/index.ts';
import type { DeviceForm } from './deviceForm.ts';

export interface MonitoredOptions {
  caller: { name: keyof WindowParams };
  unitId: () => string;
  /** How the unit is served: a hosted one must say what its sensors watch. */
  serviceModel?: number | string;
  form: DeviceForm;
  site: FloorPlace;
  deviceTypePid?: string;
  /** The device that a stored record names. */
  storedObject?: () => string | undefined;
  /** It can't be picked. */
  locked?: boolean;
}

/** The device that a sensor watches, for the types that watch one. */
export function useMonitoredObject(options: MonitoredOptions) {
  const { caller, unitId, form, site } = options;
  const monitored = reactive({
    /** Whether the device's type watches another device. */
    supported: false,
    deviceId: '',
    text: '',
    /** Whether it was chosen on this page. */
    chosen: false,
    take(deviceId: string | undefined, brand?: string, model?: string) {
      this.deviceId = deviceId ?? '';
      this.text = deviceId ? `${brand ?? ''} / ${model ?? ''}` : '';
    },
    clear() {
      this.take('');
    },
  });

  onEvent('monitorSelect', ({ deviceId, brand, model, askedBy }) => {
    if (askedBy !== caller.name) return;
    monitored.take(deviceId, brand, model);
    monitored.chosen = true;
  });

  watch(
    () => form.models.typeId,
    typeId => typeId && supportMonitorObject(typeId),
  );

  async function supportMonitorObject(deviceTypeId: string) {
    const answer = await call(
      endpoints.supportsMonitoredObject,
      { deviceTypeId },
      { ...standard, waiting: 'nothing', noAnswer: undefined, newest: 'supportMonitorObject' },
    );
    if (answer?.data !== undefined) monitored.supported = answer.data === true;
  }

  function pickMonitored() {
    const { buildId, floorId } = site.place;
    if (options.locked) return;
    if (!buildId || !floorId) return fail('请选择楼栋楼层');
    openWindow('monitorSelectWin', {
      unitId: unitId(),
      deviceTypePid: options.deviceTypePid,
      deviceTypeId: form.models.typeId,
      buildId,
      floorId,
      deviceAddress: form.address.value,
      monitoringObject: monitored.deviceId || (options.storedObject?.() ?? ''),
      ...site.point,
      winName: caller.name,
    });
  }

  const hosted = Number(options.serviceModel) === 3;
  const isMissing = () => hosted && monitored.supported && !monitored.deviceId;

  return { monitored, pickMonitored, isMissing };
}

export type MonitoredChoice = ReturnType<typeof useMonitoredObject>;
