/*
 * Names the alarm windows with their titles and the component behind each inner page; the build
 * makes an HTML file for each entry.
 */
import type { Room } from '../common/pages.ts';

/**
 * A window needs its frame page in a page table too, or the build throws.
 */
export const alarms = {
  windows: [
    { page: 'alarmRecord/updataAlarmEqmWin', title: '编辑设备信息' },
    { page: 'installaDayWin', title: '24小时安装记录' },
    { page: 'eqmFreeDetailsWin', title: '设备信息' },
    { page: 'eqmEditInstallaWin', title: '编辑安装信息' },
  ],
  pages: {
    alarmRecord: 'AlarmRecords',
    'alarmRecord/unfinished_frm': 'OpenAlarms',
    'alarmRecord/finished_frm': { component: 'AlarmList', props: { dealFlag: 1 } },
    'alarmRecord/updataAlarmEqmFrm': 'CorrectDevice',
    installaDayFrm: 'RecentInstalls',
    eqmFreeDetailsFrm: 'StockRecord',
    eqmEditInstallaFrm: 'EditInstallation',
  },
} as const satisfies Room;
