import { bridge } from 'platform';
import { sendEvent } from '../../contracts/index.ts';
import { endpoints } from '../../services/index.ts';
import { call } from '../call.ts';

/** The alarm's device is in order now: marks the alarm as handled, and goes back to the list of alarms. */
export async function dealAlarm(alarmId: string) {
  const handled = await call(endpoints.handleAlarm, { alarmId }, { noAnswer: '警情处理失败' });
  if (!handled) return;
  sendEvent('updataAlarmEqmFrm', {});
  bridge.closeWindow();
}
