/*
 * Lists the pages for registering and correcting networked devices. Success windows have `back:
 * 'none'`, so their way on is the button, whose `runs` names a function of the caller: `update` in
 * the editor passes a caller that takes `reload`, which is what the correction's success page
 * runs. The photo title bars differ just in the forms they serve; the last one serves a frame from
 * the pickers' table.
 */
import { type ComponentPage, type Room, runs } from '../common/pages.ts';
import type { Frames } from '../contracts/index.ts';

/** The title bar over the photo viewer, and the form frames that it serves. */
const titleBar = (...forms: (keyof Frames)[]): ComponentPage => ({
  component: 'PhotoTitleBar',
  props: { forms },
});

/** The list of records shows what an editor may have changed. */
const toRecordList = runs('eqmInstallRecord', 'eqmInstallRecordIn12hFrm', 'updateReload');

/**
 * Keys and paths here are also types: `titleBar: 'photoView_frame'` in `useRegistration` compiles
 * only while that key exists. Windows open under the last part of their path, so
 * 'iotInstall/iotIndexWin' is addressed as 'iotIndexWin'.
 */
export const iot = {
  windows: [
    { page: 'iotInstall/iotIndexWin', title: '物联网设备登记' },
    {
      page: 'eqmInsMessWin',
      title: '录入设备安装信息',
      back: runs('iotIndexWin', 'iotIndexFrm', 'reload', 1),
    },
    {
      page: 'eqmSmallInsMessWin',
      title: '录入设备安装信息222',
      back: runs('home', 'eqmInstallFrm', 'reload', 1),
    },
    { page: 'eqm24HInsMessWin', title: '录入设备安装信息', back: toRecordList },
    { page: 'eqmSmallUpMessWin', title: '录入设备安装信息111', back: toRecordList },
    { page: 'eqmInstallSuccWin', title: '安装成功', back: 'none' },
    { page: 'eqmUpdateSuccWin', title: '修改成功', back: 'none' },
    { page: 'eqmYetInstallationWin', title: '设备已安装' },
  ],
  pages: {
    eqmInstallFrm: 'InstallHub',
    eqmInstallFrm1: 'OlderInstallHub',
    'iotInstall/iotIndexFrm': 'FindDevice',
    eqmInsMessFrm: 'RegisterDevice',
    eqmSmallInsMessFrm: 'RegisterAtSmallPlace',
    eqm24HInsMessFrm: 'CorrectDevice',
    eqmSmallUpMessFrm: 'CorrectAtSmallPlace',
    eqmInstallSuccFrm: {
      component: 'common/ResultPage',
      props: {
        picture: 'success',
        lines: ['设备安装保存成功'],
        button: '返回继续安装',
        runs: 'succReload',
      },
    },
    eqmUpdateSuccFrm: {
      component: 'common/ResultPage',
      props: {
        picture: 'success',
        lines: ['设备信息修改成功'],
        button: '返回继续修改',
        runs: 'reload',
      },
    },
    eqmYetInstallationFrm: {
      component: 'common/ResultPage',
      props: { picture: 'notice', lines: ['该设备已被登记安装', '请确认是否输入有误'] },
    },
    photoView_frame: titleBar('eqmInsMessFrm', 'eqmSmallInsMessFrm'),
    photoView_frame2: titleBar('eqm24HInsMessFrm'),
    photoView_frame3: titleBar('eqmSmallUpMessFrm'),
    photoView_frame4: titleBar('eqmNewFloorFrm'),
  },
} as const satisfies Room;
