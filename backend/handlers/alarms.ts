/*
 * Lists, deletes and marks the alarms in the shared `world`. Both changing handlers look the alarm
 * up first, so an unknown id is refused before anything changes.
 */
import type { World } from '../data/world.ts';
import { Refusal } from '../envelope.ts';
import { pageOf } from './page.ts';
import type { Handlers } from './types.ts';

export const alarms = {
  // Newest first. `filter` has made a new array, so sorting it leaves the order of `world.alarms`
  // alone.
  alarms: ({ dealFlag, unitId, ...page }, { world }) =>
    pageOf(
      world.alarms
        .filter(alarm => alarm.unitId === unitId && alarm.dealFlag === Number(dealFlag))
        .sort((a, b) => b.createTime.localeCompare(a.createTime)),
      page,
    ),

  deleteAlarm({ id }, { world }) {
    const alarm = alarmOf(world, id);
    world.alarms = world.alarms.filter(each => each !== alarm);
  },

  handleAlarm({ alarmId }, { world }) {
    alarmOf(world, alarmId).dealFlag = 1;
  },

  /** A push message goes to all phones. */
  addAlarmPhone() {},
} satisfies Partial<Handlers>;

function alarmOf({ alarms }: World, alarmId: string) {
  const alarm = alarms.find(({ id }) => id === alarmId);
  if (!alarm) throw new Refusal('报警记录不存在');
  return alarm;
}
