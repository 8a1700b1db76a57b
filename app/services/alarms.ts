import type { DeviceDetail } from './devices.ts';
import { change, type Page, post } from './endpoint.ts';

/** What a control host has reported of one of its detectors. */
export interface Alarm
  extends Pick<
    DeviceDetail,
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
}

export const alarms = {
  /** `dealFlag`: 0 open, 1 handled. */
  alarms: post<{ dealFlag: 0 | 1; pageNo: number; pageSize: number; unitId: string }, Page<Alarm>>(
    'bfUrl',
    '/toolAlarm/getPageList',
  ),
  deleteAlarm: change<{ deleteUserId: string; id: string }, unknown>(
    'bfUrl',
    '/toolAlarm/deleteById',
  ),
  /** Marks an alarm as handled. */
  handleAlarm: change<{ alarmId: string }, unknown>('bfUrl', '/toolAlarm/dealAlarm'),
  /** From now on, push messages tell a phone of the unit's alarms. */
  addAlarmPhone: post<{ phoneId: string; unitId: string }, unknown>(
    'bfUrl',
    '/toolAlarm/addPhoneRel',
  ),
};
