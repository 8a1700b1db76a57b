import type { RecordStatus } from 'app/services';
import { Refusal } from '../envelope.ts';
import { addDevice, changeDevice, createDevice, type Device } from './devices.ts';
import { timeText } from './time.ts';
import type { World } from './world.ts';

/** Regular devices, patrol tags, labels on devices, and cameras have lists of their own. */
export type RecordKind = 'device' | 'tag' | 'label' | 'video';

export interface InstallRecord {
  kind: RecordKind;
  recordId: string;
  /** What was registered. */
  device: Device;
  unitId: string;
  unitName: string;
  userId: string;
  recordStatus: RecordStatus;
  /** 0 added, 1 changed, 2 deleted. */
  operationType: number;
  /** 1 networked device, 2 device without a host, 3 host device, 4 patrol tag, 5 label, 8 camera. */
  operationModule: number;
  /** 0 regular unit, 1 small place. */
  installType: number;
  createTime: string;
  auditNotes?: string;
  photos: string[];
}

/** What the forms send: a device together with what belongs to its record. */
export type Registration = Partial<Device> & {
  operationModule?: string;
  installType?: string;
  userId?: string;
  fileUrl1?: string;
  fileUrl2?: string;
};

const photosOf = ({ fileUrl1 = '', fileUrl2 = '' }: Registration) =>
  fileUrl2 ? [fileUrl1, fileUrl2] : [fileUrl1];

const deviceOf = ({
  operationModule,
  installType,
  userId,
  fileUrl1,
  fileUrl2,
  ...device
}: Registration): Partial<Device> => device;

const modules = { tag: 4, label: 5, video: 8 };

/** Registers a device that is new, with the record of it. */
export function addRecord(
  world: World,
  registration: Registration,
  state: Partial<InstallRecord> = {},
) {
  const { kind = 'device' } = state;
  const operationModule = Number(registration.operationModule);
  if (operationModule === 1 && findInstalled(world, registration.controlHost)) {
    throw new Refusal('该设备已被登记安装');
  }
  const create = kind === 'device' ? addDevice : createDevice;
  return noteRecord(world, create(world, deviceOf(registration)), {
    ...(kind === 'device' && { operationModule }),
    userId: registration.userId,
    installType: Number(registration.installType ?? 0),
    photos: photosOf(registration),
    ...state,
  });
}

/** Notes what was done with a device, such as binding a label to one that exists. */
export function noteRecord(world: World, device: Device, state: Partial<InstallRecord>) {
  world.lastId += 1;
  const { kind = 'device' } = state;
  const record: InstallRecord = {
    kind,
    recordId: `R${world.lastId}`,
    device,
    unitId: device.unitId,
    unitName: device.unitName,
    userId: '',
    recordStatus: 0,
    operationType: 0,
    operationModule: kind === 'device' ? 1 : modules[kind],
    installType: 0,
    createTime: timeText(),
    photos: [],
    ...state,
  };
  world.records.push(record);
  return record;
}

/** What the lists of records ask for; an empty text asks for all. */
export interface RecordFilter {
  userId: string;
  recordStatus: number | string;
  operationModule?: string;
  /** "1" marked on the floor, "0" not. */
  isPoint?: string;
  controlHost?: string;
  unitId?: string;
  /** The maker, or the brand of a camera. */
  sourceId?: string;
}

/** The newest first. */
export const findRecords = (world: World, kinds: RecordKind[], filter: RecordFilter) =>
  world.records
    .filter(record => {
      const { controlHost, sourceId, longitude, mapx } = record.device;
      return (
        kinds.includes(record.kind) &&
        record.recordStatus === Number(filter.recordStatus) &&
        record.userId === filter.userId &&
        isWanted(filter.operationModule, record.operationModule) &&
        isWanted(filter.unitId, record.unitId) &&
        isWanted(filter.controlHost, controlHost) &&
        isWanted(filter.sourceId, sourceId) &&
        isWanted(filter.isPoint, longitude || mapx ? 1 : 0)
      );
    })
    .sort((a, b) => b.createTime.localeCompare(a.createTime));

const isWanted = (wanted: string | undefined, value: string | number) =>
  !wanted || wanted === String(value);

/** A corrected record waits to be synced again. */
export function changeRecord(world: World, recordId: string, registration: Registration) {
  const record = findOpen(world, recordId);
  changeDevice(world, record.device, deviceOf(registration));
  const [fileUrl1, fileUrl2] = record.photos;
  record.photos = photosOf({ fileUrl1, fileUrl2, ...registration });
  sendAgain(record);
}

/** A corrected label may hang on another device. */
export function changeLabel(
  world: World,
  recordId: string,
  device: Device,
  frid: string,
  photo: string,
) {
  const record = findOpen(world, recordId);
  delete record.device.frid;
  device.frid = frid;
  record.device = device;
  record.photos = [photo];
  sendAgain(record);
}

function sendAgain(record: InstallRecord) {
  record.recordStatus = 0;
  delete record.auditNotes;
}

/**
 * Takes a change that an administrator must agree to. One that was refused and is sent again goes on with
 * its record.
 */
export function applyForChange(
  world: World,
  device: Device,
  fields: Partial<Device>,
  state: Partial<InstallRecord>,
) {
  changeDevice(world, device, { ...fields, isReviewed: true });
  const open = world.records.find(each => each.device === device && each.recordStatus !== 1);
  if (open) sendAgain(open);
  else noteRecord(world, device, { operationModule: 3, operationType: 1, ...state });
}

/** With the record of an installation goes the device that it brought into the archive. */
export function deleteRecord(world: World, recordId: string) {
  const record = findOpen(world, recordId);
  world.records = world.records.filter(each => each !== record);
  if (record.kind === 'label') delete record.device.frid;
  else if (record.operationType === 0) {
    world.devices = world.devices.filter(device => device !== record.device);
  }
}

export const findInstalled = (world: World, controlHost?: string) =>
  world.devices.find(device => device.sourceId && device.controlHost === controlHost);

function findOpen(world: World, recordId: string) {
  const record = world.records.find(each => each.recordId === recordId);
  if (!record) throw new Refusal('记录不存在');
  if (record.recordStatus === 1) throw new Refusal('记录已同步，不能修改');
  return record;
}
