import { change, get, type None, post } from './endpoint.ts';

export interface Maker {
  factory: string;
  source_id: string;
}

export interface DeviceSystem {
  code: string;
  name: string;
}

export interface DeviceType {
  id: string;
  name: string;
}

export interface IotType {
  deviceTypeCode: string;
  deviceTypeName: string;
  parentid?: string;
}

/** An extra field that a device type asks for. */
export interface DataItem {
  lable: string;
  /** The name under which the value is sent. */
  value: string;
  /** "1": must be filled. */
  required?: string;
  title?: string;
  choice?: { code: string; name: string }[];
}

export const catalogue = {
  makers: get<None, Maker[]>('url', '/hardware/getSourceIdList'),
  deviceSystems: post<{ deviceName?: string }, DeviceSystem[]>(
    'qrpkurl',
    '/iot/getNonHostDeviceTypeInfoList',
  ),
  deviceTypes: get<{ deviceTypePid: string; deviceName: string }, DeviceType[]>(
    'qrpkurl',
    '/iot/getDeviceTypeChildren',
  ),
  iotTypes: post<{ deviceTypeName: string; sourceId: string }, IotType[]>(
    'qrpkurl',
    '/iot/getDeviceTypeBySourceId',
  ),
  /** Lists brands, whatever its path says. */
  brands: post<{ brand: string; deviceTypeId: string; sourceId: string }, { brand: string }[]>(
    'qrpkurl',
    '/iot/findDeviceModel',
  ),
  /** Lists models, whatever its path says. */
  models: post<{ brand: string; model: string; sourceId: string; deviceTypeId: string }, string[]>(
    'qrpkurl',
    '/iot/findDeviceType',
  ),
  nonHostBrands: post<{ brand: string; deviceTypeId: string }, string[]>(
    'qrpkurl',
    '/iot/findNonHostBrandByLike',
  ),
  nonHostModels: post<{ brand: string; model: string; deviceTypeId: string }, string[]>(
    'qrpkurl',
    '/iot/findNonHostModelByLike',
  ),
  addBrandOrModel: change<
    { model?: string; brand: string; deviceTypeId: string; sourceId: string },
    unknown
  >('qrpkurl', '/iot/addNonHostBrandOrModel'),
  dataItems: get<{ deviceTypeId: string }, { dataAcquisitionItem?: DataItem[] }>(
    'qrpkurl',
    '/iot/getDeviceTypeData',
  ),
};
