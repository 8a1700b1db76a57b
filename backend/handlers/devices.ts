/*
 * Answers questions about single devices from two lists: `world.devices` holds the installed ones,
 * `world.iotDevices` those known by `only_code`. `monitoredTypes` leads from a device's type to
 * the type it watches over.
 */
import { monitoredTypes, systemOf, typeOf } from '../data/catalogue.ts';
import { addDevice } from '../data/devices.ts';
import { findInstalled } from '../data/records.ts';
import { Refusal } from '../envelope.ts';
import { pageOf } from './page.ts';
import type { Handlers } from './types.ts';

export const devices = {
  // A part of the code is enough here, whereas `latestUpload` wants all of it.
  findIotDevices: ({ controlHost, ...page }, { world }) => {
    const found = world.iotDevices.filter(({ only_code }) => only_code.includes(controlHost));
    const { records, total } = pageOf(found, page);
    return { content: records, total };
  },

  deviceExists: ({ controlHost }, { world }) => findInstalled(world, controlHost) ?? '',

  latestUpload: ({ controlHost }, { world }) =>
    world.iotDevices.filter(({ only_code }) => only_code === controlHost),

  deviceDetail({ deviceId }, { world }) {
    const device = world.devices.find(each => each.deviceId === deviceId);
    if (!device) throw new Refusal('设备不存在');
    return device;
  },

  // Without a floor the answer is empty; the first test keeps devices that have no floor either
  // from matching. The asking device is left out.
  devicesOfFloor: ({ floorId, currDeviceId }, { world }) =>
    world.devices.filter(
      each => floorId && each.floorId === floorId && each.deviceId !== currDeviceId,
    ),

  transmissionDevices: ({ unitId }, { world }) =>
    world.devices
      .filter(each => each.unitId === unitId && each.deviceTypeId === '19300000')
      .map(({ controlHost, factory = '', sourceId }) => ({ controlHost, factory, sourceId })),

  supportsMonitoredObject: ({ deviceTypeId }) => deviceTypeId in monitoredTypes,

  monitoredObjects: ({ deviceTypeId, floorId }, { world }) =>
    world.devices.filter(
      each => each.floorId === floorId && each.deviceTypeId === monitoredTypes[deviceTypeId],
    ),

  // One refusal covers both a type without an entry in the table and an entry that the catalogue
  // doesn't know.
  monitorType({ deviceTypeId }) {
    const type = typeOf(monitoredTypes[deviceTypeId] ?? '');
    if (!type) throw new Refusal('该设备类型没有监测对象');
    return {
      parentid: type.parentid,
      parentName: systemOf(type.parentid)?.name ?? '',
      id: type.deviceTypeCode,
      name: type.deviceTypeName,
    };
  },

  addDevice: (fields, { world }) => addDevice(world, fields),

  /** Not every maker tells about the cards in its devices. */
  cardOfDevice: ({ imei }) => {
    // The last digit decides: 0 to 3 tell nothing, 4 and 5 give a card without a start date, 6 to
    // 9 one with it. Anything but a digit becomes NaN, which fails both comparisons and so acts
    // like 4.
    const last = Number(imei.at(-1));
    if (last < 4) return {};
    return {
      cardNo: `89860${imei.slice(0, 14)}`,
      yearLimit: 5,
      manufactureDate: '2026-03-18',
      ...(last > 5 && { cardStartDate: '2026-05-06' }),
    };
  },
} satisfies Partial<Handlers>;
