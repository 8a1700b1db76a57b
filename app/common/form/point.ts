import { computed, reactive } from 'vue';
import {
  type MapPointRequest,
  type ModelPointRequest,
  onEvent,
  openWindow,
  type PlanPointRequest,
  type Taker,
} from '../../contracts/index.ts';
import {
  type Coordinate,
  endpoints,
  type FloorPlan,
  type MapPoint,
  type PlanPoint,
} from '../../services/index.ts';
import { useBusy } from '../busy.ts';
import { call } from '../call.ts';
import { eqmDao } from '../dao.ts';
import { fail, hideLoading, showLoading, silent, UNKNOWN_ERROR } from '../feedback.ts';
import { isHasImg } from '../helpers/pictures.ts';
import { haveIndoorAreaData } from '../indoorMap.ts';
import { webapp_global } from '../settings.ts';

/** How the floors of a unit are drawn. */
const PLAN_PICTURE = 0;
const INDOOR_MAP = 1;

/**
 * What a record without a point needs on the indoor map:
 * - `required`: a point, always; the service is only asked whether it works
 * - `refused`: a point, always; the service isn't asked
 * - `dataPasses`: nothing where the floor has indoor data, else a point
 * - `dataRequires`: a point where the floor has indoor data, else the rule for plan pictures
 */
export type IndoorRule = 'required' | 'refused' | 'dataPasses' | 'dataRequires';

/** A point as a record holds it. */
export type StoredPoint = Partial<Record<keyof (PlanPoint & MapPoint), Coordinate | null>>;

export interface PointOptions {
  caller: Taker<'addNewMonitorPointChangeRolad'>;
  unitId: () => string;
  place: { buildId: string; buildName: string; floorId: string; floorName: string };
  indoorRule: IndoorRule;
  /**
   * What marking does on a floor without indoor data: it says that none can be marked, or takes the
   * plan picture. When left out, the indoor map opens without asking.
   */
  withoutIndoorData?: 'refuse' | 'planPicture';
  /** Keeps a point of the indoor map in `longitude` and `latitude`, too. */
  onePair?: boolean;
  /** Takes the unit from the floor's record when the point page opens on a picture. */
  unitOfFloor?: boolean;
  /** What the form adds to the point page's parameter. */
  plan?: Partial<PlanPointRequest>;
  indoor?: Partial<MapPointRequest> | Partial<ModelPointRequest>;
  /** How marking says that it can't begin: by failure toasts, or by plain ones. */
  say?: typeof fail;
}

