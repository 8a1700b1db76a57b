import type { Coordinate, DeviceDetail, FloorDevice, IotDevice, MarketDevice } from 'app/services';
import { Refusal } from '../envelope.ts';
import { makers, systemOf, typeOf } from './catalogue.ts';
import { timeText } from './time.ts';
import type { World } from './world.ts';

/** A device of the archive: networked, wired to a host, or neither. Tags and cameras have the same form. */
export interface Device extends DeviceDetail, Omit<FloorDevice, keyof DeviceDetail> {
  factory?: string;
  cardYearLimit?: string;
  /** Of a device wired to a host: whether it was checked against the host's code table. */
  isReviewed?: boolean;
  /** ID of the label on the device. */
  frid?: string;
  /** ID and model of a patrol tag. */
  viewBluetoothId?: string;
  viewTypeInfo?: string;
  /** Of a camera: its purposes, by their codes, and where its pictures come from. */
  notes?: string;
  videoPath?: string;
  videoCode?: string;
  videoAddress?: string;
  /** Where it stands on the unit's aerial view. */
  videoLongitude?: Coordinate;
  videoLatitude?: Coordinate;
  firecontrolroomId?: string;
  firecontrolroomName?: string;
  /** What was corrected when the device was checked once more. */
  market?: MarketDevice;
}

export type IotDeviceRow = IotDevice & { create_time: string };

/** Thirty devices of each maker, that have sent something and wait for their installation. */
export const iotDevices = (): IotDeviceRow[] =>
  makers.flatMap(({ source_id, factory, imei }, maker) =>
    Array.from({ length: 30 }, (_, index) => ({
      only_code: withCheckDigit(`${imei}${100_000 + index * 1370 + maker * 7}`),
      factory,
      from_cmpany: source_id,
      create_time: timeText(7 + index * 53 + maker * 11),
      deviceTypePid: '19000000',
    })),
  );

function withCheckDigit(imei: string) {
  const sum = [...imei].reduce((total, digit, index) => {
    const value = Number(digit) * (1 + (index % 2));
    return total + (value > 9 ? value - 9 : value);
  }, 0);
  return imei + ((10 - (sum % 10)) % 10);
}

export function addDevice(world: World, fields: Partial<Device>): Device {
  const device = createDevice(world, fields);
  world.devices.push(device);
  return device;
}

/** Makes a device that doesn't stand in the archive, such as a tag. */
export function createDevice(world: World, fields: Partial<Device>): Device {
  world.lastId += 1;
  const { lastId } = world;
  return complete(world, { ...fields, id: String(lastId), deviceId: `D${lastId}` });
}

export function changeDevice(world: World, device: Device, fields: Partial<Device>) {
  const { id, deviceId } = device;
  Object.assign(device, complete(world, { ...device, ...fields, id, deviceId }));
}

/** Adds the names that belong to the ids of a device. */
function complete(world: World, device: Partial<Device>): Device {
  const unit = world.units.find(({ value }) => value === device.unitId);
  const type = typeOf(device.deviceTypeId ?? '');
  const floor = world.floors.find(({ floorId }) => floorId === device.floorId);
  const monitored =
    device.monitoringObject &&
    world.devices.find(({ deviceId }) => deviceId === device.monitoringObject);
  if (!unit) throw new Refusal('业主单位不存在');
  if (!type) throw new Refusal('设备类型不存在');
  if (device.floorId && !floor) throw new Refusal('楼层不存在');
  return {
    ...device,
    id: device.id ?? '',
    deviceId: device.deviceId ?? '',
    unitId: unit.value,
    unitName: unit.label,
    sourceId: device.sourceId ?? '',
    factory: makers.find(({ source_id }) => source_id === device.sourceId)?.factory,
    controlHost: device.controlHost ?? '',
    deviceTypePid: type.parentid,
    parentTypeName: systemOf(type.parentid)?.name,
    deviceTypeId: type.deviceTypeCode,
    deviceTypeName: type.deviceTypeName,
    deviceName: type.deviceTypeName,
    buildName: floor?.buildName,
    floorName: floor?.floorName,
    monitorBrand: monitored ? monitored.brand : undefined,
    monitorModel: monitored ? monitored.model : undefined,
    cardEndDate: cardEnd(device),
  };
}

function cardEnd({ cardStartDate, cardYearLimit }: Partial<Device>) {
  if (!cardStartDate || !cardYearLimit) return undefined;
  return `${Number(cardStartDate.slice(0, 4)) + Number(cardYearLimit)}${cardStartDate.slice(4)}`;
}
