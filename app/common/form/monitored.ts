/*
 * Keeps which other device a sensor watches and lets the installer pick it in another window.
 * `supportMonitorObject` asks the service whether the type watches one at all. `pickMonitored`
 * opens the selection under this page's window name; the choice comes back as a `monitorSelect`
 * event, not as a return value.
 */
import { reactive } from 'vue';
import { call } from '../call.ts';
import { type MonitoredObjectRequest, onEvent, openWindow } from '../contracts.ts';
import { endpoints } from '../endpoints.ts';
import { fail, standard } from '../feedback.ts';

/** The device that a sensor watches, for the types that watch one. */
export function useMonitoredObject(
  window: string,
  request: () => Omit<MonitoredObjectRequest, 'winName'>,
) {
  const monitored = reactive({
    /** Whether the device's type watches another device. */
    supported: false,
    deviceId: '',
    text: '',
    /** Whether it was chosen on this page. */
    chosen: false,
    // Without an id both fields are emptied; a brand A without a model reads "A / ". `chosen`
    // stays as it is.
    take(deviceId: string | undefined, brand?: string, model?: string) {
      this.deviceId = deviceId ?? '';
      this.text = deviceId ? `${brand ?? ''} / ${model ?? ''}` : '';
    },
    clear() {
      this.take('');
    },
  });

  onEvent('monitorSelect', ({ deviceId, brand, model, askedBy }) => {
    if (askedBy !== window) return;
    monitored.take(deviceId, brand, model);
    monitored.chosen = true;
  });

  async function supportMonitorObject(deviceTypeId: string) {
    const answer = await call(
      endpoints.supportsMonitoredObject,
      { deviceTypeId },
      { ...standard, waiting: 'nothing', noAnswer: undefined, newest: 'supportMonitorObject' },
    );
    // An answer without data keeps the former value; anything but a literal true counts as no.
    if (answer?.data !== undefined) monitored.supported = answer.data === true;
  }

  function pickMonitored() {
    const parameter = request();
    if (!parameter.buildId || !parameter.floorId) return fail('请选择楼栋楼层');
    openWindow('monitorSelectWin', { ...parameter, winName: window });
  }

  return { monitored, supportMonitorObject, pickMonitored };
}
