import { computed, reactive, watch } from 'vue';
import { fail } from '../common/feedback.ts';
import type { FloorPlace } from '../common/form/floorPlace.ts';
import { lookUp, useKnown } from '../common/known.ts';
import { onEvent, openWindow, type WindowParams } from '../contracts/index.ts';
import { endpoints } from '../services/index.ts';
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
}

/** Stands where nothing is chosen yet. */
export const MONITORED_HINT = '选择监测对象（托管单位必选）';

/** The device that a sensor watches, for the types that watch one. */
export function useMonitoredObject(options: MonitoredOptions) {
  const { caller, unitId, form, site } = options;
  const monitored = reactive({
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

  /** Whether the device's type watches another device. */
  const support = useKnown(
    () => form.models.typeId,
    (deviceTypeId, feedback) =>
      lookUp(
        endpoints.supportsMonitoredObject,
        { deviceTypeId },
        { ...feedback, failure: 'toast' },
      ),
  );
  const supported = computed(() => support.value === true);
  // What was chosen for one type says nothing about another.
  watch(
    () => form.models.typeId,
    () => monitored.clear(),
    { flush: 'sync' },
  );

  function pickMonitored() {
    const { buildId, floorId } = site.place;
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
  const isMissing = () => hosted && supported.value && !monitored.deviceId;

  return {
    monitored,
    support,
    supported,
    pickMonitored,
    isMissing,
  };
}

export type MonitoredChoice = ReturnType<typeof useMonitoredObject>;
