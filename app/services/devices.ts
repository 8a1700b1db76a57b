import { type Body, change, post } from './endpoint.ts';
import type { Coordinate } from './places.ts';

/** A networked device as the hardware service knows it before it is installed. */
export interface IotDevice {
  /** IMEI or serial number. */
  only_code: string;
  factory?: string;
  /** Code of the maker. */
  from_cmpany: string;
  /** When it last sent something. */
  create_time?: string;
  deviceTypePid?: string;
}

/** A device as the device archive holds it. */
export interface DeviceDetail {
  id: string;
  deviceId: string;
  unitId: string;
  unitName: string;
  sourceId: string;
  /** IMEI or serial number. */
  controlHost: string;
  deviceTypePid: string;
  /** Name of the system. */
  parentTypeName?: string;
  deviceTypeId: string;
  deviceTypeName: string;
  /** Of a device without a host: the name of its type. */
  deviceName?: string;
  brand?: string;
  model?: string;
  buildId?: string;
  buildName?: string;
  floorId?: string;
  floorName?: string;
  locationId?: string;
  deviceAddress?: string;
  longitude?: Coordinate;
  latitude?: Coordinate;
  mapx?: Coordinate;
  mapy?: Coordinate;
  airSwitchAcValue?: string;
  /** Of a device wired to a control host: number of the host, loop, point and secondary code. */
  laMake?: string;
  laLoop?: string;
  laPoint?: string;
  twoCode?: string;
  monitoringObject?: string;
  monitorBrand?: string;
  monitorModel?: string;
  userName?: string;
  alarmCall?: string;
  cardno?: string;
  cardStartDate?: string;
  cardEndDate?: string;
  manufactureDate?: string;
  create_time?: string;
}

/** A device on a floor plan. */
export interface FloorDevice {
  deviceId?: string;
  deviceTypeId: string;
  longitude?: number | string;
  latitude?: number | string;
  mapx?: number | string;
  mapy?: number | string;
  parentTypeName?: string;
  deviceTypeName?: string;
  laMake?: string;
  laLoop?: string;
  laPoint?: string;
  buildName?: string;
  deviceAddress?: string;
}

/** A device that a sensor watches. */
export interface MonitoredObject {
  deviceId: string;
  parentTypeName?: string;
  deviceTypeName?: string;
  brand?: string;
  model?: string;
  buildName?: string;
  floorName?: string;
  deviceAddress?: string;
}

/** Sends on what the control hosts of a unit report. */
export interface TransmissionDevice {
  /** IMEI or serial number. */
  controlHost: string;
  factory?: string;
  sourceId: string;
}

export interface MonitorType {
  parentid: string;
  parentName: string;
  id: string;
  name: string;
}

export const devices = {
  findIotDevices: post<
    { unitFlag: number; controlHost: string; pageNO: 1; pageSize: number },
    { content?: IotDevice[] }
  >('url', '/hardware/findIOTMessageNew', { timeout: 180 }),
  /** Any answer that isn't empty means that the device is installed. */
  deviceExists: post<{ controlHost: string; sourceId: string }, unknown>(
    'url',
    '/hardware/findDeviceExist',
  ),
  latestUpload: post<{ sourceId: string; controlHost: string }, { create_time?: string }[]>(
    'url',
    '/hardware/findIOTMessage/latest',
  ),
  deviceDetail: post<{ deviceId: string }, DeviceDetail>(
    'qrpkurl',
    '/changeDevice/getDetailByDeviceId',
  ),
  devicesOfFloor: post<{ floorId?: string; unitId?: string; currDeviceId?: string }, FloorDevice[]>(
    'qrpkurl',
    '/toolDevice/getHostDeviceByFloor',
  ),
  transmissionDevices: post<{ unitId: string }, TransmissionDevice[]>(
    'qrpkurl',
    '/toolDevice/getTransmissionInfoByUnitId',
  ),
  supportsMonitoredObject: post<{ deviceTypeId: string }, boolean>(
    'qrpkurl',
    '/iot/supportMonitorObject',
  ),
  monitoredObjects: post<
    { deviceTypeId: string; floorId: string; unitId: string },
    MonitoredObject[]
  >('qrpkurl', '/toolDevice/getMonitorDeviceList'),
  monitorType: post<{ deviceTypeId: string }, MonitorType>('qrpkurl', '/toolDevice/getMonitorType'),
  addDevice: change<Body, MonitoredObject>('qrpkurl', '/changeDevice/add'),
  /** What is known of a device's communication card. */
  cardOfDevice: post<
    { imei: string },
    {
      cardNo?: string;
      yearLimit?: string;
      cardStartDate?: string;
      manufactureDate?: string;
    }
    // Records go without it, too: a service that hangs must not hold one up for long.
  >('qrpkurl', '/iot/getYearLimit', { timeout: 5 }),
};
