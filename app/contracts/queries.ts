import type { Answers } from './answers.ts';
import type { WindowParams } from './index.ts';
import type { MenuUnit } from './units.ts';

export interface QueryWindows {
  fastEqmSelectWin: DeviceLookup;
  fastEqmMessageWin: DeviceLookup;
  fastEqmFireWin: ReportsRequest;
  fastEqmPredictWin: ReportsRequest;
  fastEqmFaultWin: ReportsRequest;
  fastEqmAbnormalWin: ReportsRequest;
  fastEqmOnlineWin: ReportsRequest;
  fastEqmActionWin: ReportsRequest;
  fastEqmMesWin: ReportsRequest;
  qrviewWin: MenuUnit;
  dataSummaryWin: MenuUnit;
  qrEqmMessageWin: DeviceCode;
  publicSearchWin: undefined | HeartbeatRequest;
  alarmRecordWin: undefined;
}

export interface QueryFrames {
  /** The tab "快速查询" of the home window. */
  fastSelectFrm: Pick<Answers, 'factoryChangeRolad'>;
}

/** What is known of a device whose state is looked up. */
export interface DeviceLookup {
  /** IMEI or serial number. */
  controlHost?: string;
  /** Code of the maker; empty for any. */
  sourceId?: string;
  deviceId?: string;
  /** The window at which the query began, and to which it goes back. */
  name: keyof WindowParams;
}

/** A device whose reports are listed. */
export interface ReportsRequest extends Pick<DeviceLookup, 'controlHost' | 'sourceId'> {
  unitId: string;
  deviceId: string;
}

/** The code on a device, and the unit that has it. */
export interface DeviceCode {
  QRCode: string;
  unitId: string;
}

export interface HeartbeatRequest {
  unitName: string;
  controlHost: string;
  sourceId: string;
  deviceTypeId: string;
}
