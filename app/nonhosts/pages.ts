/*
 * Lists the pages for registering and correcting devices without a host. Leaving the window of an
 * installed device runs `reload` in the record list, while the success window has `back: 'none'`.
 */
import { type Room, runs } from '../common/pages.ts';

export const nonhosts = {
  windows: [
    { page: 'nonHostInstall/nonHostIndexWin', title: '非主机设备登记' },
    { page: 'hostEqmInsMessWin', title: '非主机设备登记' },
    { page: 'hostEqmInstallSuccWin', title: '登记成功', back: 'none' },
    {
      page: 'hostEqmMessWin',
      title: '已安装设备信息',
      back: runs('eqmInstallRecord', 'eqmInstallRecordIn12hFrm', 'reload'),
    },
  ],
  pages: {
    'nonHostInstall/nonHostIndexFrm': 'ChooseUnit',
    hostEqmInsMessFrm: 'RegisterDevices',
    hostEqmInstallSuccFrm: 'WhatFollows',
    hostEqmMessFrm: 'CorrectDevice',
  },
} as const satisfies Room;
