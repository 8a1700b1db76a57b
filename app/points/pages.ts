/*
 * Describes as plain data the windows for marking a point or picking a monitored object, and the
 * component behind each frame. Both picker frames lead to `MonitoredObjectPicker`; the one without
 * a folder in its name adds `older`.
 */
import { type Room, runs } from '../common/pages.ts';

/**
 * `as const` keeps names as literal types; `satisfies` checks the shape without widening them.
 */
export const points = {
  windows: [
    {
      page: 'eqmGisPointWin',
      title: '地图标点',
      bounces: false,
      // A swipe moves the map.
      swipeBack: false,
      defaults: { updateViewFlag: false, isModel: false },
    },
    {
      page: 'eqmMarkPointWin',
      title: '图纸标点',
      bounces: false,
      swipeBack: false,
      defaults: { updateViewFlag: false },
    },
    { page: 'monitorSelect/monitorSelectWin', title: '选择监测对象' },
    { page: 'monitorSelectWin', title: '选择监测对象' },
    {
      page: 'addNewMonitorWin',
      title: '新建',
      back: runs('home', 'eqmInstallFrm', 'reload', 2),
    },
  ],
  pages: {
    eqmGisPointFrm: 'MarkPoint',
    eqmMarkPointFrm: 'MarkPlanPoint',
    'monitorSelect/monitorSelectFrm': 'MonitoredObjectPicker',
    monitorSelectFrm: { component: 'MonitoredObjectPicker', props: { older: true } },
    addNewMonitorFrm: 'NewMonitoredObject',
  },
} as const satisfies Room;
