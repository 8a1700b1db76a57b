import { bridge } from 'platform';
import { ref } from 'vue';
import { PATIENCE } from '../common/helpers/pictures.ts';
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
  const ground = ref<'coming' | 'there' | 'missing'>('coming');

  async function show(draw: () => Promise<boolean>) {
    ground.value = 'coming';
    // The indoor map gives up by itself. Who waits for a picture in vain can try anew, but one that is only slow
    // still shows when it comes.
    const timer = setTimeout(() => {
      if (!request.isVector) ground.value = 'missing';
    }, PATIENCE);
    ground.value = (await draw()) ? 'there' : 'missing';
    clearTimeout(timer);
  }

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
    /** Whether what lies beneath the point shows. */
    ground,
    /** Draws that, at the opening and at each further try; `draw` gives whether it shows. */
    show,
    move,
    submit,
  };
}
