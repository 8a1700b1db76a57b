import type { Room } from '../common/pages.ts';

export const pickers: Room = {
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
  pages: [
    'eqmSysSearchFrm',
    'eqmUnitSearchFrm',
    'hostEqmSearchFrm',
    'hostEqmNewBrandAndModelFrm',
    'hostSmallEqmSearchFrm',
    'hostSmallEqmLocationFrm',
    'eqmNewBuildFrm',
    'eqmNewFloorFrm',
  ],
};
