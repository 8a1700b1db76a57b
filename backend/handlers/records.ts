/*
 * Keeps the records of installations and the photos that belong to them. Adding, changing,
 * deleting and finding are left to the data module; the handlers shape its results for each page.
 * Photos are stored in `world.pictures`, and records refer to them by a path without the
 * `/attaImage/` prefix.
 */
import {
  addRecord,
  changeRecord,
  deleteRecord,
  findRecords,
  type RecordFilter,
  type RecordKind,
} from '../data/records.ts';
import type { World } from '../data/world.ts';
import { Refusal } from '../envelope.ts';
import { pageOf } from './page.ts';
import type { Handlers } from './types.ts';

export const records = {
  addInstallRecord: (fields, { world }) => addRecord(world, fields),

  // A count of "3" adds three records with the same fields and answers with their devices. Text
  // that is no number becomes NaN, hence length 0 and an empty list.
  batchAddInstallRecord: ({ installCount, ...fields }, { world }) =>
    Array.from({ length: Number(installCount) }, () => addRecord(world, fields).device),

  updateInstallRecord: ({ recordId = '', ...fields }, { world }) =>
    changeRecord(world, recordId, fields),

  deleteInstallRecord: ({ recordId }, { world }) => deleteRecord(world, recordId),

  // The record is spread after its device, so where both have a field, the record's value is
  // shown.
  installRecords: (fields, { world }) =>
    pageOf(
      findRecords(world, ['device'], fields).map(({ device, ...record }) => ({
        ...device,
        ...record,
        isCTerminal: record.installType,
        enterpriseUnitServiceModel: unitOf(world, record)?.enterpriseUnitServiceModel,
      })),
      fields,
    ),

  // Here the device stays nested in `deviceInfo`, and the record's id is called `id`.
  failedRecords: (fields, { world }) =>
    pageOf(
      findFailed(world, ['device'], fields).map(({ recordId, device, ...record }) => ({
        ...record,
        id: recordId,
        enterpriseUnitServiceModel: unitOf(world, record)?.enterpriseUnitServiceModel,
        deviceInfo: device,
      })),
      fields,
    ),

  // The type is an index into `countedKinds`: "2" counts tags and labels.
  failedRecordCount: ({ type, ...fields }, { world }) =>
    findFailed(world, countedKinds[Number(type)] ?? [], fields).length,

  recordedHosts: ({ controlHost, ...fields }, { world }) => {
    const hosts = findRecords(world, ['device'], fields)
      .map(record => record.device.controlHost)
      .filter(host => host.includes(controlHost));
    // A host with many records counts once, in the pages and in the total.
    return pageOf([...new Set(hosts)], fields);
  },

  recordPhotos: ({ installId }, { world }) =>
    world.records.find(({ recordId }) => recordId === installId)?.photos.join(',') ?? '',

  // The returned path lacks the prefix, which `deletePhoto` puts back to find the picture.
  addPhoto({ unitId }, { world, file }) {
    if (!file?.size) throw new Refusal('没有收到图片');
    world.lastId += 1;
    const path = `${unitId}/${world.lastId}.jpg`;
    world.pictures.set(`/attaImage/${path}`, file);
    return path;
  },

  deletePhoto({ fileUrl }, { world }) {
    if (!world.pictures.delete(`/attaImage/${fileUrl}`)) throw new Refusal('图片不存在');
    for (const record of world.records) {
      // The entry is blanked rather than removed, so the photos after it keep their positions.
      record.photos = record.photos.map(photo => (photo === fileUrl ? '' : photo));
    }
  },
} satisfies Partial<Handlers>;

/** Which records count as which type: all, regular devices, tags, videos. */
const countedKinds: RecordKind[][] = [
  ['device', 'tag', 'label', 'video'],
  ['device'],
  ['tag', 'label'],
  ['video'],
];

/**
 * The centre's code is held back from `findRecords` and compared through the record's unit; a
 * record whose unit is unknown drops out.
 */
const findFailed = (
  world: World,
  kinds: RecordKind[],
  { orgCode, ...filter }: Omit<RecordFilter, 'recordStatus'> & { orgCode: string },
) =>
  findRecords(world, kinds, { ...filter, recordStatus: 2 }).filter(
    record => unitOf(world, record)?.subCenterCode === orgCode,
  );

/**
 * Gives undefined for an unknown unit, so one such record doesn't make a whole list fail.
 */
const unitOf = ({ units }: World, { unitId }: { unitId: string }) =>
  units.find(({ value }) => value === unitId);
