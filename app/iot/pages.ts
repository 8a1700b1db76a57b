import type { Room } from '../common/pages.ts';

/** The title bar over the photo viewer, and the form frames that it serves. */
const titleBar = (page: string, ...forms: string[]) => ({
  page,
  component: 'PhotoTitleBar',
  props: { forms },
});

/** The list of records shows what an editor may have changed. */
const toRecordList = {
  run: {
    window: 'eqmInstallRecord',
    frame: 'eqmInstallRecordIn12hFrm',
    function: 'updateReload',
  },
};

export const iot: Room = {
  windows: [
    { page: 'iotInstall/iotIndexWin', title: '物联网设备登记' },
    {
      page: 'eqmInsMessWin',
      title: '录入设备安装信息',
      back: {
        run: { window: 'iotIndexWin', frame: 'iotIndexFrm', function: 'reload', argument: 1 },
      },
    },
    {
      page: 'eqmSmallInsMessWin',
      title: '录入设备安装信息222',
      back: { run: { window: 'home', frame: 'eqmInstallFrm', function: 'reload', argument: 1 } },
    },
    { page: 'eqm24HInsMessWin', title: '录入设备安装信息', back: toRecordList },
    { page: 'eqmSmallUpMessWin', title: '录入设备安装信息111', back: toRecordList },
    { page: 'eqmInstallSuccWin', title: '安装成功', back: 'none' },
    { page: 'eqmUpdateSuccWin', title: '修改成功', back: 'none' },
    { page: 'eqmYetInstallationWin', title: '设备已安装' },
  ],
  pages: [
    'eqmInstallFrm',
    'eqmInstallFrm1',
    'iotInstall/iotIndexFrm',
    'eqmInsMessFrm',
    'eqmSmallInsMessFrm',
    'eqm24HInsMessFrm',
    'eqmSmallUpMessFrm',
    {
      page: 'eqmInstallSuccFrm',
      component: 'ResultPage',
      props: {
        picture: 'success',
        lines: ['设备安装保存成功'],
        button: '返回继续安装',
        runs: 'succReload',
      },
    },
    {
      page: 'eqmUpdateSuccFrm',
      component: 'ResultPage',
      props: {
        picture: 'success',
        lines: ['设备信息修改成功'],
        button: '返回继续修改',
        runs: 'reload',
      },
    },
    {
      page: 'eqmYetInstallationFrm',
      component: 'ResultPage',
      props: { picture: 'notice', lines: ['该设备已被登记安装', '请确认是否输入有误'] },
    },
    titleBar('photoView_frame', 'eqmInsMessFrm', 'eqmSmallInsMessFrm'),
    titleBar('photoView_frame2', 'eqm24HInsMessFrm'),
    titleBar('photoView_frame3', 'eqmSmallUpMessFrm'),
    titleBar('photoView_frame4', 'eqmNewFloorFrm'),
  ],
};
