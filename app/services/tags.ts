import type { MonitoredObject } from './devices.ts';
import { type Body, change, get, type Page, post } from './endpoint.ts';
import type { Coordinate } from './places.ts';
import type { RecordStatus } from './records.ts';

/** A model of electronic tags; their IDs all have its length. */
export interface TagModel {
  id: string;
  /** Brand and model, as the installer reads them. */
  viewTypeInfo: string;
  deviceTypeId: string;
  deviceTypeName: string;
  brand: string;
  model: string;
  length: number;
}

interface TaggedPlace {
  unitId: string;
  buildId?: string;
  buildName?: string;
  floorId?: string;
  floorName?: string;
  deviceAddress?: string;
  deviceTypeName?: string;
}

/** A tag at a place that patrols pass. */
export interface PatrolTag extends TaggedPlace {
  id: string;
  /** The tag's ID; it may have colons between its signs. */
  viewBluetoothId?: string;
  viewTypeInfo?: string;
  /** On whatever map the unit has. */
  longitude?: Coordinate;
  latitude?: Coordinate;
}

/** A device with a label. */
export interface LabelledDevice extends TaggedPlace {
  deviceId: string;
  unitName?: string;
  parentTypeName?: string;
  /** The label's ID; it may have colons between its signs. */
  frid?: string;
}

/** What was registered: a patrol tag, or a label on a device. */
interface Tagged {
  bluetoothInfo?: PatrolTag;
  deviceInfo?: LabelledDevice;
}

export interface TagDetail extends Tagged {
  /** Path of the photo; empty when there is none. */
  installAttachment?: string;
}

export interface TagRecord extends Tagged {
  id: string;
  unitId?: string;
  unitName?: string;
  createTime?: string;
  /** 0 added, 1 changed, 2 deleted. */
  operationType?: number;
  /** 4 patrol tag; 5, 6 or 7 label. */
  operationModule: number;
  recordStatus: RecordStatus;
}

/** A device without a host; one that was just registered has no `id` yet. */
export interface NonHostDevice extends MonitoredObject {
  id?: string;
}

export interface DeviceTypeNode {
  name: string;
  code: string;
}

const tagRecords = (path: string) =>
  post<
    {
      clientCode: 1;
      userId: string;
      recordStatus: RecordStatus;
      isPoint: string;
      unitId: string;
      pageNO: 1;
      pageSize: number;
    },
    Page<TagRecord>
  >('qrpkurl', path);

export const tags = {
  /** `type`: 1 patrol tags, 2 labels. */
  tagModels: post<{ type: number }, TagModel[]>('qrpkurl', '/toolBluetooth/getBluetoothModel'),
  tagDetail: get<{ recordId: string }, TagDetail>('qrpkurl', '/iot/getInstallDetail'),
  addPatrolTag: change<Body, unknown>('qrpkurl', '/iot/addBluetoothInstallRecord'),
  updatePatrolTag: change<Body, unknown>('qrpkurl', '/iot/updateBluetoothInstallRecord'),
  bindLabel: change<Body, unknown>('qrpkurl', '/iot/bindDeviceLableInfo'),
  updateLabel: change<Body, unknown>('qrpkurl', '/iot/updateDeviceLableInfo'),
  patrolTagRecords: tagRecords('/iot/blueToothInstallPage'),
  labelRecords: tagRecords('/iot/deviceLabelInstallPage'),
  deletePatrolTag: change<{ recordId: string }, unknown>(
    'qrpkurl',
    '/iot/delBluetoothInstallRecord',
  ),
  deleteLabel: change<{ recordId: string }, unknown>('qrpkurl', '/iot/delDeviceLabelInstallRecord'),
  findTags: post<{ viewBluetoothId: string; clientCode: 1; userId: string }, TagRecord[]>(
    'qrpkurl',
    '/iot/searchByBluetoothId',
  ),
  nonHostDevices: post<
    {
      buildId: string;
      floorId: string;
      unitId: string;
      pageNo: 1;
      pageSize: number;
      deviceTypeId: string;
    },
    Page<NonHostDevice>
  >('qrpkurl', '/toolDevice/getNotHostPageByFloorId'),
  deviceTypeTree: post<{ deviceTypeName: string }, { name: string; children?: DeviceTypeNode[] }[]>(
    'qrpkurl',
    '/toolDevice/getDeviceTypeTreeByTypeName',
  ),
};
