/*
 * Finds networked devices, meaning those with a `sourceId`, by unit, centre, type or brand.
 * `networked` does the filtering for the lists here and for other handlers, and `listed` cuts the
 * result to a page and to the few fields a row shows.
 */
import type { HardwareDevice } from 'app/services';
import { deviceTypes } from '../data/catalogue.ts';
import type { Device } from '../data/devices.ts';
import type { World } from '../data/world.ts';
import { Refusal } from '../envelope.ts';
import { type AskedPage, pageOf } from './page.ts';
import type { Handlers } from './types.ts';

export const hardware = {
  hardwareTypes: ({ deviceName = '' }) =>
    deviceTypes
      .filter(type => type.parentid === '19000000' && type.deviceTypeName.includes(deviceName))
      .map(({ deviceTypeCode: deviceTypeId, deviceTypeName }) => ({
        deviceTypeId,
        deviceTypeName,
      })),

  /** Of a type, the brands that the unit or the centre has; otherwise all that exist. */
  hardwareBrands({ deviceTypeId, subCenterCode, unitId, brandName, brand, ...page }, { world }) {
    // Devices and products both carry `brand` and `sourceId`, so the steps below can treat either
    // list alike.
    const made = deviceTypeId
      ? networked(world, { deviceTypeId, unitId, subCenterCode })
      : world.products.filter(({ sourceId }) => sourceId);
    const text = brandName ?? brand ?? '';
    // The map keeps one entry for each brand, at its first place but with its last source: A/1,
    // B/2, A/3 become A/3, B/2.
    const found = [...new Map(made.map(each => [each.brand ?? '', each.sourceId]))]
      .filter(([name]) => name.includes(text))
      .map(([name, sourceId]) => ({ brand: name, sourceId }));
    // Without a page size the whole list is the answer; the cast relies on this test.
    return { rows: page.pageSize ? pageOf(found, page as AskedPage).records : found };
  },

  // Repeated brands are dropped before paging, so none shows up on two pages.
  recommendedBrands(page, { world }) {
    const brands = new Set(
      world.products.filter(({ sourceId }) => sourceId).map(({ brand }) => brand),
    );
    return { rows: pageOf([...brands], page).records.map(brand => ({ brand })) };
  },

  devicesOfUnit: ({ controlHost = '', ...asked }, { world }) =>
    listed(networked(world, asked, controlHost), asked),

  devicesOfCentre: (
    { operationOrgId: subCenterCode, type: deviceTypeId, brand, serialNumber, ...page },
    { world },
  ) => listed(networked(world, { subCenterCode, deviceTypeId, brand }, serialNumber), page),

  // The record is found by object identity, so it must hold the very object that is in
  // `world.devices`. Without a record `installTime` is undefined.
  hardwareDetail({ id }, { world }) {
    const device = world.devices.find(each => each.id === id);
    if (!device) throw new Refusal('设备不存在');
    const record = world.records.find(each => each.device === device);
    return { ...device, deviceName: device.deviceTypeName, installTime: record?.createTime };
  },
} satisfies Partial<Handlers>;

/**
 * Each name must be a field of both the request and `Device`, as `networked` compares them
 * directly. An empty or absent value doesn't filter.
 */
const filters = ['deviceTypeId', 'brand', 'sourceId', 'unitId'] as const;

type Wanted = Partial<Record<(typeof filters)[number] | 'subCenterCode', string>>;

/** The networked devices that fit, by a part of their code. */
export function networked({ devices, units }: World, wanted: Wanted, code = '') {
  // A device knows only its unit, so its centre is looked up through that unit.
  const centreOf = (id: string) => units.find(({ value }) => value === id)?.subCenterCode;
  return devices.filter(
    device =>
      device.sourceId &&
      device.controlHost.includes(code) &&
      filters.every(name => !wanted[name] || device[name] === wanted[name]) &&
      (!wanted.subCenterCode || centreOf(device.unitId) === wanted.subCenterCode),
  );
}

const listed = (devices: Device[], page: AskedPage) => ({
  rows: pageOf(devices, page).records.map(
    ({ id, deviceTypeName, model, controlHost }): HardwareDevice => ({
      id,
      deviceName: deviceTypeName,
      model,
      controlHost,
    }),
  ),
});
