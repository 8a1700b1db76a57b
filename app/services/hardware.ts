import { post, type Rows } from './endpoint.ts';

/** A type of which the hardware service knows devices. */
export interface HardwareType {
  deviceTypeId: string;
  deviceTypeName?: string;
}

export interface HardwareBrand {
  brand?: string;
  sourceId?: string;
}

/** An installed device in a list. */
export interface HardwareDevice {
  id: string;
  deviceName?: string;
  model?: string;
  /** IMEI or serial number. */
  controlHost?: string;
}

export interface HardwareDetail extends HardwareDevice {
  deviceId: string;
  unitId: string;
  sourceId: string;
  deviceTypeId: string;
  brand?: string;
  installTime?: string;
  deviceAddress?: string;
}

interface Page {
  pageNo: 1;
  pageSize: number;
}

/** What the hardware service knows of installed devices, by their types and brands. */
export const hardware = {
  hardwareTypes: post<{ deviceName?: string }, HardwareType[]>(
    'url',
    '/hardware/getDeviceTypeList',
  ),
  /** All brands, or those of a type; each page asks in its own way. */
  hardwareBrands: post<
    {
      brandName?: string;
      deviceTypeId?: string;
      subCenterCode?: string;
      brand?: string;
      unitId?: string;
    } & Partial<Page>,
    Rows<HardwareBrand>
  >('url', '/hardware/getBrandListByDeviceType'),
  recommendedBrands: post<Page, Rows<{ brand?: string }>>('url', '/hardware/getRecommendBrandList'),
  devicesOfUnit: post<
    {
      deviceTypeId: string;
      subCenterCode: string;
      sourceId?: string;
      controlHost?: string;
      unitId?: string;
    } & Page,
    Rows<HardwareDevice>
  >('url', '/hardware/getDeviceListByDeviceTypeAndBrand'),
  devicesOfCentre: post<
    { operationOrgId: string; brand?: string; type: string; serialNumber: string } & Page,
    Rows<HardwareDevice>
  >('url', '/hardware/findDeviceByBrandOrType'),
  hardwareDetail: post<{ id: string }, HardwareDetail>('url', '/hardware/getDeviceInfoById'),
};
