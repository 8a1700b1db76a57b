import type { RecordStatus } from 'app/services';
import { Refusal } from '../envelope.ts';
import { addDevice, changeDevice, type Device } from './devices.ts';
import { timeText } from './time.ts';
import type { World } from './world.ts';

export interface InstallRecord {
  recordId: string;
  deviceId: string;
  unitId: string;
  unitName: string;
  userId: string;
  recordStatus: RecordStatus;
  /** 0 added, 1 changed, 2 deleted. */
  operationType: number;
  /** 1 networked device, 2 device without a host, 3 host device. */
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

export function addRecord(
  world: World,
  registration: Registration,
  state: Partial<InstallRecord> = {},
) {
  const module = Number(registration.operationModule);
  if (module === 1 && findInstalled(world, registration.controlHost)) {
    throw new Refusal('该设备已被登记安装');
  }
  const { deviceId, unitId, unitName } = addDevice(world, deviceOf(registration));
  world.records.push({
    recordId: `R${world.lastId}`,
    deviceId,
    unitId,
    unitName,
    userId: registration.userId ?? '',
    recordStatus: 0,
    operationType: 0,
    operationModule: module,
    installType: Number(registration.installType ?? 0),
    createTime: timeText(),
    photos: photosOf(registration),
    ...state,
  });
}

/** A corrected record waits to be synced again. */
export function changeRecord(world: World, recordId: string, registration: Registration) {
  const record = findOpen(world, recordId);
  changeDevice(world, deviceOfRecord(world, record), deviceOf(registration));
  record.photos = photosOf(registration);
  record.recordStatus = 0;
  delete record.auditNotes;
}

/** With the record of an installation goes the device that it brought into the archive. */
export function deleteRecord(world: World, recordId: string) {
  const record = findOpen(world, recordId);
  world.records = world.records.filter(each => each !== record);
  if (record.operationType === 0) {
    world.devices = world.devices.filter(({ deviceId }) => deviceId !== record.deviceId);
  }
}

export const findInstalled = (world: World, controlHost?: string) =>
  world.devices.find(device => device.sourceId && device.controlHost === controlHost);

export const deviceOfRecord = (world: World, record: InstallRecord) =>
  world.devices.find(({ deviceId }) => deviceId === record.deviceId) as Device;

function findOpen(world: World, recordId: string) {
  const record = world.records.find(each => each.recordId === recordId);
  if (!record) throw new Refusal('记录不存在');
  if (record.recordStatus === 1) throw new Refusal('记录已同步，不能修改');
  return record;
}
