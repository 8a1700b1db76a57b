import type { Room } from '../common/pages.ts';

export const alarms = {
  windows: [{ page: 'alarmRecord/updataAlarmEqmWin', title: '编辑设备信息' }],
  pages: {
    alarmRecord: 'AlarmRecords',
    'alarmRecord/unfinished_frm': 'OpenAlarms',
    'alarmRecord/finished_frm': { component: 'AlarmList', props: { dealFlag: 1 } },
    'alarmRecord/updataAlarmEqmFrm': 'CorrectDevice',
  },
} as const satisfies Room;
