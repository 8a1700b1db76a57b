import { type DeviceState, deviceStates } from '../common/deviceStates.ts';
import { readResolve } from '../common/helpers/resolve.ts';
import type { ReportsRequest } from '../contracts/index.ts';
import { type DeviceReport, endpoints } from '../services/index.ts';

/** Reports of one kind. */
export interface ReportList {
  /** What the page of a device calls them. */
  link: string;
  /** Devices of some types never send any. */
  notOfAll?: boolean;
  endpoint: typeof endpoints.fireReports;
  /** What the service finds the device by. */
  by: readonly (keyof ReportsRequest)[];
  /** Asked for where the device has no unit. */
  noUnit?: string;
  /** There are no more to see than so many of the latest. */
  latest?: number;
  lines(report: DeviceReport): [label: string, value: unknown][];
  /** What it says of the device's state, as a label beside the lines. */
  state?(report: DeviceReport): DeviceState | undefined;
}

const device = ['controlHost', 'sourceId', 'unitId', 'deviceId'] as const;

const called =
  (name: string): ReportList['lines'] =>
  ({ createTime, description }) => [
    [`${name}时间`, createTime],
    [`${name}描述`, description],
  ];

/** The state of which a report tells with its whole text. */
const stateIn = ({ description }: DeviceReport) =>
  [...deviceStates.values()].find(({ label }) => label === description);

/** By the window that shows them. */
export const reportLists = {
  fastEqmFireWin: {
    link: '火警记录',
    endpoint: endpoints.fireReports,
    by: device,
    lines: called('火警'),
  },
  fastEqmPredictWin: {
    link: '预警记录',
    notOfAll: true,
    endpoint: endpoints.warningReports,
    by: device,
    lines: called('预警'),
  },
  fastEqmFaultWin: {
    link: '故障记录',
    endpoint: endpoints.faultReports,
    by: device,
    lines: called('故障'),
  },
  fastEqmAbnormalWin: {
    link: '异常记录',
    endpoint: endpoints.unusualReports,
    by: ['deviceId', 'unitId', 'sourceId', 'controlHost'],
    lines: called('异常'),
  },
  fastEqmOnlineWin: {
    link: '离在线记录',
    endpoint: endpoints.onlineReports,
    by: ['deviceId', 'unitId'],
    lines(report) {
      const { createTime, description } = report;
      return [['', createTime], ...(stateIn(report) ? [] : [['', description] as ['', unknown]])];
    },
    state: stateIn,
  },
  fastEqmActionWin: {
    link: '动作信号(含复位、主备电等)',
    notOfAll: true,
    endpoint: endpoints.actionReports,
    by: ['unitId', 'deviceId', 'controlHost', 'sourceId'],
    noUnit: '0',
    lines: called('动作'),
  },
  fastEqmMesWin: {
    link: '报文记录(最近20条)',
    endpoint: endpoints.packets,
    by: ['controlHost', 'sourceId'],
    latest: 20,
    lines({ createTime, description, resolve }) {
      const says = new Map(readResolve(resolve));
      return [
        ['原始报文', description],
        ['报文状态', says.get('报文状态')],
        ['报文含义', says.get('报文含义')],
        ['报文发生时间', createTime],
      ];
    },
  },
} satisfies Record<string, ReportList>;
