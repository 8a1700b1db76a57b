/*
 * Copies a device's names and address into a new alarm of the world, which keeps them even if the
 * device changes later.
 */
import type { Alarm as ReportedAlarm } from 'app/services';
import type { Device } from './devices.ts';
import { timeText } from './time.ts';
import type { World } from './world.ts';

/** An alarm of the last hours. */
export interface Alarm extends ReportedAlarm {
  /** 0 open, 1 handled. */
  dealFlag: 0 | 1;
}

/**
 * Devices draw their numbers from `lastId` too: after 41 the alarm becomes A42. `more` is spread
 * last and overrides the defaults.
 */
export function raiseAlarm(world: World, device: Device, more: Partial<Alarm> = {}) {
  world.lastId += 1;
  const { unitId, unitName, deviceTypeId, deviceTypeName, buildName, floorName } = device;
  const { deviceAddress, laMake, laLoop, laPoint, twoCode, deviceId } = device;
  world.alarms.push({
    id: `A${world.lastId}`,
    unitId,
    unitName,
    subCenterCode: world.units.find(({ value }) => value === unitId)?.subCenterCode,
    deviceId,
    deviceTypeId,
    deviceTypeName,
    buildName,
    floorName,
    deviceAddress,
    laMake,
    laLoop,
    laPoint,
    twoCode,
    createTime: timeText(),
    alarmDes: `${deviceTypeName}报火警`,
    dealFlag: 0,
    ...more,
  });
}
