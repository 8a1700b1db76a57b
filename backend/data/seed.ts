import { photo } from '../drawings/photo.ts';
import { accounts } from './accounts.ts';
import { raiseAlarm } from './alarms.ts';
import { tagModels, videoBrands } from './catalogue.ts';
import { addDevice, type Device } from './devices.ts';
import { addRecord, type InstallRecord, noteRecord } from './records.ts';
import type { BuildingRow, FloorRow } from './sites.ts';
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
  for (const floor of world.floors.filter(({ unitId }) => unitId < '1100')) tag(world, floor);
  for (const building of world.buildings.filter(isFirst)) connectHosts(world, building);
  wireHospital(world);
  raiseAlarms(world);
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
      ...(module === 3 && {
        laMake: '1',
        laLoop: '2',
        laPoint: String(index + 1),
        isReviewed: index === 0,
      }),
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
    const photos = photosOf(world, device.unitId, controlHost, '安装前', '安装位置');
    const registration = { ...device, operationModule: '1', installType: inSmallPlace ? '1' : '0' };
    addRecord(world, registration, { ...state(world, index % 12 ? demo : solo), photos });
  });
}

/** A photo of each subject, with the device's code on it. */
const photosOf = (world: World, unitId: string, code: string, ...subjects: string[]) =>
  subjects.map((subject, index) => {
    const path = `${unitId}/${code}#${index + 1}.jpg`;
    world.pictures.set(`/attaImage/${path}`, () => photo(subject, code));
    return path;
  });

/** On every floor two patrol tags, a label on the extinguisher and two cameras. */
function tag(world: World, floor: FloorRow) {
  const { length } = world.records;
  // Tags and cameras have one pair of coordinates, whatever the map.
  const { mapx, mapy, longitude = mapx, latitude = mapy } = pointOn(floor, 0.5, 0.5);
  const place = { ...placeOf(floor), longitude, latitude };
  const idOf = (text: string, digits: number) => text.replaceAll('-', '').padEnd(digits, '7');
  for (const [index, side] of ['东侧', '西侧'].entries()) {
    const { deviceTypeId, viewTypeInfo, brand, model, length: digits } = tagModels[index]!;
    const viewBluetoothId = idOf(`B${index}${floor.floorId}`, digits).slice(0, digits);
    const patrolTag = { deviceTypeId, viewTypeInfo, viewBluetoothId, brand, model };
    const registration = { ...place, ...patrolTag, deviceAddress: `${side}楼梯间` };
    const photos = photosOf(world, floor.unitId, viewBluetoothId, '标签');
    addRecord(world, registration, { ...state(world, demo), kind: 'tag', photos });

    const video = videoBrands[(length + index) % videoBrands.length]!;
    const address = { deviceAddress: `${side}走廊`, videoAddress: `${side}走廊` };
    const camera = {
      deviceTypeId: '17010000',
      sourceId: video.sourceId,
      model: 'IPC-200',
      notes: String(index + 1),
      videoPath: `rtsp://10.1.0.${length % 250}/live/${index}`,
      videoCode: `E${length}${index}`,
    };
    addRecord(
      world,
      { ...place, ...camera, ...address },
      {
        ...state(world, demo),
        kind: 'video',
        photos: photosOf(world, floor.unitId, camera.videoCode, '摄像机'),
      },
    );
  }
  const extinguisher = world.devices.find(
    ({ floorId, deviceTypeId }) => floorId === floor.floorId && deviceTypeId === '18010000',
  );
  if (!extinguisher) return;
  extinguisher.frid = idOf(`L${floor.floorId}`, 12);
  const photos = photosOf(world, floor.unitId, extinguisher.frid, '标签');
  noteRecord(world, extinguisher, { ...state(world, demo), kind: 'label', photos });
}

/** The larger units have a device that transmits what their control hosts report. */
function connectHosts(world: World, { unitId, buildId }: BuildingRow) {
  addDevice(world, {
    unitId,
    buildId,
    deviceTypeId: '19300000',
    sourceId: 'YS',
    brand: '云哨',
    model: 'YS-CT1',
    controlHost: `86905301200${unitId}`,
    deviceAddress: '消控室',
  });
}

const isFirst = ({ unitId, buildId }: BuildingRow) => unitId < '1100' && buildId.endsWith('-1');

/** Three loops of twenty detectors on one floor, a third of them checked. */
function wireHospital(world: World) {
  const floor = world.floors.find(({ floorId }) => floorId === '1003-1-2')!;
  for (let index = 0; index < 60; index++) {
    addDevice(world, {
      ...placeOf(floor),
      ...pointOn(floor, 0.05 + (index % 20) * 0.045, 0.2 + Math.floor(index / 20) * 0.3),
      deviceTypeId: index % 4 ? '02020000' : '02030000',
      deviceAddress: `${201 + (index % 20)}室`,
      laMake: '2',
      laLoop: String(Math.floor(index / 20) + 1),
      laPoint: String((index % 20) + 1),
      ...(index % 5 === 0 && { twoCode: `0${200 + index}` }),
      isReviewed: index % 3 === 0,
    });
  }
}

/** Ten open alarms are exactly one page; the hospital has several. */
function raiseAlarms(world: World) {
  const counts: [unitId: string, open: number, handled: number][] = [
    ['1002', 10, 3],
    ['1003', 23, 12],
  ];
  for (const [unitId, open, handled] of counts) {
    const detectors = world.devices.filter(each => each.unitId === unitId && each.laMake);
    for (let index = 0; index < open + handled; index++) {
      // Of every third, the host knows no more than where it is wired.
      raiseAlarm(world, detectors[index % detectors.length]!, {
        ...(index % 3 === 2 && { deviceId: '' }),
        createTime: timeText(2 + index * 5),
        dealFlag: index < open ? 0 : 1,
      });
    }
  }
}

const placeOf = ({ unitId, buildId, floorId }: FloorRow) => ({ unitId, buildId, floorId });

const [demo = '', solo = ''] = accounts.map(({ id }) => id);

/** Records in turn not synced, synced and, now and then, refused by the audit. */
function state({ records: { length } }: World, userId: string): Partial<InstallRecord> {
  const failed = length % 10 === 4;
  return {
    userId,
    createTime: timeText(5 + length * 17),
    recordStatus: failed ? 2 : length % 2 ? 1 : 0,
    ...(failed && { auditNotes: auditNotes[length % auditNotes.length] }),
  };
}
