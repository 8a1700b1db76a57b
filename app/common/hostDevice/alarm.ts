import { bridge } from 'platform';
import { sendEvent } from '../../contracts/index.ts';
import { endpoints } from '../../services/index.ts';
import { call } from '../call.ts';
import { store, stored } from '../session.ts';

/** So many alarms are remembered; the open ones of a unit are far fewer. */
const REMEMBERED = 100;

const takenAlarms = () => stored('takenAlarms').split(',');

/** Whether the device of an alarm was taken, so that only the alarm's marking is missing. */
export const isDeviceTaken = (alarmId: string) => takenAlarms().includes(alarmId);

/** The alarm's device is in order now: marks the alarm as handled. Gives whether it is. */
export async function markHandled(alarmId: string) {
  const others = takenAlarms().filter(id => id !== alarmId);
  store('takenAlarms', [...others, alarmId].slice(-REMEMBERED).join());
  const missing = '设备已提交，仅警情标记失败';
  const feedback = { refused: missing, noAnswer: missing, isStep: true };
  if (!(await call(endpoints.handleAlarm, { alarmId }, feedback))) return false;
  sendEvent('updataAlarmEqmFrm', {});
  return true;
}

/** The same from the alarm's form, which then closes. */
export async function dealAlarm(alarmId: string) {
  if (await markHandled(alarmId)) bridge.closeWindow();
}
