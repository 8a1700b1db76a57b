import type { FieldValue } from 'platform';
import type {
  Building,
  Centre,
  ControlRoom,
  Coordinate,
  DataItem,
  DeviceDetail,
  DeviceSystem,
  DeviceType,
  FailedRecordRow,
  Floor,
  FloorDevice,
  FloorPlan,
  InstallRecordRow,
  IotDevice,
  IotType,
  Location,
  Maker,
  MonitoredObject,
  MonitorType,
  Unit,
  VideoBrand,
  VideoModel,
  VideoPurpose,
} from './records.ts';
import type { webapp_global } from './settings.ts';

export interface Endpoint<Fields, Data> {
  method: 'GET' | 'POST';
  base: keyof typeof webapp_global;
  path: string;
  answer?: 'text';
  /** Seconds. */
  timeout?: number;
  /** Carries the types only. */
  types?: (fields: Fields) => Data;
}

interface Page<Row> {
  records?: Row[];
  total?: number;
}

type None = Record<string, never>;

/** Fields whose set depends on the form that sends them. */
type Body = Record<string, FieldValue>;

const post = <Fields, Data>(
  base: keyof typeof webapp_global,
  path: string,
  more: Partial<Endpoint<Fields, Data>> = {},
): Endpoint<Fields, Data> => ({ method: 'POST', base, path, ...more });

const get = <Fields, Data>(
  base: keyof typeof webapp_global,
  path: string,
): Endpoint<Fields, Data> => ({ method: 'GET', base, path });

/**
 * Every call of the back end: where it goes, what it takes and what it gives. Fields travel in the
 * order in which the caller writes them.
 */
