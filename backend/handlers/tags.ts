/*
 * Answers the calls about patrol tags and device labels, both kept as install records that differ
 * in their kind. Writes go to the record functions with the session's world. Lists search by kind,
 * turn each record into a row and then cut out a page. The other calls read the catalogue and the
 * world's devices, to fill in the choices of a form.
 */
import type { TagRecord } from 'app/services';
import { deviceSystems, deviceTypes, tagModels } from '../data/catalogue.ts';
import {
  addRecord,
  changeLabel,
  changeRecord,
  deleteRecord,
  findRecords,
  type InstallRecord,
  noteRecord,
} from '../data/records.ts';
import type { World } from '../data/world.ts';
import { Refusal } from '../envelope.ts';
import { pageOf } from './page.ts';
import type { Handlers } from './types.ts';

export const tags = {
  // Fields arrive as text while a model's type is a number: "2" has to become 2 before the strict
  // comparison.
  tagModels: ({ type }) => tagModels.filter(model => model.type === Number(type)),

  tagDetail({ recordId }, { world }) {
    const record = world.records.find(each => each.recordId === recordId);
    if (!record) throw new Refusal('记录不存在');
    return { ...taggedOf(record), installAttachment: record.photos[0] ?? '' };
  },

  addPatrolTag: ({ operatorId: userId, imageUrl = '', ...tag }, { world }) =>
    addRecord(world, patrolTagOf(tag), { kind: 'tag', userId, photos: [imageUrl] }),

  updatePatrolTag: ({ recordId = '', imageUrl, ...tag }, { world }) =>
    changeRecord(world, recordId, { ...patrolTagOf(tag), fileUrl1: imageUrl }),

  bindLabel({ id, viewBluetoothId, operatorId: userId, imageUrl = '' }, { world }) {
    const device = deviceOf(world, id);
    // This writes on the device that the world holds, not on a copy, so whatever reads the same
    // object sees the new id. The record noted next keeps the user and the photo.
    device.frid = viewBluetoothId;
    noteRecord(world, device, { kind: 'label', userId, photos: [imageUrl] });
  },

  updateLabel({ recordId = '', id, viewBluetoothId = '', imageUrl = '' }, { world }) {
    changeLabel(world, recordId, deviceOf(world, id), viewBluetoothId, imageUrl);
  },

  patrolTagRecords: (fields, { world }) =>
    pageOf(findRecords(world, ['tag'], fields).map(rowOf), fields),

  labelRecords: (fields, { world }) =>
    pageOf(findRecords(world, ['label'], fields).map(rowOf), fields),

  deletePatrolTag: ({ recordId }, { world }) => deleteRecord(world, recordId),
  deleteLabel: ({ recordId }, { world }) => deleteRecord(world, recordId),

  // Matches come grouped by record status, 0 then 2 then 1, because flatMap joins the searches in
  // that order. Part of an id is enough: "A1" finds "00A1FF". A device's viewBluetoothId goes
  // before its frid, and a device with neither drops out.
  findTags: ({ viewBluetoothId, userId }, { world }) =>
    [0, 2, 1]
      .flatMap(recordStatus => findRecords(world, ['tag', 'label'], { userId, recordStatus }))
      .filter(({ device }) => (device.viewBluetoothId ?? device.frid)?.includes(viewBluetoothId))
      .map(rowOf),

  nonHostDevices: ({ floorId, deviceTypeId, ...page }, { world }) => {
    // A missing or empty deviceTypeId lets all types through, while floorId must match exactly.
    const found = world.devices.filter(
      each =>
        each.floorId === floorId &&
        !each.laMake &&
        !each.sourceId &&
        (!deviceTypeId || each.deviceTypeId === deviceTypeId),
    );
    return pageOf(found, page);
  },

  // Types hang under the system whose code is their parentid. Part of a name is enough and an
  // empty one keeps all types; systems left without children are dropped.
  deviceTypeTree: ({ deviceTypeName }) =>
    deviceSystems
      .filter(({ code }) => code !== '19000000')
      .map(({ code, name }) => ({
        name,
        children: deviceTypes
          .filter(type => type.parentid === code && type.deviceTypeName.includes(deviceTypeName))
          .map(type => ({ name: type.deviceTypeName, code: type.deviceTypeCode })),
      }))
      .filter(({ children }) => children.length),
} satisfies Partial<Handlers>;

/** Forms send a tag's brand as its manufacturer, and leave it to the service to name the model. */
const patrolTagOf = ({ manufacturer: brand, ...tag }: Record<string, string>) => ({
  ...tag,
  brand,
  viewTypeInfo: tagModels.find(({ model }) => model === tag.model)?.viewTypeInfo,
});

function deviceOf(world: World, id: string | undefined) {
  // Either of a device's two ids will do here.
  const device = world.devices.find(each => each.id === id || each.deviceId === id);
  if (!device) throw new Refusal('设备不存在');
  return device;
}

/**
 * A tag's device goes under bluetoothInfo and that of any other kind under deviceInfo, so a row
 * has just one of the two keys.
 */
const taggedOf = ({ kind, device }: InstallRecord) =>
  kind === 'tag' ? { bluetoothInfo: device } : { deviceInfo: device };

const rowOf = (record: InstallRecord): TagRecord => {
  // Naming device, photos and userId here keeps them out of the row; recordId goes back in as id.
  const { recordId: id, device, photos, userId, ...row } = record;
  return { ...row, id, ...taggedOf(record) };
};
