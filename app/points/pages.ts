import type { Room } from '../common/pages.ts';

export const points: Room = {
  windows: [
    {
      page: 'eqmGisPointWin',
      title: '地图标点',
      bounces: false,
      defaults: { updateViewFlag: false, isModel: false },
    },
    { page: 'monitorSelect/monitorSelectWin', title: '选择监测对象' },
    { page: 'monitorSelectWin', title: '选择监测对象' },
    {
      page: 'addNewMonitorWin',
      title: '新建',
      back: { run: { window: 'home', frame: 'eqmInstallFrm', function: 'reload', argument: 2 } },
    },
  ],
  pages: [
    'eqmGisPointFrm',
    'monitorSelect/monitorSelectFrm',
    { page: 'monitorSelectFrm', component: 'monitorSelectFrm', props: { older: true } },
    'addNewMonitorFrm',
  ],
};
