import {
  addRecord,
  changeRecord,
  deleteRecord,
  deviceOfRecord,
  type InstallRecord,
} from '../data/records.ts';
import type { World } from '../data/world.ts';
import { Refusal } from '../envelope.ts';
import { pageOf } from './page.ts';
import type { Handlers } from './types.ts';

export const records = {
  addInstallRecord: (fields, { world }) => addRecord(world, fields),

  updateInstallRecord: ({ recordId = '', ...fields }, { world }) =>
    changeRecord(world, recordId, fields),

  deleteInstallRecord: ({ recordId }, { world }) => deleteRecord(world, recordId),

  installRecords: (fields, { world }) =>
    pageOf(
      find(world, fields, Number(fields.recordStatus)).map(record => ({
        ...deviceOfRecord(world, record),
        ...record,
        isCTerminal: record.installType,
        enterpriseUnitServiceModel: unitOf(world, record)?.enterpriseUnitServiceModel,
      })),
      fields,
    ),

  failedRecords: (fields, { world }) =>
    pageOf(
      find(world, fields, 2)
        .filter(record => unitOf(world, record)?.subCenterCode === fields.orgCode)
        .map(({ recordId, deviceId, ...record }) => ({
          ...record,
          id: recordId,
          enterpriseUnitServiceModel: unitOf(world, record)?.enterpriseUnitServiceModel,
          deviceInfo: world.devices.find(device => device.deviceId === deviceId),
        })),
      fields,
    ),

  // Only records of regular devices exist here, so types 0 and 1 count the same.
  failedRecordCount: ({ type, userId, orgCode }, { world }) =>
    Number(type) > 1
      ? 0
      : world.records.filter(
          record =>
            record.recordStatus === 2 &&
            record.userId === userId &&
            unitOf(world, record)?.subCenterCode === orgCode,
        ).length,

  recordedHosts: ({ userId, recordStatus, controlHost, ...page }, { world }) => {
    const hosts = world.records
      .filter(each => each.userId === userId && each.recordStatus === Number(recordStatus))
      .map(record => deviceOfRecord(world, record).controlHost)
      .filter(host => host?.includes(controlHost));
    return pageOf([...new Set(hosts)], page);
  },

  recordPhotos: ({ installId }, { world }) =>
    world.records.find(({ recordId }) => recordId === installId)?.photos.join(',') ?? '',

  addPhoto({ unitId }, { world, file }) {
    if (!file?.size) throw new Refusal('没有收到图片');
    world.lastId += 1;
    const path = `${unitId}/${world.lastId}.jpg`;
    world.pictures.set(`/attaImage/${path}`, file);
    return path;
  },

  deletePhoto({ fileUrl }, { world }) {
    if (!world.pictures.delete(`/attaImage/${fileUrl}`)) throw new Refusal('图片不存在');
  },
} satisfies Partial<Handlers>;

interface Filter {
  userId: string;
  operationModule: string;
  /** "1" marked on the floor, "0" not. */
  isPoint: string;
  controlHost: string;
  unitId: string;
}

/** The newest first. */
function find(world: World, filter: Filter, status: number): InstallRecord[] {
  return world.records
    .filter(record => {
      const { controlHost, longitude, mapx } = deviceOfRecord(world, record);
      return (
        record.recordStatus === status &&
        record.userId === filter.userId &&
        isWanted(filter.operationModule, record.operationModule) &&
        isWanted(filter.unitId, record.unitId) &&
        isWanted(filter.controlHost, controlHost) &&
        isWanted(filter.isPoint, longitude || mapx ? 1 : 0)
      );
    })
    .sort((a, b) => b.createTime.localeCompare(a.createTime));
}

const isWanted = (wanted: string, value: string | number) => !wanted || wanted === String(value);

const unitOf = ({ units }: World, { unitId }: { unitId: string }) =>
  units.find(({ value }) => value === unitId);
