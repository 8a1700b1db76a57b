/*
 * Turns what a device has reported into the rows of various pages. `find` gets the device from an
 * id or code, `reportsOf` supplies its reports, and `pageOf` cuts them before they are formatted.
 * `reported` makes a handler from a kind and a row format, and `listed` builds on it for pages
 * that expect `rows`.
 */
import {
  type Heard,
  type Report,
  type ReportKind,
  readingOf,
  reportsOf,
  stateOf,
} from '../data/readings.ts';
import { timeAt } from '../data/time.ts';
import type { World } from '../data/world.ts';
import { Refusal } from '../envelope.ts';
import { type AskedPage, pageOf } from './page.ts';
import type { Handlers, ServiceContext } from './types.ts';

/**
 * `listed` and `reported` are called while this object is being built. That works because function
 * declarations are hoisted; as constants further down they would not be ready yet.
 */
export const readings = {
  fireReports: listed('fire'),
  warningReports: listed('warning'),
  faultReports: listed('fault'),
  unusualReports: listed('unusual'),
  onlineReports: listed('online'),
  actionReports: listed('action'),
  packets: listed('packet'),

  heartbeat(asked, { world }) {
    const device = find(world, asked);
    if (!device) throw new Refusal('设备不存在');
    // One time serves both the reading and `createTime`, so they belong together. The `!` relies
    // on there being at least one packet.
    const { time } = reportsOf(device, 'packet')[0]!;
    const resolve = JSON.stringify(readingOf(device, time));
    return { state: String(stateOf(device)), createTime: timeAt(time), resolve };
  },

  // Unlike `heartbeat`, an unknown device is no refusal here but an undefined answer.
  lastMessage({ controlHost }, { world }) {
    const device = find(world, { controlHost });
    if (!device) return undefined;
    const { time } = reportsOf(device, 'packet')[0]!;
    return { createTime: timeAt(time), resolve: JSON.stringify(readingOf(device, time)) };
  },

  onlineLog: reported('online', ({ time, text, until = Date.now() }) =>
    text === '在线'
      ? { online_state: '1', state_time: timeAt(time) }
      : {
          online_state: '0',
          state_time: timeAt(time),
          offline_time: `离线${Math.round((until - time) / 60_000)}分钟`,
        },
  ),

  abnormalLog: reported('unusual', ({ time, text }) => ({
    create_time: timeAt(time),
    fault_describe: text,
  })),
} satisfies Partial<Handlers>;

type Asked = { deviceId?: string; controlHost?: string };

/** By its id, or by its code, with which a device is heard before it is installed. */
function find(world: World, { deviceId, controlHost }: Asked): Heard | undefined {
  // A given id settles it: if it is unknown, the code isn't tried.
  if (deviceId) return world.devices.find(each => each.deviceId === deviceId);
  // The first test keeps a request without a code from matching a device that has none.
  const installed = world.devices.find(each => controlHost && each.controlHost === controlHost);
  if (installed) return installed;
  const waiting = world.iotDevices.find(each => each.only_code === controlHost);
  const product = world.products.find(({ sourceId }) => sourceId === waiting?.from_cmpany);
  // Before installation the code serves as the id, and the type comes from the first product of
  // the same source.
  return product && { deviceId: controlHost!, deviceTypeId: product.deviceTypeId };
}

/** Answers any list of what a device has reported, each row in the form that its page expects. */
function reported<Row>(kind: ReportKind, row: (report: Report, device: Heard) => Row) {
  return (asked: Asked & AskedPage, { world }: ServiceContext) => {
    const device = find(world, asked);
    // An unknown device has no reports, so `row` is never called for it, which is why `device!`
    // holds below.
    const reports = device ? reportsOf(device, kind) : [];
    return pageOf(reports, asked).records.map(report => row(report, device!));
  };
}

function listed(kind: ReportKind) {
  // For packets, `decoded` is spread last, so its hex text replaces the report's own as the
  // description.
  const rowsOf = reported(kind, ({ time, text }, device) => ({
    createTime: timeAt(time),
    description: text,
    ...(kind === 'packet' && decoded(device, time)),
  }));
  return (asked: Asked & AskedPage, context: ServiceContext) => ({ rows: rowsOf(asked, context) });
}

/** A packet as it came, and what it says. */
function decoded(device: Heard, time: number) {
  // The packet is made from the reading: its JSON as hex, cut to 64 digits and thus 32 bytes. The
  // meaning joins each name with its value, so { a: 5, b: 7 } reads "a5，b7".
  const reading = readingOf(device, time);
  const meaning = Object.entries(reading).map(([name, value]) => `${name}${value}`);
  return {
    description: Buffer.from(JSON.stringify(reading)).toString('hex').slice(0, 64),
    resolve: JSON.stringify({ 报文状态: '正常', 报文含义: meaning.join('，') }),
  };
}