/** The point at which a device hangs on its floor: marking it, and whether a record may go without. */
export function usePoint(options: PointOptions) {
  const { caller, unitId, place, indoorRule, onePair, say = fail } = options;
  const point = reactive<PlanPoint & MapPoint>({
    longitude: '',
    latitude: '',
    mapx: '',
    mapy: '',
  });

  const [mapx, mapy] = onePair ? (['longitude', 'latitude'] as const) : (['mapx', 'mapy'] as const);

  /** Whether there is a point, on whatever map. */
  const marked = computed(
    () => isMarked(point.longitude, point.latitude) || isMarked(point.mapx, point.mapy),
  );

  const clear = () => Object.assign(point, { longitude: '', latitude: '', mapx: '', mapy: '' });

  /** Shows the point that a stored record holds. */
  function fill({ longitude, latitude, mapx, mapy }: StoredPoint) {
    point.longitude = longitude ?? '';
    point.latitude = latitude ?? '';
    point.mapx = mapx ?? '';
    point.mapy = mapy ?? '';
  }

  const takeMapPoint = (taken: MapPoint) => {
    point[mapx] = taken.mapx;
    point[mapy] = taken.mapy;
  };

  onEvent('eqmGisPointFrm', ({ askedBy, ...taken }) => {
    if (askedBy === caller.name) takeMapPoint(taken);
  });

  /** The button "图纸标点". */
  const [opening, getUnitMapType] = useBusy(async () => {
    const { floorId } = place;
    if (!floorId) return say('楼栋楼层不能为空');
    const mapType = await eqmDao.getUnitMapType(unitId());
    // The installer may have chosen another floor meanwhile.
    if (place.floorId !== floorId) return;
    if (mapType === PLAN_PICTURE) await qzMarkPoint();
    else if (mapType === INDOOR_MAP) await hasPntData();
    else fail(UNKNOWN_ERROR);
  });

  /** Marks on the floor's plan picture. */
  async function qzMarkPoint() {
    const { floorId } = place;
    const answer = await call(endpoints.floor, { floorId }, { noAnswer: '获取平面图失败' });
    if (!answer) return;
    const picture = await planPicture(answer.data);
    if (place.floorId !== floorId) return;
    if (!picture) return say('该楼层平面图未采集');
    openWindow('eqmGisPointWin', {
      winName: caller.name,
      frmName: caller.frameName,
      buildName: place.buildName,
      floorName: place.floorName,
      floorId,
      longitude: point.longitude,
      latitude: point.latitude,
      imgUrl: picture,
      unitId: (options.unitOfFloor && answer.data?.unitId) || unitId(),
      flag: false,
      ...options.plan,
    });
  }

  /** Marks on the indoor map. */
  async function hasPntData() {
    const { floorId } = place;
    const indoorData = !options.withoutIndoorData || (await haveIndoorAreaData(unitId(), floorId));
    if (place.floorId !== floorId) return;
    if (!indoorData) {
      if (options.withoutIndoorData === 'planPicture') return qzMarkPoint();
      return fail(indoorData === false ? '请标点后在提交' : '请求发生未知错误');
    }
    openWindow('eqmGisPointWin', {
      buildName: place.buildName,
      buildId: place.buildId,
      floorName: place.floorName,
      floorId,
      mapx: point[mapx],
      mapy: point[mapy],
      isVector: true,
      unitId: unitId(),
      flag: false,
      askedBy: caller.name,
      ...options.indoor,
    });
  }

  /** Whether the record may be sent as it is; the installer has seen why when not. */
  async function maySend(): Promise<boolean> {
    const mapType = await eqmDao.getUnitMapType(unitId());
    if (mapType === PLAN_PICTURE) {
      return isMarked(point.longitude, point.latitude) || isFloorIdMarkPoint();
    }
    if (mapType === INDOOR_MAP) return isMarked(point[mapx], point[mapy]) || withoutIndoorPoint();
    fail(UNKNOWN_ERROR);
    return false;
  }

  /** A floor whose plan can't be shown needs no point. */
  async function isFloorIdMarkPoint() {
    showLoading();
    const answer = await call(endpoints.floor, { floorId: place.floorId }, silent);
    hideLoading();
    return !(await planPicture(answer?.data)) || refuse();
  }

  async function withoutIndoorPoint() {
    if (indoorRule === 'refused') return refuse('标点不存在');
    const indoorData = await haveIndoorAreaData(unitId(), place.floorId);
    if (indoorData === undefined) return refuse('请求发生未知错误');
    if (indoorRule === 'dataPasses' && indoorData) return true;
    if (indoorRule === 'dataRequires' && !indoorData) return isFloorIdMarkPoint();
    return refuse();
  }

  function refuse(reason = '请标点后在提交') {
    fail(reason);
    return false;
  }

  return {
    point,
    marked,
    clear,
    fill,
    takeMapPoint,
    opening,
    getUnitMapType,
    maySend,
    offers: {
      addNewMonitorPointChangeRolad: ({ longitude, latitude }: PlanPoint) =>
        void Object.assign(point, { longitude, latitude }),
    },
  };
}

/** Whether both coordinates of a pair are there. */
export const isMarked = (...pair: (Coordinate | null | undefined)[]) =>
  pair.every(value => value !== '' && value !== null && value !== undefined);

/** The address of a floor's plan, when there is one that can be shown. */
const planPicture = async (floor: FloorPlan | undefined) =>
  floor?.floorAreaImg ? floorImage(floor.floorAreaImg) : undefined;

/** The address of a unit's grounds as seen from above, when there is such a picture. */
export const aerialView = (unitId: string) => floorImage(`${unitId}/nkt.jpg`);

async function floorImage(name: string) {
  const address = `${webapp_global.floorImgUrl}/floorImage/${name}`;
  return (await loads(address)) ? address : undefined;
}

const loads = (picture: string) =>
  new Promise<boolean>(resolve =>
    isHasImg(
      picture,
      () => resolve(true),
      () => resolve(false),
    ),
  );
