import type { Polyline } from '../../geometry/lines/polyline';
import type { SdkMap } from '../../map/map';
import type { RouteResult } from '../../web/network/answers';
import type { Line } from '../../web/network/directions';

/** How the user is led along a route. Without a title, the tooltip has no button to close it. */
export const guide = {
  title: undefined,
  angleText: String,
  roadsOf: ({ road }: RouteResult) => road,
  wayOf: (route: Polyline) => route.paths[0],

  show(map: SdkMap, _road: Line, end: { x: number; y: number }) {
    map.setCenter(end);
  },
};
