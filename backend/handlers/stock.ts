/*
 * Answers the stock and installation calls from the session's in-memory world. Reads join records,
 * units and devices, and pass a device through inStock to get the field names that a row uses.
 * Both writes go through install, which looks the device up by its id and hands its new unit,
 * address and serial number to changeDevice.
 */
import type { FieldsOf } from 'app/services';
import { changeDevice, type Device } from '../data/devices.ts';
import { timeText } from '../data/time.ts';
import type { World } from '../data/world.ts';
import { Refusal } from '../envelope.ts';
import type { Handlers } from './types.ts';

const DAY = 24 * 60;

export const stock = {
  recentInstalls({ operationOrgId }, { world }) {
    const units = world.units.filter(({ subCenterCode }) => subCenterCode === operationOrgId);
    // Creation times are compared as text, which works only while their format sorts in order of
    // time. The filter makes a new array, so sorting it leaves world.records in its own order.
    return world.records
      .filter(
        ({ operationModule, createTime, unitId }) =>
          operationModule === 1 &&
          createTime > timeText(DAY) &&
          units.some(({ value }) => value === unitId),
      )
      .sort((a, b) => b.createTime.localeCompare(a.createTime))
      .map(({ device, createTime }) => ({
        ...inStock(device),
        factory: device.factory,
        install_time: createTime,
      }));
  },

  stockRecord({ deviceId }, { world }) {
    const device = deviceOf(world, deviceId);
    // Records hold the device object itself, so this compares identity, not ids. A device without
    // a record gets undefined for both times, and JSON leaves those keys out.
    const created = world.records.find(each => each.device === device)?.createTime;
    return [
      {
        ...inStock(device),
        unitId: device.unitId,
        unit_name: device.unitName,
        serial_number: device.controlHost,
        create_time: created,
        update_time: created,
      },
    ];
  },

  addInstallation: (fields, { world }) => install(world, fields),
  changeInstallation: (fields, { world }) => install(world, fields),
} satisfies Partial<Handlers>;

const inStock = (device: Device) => ({
  id: device.id,
  device_name: device.deviceName,
  type_name: device.deviceTypeName,
  brand: device.brand,
  model: device.model,
  install_address: device.deviceAddress,
});

function install(world: World, fields: FieldsOf<'changeInstallation'>) {
  const { deviceId, unitId, installAddress, serialNumber } = fields;
  changeDevice(world, deviceOf(world, deviceId), {
    unitId,
    deviceAddress: installAddress,
    controlHost: serialNumber,
  });
}

function deviceOf({ devices }: World, deviceId: string) {
  const device = devices.find(({ id }) => id === deviceId);
  if (!device) throw new Refusal('设备不存在');
  return device;
}
