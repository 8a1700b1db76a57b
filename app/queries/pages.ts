/*
 * Lists the windows for looking up devices and their records, and the component behind each frame.
 * Seven frames share `ReportList` and differ only in the name that `reports` passes on, a key of
 * `reportLists`, where the endpoint, the search fields and the lines of each kind stand. That
 * table is imported as a type, so nothing of it loads from here.
 */
import type { Room } from '../common/pages.ts';
import type { reportLists } from './reportLists.ts';

/** What a device has reported, as the window of this name lists it. */
const reports = (name: keyof typeof reportLists) => ({ component: 'ReportList', props: { name } });

/**
 * A report frame takes the name of its window, not its own: `fastEqmFireFrm` passes
 * `fastEqmFireWin`. A name that isn't a key of the table fails the type check.
 */
export const queries = {
  windows: [
    { page: 'fastEqmSelectWin', title: '选择设备' },
    { page: 'fastEqmMessageWin', title: '设备详情', back: { to: { param: 'name' } } },
    { page: 'fastEqmFireWin', title: '火警记录' },
    { page: 'fastEqmPredictWin', title: '预警记录' },
    { page: 'fastEqmFaultWin', title: '故障记录' },
    { page: 'fastEqmAbnormalWin', title: '异常记录' },
    { page: 'fastEqmOnlineWin', title: '离在线记录' },
    { page: 'fastEqmActionWin', title: '动作信号记录' },
    { page: 'fastEqmMesWin', title: '设备报文记录' },
    { page: 'qrviewWin', title: { param: 'unitName' } },
    { page: 'dataSummaryWin', title: { param: 'unitName' } },
    { page: 'qrEqmMessageWin', title: '设备信息' },
    { page: 'publicSearchWin', title: { param: 'unitName' } },
    { page: 'alarmRecordWin', title: '3小时报警记录' },
  ],
  pages: {
    fastSelectFrm: 'QuickQuery',
    fastEqmSelectFrm: 'DeviceChoice',
    fastEqmMessageFrm: 'FoundDevice',
    fastEqmFireFrm: reports('fastEqmFireWin'),
    fastEqmPredictFrm: reports('fastEqmPredictWin'),
    fastEqmFaultFrm: reports('fastEqmFaultWin'),
    fastEqmAbnormalFrm: reports('fastEqmAbnormalWin'),
    fastEqmOnlineFrm: reports('fastEqmOnlineWin'),
    fastEqmActionFrm: reports('fastEqmActionWin'),
    fastEqmMesFrm: reports('fastEqmMesWin'),
    qrviewFrm: 'ReverifyMenu',
    dataSummaryFrm: 'DataSummary',
    qrEqmMessageFrm: 'MarketDevice',
    publicSearchFrm: 'HeartbeatRequest',
    alarmRecordFrm: 'EmptyPage',
  },
} as const satisfies Room;
