import { call, type Success } from '../common/call.ts';
import type { Functions, SearchKind, SearchRequest } from '../common/contracts.ts';
import { endpoints } from '../common/endpoints.ts';
import type { Maker } from '../common/records.ts';

type Taker = keyof Functions;
type One<Value> = Value extends (infer Item)[] ? Item : Value;
type RecordOf<Name extends Taker> = One<Parameters<Functions[Name]>[0]>;

type Ask<Row> = (
  keyword: string,
  request: Required<SearchRequest>,
) => Promise<Pick<Success<Row[] | { records?: Row[] }>, 'data'> | undefined>;

export type Row = Record<string, string | undefined>;

/** One kind of record that the search window lists. */
export interface Kind {
  /** The caller's function that takes the record. */
  takenBy: Taker;
  /** The field that a row shows. */
  shown: string;
  ask: Ask<Row>;
  empty?: string;
}

const kind = <Name extends Taker>(
  takenBy: Name,
  shown: keyof RecordOf<Name> & string,
  ask: Ask<RecordOf<Name>>,
  empty?: string,
) => ({ takenBy, shown, ask, empty }) as unknown as Kind;

const failing = (refused: string, noAnswer = refused) => ({ refused, noAnswer, newest: 'search' });

/** For short lists, which come without a loading toast. */
const quiet = { waiting: 'nothing' } as const;

let makers: Maker[] | undefined;
let makersAsked = false;

/** Makers are asked for once, then searched on the phone. */
async function askMakers(keyword: string) {
  if (makersAsked) {
    return { data: makers?.filter(({ factory }) => !keyword || factory?.includes(keyword)) };
  }
  makersAsked = true;
  const answer = await call(endpoints.makers, {});
  makers = answer && (answer.data ?? []);
  return { data: makers };
}

export const kinds: Record<SearchKind, Kind> = {
  factory: kind('factoryChangeRolad', 'factory', askMakers),
  eqmSys: kind('systemChangeRolad', 'name', deviceName =>
    call(endpoints.deviceSystems, { deviceName }, failing('查询设备所属系统发生错误')),
  ),
  eqmType: kind('typeChangeRolad', 'name', (deviceName, { deviceTypePid }) =>
    call(endpoints.deviceTypes, { deviceTypePid, deviceName }, failing('查询设备所属系统发生错误')),
  ),
  eqmDevType: kind('sourceIdDeviceChangeRolad', 'deviceTypeName', (deviceTypeName, { sourceId }) =>
    call(endpoints.iotTypes, { deviceTypeName, sourceId }, failing('查询设备类型信息发生错误')),
  ),
  eqmBuild: kind('buildChangeRolad', 'buildName', (buildName, { unitId }) =>
    call(
      endpoints.buildings,
      { pageNo: 1, pageSize: 10000, buildName, status: 0, unitId },
      failing('查询楼栋发生错误'),
    ),
  ),
  eqmFloor: kind('floorChangeRolad', 'floorName', (floorName, { unitId, buildId }) =>
    call(
      endpoints.floors,
      { pageNo: 1, pageSize: 10000, status: 0, unitId, buildId, floorName },
      failing('查询楼层发生错误'),
    ),
  ),
  videoBrand: kind('videoBrandChangeRolad', 'factory', deviceName =>
    call(endpoints.videoBrands, { deviceName }, failing('查询视频品牌发生错误')),
  ),
  fireControlRoom: kind('setControlRoom', 'firecontrolroomName', (_, { unitId }) =>
    call(endpoints.controlRooms, { unitId }, failing('查询消控室发生错误')),
  ),
  notes: kind(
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
  model: kind(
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
