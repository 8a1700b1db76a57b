import { change, post, type Rows } from './endpoint.ts';

/** Where a device hangs that the quick query has found. */
export interface QueriedDevice {
  deviceId?: string;
  deviceTypeName?: string;
  buildName?: string;
  floorName?: string;
  deviceAddress?: string;
}

export interface QueriedDetail extends QueriedDevice {
  unitId?: string;
  unitName?: string;
  subCenterName?: string;
  deviceTypeId?: string;
  deviceName?: string;
  model?: string;
  /** IMEI or serial number. */
  controlHost?: string;
  sourceId?: string;
}

/** A device in a market, as it is checked once more after its installation. */
export interface MarketDevice {
  /** Serial number. */
  controlHost?: string;
  deviceName?: string;
  /** Name of the market. */
  unitName?: string;
  /** House number. */
  locationAddress?: string;
  /** Phone number; it is handed in as `telephone`. */
  alarmCall?: string;
  /** The maker. */
  brand?: string;
  remark?: string;
  /** Why it could not be checked: "0" nobody opened, "1" not installed, "2" neither. */
  state?: string | number;
}

/** Finding devices by their codes, at the hardware service. */
export const queries = {
  queriedDevices: post<
    {
      pageNo: 1;
      pageSize: number;
      deviceAddress: string;
      controlHost?: string;
      sourceId?: string;
    },
    Rows<QueriedDevice> | undefined
  >('url', '/hardware/getDeviceList'),
  /** By its id; "0" asks by the code alone. Nothing when the service doesn't know it. */
  queriedDetail: post<
    { controlHost?: string; sourceId?: string; deviceId: string },
    QueriedDetail | undefined
  >('url', '/hardware/getDeviceDetail'),
  /** In place of the devices, a text can say why there are none. */
  findMarketDevice: post<{ unitId: string; controlHost: string }, MarketDevice[] | string>(
    'url',
    '/hardware/findDeviceInfoByQR',
  ),
  marketDevices: post<
    { unitId: string; state: string; pageNo: 1; pageSize: number; controlHost: string },
    MarketDevice[]
  >('url', '/hardware/findAllDeviceInfo'),
  correctMarketDevice: change<
    Required<Omit<MarketDevice, 'deviceName' | 'alarmCall'>> & { telephone: string },
    unknown
  >('url', '/hardware/editDeviceInfoByQR'),
};
