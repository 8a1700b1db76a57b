import { call, type Success } from '../common/call.ts';
import type { Answers, Search, SearchKind, SearchRequest, TakerOf } from '../contracts/index.ts';
import { endpoints, type Maker } from '../services/index.ts';

type One<Value> = Value extends (infer Item)[] ? Item : Value;
/** What a kind's rows are: what its taker takes, or several of which it takes. */
type RowOf<Kind extends SearchKind> = One<Parameters<Answers[TakerOf<Kind>]>[0]>;

type Found<Row> = Pick<Success<Row[] | { records?: Row[] }>, 'data'> | undefined;

export type Row = Record<string, string | undefined>;

/** One kind of record that the search window lists. */
export interface Kind {
  /** The caller's function that takes the record. */
  takenBy: keyof Answers;
  /** The field that a row shows. */
  shown: string;
  ask(keyword: string, request: SearchRequest): Promise<Found<Row>>;
  empty?: string;
}

const kind = <Name extends SearchKind>(
  takenBy: TakerOf<Name>,
  shown: keyof RowOf<Name> & string,
  ask: (keyword: string, request: Search<Name>) => Promise<Found<RowOf<Name>>>,
  empty?: string,
) => ({ takenBy, shown, ask, empty }) as unknown as Kind;

const failing = (refused: string, noAnswer = refused) => ({ refused, noAnswer, newest: 'search' });

/** For short lists, which come without a loading toast. */
const quiet = { waiting: 'nothing' } as const;

let makers: Promise<Maker[] | undefined> | undefined;

/** Makers are asked for once, then searched on the phone; when they were lost, the next search asks again. */
async function askMakers(keyword: string) {
  makers ??= call(endpoints.makers, {}).then(answer => answer && (answer.data ?? []));
  const all = await makers;
  if (!all) makers = undefined;
  return all && { data: all.filter(({ factory }) => !keyword || factory?.includes(keyword)) };
}

export const kinds: Record<SearchKind, Kind> = {
  factory: kind<'factory'>('factoryChangeRolad', 'factory', askMakers),
  eqmSys: kind<'eqmSys'>('systemChangeRolad', 'name', deviceName =>
    call(endpoints.deviceSystems, { deviceName }, failing('查询设备所属系统发生错误')),
  ),
  eqmType: kind<'eqmType'>('typeChangeRolad', 'name', (deviceName, { deviceTypePid }) =>
    call(endpoints.deviceTypes, { deviceTypePid, deviceName }, failing('查询设备所属系统发生错误')),
  ),
  eqmDevType: kind<'eqmDevType'>(
    'sourceIdDeviceChangeRolad',
    'deviceTypeName',
    (deviceTypeName, { sourceId }) =>
      call(endpoints.iotTypes, { deviceTypeName, sourceId }, failing('查询设备类型信息发生错误')),
  ),
  eqmBuild: kind<'eqmBuild'>('buildChangeRolad', 'buildName', (buildName, { unitId }) =>
    call(
      endpoints.buildings,
      { pageNo: 1, pageSize: 10000, buildName, status: 0, unitId },
      failing('查询楼栋发生错误'),
    ),
  ),
  eqmFloor: kind<'eqmFloor'>('floorChangeRolad', 'floorName', (floorName, { unitId, buildId }) =>
    call(
      endpoints.floors,
      { pageNo: 1, pageSize: 10000, status: 0, unitId, buildId, floorName },
      failing('查询楼层发生错误'),
    ),
  ),
  videoBrand: kind<'videoBrand'>('videoBrandChangeRolad', 'factory', deviceName =>
    call(endpoints.videoBrands, { deviceName }, failing('查询视频品牌发生错误')),
  ),
  fireControlRoom: kind<'fireControlRoom'>(
    'setControlRoom',
    'firecontrolroomName',
    (_, { unitId }) => call(endpoints.controlRooms, { unitId }, failing('查询消控室发生错误')),
  ),
  notes: kind<'notes'>(
    'setNotes',
    'purposeDes',
    (_, { sourceId }) =>
      call(
        endpoints.videoPurposes,
        { sourceId },
        { ...failing('视频用途发生错误'), ...quiet, duration: 1000 },
      ),
    '暂无数据，请联系管理员添加',
  ),
  model: kind<'model'>(
    'setModel',
    'model',
    (_, { sourceId }) =>
      call(
        endpoints.videoModels,
        { sourceId },
        { ...failing('获取型号发生错误2', '获取型号发生错误1'), ...quiet },
      ),
    '暂无型号数据，请联系管理员添加',
  ),
};
