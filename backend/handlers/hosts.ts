/*
 * Leads from a unit's buildings over floors to the devices wired to control hosts. The hosts
 * aren't stored anywhere here but derived from those devices. Wishes to change or delete a device
 * go to the records module together with the user who asked.
 */
import type { Device } from '../data/devices.ts';
import { applyForChange, noteRecord } from '../data/records.ts';
import type { World } from '../data/world.ts';
import { Refusal } from '../envelope.ts';
import type { Handlers } from './types.ts';

export const hosts = {
  // Floors are counted anew for each request, so an added floor shows at once.
  hostBuildings: ({ unitId }, { world }) =>
    world.buildings
      .filter(building => building.unitId === unitId)
      .map(building => ({
        ...building,
        floorCount: world.floors.filter(({ buildId }) => buildId === building.buildId).length,
      })),

  hostFloors: ({ buildId }, { world }) =>
    world.floors
      .filter(floor => floor.buildId === buildId)
      .map(({ floorId, floorName, unitId }) => ({
        floorId,
        floorName,
        unitId,
        unitName: world.units.find(({ value }) => value === unitId)?.label ?? '',
        hostDeviceCount: wiredOn(world, floorId).length,
      })),

  // "0" asks for the reviewed devices, any other value for those not reviewed. The type's name
  // narrows the list only if given.
  hostDevices: ({ floorId, deviceTypeName, isReview }, { world }) =>
    wiredOn(world, floorId).filter(
      device =>
        Boolean(device.isReviewed) === (isReview === '0') &&
        (!deviceTypeName || device.deviceTypeName === deviceTypeName),
    ),

  hostDeviceCounts({ floorId }, { world }) {
    const devices = wiredOn(world, floorId);
    const reviewCount = devices.filter(({ isReviewed }) => isReviewed).length;
    return { notReviewcount: devices.length - reviewCount, reviewCount };
  },

  // Each distinct `laMake` among the unit's wired devices makes one host: "3" gives "3号主机" and
  // channel "03". The place named is the unit's first building, the same for all its hosts.
  controlHosts({ unitId }, { world }) {
    const wired = world.devices.filter(device => device.unitId === unitId && isWired(device));
    const numbers = [...new Set(wired.map(({ laMake = '' }) => laMake))].sort();
    const room = world.buildings.find(building => building.unitId === unitId)?.buildName;
    return numbers.map(laMake => ({
      hostInfo: `${laMake}号主机`,
      brandInfo: '品牌：中恒',
      locationInfo: `位置：${room}消控室`,
      laMake,
      channelNum: `${laMake}`.padStart(2, '0'),
    }));
  },

  // The user's name and the module are taken out here so that they don't end up among the fields
  // to change.
  changeHostDevice({ devicePrimaryKey, userId, userName, operationModule, ...fields }, { world }) {
    applyForChange(world, deviceOf(world, devicePrimaryKey), fields, { userId });
  },

  /** The device stays until an administrator has agreed. */
  deleteHostDevice({ devicePrimaryKey, userId }, { world }) {
    // Looked up first, so that an unknown key is refused before a record is noted.
    const device = deviceOf(world, devicePrimaryKey);
    noteRecord(world, device, { userId, operationModule: 3, operationType: 2 });
  },
} satisfies Partial<Handlers>;

const isWired = ({ deviceTypePid }: Device) => deviceTypePid === '02000000';

const wiredOn = ({ devices }: World, floorId: string) =>
  devices.filter(device => device.floorId === floorId && isWired(device));

/**
 * Goes by `id`, which is a different field from the `deviceId` that `deviceDetail` uses.
 */
function deviceOf({ devices }: World, key = '') {
  const device = devices.find(({ id }) => id === key);
  if (!device) throw new Refusal('设备不存在');
  return device;
}
