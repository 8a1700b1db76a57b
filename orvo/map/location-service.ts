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
   * @param zoom -1 leaves the map at its level
   * @param exclusive whether the last tooltip is closed
   */
  location(
    center: Coordinates | null | undefined,
    tooltip: Tooltip | null | undefined,
    zoom: number,
    exclusive?: boolean,
  ) {
    if (center) this.map!.setCenter(center);
    if (zoom !== -1) this.map!.zoomTo(zoom);
    if (tooltip) this.toolTipWare!.add(tooltip, exclusive);
  }
}
