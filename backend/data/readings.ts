import type { Device } from './devices.ts';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
/** The services keep what devices sent for 30 days. */
const KEPT = 30 * 24 * HOUR;

/** What devices report, each with the time that passes between two of its kind, and what it may say. */
const kinds = {
  fire: { every: 200 * HOUR, says: ['烟雾浓度超过报警值', '温度超过报警值', '手动报警按钮被按下'] },
  warning: { every: 90 * HOUR, says: ['烟雾浓度接近报警值', '水压偏低', '线缆温度偏高'] },
  fault: { every: 60 * HOUR, says: ['传感器故障', '通讯模块故障', '电池电量低'] },
  unusual: { every: 12 * HOUR, says: ['信号弱', '数据上报延迟', '供电电压异常'] },
  // By turns: a device that is off line comes back before it can go off line again.
  online: { every: 8 * HOUR, says: ['离线', '在线'] },
  action: { every: 6 * HOUR, says: ['复位', '主电恢复', '备电投入', '消音', '自检'] },
  packet: { every: 30 * MINUTE, says: ['心跳'] },
} satisfies Record<string, { every: number; says: string[] }>;

export type ReportKind = keyof typeof kinds;

/** All that reports depend on, so that devices which aren't installed yet have them as well. */
export type Heard = Pick<Device, 'deviceId' | 'deviceTypeId'>;

export interface Report {
  /** Milliseconds. */
  time: number;
  text: string;
  /** When the next one of its kind came. */
  until?: number;
}

/**
 * What a device has reported, the newest first. It follows from the device's id and the time alone:
 * asked again, it is the same, with what came since.
 */
export function reportsOf({ deviceId }: Heard, kind: ReportKind, now = Date.now()): Report[] {
  const { every, says } = kinds[kind];
  const reports: Report[] = [];
  for (let number = Math.floor(now / every); number * every > now - KEPT; number--) {
    const time = number * every + chance(`${deviceId}${kind}${number}`) * every;
    if (time <= now) {
      reports.push({ time, text: says[number % says.length]!, until: reports.at(-1)?.time });
    }
  }
  return reports;
}

/** 1 online, 2 offline, 3 fault, 4 fire. */
export function stateOf(device: Heard, now = Date.now()) {
  const last = (kind: ReportKind) => reportsOf(device, kind, now)[0];
  if (last('online')?.text === '离线') return 2;
  if (now - (last('fire')?.time ?? 0) < 12 * HOUR) return 4;
  return now - (last('fault')?.time ?? 0) < 6 * HOUR ? 3 : 1;
}

/** What a device measured at some time, by the names that its messages give. */
export function readingOf({ deviceId, deviceTypeId }: Heard, time: number) {
  const between = (low: number, high: number, what: string) =>
    (low + chance(`${deviceId}${what}${time}`) * (high - low)).toFixed(1);
  const own = measured[deviceTypeId];
  return {
    信号强度: `-${between(60, 110, 'signal')}dBm`,
    电池电量: `${between(20, 100, 'battery')}%`,
    ...(own && { [own[0]]: between(own[1], own[2], own[0]) + own[3] }),
  };
}

const measured: Record<string, [name: string, low: number, high: number, unit: string]> = {
  19010000: ['水压', 0.1, 0.6, 'MPa'],
  19020000: ['水压', 0.1, 0.6, 'MPa'],
  19030000: ['水压', 0.1, 0.6, 'MPa'],
  19050000: ['剩余电流', 20, 400, 'mA'],
  19150000: ['水位', 1, 4, 'm'],
  19210000: ['烟雾浓度', 0, 2, '%'],
  19220000: ['温度', 10, 35, '℃'],
};

/** Always the same number from 0 to 1 for a text. */
function chance(text: string) {
  let hash = 2_166_136_261;
  for (const sign of text) hash = Math.imul(hash ^ sign.charCodeAt(0), 16_777_619);
  hash = Math.imul(hash ^ (hash >>> 15), 2_246_822_507);
  return ((hash ^ (hash >>> 13)) >>> 0) / 2 ** 32;
}
