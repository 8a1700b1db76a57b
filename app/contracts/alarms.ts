import type { TakesHostDevice } from './hosts.ts';

export interface AlarmWindows {
  alarmRecord: { unitId: string };
  /** An alarm, and the device that gave it. */
  updataAlarmEqmWin: { eqmId: string; deviceId: string };
  installaDayWin: undefined;
  /** The device's id. */
  eqmFreeDetailsWin: string;
  eqmEditInstallaWin: InstallInfo;
}

export interface AlarmFrames {
  updataAlarmEqmFrm: TakesHostDevice;
  eqmFreeDetailsFrm: { reload(): void };
}

export interface AlarmEvents {
  /** The unit has a new alarm: the text in which the push message told of it. */
  unfinishedMessage: string;
  /** Another list of alarms is shown. */
  openFrameGroup: Record<string, never>;
}

/** Where a device from the stock is installed. What isn't known is absent. */
export interface InstallInfo {
  deviceId: string;
  brand?: string;
  unit_name?: string;
  unit_id?: string;
  serial_number?: string;
  install_address?: string;
}
