import type { Device } from './devices.ts';
import { timeText } from './time.ts';
import type { World } from './world.ts';

/** What a control host has reported of one of its detectors in the last hours. */
export interface Alarm
  extends Pick<
    Device,
    | 'unitId'
    | 'unitName'
    | 'deviceTypeId'
    | 'deviceTypeName'
    | 'buildName'
    | 'floorName'
    | 'deviceAddress'
    | 'laMake'
    | 'laLoop'
    | 'laPoint'
    | 'twoCode'
  > {
  id: string;
  subCenterCode?: string;
  /** Empty: the detector isn't registered. */
  deviceId: string;
  createTime: string;
  alarmDes: string;
  /** 0 open, 1 handled. */
  dealFlag: 0 | 1;
}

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
