/*
 * Looks devices up by their code, for a query page and for a market view in which details can be
 * corrected. Queries start from networked devices and fall back to those heard but not installed.
 * The market view is computed from the device each time, with its stored corrections laid on top.
 */
import type { MarketDevice, QueriedDetail } from 'app/services';
import { accounts } from '../data/accounts.ts';
import { typeOf } from '../data/catalogue.ts';
import type { Device } from '../data/devices.ts';
import type { World } from '../data/world.ts';
import { Refusal } from '../envelope.ts';
import { networked } from './hardware.ts';
import { pageOf } from './page.ts';
import type { Handlers } from './types.ts';

export const queries = {
  queriedDevices({ controlHost, sourceId, deviceAddress, ...page }, { world }) {
    const found = behind(world, controlHost, sourceId);
    // A device without an address never fits, as the optional call then yields undefined.
    const fitting = found.filter(device => device.deviceAddress?.includes(deviceAddress));
    return { rows: pageOf(fitting, page).records };
  },

  queriedDetail({ controlHost, sourceId, deviceId }, { world }) {
    // The id "0" means that only code and source can be used; any other id is searched for by
    // itself, and the code is ignored.
    const installed =
      deviceId === '0'
        ? networked(world, { sourceId }).find(each => each.controlHost === controlHost)
        : world.devices.find(each => each.deviceId === deviceId);
    if (!installed) return waiting(world, controlHost, sourceId);
    const unit = world.units.find(({ value }) => value === installed.unitId);
    // A unit holds only its centre's code, so the name is taken from the first account that lists
    // this centre.
    const centre = accounts
      .flatMap(({ centres }) => centres)
      .find(({ orgCode }) => orgCode === unit?.subCenterCode);
    return { ...installed, subCenterName: centre?.orgName };
  },

  // Answers with a list if something was found and with a sentence otherwise, so the receiver has
  // to tell the two apart. The code must match in full.
  findMarketDevice({ unitId, controlHost }, { world }) {
    const found = networked(world, { unitId }).filter(each => each.controlHost === controlHost);
    return found.length ? found.map(inMarket) : '该单位没有此设备';
  },

  // Here a part of the code is enough. The state is known only after `inMarket`, so it is filtered
  // then, still before paging. Without corrections, id 9 has state "0", id 7 "1" and id 8 none.
  marketDevices({ unitId, state, controlHost, ...page }, { world }) {
    const found = networked(world, { unitId }, controlHost).map(inMarket);
    return pageOf(
      found.filter(device => !state || device.state === state),
      page,
    ).records;
  },

  correctMarketDevice({ telephone: alarmCall, ...fields }, { world }) {
    const device = world.devices.find(each => each.controlHost === fields.controlHost);
    if (!device) throw new Refusal('设备不存在');
    // Replaces earlier corrections as a whole; what the new request lacks falls back to the
    // device's own values.
    device.market = { ...fields, alarmCall };
  },
} satisfies Partial<Handlers>;

/** The device with this code; one that transmits for control hosts brings along what is wired to them. */
function behind(world: World, code?: string, sourceId?: string): Device[] {
  const device = networked(world, { sourceId }).find(each => each.controlHost === code);
  if (!device) return [];
  if (device.deviceTypeId !== '19300000') return [device];
  // The transmitting device stands for its unit: the answer is everything there with a `laMake`,
  // on whichever host.
  return world.devices.filter(({ unitId, laMake }) => laMake && unitId === device.unitId);
}

/** A device that has sent something and isn't installed yet. */
function waiting(world: World, code?: string, sourceId?: string): QueriedDetail | undefined {
  const device = world.iotDevices.find(
    each => each.only_code === code && (!sourceId || each.from_cmpany === sourceId),
  );
  if (!device) return undefined;
  // A source with several products is represented by the first, which decides the type shown.
  const product = world.products.find(each => each.sourceId === device.from_cmpany);
  return {
    controlHost: code,
    sourceId: device.from_cmpany,
    deviceTypeId: product?.deviceTypeId,
    deviceTypeName: typeOf(product?.deviceTypeId ?? '')?.deviceTypeName,
  };
}

/** By turns, nobody opened, the device wasn't there, or there is nothing to say. */
const inMarket = ({ id, market, ...device }: Device): MarketDevice => ({
  controlHost: device.controlHost,
  deviceName: device.deviceName,
  unitName: device.unitName,
  locationAddress: device.deviceAddress,
  alarmCall: device.alarmCall,
  brand: device.brand,
  state: ['0', '1', undefined][Number(id) % 3],
  ...market,
});
