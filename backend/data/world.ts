/*
 * Builds the state that the data functions receive and change in place. Rows derived from the
 * units come first, then the plan pictures, then the demo devices, records and alarms.
 */
import type { Alarm } from './alarms.ts';
import { type Product, products } from './catalogue.ts';
import { type Device, type IotDeviceRow, iotDevices } from './devices.ts';
import { type Picture, plans } from './pictures.ts';
import type { InstallRecord } from './records.ts';
import { seed } from './seed.ts';
import {
  type BuildingRow,
  buildingsOf,
  type FloorRow,
  floorsOf,
  type LocationRow,
  locationsOf,
} from './sites.ts';
import { type UnitRow, units } from './units.ts';

/** Everything that the services know and that can change. */
export interface World {
  units: UnitRow[];
  buildings: BuildingRow[];
  floors: FloorRow[];
  locations: LocationRow[];
  products: Product[];
  iotDevices: IotDeviceRow[];
  devices: Device[];
  /**
   * Records point to the same objects as devices, and deleteRecord and applyForChange compare them
   * by identity, so a copied device would no longer match.
   */
  records: InstallRecord[];
  alarms: Alarm[];
  /** By the path at which they are served. */
  pictures: Map<string, Picture>;
  /**
   * noteRecord raises this before using it, so record numbers start above 10,000.
   */
  lastId: number;
}

export function createWorld(): World {
  const world: World = {
    units,
    buildings: units.flatMap(buildingsOf),
    floors: units.flatMap(floorsOf),
    locations: units.flatMap(locationsOf),
    products: structuredClone(products),
    iotDevices: iotDevices(),
    devices: [],
    records: [],
    alarms: [],
    pictures: new Map(),
    lastId: 10_000,
  };
  // seed comes last because it reads the floors, products and locations and adds photos to
  // pictures.
  for (const [path, plan] of plans(world)) world.pictures.set(path, plan);
  seed(world);
  return world;
}
