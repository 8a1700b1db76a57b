import { Refusal } from '../envelope.ts';
import type { Handlers } from './types.ts';

export const alarms = {
  handleAlarm({ alarmId }, { world }) {
    const alarm = world.alarms.find(({ id }) => id === alarmId);
    if (!alarm) throw new Refusal('报警记录不存在');
    alarm.dealFlag = 1;
  },
} satisfies Partial<Handlers>;
