import { bridge } from 'platform';
import { ref } from 'vue';
import {
  answer,
  type MapPointRequest,
  type ModelPointRequest,
  type PlanPointRequest,
  type PointTaker,
  sendEvent,
} from '../contracts/index.ts';
import type { Coordinate, FloorDevice, PlanPoint } from '../services/index.ts';
import type { Place } from './floorMap.ts';

/** A point page, whatever draws its map: the point, the device that it tells about, the answer. */
export function usePointPage<Name extends PointTaker = 'addNewMonitorPointChangeRolad'>(
  request: PlanPointRequest<Name> | MapPointRequest | ModelPointRequest,
  takenBy = 'addNewMonitorPointChangeRolad' as Name,
) {
  let [x, y] = request.isVector
    ? [request.mapx, request.mapy]
    : [request.longitude, request.latitude];
  const marked: Place | undefined = Number(x) && Number(y) ? [Number(x), Number(y)] : undefined;
  const device = ref<FloorDevice>();
  const hasPoint = ref(Boolean(marked));

  function move(to: Place) {
    device.value = undefined;
    hasPoint.value = true;
    [x, y] = to;
  }

  async function submit() {
    if (marked) {
      const question = { title: '提示', message: '确认修改点位信息？', buttons: ['取消', '确定'] };
      if ((await bridge.ask(question)) !== 1) return;
    }
    // A value that the opener left out stays out.
    const [first, second] = [x, y] as Coordinate[];
    if (!request.isVector) {
      const { winName: name, frmName: frameName } = request;
      const handOver = answer as (taker: object, name: PointTaker, point: PlanPoint) => void;
      handOver({ name, frameName }, takenBy, { longitude: first, latitude: second });
    } else if (request.isModel) {
      const form = { name: 'addNewMonitorWin', frameName: 'addNewMonitorFrm' } as const;
      answer(form, 'addNewMonitorPointMapRolad', { mapx: first, mapy: second });
    } else {
      sendEvent('eqmGisPointFrm', { mapx: first, mapy: second, askedBy: request.askedBy });
      bridge.closeWindow();
    }
  }

  return {
    /** The point that the page was opened with. */
    marked,
    /** The device whose details show. */
    device,
    /** Whether there is a point to hand back. */
    hasPoint,
    move,
    submit,
  };
}
