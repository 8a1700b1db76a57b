/*
 * Declares the video registration pages as plain data: the windows with titles and back behaviour,
 * and the frame pages with the component each one shows, given by name or with fixed props. Each
 * window ending in Win has a page of the same stem ending in Frm. `as const satisfies Room` checks
 * the shape yet keeps the literal strings as types.
 */
import { type Room, sends } from '../common/pages.ts';

export const video = {
  windows: [
    { page: 'videoInstall/indexWin', title: '视频设备登记' },
    { page: 'videoInstall/videoDeviceRegistrationWin', title: '视频设备登记' },
    { page: 'videoInstall/saveSuccessWin', title: '登记成功', back: 'none' },
    {
      page: 'videoInstall/aerialViewWin',
      title: '地图标点',
      bounces: false,
      // A swipe moves the map.
      swipeBack: false,
      defaults: { updateViewFlag: false, isModel: false },
    },
    {
      page: 'videoInstall/videoInstallRecordWin',
      title: '操作记录',
      back: sends('auditFailedCount'),
    },
  ],
  pages: {
    'videoInstall/indexFrm': 'VideoEntry',
    'videoInstall/videoDeviceRegistrationFrm': 'VideoForm',
    'videoInstall/saveSuccessFrm': {
      component: 'common/ResultPage',
      props: {
        picture: 'success',
        lines: ['设备登记保存成功'],
        button: '返回继续登记',
        runs: 'successReload',
      },
    },
    'videoInstall/aerialViewFrm': 'AerialView',
    'videoInstall/videoInstallRecordFrm': 'VideoRecords',
  },
} as const satisfies Room;
