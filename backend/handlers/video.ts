/*
 * Answers the calls about cameras: the choices of their form, and the records of their
 * installation. A stored camera holds only ids and codes, so rowOf looks up the names of its brand
 * and control room on every read. Lists go one step further and replace the purpose codes with
 * names, which a single record keeps as codes for its form.
 */
import { videoBrands, videoModels, videoPurposes } from '../data/catalogue.ts';
import {
  addRecord,
  changeRecord,
  deleteRecord,
  findRecords,
  type InstallRecord,
} from '../data/records.ts';
import { controlRoomsOf } from '../data/sites.ts';
import type { World } from '../data/world.ts';
import { Refusal } from '../envelope.ts';
import { pageOf } from './page.ts';
import type { Handlers } from './types.ts';

export const video = {
  videoBrands: ({ deviceName }) =>
    videoBrands.filter(({ factory }) => factory.includes(deviceName)),
  videoPurposes: ({ sourceId }) => videoPurposes(sourceId),
  // A source without models gives an empty list instead of an error.
  videoModels: ({ sourceId }) => (videoModels[sourceId] ?? []).map(model => ({ model })),

  /** Cameras for a control room belong to one; those that look at the grounds stand on the aerial view. */
  videoChoice({ purposes = '', sourceId }) {
    // Splitting first makes the codes match whole: "1,3" asks for a control room and the aerial
    // view, while "12" asks for neither.
    const asked = purposes.split(',');
    return {
      fcRoomRequired: asked.includes('1') ? 1 : 0,
      isVideoCode: sourceId === 'yingsy' ? 1 : 0,
      isAerialView: asked.includes('2') || asked.includes('3') ? 1 : 0,
    };
  },

  videoDetail({ recordId }, { world }) {
    const record = world.records.find(each => each.recordId === recordId);
    if (!record) throw new Refusal('记录不存在');
    return { ...rowOf(world, record), installAttachment: record.photos[0] ?? '' };
  },

  // operatorName is taken out so that it isn't stored among the camera's fields. The device type
  // stands after the spread and so wins over one that was sent.
  addVideo: ({ userId, operatorName, imageUrl = '', ...camera }, { world }) =>
    addRecord(
      world,
      { ...camera, deviceTypeId: CAMERA },
      { kind: 'video', userId, photos: [imageUrl] },
    ),

  updateVideo: ({ recordId = '', operatorName, imageUrl, ...camera }, { world }) =>
    changeRecord(world, recordId, { ...camera, fileUrl1: imageUrl }),

  videoRecords: (fields, { world }) => {
    // The page is cut out before the names are looked up, so that work is done only for the rows
    // that are sent.
    const { records, total } = pageOf(findRecords(world, ['video'], fields), fields);
    return { records: records.map(record => withPurposes(rowOf(world, record))), total };
  },

  deleteVideo: ({ recordId }, { world }) => deleteRecord(world, recordId),
} satisfies Partial<Handlers>;

const CAMERA = '17010000';

function rowOf({ units }: World, { recordId: id, device, photos, userId, ...row }: InstallRecord) {
  const unit = units.find(({ value }) => value === row.unitId);
  // Control rooms are found through the record's unit. If the unit or the room is unknown, the
  // name stays undefined and the row is still sent.
  const rooms = unit ? controlRoomsOf(unit) : [];
  const factory = videoBrands.find(({ sourceId }) => sourceId === device.sourceId)?.factory;
  const room = rooms.find(room => room.id === device.firecontrolroomId);
  const { firecontrolroomName } = room ?? {};
  return { ...row, id, videoDeviceInfo: { ...device, factory, firecontrolroomName } };
}

/** Lists name the purposes, a single record has their codes. */
function withPurposes(row: ReturnType<typeof rowOf>) {
  // Names come in the order of the catalogue, not of the codes in notes, and are joined by commas.
  // Codes that the catalogue lacks for this source are left out.
  const { notes = '', sourceId } = row.videoDeviceInfo;
  const names = videoPurposes(sourceId)
    .filter(({ purpose }) => notes.split(',').includes(purpose))
    .map(({ purposeDes }) => purposeDes);
  return { ...row, videoDeviceInfo: { ...row.videoDeviceInfo, notes: names.join() } };
}
