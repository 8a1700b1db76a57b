import type { SdkMap } from '../../map/map';
import type { RouteOutput } from '../../web/network/answers';
import type { Line } from '../../web/network/directions';
import type { Road } from '../../web/network/roads';

/** How the user is led along a route. */
export const guide = {
  title: '道路指示',
  /** In degrees. */
  angleText: (angle: number) => angle.toFixed(2),

  roadsOf({ roadInfo }: RouteOutput): Road | null | undefined {
    roadInfo?.reset();
    return roadInfo;
  },

  /** The line along which a point travels. */
  wayOf: (route: Line): Line => route,

  /** @param _end where the user turns off */
  show(map: SdkMap, road: Line, _end: { x: number; y: number }) {
    map.pan(road);
  },
};
