import { photo } from '../drawings/photo.ts';
import { accounts } from './accounts.ts';
import { addDevice, type Device } from './devices.ts';
import { addRecord, type InstallRecord } from './records.ts';
import type { FloorRow } from './sites.ts';
import { timeText } from './time.ts';
import type { World } from './world.ts';

const auditNotes = [
  '安装位置照片不清晰，请重新拍摄。',
  '设备点位与图纸不符，请核对楼层后重新标点。',
  'IMEI照片与登记的设备不一致，请核实设备并重新上传安装前照片；安装位置请写明房间号。',
];

/** Devices on every floor, and records of what the demo users did in the last days. */
export function seed(world: World) {
  for (const floor of world.floors.filter(({ drawing }) => drawing)) equip(world, floor);
  registerNetworked(world);
}

/** Where something stands on a floor, as parts of the drawing's width and height. */
function pointOn({ drawing, corner }: FloorRow, right: number, down: number): Partial<Device> {
  if (!drawing) return {};
  const x = Math.round(drawing.width * right);
  const y = Math.round(drawing.height * down);
  return corner
    ? { mapx: corner.x + x / 10, mapy: corner.y - y / 10 }
    : { longitude: x * 1000, latitude: (drawing.height - y) * 1000 };
}

/** What hangs on every floor: type, where on the drawing, address, kind of registration. */
const equipment: [string, number, number, string, number][] = [
  ['02020000', 0.2, 0.25, '101室顶部', 3],
  ['02020000', 0.5, 0.25, '走廊中段顶部', 3],
  ['02040000', 0.8, 0.45, '东侧楼梯口', 3],
  ['06010000', 0.15, 0.55, '西侧楼梯间', 2],
  ['06010000', 0.85, 0.55, '东侧楼梯间', 2],
  ['18010000', 0.5, 0.55, '走廊中段', 2],
];

function equip(world: World, floor: FloorRow) {
  const { unitId, buildId, floorId } = floor;
  equipment.forEach(([deviceTypeId, right, down, deviceAddress, module], index) => {
    const product = world.products.find(each => each.deviceTypeId === deviceTypeId);
    const device = {
      unitId,
      buildId,
      floorId,
      deviceTypeId,
      deviceAddress,
      brand: product?.brand,
      model: product?.models[0],
      ...pointOn(floor, right, down),
      ...(module === 3 && { laMake: '1', laLoop: '2', laPoint: String(index + 1) }),
    };
    // The demo user has only lately begun to register the larger units.
    if (unitId < '1100' && index % 2) {
      addRecord(world, { ...device, operationModule: String(module) }, state(world, demo));
    } else addDevice(world, device);
  });
}

/** Every third networked device is installed, by turns on a floor and in a shop or residence. */
function registerNetworked(world: World) {
  const floors = world.floors.filter(({ unitId }) => unitId < '1100');
  world.iotDevices.forEach(({ from_cmpany: sourceId, only_code: controlHost }, index) => {
    if (index % 3 < 2) return;
    const made = world.products.filter(product => product.sourceId === sourceId);
    const { deviceTypeId, brand, models } = made[index % made.length]!;
    const floor = floors[index % floors.length]!;
    const { unitId, locationId, userName, phone } =
      world.locations[index % world.locations.length]!;
    const inSmallPlace = index % 5 === 0;
    const device = {
      sourceId,
      controlHost,
      deviceTypeId,
      brand,
      model: models[0],
      ...(deviceTypeId === '19050000' && { airSwitchAcValue: '63' }),
      ...(inSmallPlace
        ? { unitId, locationId, userName, alarmCall: phone, deviceAddress: '收银台上方' }
        : { ...placeOf(floor), deviceAddress: '配电间', ...pointOn(floor, 0.35, 0.3) }),
    };
    const photos = ['安装前', '安装位置'].map(subject => {
      const path = `${device.unitId}/${controlHost}-${subject === '安装前' ? 1 : 2}.jpg`;
      world.pictures.set(`/attaImage/${path}`, () => photo(subject, controlHost));
      return path;
    });
    const registration = { ...device, operationModule: '1', installType: inSmallPlace ? '1' : '0' };
    addRecord(world, registration, { ...state(world, index % 12 ? demo : solo), photos });
  });
}

const placeOf = ({ unitId, buildId, floorId }: FloorRow) => ({ unitId, buildId, floorId });

const [demo = '', solo = ''] = accounts.map(({ id }) => id);

/** Records in turn not synced, synced and, now and then, refused by the audit. */
function state({ records: { length } }: World, userId: string): Partial<InstallRecord> {
  const failed = length % 9 === 4;
  return {
    userId,
    createTime: timeText(5 + length * 17),
    recordStatus: failed ? 2 : length % 2 ? 1 : 0,
    ...(failed && { auditNotes: auditNotes[length % auditNotes.length] }),
  };
}