export const endpoints = {
  // Login
  login: post<
    { loginName: string; password: string; sysCode: 'eLedger'; client: 'APP' },
    { id?: string }
  >('loginUrl', '/login/login', { answer: 'text' }),
  centres: post<{ userId: string; sysCode: 'eLedger'; orgStatus: 1 }, Centre[]>(
    'loginUrl',
    '/user/findOrgListByUserId',
  ),

  // Units and places
  units: post<{ status: '0,1,9'; orgCode: string; unitName: string }, Unit[]>(
    'qrpkurl',
    '/toolUnit/getBaseInfoByOrgCode',
  ),
  unitMapType: post<{ unitId: string }, number>('qrpkurl', '/changeUnit/getUnitMapType'),
  buildings: post<
    { pageNo: 1; pageSize: 10000; status: 0; buildName: string; unitId: string },
    Page<Building>
  >('bfUrl', '/toolBuild/getPageList'),
  floors: post<
    {
      pageNo: 1;
      pageSize: 10000;
      status: 0;
      unitId: string;
      buildId: string;
      floorName: string;
    },
    Page<Floor>
  >('bfUrl', '/toolFloor/getPageList'),
  /** No data: the floor isn't known. */
  floor: post<{ floorId: string }, FloorPlan | undefined>('qrpkurl', '/toolFloor/getByFloorId'),
  floorOfBuilding: post<{ buildId: string; floorId: string }, unknown>(
    'qrpkurl',
    '/changeFloor/getByBuildId',
  ),
  addBuilding: post<
    {
      longitude: Coordinate;
      latitude: Coordinate;
      unitId: string;
      outFlag: number;
      buildName: string;
    },
    Building
  >('qrpkurl', '/changeBuild/add'),
  addFloor: post<
    { buildId: string; floorFlag: string; unitId: string; floorName: string; floorNo: string },
    Floor
  >('qrpkurl', '/toolFloor/addWithFloorImg'),
  locations: post<
    { locationName: string; unitId: string; pageNo: 1; pageSize: 99999 },
    Page<Location>
  >('url', '/hardware/findLocation'),
  location: post<{ locationId: string }, Location>('qrpkurl', '/changeLocation/getByLocationId'),
  addLocation: post<
    {
      unitId: string;
      projectType: number;
      createUserId: string;
      createUserName: string;
      locationName: string;
      locationAddress: string;
      userName: string;
      phone: string;
    },
    Location
  >('qrpkurl', '/changeLocation/add'),
  controlRooms: get<{ unitId: string }, ControlRoom[]>('qrpkurl', '/toolRoom/getByUnitId'),
  transmissionDevices: post<
    { unitId: string },
    { controlHost: string; factory: string; sourceId: string }[]
  >('qrpkurl', '/toolDevice/getTransmissionInfoByUnitId'),

  // Makers, types, brands, models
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
  addBrandOrModel: post<
    { model?: string; brand: string; deviceTypeId: string; sourceId: string },
    unknown
  >('qrpkurl', '/iot/addNonHostBrandOrModel'),
  dataItems: get<{ deviceTypeId: string }, { dataAcquisitionItem?: DataItem[] }>(
    'qrpkurl',
    '/iot/getDeviceTypeData',
  ),
  videoBrands: get<{ deviceName: string }, VideoBrand[]>(
    'qrpkurl',
    '/toolVideo/getVideoRecordConfig',
  ),
  videoPurposes: post<{ sourceId: string }, VideoPurpose[]>('qrpkurl', '/toolVideo/getPurpose'),
  videoModels: post<{ sourceId: string }, VideoModel[]>('qrpkurl', '/toolVideo/getModel'),

  // Devices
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
  supportsMonitoredObject: post<{ deviceTypeId: string }, boolean>(
    'qrpkurl',
    '/iot/supportMonitorObject',
  ),
  monitoredObjects: post<
    { deviceTypeId: string; floorId: string; unitId: string },
    MonitoredObject[]
  >('qrpkurl', '/toolDevice/getMonitorDeviceList'),
  monitorType: post<{ deviceTypeId: string }, MonitorType>('qrpkurl', '/toolDevice/getMonitorType'),
  addDevice: post<Body, MonitoredObject>('qrpkurl', '/changeDevice/add'),

  // Install records
  addInstallRecord: post<Body, unknown>('qrpkurl', '/iot/addInstallRecord'),
  updateInstallRecord: post<Body, unknown>('qrpkurl', '/iot/updateInstallRecord'),
  deleteInstallRecord: post<{ recordId: string; userId: string; userName: string }, unknown>(
    'qrpkurl',
    '/iot/logicDeleteByRecordId',
  ),
  installRecords: post<
    {
      userId: string;
      recordStatus: number;
      operationModule: string;
      isPoint: string;
      controlHost: string;
      unitId: string;
      pageNO: 1;
      pageSize: number;
    },
    Page<InstallRecordRow>
  >('qrpkurl', '/iot/findInstallRecordIn24H'),
  failedRecords: post<
    {
      orgCode: string;
      unitId: string;
      type: 1;
      userId: string;
      operationModule: string;
      isPoint: string;
      controlHost: string;
      pageNO: 1;
      pageSize: number;
    },
    Page<FailedRecordRow>
  >('qrpkurl', '/iot/getAuditFailedPage'),
  /** `type`: 0 all, 1 regular devices, 2 tags, 3 videos. */
  failedRecordCount: get<{ type: number; userId: string; orgCode: string }, number | string>(
    'qrpkurl',
    '/iot/auditFailedCount',
  ),
  recordedHosts: post<
    {
      recordStatus: number;
      controlHost: string;
      userId: string;
      pageNO: 1;
      pageSize: number;
    },
    Page<string>
  >('qrpkurl', '/iot/getAllControlHost'),
  /** What is known of a device's communication card. */
  cardOfDevice: post<
    { imei: string },
    {
      cardNo?: string;
      yearLimit?: number | string;
      cardStartDate?: string;
      manufactureDate?: string;
    }
  >('qrpkurl', '/iot/getYearLimit'),

  // Photos
  /** Paths joined by commas. */
  recordPhotos: get<{ installId: string }, string>('qrpkurl', '/iot/getInstallPicture'),
  addPhoto: post<{ unitId: string }, string>('qrpkurl', '/iot/addAttachment'),
  deletePhoto: post<{ fileUrl: string }, unknown>('qrpkurl', '/iot/deleteAttachment'),
};

export type EndpointName = keyof typeof endpoints;
export type FieldsOf<Name extends EndpointName> =
  (typeof endpoints)[Name] extends Endpoint<infer Fields, unknown> ? Fields : never;
export type DataOf<Name extends EndpointName> =
  (typeof endpoints)[Name] extends Endpoint<never, infer Data> ? Data : never;
