import { optional, record } from '../core/record';
import type { Coordinates } from '../geometry/coordinates';
import type { SdkMap } from './map';
import type { Tooltip } from './widgets/records';
import type { TooltipWare } from './widgets/tooltip-ware';

/** Leads the map to a place. */
export class LocationService extends record({
  map: optional<SdkMap>(),
  toolTipWare: optional<TooltipWare>(),
}) {
  /**
   * @param zoom without one, or with -1, the map keeps its level
   * @param exclusive whether the last tooltip is closed
   */
  location(
    center: Coordinates | null | undefined,
    tooltip?: Tooltip | null,
    zoom?: number | null,
    exclusive?: boolean,
  ) {
    if (center) this.map!.setCenter(center);
    if ((zoom ?? -1) !== -1) this.map!.zoomTo(zoom!);
    if (tooltip) this.toolTipWare!.add(tooltip, exclusive);
  }
}
