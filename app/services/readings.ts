import { post, type Rows } from './endpoint.ts';

/** A device, by its id or by its code and maker. Each list asks in its own way. */
interface AskedDevice {
  deviceId?: string;
  unitId?: string;
  controlHost?: string;
  sourceId?: string;
}

type AskedPage = AskedDevice & { pageNo: 1; pageSize: number };

/** Something that a device reported. */
export interface DeviceReport {
  createTime?: string;
  description?: string;
  /** Of a packet: JSON text with what it means, by names. */
  resolve?: string;
}

export interface Heartbeat {
  /** "1" online, "2" offline, "3" fault, "4" fire. */
  state?: string;
  createTime?: string;
  /** JSON text with what was measured, by names. */
  resolve?: string;
}

export interface OnlineChange {
  /** "1" online, "0" offline. */
  online_state?: string;
  state_time?: string;
  /** How long it was offline. */
  offline_time?: string;
}

export interface AbnormalRecord {
  create_time?: string;
  fault_describe?: string;
}

const reports = (path: string) => post<AskedPage, Rows<DeviceReport>>('url', path);

/** What the hardware service has heard of devices. */
export const readings = {
  fireReports: reports('/hardware/getAlarmList'),
  warningReports: reports('/hardware/getWarningList'),
  faultReports: reports('/hardware/getAccidentList'),
  unusualReports: reports('/hardware/getUnusualList'),
  onlineReports: reports('/hardware/getOnlineList'),
  actionReports: reports('/hardware/getMovingList'),
  packets: reports('/hardware/getHeartList'),
  heartbeat: post<AskedDevice & { deviceTypeId?: string }, Heartbeat>(
    'url',
    '/hardware/getDeviceCurrentHeartBeat',
  ),
  /** The last message of a device, installed or not; nothing when none came. */
  lastMessage: post<{ controlHost: string }, Pick<Heartbeat, 'createTime' | 'resolve'> | undefined>(
    'url',
    '/hardware/getHeardDataByControlHost',
  ),
  onlineLog: post<{ pageNum: 1; pageSize: number; deviceId: string }, OnlineChange[]>(
    'url',
    '/hardware/findDeviceOffLineTime',
  ),
  abnormalLog: post<
    { pageNum: 1; pageSize: number; deviceId: string; unitId: string },
    AbnormalRecord[]
  >('url', '/hardware/findDeviceAbnormalRecord'),
};
