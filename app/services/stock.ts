import { change, post } from './endpoint.ts';

type Text = string | null;

/** A device that came out of the stock, as its older pages know it. */
export interface StockDevice {
  id: string;
  device_name?: Text;
  type_name?: Text;
  brand?: Text;
  model?: Text;
  install_address?: Text;
}

export interface RecentInstall extends StockDevice {
  factory?: Text;
  install_time?: Text;
}

export interface StockRecord extends StockDevice {
  unitId?: Text;
  unit_name?: Text;
  /** IMEI or serial number. */
  serial_number?: Text;
  create_time?: Text;
  update_time?: Text;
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
