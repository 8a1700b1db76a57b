/*
 * Lists the pages for registering devices on control hosts. `windows` gives window pages a title
 * and, for some, what runs on the way back; `pages` maps frame pages to components. app/pages.ts
 * joins it with the other tables.
 */
import { type Room, runs, runsInOpener } from '../common/pages.ts';

/**
 * `as const` keeps the paths as literal types, from which `PagePath` and `WindowName` are derived.
 */
export const hosts = {
  windows: [
    { page: 'hostInstall/hostIndexWin', title: '主机设备登记' },
    { page: 'eqmVerifyPointWin', title: '选择楼层' },
    {
      page: 'eqmVerifyFloorWin',
      title: [{ param: 'buildName' }, { param: 'floorName' }],
      back: runs('eqmVerifyPointWin', 'eqmVerifyPointFrm', 'getBuildNum'),
    },
    { page: 'eqmUpdateVerifyWin', title: '编辑设备信息', back: runsInOpener('updateReload') },
    {
      page: 'eqmAddVerifyWin',
      title: '编辑设备信息',
      back: runs('eqmVerifyFloorWin', 'eqmVerifyFloorFrm', 'updateReload'),
      defaults: { flag: false },
    },
    { page: 'selectHost/selectHostWin', title: '选择主机' },
  ],
  pages: {
    'hostInstall/hostIndexFrm': 'HostEntry',
    eqmVerifyPointFrm: 'ChooseFloor',
    eqmVerifyFloorFrm: 'FloorDevices',
    eqmUpdateVerifyFrm: 'CheckDevice',
    eqmAddVerifyFrm: 'AddDevice',
    'selectHost/selectHostFrm': 'HostPicker',
  },
} as const satisfies Room;
