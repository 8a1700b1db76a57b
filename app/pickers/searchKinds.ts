/*
 * Tells, for each kind of search, how its rows are fetched, which field a row shows and which
 * function of the caller takes the chosen record. `kinds` is looked up by kind, and the entry's
 * `ask` gets the keyword, the caller's request and the call options. Makers are filtered from a
 * list held in this module; the other kinds call the service on each search.
 */
import { type CallOptions, call, type Success } from '../common/call.ts';
import type { Feedback } from '../common/feedback.ts';
import type { Answers, Search, SearchKind, SearchRequest, TakerOf } from '../contracts/index.ts';
import { endpoints, type Maker } from '../services/index.ts';

/**
 * Unwraps an array, so a taker of `Item[]` has rows of type `Item`; other types stay as they are.
 */
type One<Value> = Value extends (infer Item)[] ? Item : Value;
/** What a kind's rows are: what its taker takes, or several of which it takes. */
type RowOf<Kind extends SearchKind> = One<Parameters<Answers[TakerOf<Kind>]>[0]>;

/**
 * The data is either a plain list or an object with the list in `records`; undefined stands for a
 * call that gave nothing.
 */
type Found<Row> = Pick<Success<Row[] | { records?: Row[] }>, 'data'> | undefined;

export type Row = Record<string, string | undefined>;

/** One kind of record that the search window lists. */
interface Listed<Asked, Found, Shown> {
  /** The field that a row shows. */
  shown: Shown;
  ask(keyword: string, request: Asked, options: CallOptions): Promise<Found>;
  /** What shows while the question runs, and when it fails. */
  feedback?: Partial<Feedback>;
  empty?: string;
}

export interface Kind extends Listed<SearchRequest, Found<Row>, string> {
  /** The caller's function that takes the record. */
  takenBy: keyof Answers;
}

/**
 * The parameters tie `shown` to a real field of the row and `ask` to the kind's own request. The
 * cast then drops that link, so a request must go to the entry of its own kind.
 */
const kind = <Name extends SearchKind>(
  takenBy: TakerOf<Name>,
  listed: Listed<Search<Name>, Found<RowOf<Name>>, keyof RowOf<Name> & string>,
) => ({ takenBy, ...listed }) as unknown as Kind;

/**
 * With one argument, both cases show the same text.
 */
const failing = (refused: string, noAnswer = refused) => ({ refused, noAnswer });

/** For short lists, which come without a loading toast. */
const quiet = { waiting: 'nothing' } as const;

let makers: Promise<Maker[] | undefined> | undefined;

/** Makers are asked for once, then searched on the phone; when they were lost, the next search asks again. */
async function askMakers(keyword: string) {
  // The promise is kept, not its result, so searches that overlap share one call. An answer
  // without data becomes an empty list, which counts as loaded and isn't asked for again.
  makers ??= call(endpoints.makers, {}).then(answer => answer && (answer.data ?? []));
  const all = await makers;
  if (!all) makers = undefined;
  // An empty keyword gives every maker, even one without a name; otherwise `factory` must contain
  // the keyword.
  return all && { data: all.filter(({ factory }) => !keyword || factory?.includes(keyword)) };
}

export const kinds: Record<SearchKind, Kind> = {
  factory: kind<'factory'>('factoryChangeRolad', { shown: 'factory', ask: askMakers }),
  eqmSys: kind<'eqmSys'>('systemChangeRolad', {
    shown: 'name',
    feedback: failing('查询设备所属系统发生错误'),
    ask: (deviceName, _, options) => call(endpoints.deviceSystems, { deviceName }, options),
  }),
  eqmType: kind<'eqmType'>('typeChangeRolad', {
    shown: 'name',
    feedback: failing('查询设备所属系统发生错误'),
    ask: (deviceName, { deviceTypePid }, options) =>
      call(endpoints.deviceTypes, { deviceTypePid, deviceName }, options),
  }),
  eqmDevType: kind<'eqmDevType'>('sourceIdDeviceChangeRolad', {
    shown: 'deviceTypeName',
    feedback: failing('查询设备类型信息发生错误'),
    ask: (deviceTypeName, { sourceId }, options) =>
      call(endpoints.iotTypes, { deviceTypeName, sourceId }, options),
  }),
  eqmBuild: kind<'eqmBuild'>('buildChangeRolad', {
    shown: 'buildName',
    feedback: failing('查询楼栋发生错误'),
    ask(buildName, { unitId }, options) {
      // Asks for a single page of up to 10000 buildings; no further page is fetched.
      const fields = { pageNo: 1, pageSize: 10000, buildName, status: 0, unitId } as const;
      return call(endpoints.buildings, fields, options);
    },
  }),
  eqmFloor: kind<'eqmFloor'>('floorChangeRolad', {
    shown: 'floorName',
    feedback: failing('查询楼层发生错误'),
    ask(floorName, { unitId, buildId }, options) {
      const page = { pageNo: 1, pageSize: 10000, status: 0 } as const;
      return call(endpoints.floors, { ...page, unitId, buildId, floorName }, options);
    },
  }),
  videoBrand: kind<'videoBrand'>('videoBrandChangeRolad', {
    shown: 'factory',
    feedback: failing('查询视频品牌发生错误'),
    ask: (deviceName, _, options) => call(endpoints.videoBrands, { deviceName }, options),
  }),
  fireControlRoom: kind<'fireControlRoom'>('setControlRoom', {
    shown: 'firecontrolroomName',
    feedback: failing('查询消控室发生错误'),
    // The keyword is ignored here, as for `notes` and `model`: the list depends on the request
    // alone.
    ask: (_, { unitId }, options) => call(endpoints.controlRooms, { unitId }, options),
  }),
  notes: kind<'notes'>('setNotes', {
    shown: 'purposeDes',
    feedback: { ...failing('视频用途发生错误'), ...quiet, duration: 1000 },
    ask: (_, { sourceId }, options) => call(endpoints.videoPurposes, { sourceId }, options),
    empty: '暂无数据，请联系管理员添加',
  }),
  model: kind<'model'>('setModel', {
    shown: 'model',
    feedback: { ...failing('获取型号发生错误2', '获取型号发生错误1'), ...quiet },
    ask: (_, { sourceId }, options) => call(endpoints.videoModels, { sourceId }, options),
    empty: '暂无型号数据，请联系管理员添加',
  }),
};
