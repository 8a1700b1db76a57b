/*
 * Lists the units from which createWorld derives buildings, floors and locations. The helper fills
 * in defaults, and small shared objects spread into its last argument override them.
 */
import type { Unit } from 'app/services';
import { hefei, wuhu } from './accounts.ts';

export interface UnitRow extends Unit {
  /** 0 plan pictures, 1 indoor map. */
  mapType: 0 | 1;
  /** The indoor-map service's code for the unit. */
  adminCode: string;
  hasAerialView?: boolean;
}

const unit = (value: string, label: string, more: Partial<UnitRow> = {}): UnitRow => ({
  label,
  value,
  subCenterCode: hefei.orgCode,
  unitFlag: 0,
  enterpriseUnitServiceModel: 1,
  mapType: 0,
  adminCode: '0551',
  ...more,
});

const hosted = { enterpriseUnitServiceModel: 3 };
/**
 * Without "as const" the 1 would widen to number, which mapType: 0 | 1 doesn't accept.
 */
const indoorMap = { mapType: 1 } as const;
const small = { unitFlag: 1 };
const inWuhu = { subCenterCode: wuhu.orgCode, adminCode: '340202' };

/**
 * Ids are texts of four digits because seed compares them as text: 1001 to 1007 sort before
 * '1100'. The nested lists give 20 units, 1200 to 1234, with the district as third digit and the
 * kind as fourth.
 */
export const units: UnitRow[] = [
  unit('1001', '望江商务大厦', { ...hosted, hasAerialView: true }),
  unit('1002', '滨湖国际广场', { ...hosted, ...indoorMap }),
  unit('1003', '庐州第一医院', { enterpriseUnitServiceModel: '3', hasAerialView: true }),
  unit('1004', '翠微路小学'),
  unit('1005', '包河电子产业园', { ...indoorMap, adminCode: '340111' }),
  unit('1006', '三孝口仓储中心'),
  unit('1007', '城南建材市场<A&B>区'),
  unit('1101', '天鹅湖社区沿街商铺', small),
  unit('1102', '杏花里小区', small),
  unit('1103', '长江路餐饮街', small),
  ...['蜀山', '瑶海', '庐阳', '新站'].flatMap((district, row) =>
    ['百货商场', '客运站', '养老院', '文化馆', '商务酒店'].map((kind, column) =>
      unit(`12${row}${column}`, district + kind),
    ),
  ),
  unit('2001', '镜湖购物中心', { ...inWuhu, ...hosted }),
  unit('2002', '弋江会展中心', { ...inWuhu, ...indoorMap }),
  unit('2003', '鸠江区老街商户', { ...inWuhu, ...small }),
];
