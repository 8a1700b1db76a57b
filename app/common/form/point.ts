import { computed, reactive } from 'vue';
import { onEvent, openWindow, type Taker } from '../../contracts/index.ts';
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
import { fail } from '../feedback.ts';
import { inAddress } from '../helpers/address.ts';
import { isHasImg } from '../helpers/pictures.ts';
import { haveIndoorAreaData } from '../indoorMap.ts';
import { arrived, lookUp, useKnown } from '../known.ts';
import { webapp_global } from '../settings.ts';
import { showMissing } from './checks.ts';
import { type FloorForm, type FloorWindow, floorForms } from './floorForms.ts';

/** How the floors of a unit are drawn. */
const PLAN_PICTURE = 0;
const INDOOR_MAP = 1;

const UNREACHED = '请求发生未知错误';
const NO_PICTURE_YET = '获取平面图失败';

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

  const isOnPlan = () => isMarked(point.longitude, point.latitude);

  /** The plan picture of a floor that the indoor map doesn't have: only there can a point be missing. */
  const plan = useKnown(
    () => {
      const isUnneeded = onIndoorMap.value === undefined || onIndoorMap.value;
      return isUnneeded || isOnPlan() ? '' : place.floorId;
    },
    async (floorId, feedback) => {
      // Who waits for the answer says itself what is wrong.
      const options = { ...feedback, refused: '', noAnswer: '' };
      const floor = await lookUp(endpoints.floor, { floorId }, options);
      return floor && planPicture(floor);
    },
  );

  /** Whether there is a point, on the map that counts for the floor. */
  const marked = computed(() => {
    if (onIndoorMap.value === undefined) return false;
    return onIndoorMap.value ? isMarked(point[mapx], point[mapy]) : isOnPlan();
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
    // The installer may have chosen another floor meanwhile.
    if (place.floorId !== floorId) return;
    if (!known) return fail(UNREACHED);
    return onIndoorMap.value ? hasPntData() : qzMarkPoint(floorId);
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
  async function qzMarkPoint(floorId: string) {
    const floor = await call(endpoints.floor, { floorId }, { noAnswer: NO_PICTURE_YET });
    if (!floor) return;
    const imgUrl = await planPicture(floor.data);
    if (place.floorId !== floorId) return;
    if (imgUrl === undefined) return fail(NO_PICTURE_YET);
    if (!imgUrl) return say('该楼层平面图未采集');
    openWindow('eqmGisPointWin', {
      ...question('onPictures'),
      winName: caller.name,
      frmName: caller.frameName,
      longitude: point.longitude,
      latitude: point.latitude,
      imgUrl,
    });
  }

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
    // While nobody can tell on which map the floor is, a record that holds a point can be corrected.
    const held = isOnPlan() || isMarked(point.mapx, point.mapy);
    if (!(await arrived(onIndoorMap))) return held || refuse(UNREACHED);
    if (marked.value) return true;
    if (!onIndoorMap.value) {
      // A picture that failed at an earlier tap may come by now.
      const isAnswered = (!plan.none || (await plan.ask())) && (await arrived(plan));
      if (!isAnswered) return refuse(NO_PICTURE_YET);
      if (!plan.value) return true;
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

/**
 * The address of a floor's plan: empty when the floor has none, null when it couldn't be shown, which another
 * try may change; nothing while the picture hasn't come.
 */
async function planPicture(floor: FloorPlan | undefined) {
  if (!floor?.floorAreaImg) return '';
  const picture = await floorImage(floor.floorAreaImg);
  return picture === '' ? null : picture;
}

/**
 * The address of a unit's grounds as seen from above, empty when there is no such picture. Gives nothing
 * when it is still on its way after a long time; the installer has read that then.
 */
export async function aerialView(unitId: string) {
  const picture = await floorImage(`${unitId}/nkt.jpg`);
  if (picture === undefined) fail(NO_PICTURE_YET);
  return picture;
}

async function floorImage(name: string, tries = 2): Promise<string | undefined> {
  const address = `${webapp_global.floorImgUrl}/floorImage/${inAddress(name)}`;
  const ended = await new Promise<'shown' | 'failed' | 'late'>(resolve =>
    isHasImg(
      address,
      () => resolve('shown'),
      late => resolve(late ? 'late' : 'failed'),
    ),
  );
  if (ended === 'late') return undefined;
  if (ended === 'shown') return address;
  // One that got lost on the way is not one that can't be shown.
  return tries > 1 ? floorImage(name, tries - 1) : '';
}
