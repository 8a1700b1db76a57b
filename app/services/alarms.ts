import { change } from './endpoint.ts';

export const alarms = {
  /** Marks an alarm as handled. */
  handleAlarm: change<{ alarmId: string }, unknown>('bfUrl', '/toolAlarm/dealAlarm'),
};
