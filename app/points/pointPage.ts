import { bridge } from 'platform';
import { ref } from 'vue';
import { answer, type PointRequest, sendEvent } from '../contracts/index.ts';
import type { Coordinate, FloorDevice } from '../services/index.ts';
import type { Place } from './floorMap.ts';

/** A point page, whatever draws its map: the point, the device that it tells about, the answer. */
export function usePointPage(request: PointRequest) {
  let [x, y] = request.isVector
    ? [request.mapx, request.mapy]
    : [request.longitude, request.latitude];
  const marked: Place | undefined = Number(x) && Number(y) ? [Number(x), Number(y)] : undefined;
  const device = ref<FloorDevice>();

  function move(to: Place) {
    device.value = undefined;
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
      const point = { longitude: first, latitude: second };
      answer({ name, frameName }, 'addNewMonitorPointChangeRolad', point);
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
    move,
    submit,
  };
}
