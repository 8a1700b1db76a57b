import { computed, reactive } from 'vue';
import { onEvent, openWindow, type Taker } from '../../contracts/index.ts';
import { type Coordinate, endpoints, type MapPoint, type PlanPoint } from '../../services/index.ts';
import { useBusy } from '../busy.ts';
import { type CallOptions, call } from '../call.ts';
import { eqmDao } from '../dao.ts';
import { fail } from '../feedback.ts';
import { isHasImg } from '../helpers/pictures.ts';
import { haveIndoorAreaData } from '../indoorMap.ts';
import { arrived, useKnown } from '../known.ts';
import { webapp_global } from '../settings.ts';
import { showMissing } from './checks.ts';
import { type FloorForm, type FloorWindow, floorForms } from './floorForms.ts';

/** How the floors of a unit are drawn. */
const PLAN_PICTURE = 0;
const INDOOR_MAP = 1;

const UNREACHED = '请求发生未知错误';

/** A point as a record holds it. */
export type StoredPoint = Partial<Record<keyof (PlanPoint & MapPoint), Coordinate | null>>;

export interface PointOptions {
  caller: Taker<'addNewMonitorPointChangeRolad'> & { name: FloorWindow };
  unitId: () => string;
  place: { buildId: string; buildName: string; floorId: string; floorName: string };
  /** The device being corrected: the map doesn't show it among the others. */
  deviceId?: string;
  /** The point can only be looked at. */
  readOnly?: () => boolean;
}

/**
 * The point at which a device hangs on its floor. One rule serves all forms: where the indoor map has the
 * floor, a record needs a point on it; elsewhere one on the floor's plan picture, if there is one to show.
 */
export function usePoint({ caller, unitId, place, deviceId, readOnly }: PointOptions) {
  const form: FloorForm = floorForms[caller.name];
  const { showsDevices, onePair, say = fail } = form;
  const point = reactive<PlanPoint & MapPoint>({
    longitude: '',
    latitude: '',
    mapx: '',
    mapy: '',
  });

  const [mapx, mapy] = onePair ? (['longitude', 'latitude'] as const) : (['mapx', 'mapy'] as const);

  /** Whether the indoor map has the chosen floor. */
  const onIndoorMap = useKnown(
    () => (form.withoutPoint ? '' : place.floorId),
    async floorId => {
      const mapType = await eqmDao.getUnitMapType(unitId());
      if (mapType === INDOOR_MAP) return haveIndoorAreaData(unitId(), floorId);
      return mapType === PLAN_PICTURE ? false : undefined;
    },
  );

  /** Whether there is a point, on the map that counts for the floor. */
  const marked = computed(() => {
    if (onIndoorMap.value === undefined) return false;
    return onIndoorMap.value
      ? isMarked(point[mapx], point[mapy])
      : isMarked(point.longitude, point.latitude);
  });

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
    const known = await arrived(onIndoorMap);
    const picture = onIndoorMap.value === false ? await planPicture(floorId) : undefined;
    // The installer may have chosen another floor meanwhile.
    if (place.floorId !== floorId) return;
    if (!known) fail(UNREACHED);
    else if (onIndoorMap.value) hasPntData();
    else if (picture) qzMarkPoint(picture);
    else if (picture === '') say('该楼层平面图未采集');
  });

  /** What the point page is told, whatever its map. */
  const question = (map: FloorForm['showsDevices']) => ({
    ...place,
    unitId: unitId(),
    deviceId,
    flag: showsDevices === 'everywhere' || showsDevices === map,
    updateViewFlag: readOnly?.(),
  });

  /** Marks on the floor's plan picture. */
  const qzMarkPoint = (imgUrl: string) =>
    openWindow('eqmGisPointWin', {
      ...question('onPictures'),
      winName: caller.name,
      frmName: caller.frameName,
      longitude: point.longitude,
      latitude: point.latitude,
      imgUrl,
    });

  /** Marks on the indoor map. */
  const hasPntData = () =>
    openWindow('eqmGisPointWin', {
      ...question('onIndoorMap'),
      mapx: point[mapx],
      mapy: point[mapy],
      isVector: true,
      isModel: form.isModel,
      askedBy: caller.name,
    });

  /** Whether the record may be sent as it is; the installer has seen why when not. */
  async function maySend(): Promise<boolean> {
    if (!(await arrived(onIndoorMap))) return refuse(UNREACHED);
    if (marked.value) return true;
    if (!onIndoorMap.value) {
      const picture = await planPicture(place.floorId, { refused: '', noneWhen: 'refused' });
      if (!picture) return picture === '';
    }
    showMissing('图纸标点');
    return refuse('请标点后在提交');
  }

  function refuse(reason: string) {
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

/** The address of a floor's plan, empty when none can be shown; nothing when the service didn't tell. */
async function planPicture(floorId: string, feedback: CallOptions = {}) {
  const options = { noAnswer: '获取平面图失败', ...feedback };
  const answer = await call(endpoints.floor, { floorId }, options);
  const name = answer?.data?.floorAreaImg;
  return answer && ((name && (await floorImage(name))) || '');
}

/** The address of a unit's grounds as seen from above, when there is such a picture. */
export const aerialView = (unitId: string) => floorImage(`${unitId}/nkt.jpg`);

async function floorImage(name: string) {
  const address = `${webapp_global.floorImgUrl}/floorImage/${name}`;
  // A picture that got lost on the way is not one that can't be shown: it has a second try.
  return (await loads(address)) || (await loads(address)) ? address : undefined;
}

const loads = (picture: string) =>
  new Promise<boolean>(resolve =>
    isHasImg(
      picture,
      () => resolve(true),
      () => resolve(false),
    ),
  );
