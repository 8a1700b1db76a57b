/*
 * Lists the windows in which forms search for a record or create one. Each window page ending in
 * `Win` has a frame page of the same stem ending in `Frm`, which names its component.
 */
import type { Room } from '../common/pages.ts';

/**
 * No window sets `back` here; a choice reaches its form through `answer`, as in `takeLocation`.
 */
export const pickers = {
  windows: [
    { page: 'eqmSysSearchWin', title: '搜索' },
    { page: 'eqmUnitSearchWin', title: '搜索' },
    { page: 'hostEqmSearchWin', title: '搜索' },
    { page: 'hostEqmNewBrandAndModelWin', title: '新建' },
    { page: 'hostSmallEqmSearchWin', title: '搜索' },
    { page: 'hostSmallEqmLocationWin', title: '创建商铺/住宅' },
    { page: 'eqmNewBuildWin', title: '新建' },
    { page: 'eqmNewFloorWin', title: '新建' },
  ],
  pages: {
    eqmSysSearchFrm: 'SearchPicker',
    eqmUnitSearchFrm: 'UnitPicker',
    hostEqmSearchFrm: 'BrandModelPicker',
    hostEqmNewBrandAndModelFrm: 'NewBrandOrModel',
    hostSmallEqmSearchFrm: 'LocationPicker',
    hostSmallEqmLocationFrm: 'NewLocation',
    eqmNewBuildFrm: 'NewBuilding',
    eqmNewFloorFrm: 'NewFloor',
  },
} as const satisfies Room;
