/*
 * Turns compact tables of text into the building, floor, location and control-room rows of a unit.
 * siteOf picks the unit's entry, and buildingsOf and floorsOf both walk it in the same key order,
 * so the building ids that each derives from positions agree. Shops and residences come from a
 * separate table, looked up by the unit's id. Each call builds new rows, which createWorld gathers
 * over all units.
 */
import type { Building, ControlRoom, Floor, FloorPlan, Location } from 'app/services';
import type { UnitRow } from './units.ts';

export interface BuildingRow extends Building {
  unitId: string;
}

/**
 * A floor without a size in the table has no drawing, corner or floorAreaImg. One with a size gets
 * either a corner or a plan picture, never both.
 */
export interface FloorRow extends Floor, FloorPlan {
  unitId: string;
  buildId: string;
  buildName: string;
  /** Size of the plan picture in pixels; on the indoor map, ten pixels are a metre. */
  drawing?: { width: number; height: number };
  /** Upper left corner on the indoor map. */
  corner?: { x: number; y: number };
}

export interface LocationRow extends Location {
  unitId: string;
}

/**
 * The buildings of each unit with their floors, each with its size where it has been drawn, and the name of its
 * plan where that isn't the floor's id.
 */
const sites: Record<string, Record<string, string[]>> = {
  1001: {
    A座: ['地下1层 6000x4000', '1层 800x600', '2层 1600x900', '3层 1200x3000', '屋顶机房层'],
    B座: ['1层 2400x1500', '2层 2400x1500'],
    门卫室: ['1层 640x480'],
  },
  1002: {
    '1号楼': ['地下1层 1400x900', '1层 1200x800', '2层 1200x800', '3层'],
    '2号楼': ['1层 900x600'],
  },
  1003: {
    门诊楼: ['1层 2000x1200', '2层 2000x1200', '3层 2000x1200', '4层 2000x1200'],
    住院部: ['1层 1800x900', '2层 1800x900', '3层 1800x900'],
  },
  1004: { 教学楼: ['1层 1600x700 3#楼'] },
  1005: { 厂房: ['1层 1600x1000', '2层 1600x1000'], 宿舍楼: ['1层 1000x400', '2层 1000x400'] },
  1006: {},
  1007: { '<i>A</i> "&" B': ['1层 800x600', '2层 800x600'] },
  2001: { 主楼: ['1层 2000x1200', '2层 2000x1200', '3层 2000x1200'] },
  2002: { 展厅: ['1层 3000x1500'] },
};

const usualSite = { 主楼: ['1层 1600x900', '2层 1600x900', '3层 1600x900'] };

/**
 * A set unitFlag means no buildings at all. The empty entry of 1006 stays empty too, because ??
 * turns to usualSite only where there is no entry, as for 1004's neighbour 1200.
 */
const siteOf = (unit: UnitRow) => (unit.unitFlag ? {} : (sites[unit.value] ?? usualSite));

/**
 * Ids count from 1 in table order, so the second building of 1003 is 1003-2. Inserting a building
 * before others renumbers them, while seed relies on the id 1003-1-2 and on the ending -1.
 */
export const buildingsOf = (unit: UnitRow): BuildingRow[] =>
  Object.keys(siteOf(unit)).map((buildName, index) => ({
    buildId: `${unit.value}-${index + 1}`,
    buildName,
    unitId: unit.value,
  }));

export const floorsOf = (unit: UnitRow): FloorRow[] =>
  Object.entries(siteOf(unit)).flatMap(([buildName, floors], building) =>
    floors.map((text, index): FloorRow => {
      // Spaces separate the parts, so no part may contain one: "1层 1600x700 3#楼" gives the floor
      // name, the size and the plan name 3#楼.
      const [floorName = '', size, planName] = text.split(' ');
      const [width = 0, height = 0] = (size ?? '').split('x').map(Number);
      const buildId = `${unit.value}-${building + 1}`;
      const floorId = `${buildId}-${index + 1}`;
      // Spreading an undefined size adds nothing, so an undrawn floor still gets its row. On the
      // indoor map, the second building of 1002 has its corner at x = 13,055,200 + 2,000 + 250 =
      // 13,057,450.
      return {
        floorId,
        floorName,
        unitId: unit.value,
        buildId,
        buildName,
        ...(size && { drawing: { width, height } }),
        ...(size &&
          (unit.mapType ? { corner: corner(unit, building) } : plan(planName ?? floorId))),
      };
    }),
  );

/**
 * The name becomes part of the picture's path, so two floors with the same name would share one
 * entry in the world's pictures.
 */
const plan = (name: string) => ({ floorAreaImg: `${name}.jpg` });

/** Buildings of a unit stand side by side, units a kilometre apart. */
const corner = (unit: UnitRow, building: number) => ({
  x: 13_055_200 + (Number(unit.value) % 10) * 1000 + building * 250,
  y: 3_710_450,
});

/** Shops and residences: kind, name, address, householder, phone. */
const locations: Record<string, [number, string, string, string, string][]> = {
  1101: [
    [2, '阿福烟酒店', '天鹅湖路12号', '王德福', '13855100001'],
    [2, '好再来面馆', '天鹅湖路14号', '李素芬', '13855100002'],
    [2, '明亮眼镜店', '天鹅湖路16号', '周明亮', '055162661234'],
    [3, '302室', '天鹅湖花园5幢3单元', '陈建国', '13855100004'],
    [1, '501室', '天鹅湖花园5幢3单元', '孙秀英', '13855100005'],
  ],
  1102: [[1, '2幢101室', '杏花里小区2幢1单元', '吴桂兰', '13855100011']],
  2003: [
    [2, '老街铜锣烧', '鸠江老街3号', '郑小满', '13955300001'],
    [2, '裕丰杂货', '鸠江老街5号', '钱裕丰', '13955300002'],
  ],
};

export const locationsOf = ({ value: unitId }: UnitRow): LocationRow[] =>
  (locations[unitId] ?? []).map(
    ([projectType, locationName, locationAddress, userName, phone], index) => ({
      locationId: `${unitId}-L${index + 1}`,
      projectType,
      locationName,
      locationAddress,
      userName,
      phone,
      unitId,
    }),
  );

/**
 * At most the first two buildings get a room, and a unit without buildings gets an empty list.
 */
export const controlRoomsOf = (unit: UnitRow): (ControlRoom & { unitId: string })[] =>
  buildingsOf(unit)
    .slice(0, 2)
    .map(({ buildId, buildName }) => ({
      id: `${buildId}-C`,
      firecontrolroomName: `${buildName}消控室`,
      firecontrolroomAddress: `${buildName}1层`,
      unitId: unit.value,
    }));
