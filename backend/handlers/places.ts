/*
 * Reads and extends the tree of units, buildings and floors, and the locations beside it. Lookups
 * filter lists in `world`. An addition first makes sure that its parent exists, then raises the
 * shared counter `world.lastId`, builds the new id from it and stores the row.
 */
import { controlRoomsOf } from '../data/sites.ts';
import type { World } from '../data/world.ts';
import { Refusal } from '../envelope.ts';
import { pageOf } from './page.ts';
import type { Handlers } from './types.ts';

export const places = {
  units: ({ orgCode, unitName = '' }, { world }) =>
    world.units.filter(unit => unit.subCenterCode === orgCode && unit.label.includes(unitName)),

  unitMapType: ({ unitId }, { world }) => unitOf(world, unitId).mapType,

  // The name may match in part. Filtering comes before paging, so `total` counts the fitting rows
  // only.
  buildings: ({ unitId, buildName, ...page }, { world }) =>
    pageOf(
      world.buildings.filter(each => each.unitId === unitId && each.buildName.includes(buildName)),
      page,
    ),

  floors: ({ buildId, floorName, ...page }, { world }) =>
    pageOf(
      world.floors.filter(each => each.buildId === buildId && each.floorName.includes(floorName)),
      page,
    ),

  // An unknown id gives undefined here, whereas `location` refuses.
  floor: ({ floorId }, { world }) => world.floors.find(each => each.floorId === floorId),

  floorOfBuilding: ({ buildId, floorId }, { world }) =>
    world.floors.find(each => each.buildId === buildId && each.floorId === floorId),

  addBuilding(fields, { world }) {
    // Called only for its refusal when the unit is unknown.
    unitOf(world, fields.unitId);
    if (world.buildings.some(each => isSame(each, fields, 'unitId', 'buildName'))) {
      throw new Refusal('楼栋名称已存在');
    }
    // Raised before use and shared by all additions here, so no number is given twice: with
    // `lastId` 40, unit "U7" gets building "U7-41".
    world.lastId += 1;
    const building = { ...fields, buildId: `${fields.unitId}-${world.lastId}` };
    world.buildings.push(building);
    return building;
  },

  addFloor(fields, { world, file }) {
    const building = world.buildings.find(each => each.buildId === fields.buildId);
    if (!building) throw new Refusal('楼栋不存在');
    if (world.floors.some(each => isSame(each, fields, 'buildId', 'floorName'))) {
      throw new Refusal('楼层名称已存在');
    }
    world.lastId += 1;
    const floorId = `${fields.buildId}-${world.lastId}`;
    // The building's name is copied into the floor, which can then be shown without another
    // lookup.
    const floor = { ...fields, floorId, buildName: building.buildName };
    // A missing or empty file leaves the floor without a plan, and no picture is stored.
    const floorAreaImg = file?.size ? `${floorId}.jpg` : undefined;
    // The picture is kept under its full path, the floor keeps just the file name; both must be
    // built from the same id.
    if (file?.size) world.pictures.set(`/image/floorImage/${floorAreaImg}`, file);
    world.floors.push({ ...floor, floorAreaImg });
    return { ...floor, floorAreaImg };
  },

  locations: ({ unitId, locationName, ...page }, { world }) =>
    pageOf(
      world.locations.filter(
        each => each.unitId === unitId && each.locationName.includes(locationName),
      ),
      page,
    ),

  location({ locationId }, { world }) {
    const location = world.locations.find(each => each.locationId === locationId);
    if (!location) throw new Refusal('商铺/住宅不存在');
    return location;
  },

  // Who created the location is taken out and not stored with it.
  addLocation({ createUserId, createUserName, ...fields }, { world }) {
    unitOf(world, fields.unitId);
    world.lastId += 1;
    const location = { ...fields, locationId: `${fields.unitId}-L${world.lastId}` };
    world.locations.push(location);
    return location;
  },

  controlRooms: ({ unitId }, { world }) => controlRoomsOf(unitOf(world, unitId)),
} satisfies Partial<Handlers>;

function unitOf({ units }: World, unitId: string) {
  const unit = units.find(({ value }) => value === unitId);
  if (!unit) throw new Refusal('业主单位不存在');
  return unit;
}

/**
 * Equal in all the named fields. For a building these are unit and name, so two units may each
 * have a building of the same name.
 */
const isSame = <Row extends object>(a: Row, b: Partial<Row>, ...names: (keyof Row)[]) =>
  names.every(name => a[name] === b[name]);
