import { change, post } from './endpoint.ts';

/** A device that came out of the stock, as its older pages know it. */
export interface StockDevice {
  id: string;
  device_name?: string;
  type_name?: string;
  brand?: string;
  model?: string;
  install_address?: string;
}

export interface RecentInstall extends StockDevice {
  factory?: string;
  install_time?: string;
}

export interface StockRecord extends StockDevice {
  unitId?: string;
  unit_name?: string;
  /** IMEI or serial number. */
  serial_number?: string;
  create_time?: string;
  update_time?: string;
}

interface Installation {
  deviceId: string;
  unitId: string;
  installAddress: string;
  serialNumber: string;
  userId: string;
}

/** Devices that came out of the stock, and where they are installed. */
export const stock = {
  /** Of the last day. */
  recentInstalls: post<{ operationOrgId: string }, RecentInstall[]>(
    'url',
    '/hardware/findDeviceRecordIn24h',
  ),
  stockRecord: post<{ deviceId: string }, StockRecord[]>(
    'url',
    '/hardware/findDeviceInfoByDeviceId',
  ),
  addInstallation: change<Installation, unknown>('url', '/hardware/addDeviceInstallInfo'),
  changeInstallation: change<Installation, unknown>('url', '/hardware/editDeviceInstallInfo'),
};
