import type { TakesHostDevice } from './hosts.ts';

export interface AlarmWindows {
  alarmRecord: { unitId: string };
  /** An alarm, and the device that gave it. */
  updataAlarmEqmWin: { eqmId: string; deviceId: string };
}

export interface AlarmFrames {
  updataAlarmEqmFrm: TakesHostDevice;
}

export interface AlarmEvents {
  /** The unit has a new alarm: the text in which the push message told of it. */
  unfinishedMessage: string;
  /** Another list of alarms is shown. */
  openFrameGroup: Record<string, never>;
}
