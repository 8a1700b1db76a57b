import type { DeviceDetail } from './devices.ts';
import { type Body, change, post } from './endpoint.ts';
import type { Building, Floor } from './places.ts';

export interface HostBuilding extends Building {
  floorCount?: number;
}

export interface HostFloor extends Floor {
  unitId: string;
  unitName: string;
  hostDeviceCount?: number;
}

/** A fire-alarm control host of a unit. */
export interface ControlHost {
  hostInfo?: string;
  brandInfo?: string;
  locationInfo?: string;
  /** Host number. */
  laMake: string;
  channelNum: string;
}

/** Devices that are wired to a fire-alarm control host, and where they are looked for. */
export const hosts = {
  hostBuildings: post<{ unitId: string }, HostBuilding[]>('bfUrl', '/changeBuild/getBuildBaseInfo'),
  hostFloors: post<{ buildId: string }, HostFloor[]>('qrpkurl', '/toolFloor/getFloorForApp'),
  /** `isReview`: 1 still to be checked, 0 checked. */
  hostDevices: post<
    { buildId: string; floorId: string; unitId: string; deviceTypeName: string; isReview: 0 | 1 },
    DeviceDetail[]
  >('qrpkurl', '/toolDevice/getHostDeviceList'),
  hostDeviceCounts: post<
    { buildId: string; floorId: string; unitId: string },
    { notReviewcount: number; reviewCount: number }
  >('qrpkurl', '/toolDevice/getHostReviewCount'),
  controlHosts: post<{ unitId: string }, ControlHost[]>(
    'qrpkurl',
    '/toolDevice/getHostInfoByUnitId',
  ),
  /** Both take effect when an administrator has agreed. */
  changeHostDevice: change<Body, unknown>('qrpkurl', '/iot/applyUpdateHostDevice'),
  deleteHostDevice: change<
    { devicePrimaryKey: string; userId: string; operationModule: 3; userName: string },
    unknown
  >('qrpkurl', '/iot/applyDelHostDevice'),
};
