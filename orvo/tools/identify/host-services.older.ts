/*
 * Gives identifying tools their measurements and tooltips through services that answer directly,
 * without promises. A measurement is therefore told before the measuring function returns.
 * Tooltips go through the location service and are taken away again by their layer.
 */
import type { Geometry } from '../../geometry/geometry';
import type { Point } from '../../geometry/point';
import type { ILayer } from '../../layers/layer';
import type { Tooltip } from '../../map/widgets/records';
import type { CommandContext } from '../host';

export const measuringService = (context: CommandContext) => context.measureService;

type MeasuringService = ReturnType<typeof measuringService>;

/** When the service fails, nothing is told, and the tool goes on. */
function attempt(measure: () => void) {
  try {
    measure();
  } catch (error) {
    console.error(error);
  }
}

export function measureLine(
  line: Geometry,
  service: MeasuringService,
  tell: (metres: number) => void,
) {
  // An error thrown by tell is caught and logged here too.
  attempt(() => tell(service.length(line)));
}

export function measureArea(
  area: Geometry,
  service: MeasuringService,
  tell: (perimeter: number, area: number) => void,
) {
  // Both values are worked out before tell runs, so if the area fails, the perimeter isn't told
  // either.
  attempt(() => tell(service.length(area), service.area(area)));
}

/**
 * Runs outside attempt, so an error from the service reaches the caller.
 */
export const pointShown = (point: Point, service: MeasuringService): Point =>
  service.position(point);

interface Telling extends Pick<CommandContext, 'locationService' | 'tooltipWare'> {
  lastLayer?: ILayer;
}

/** Leads the map to what the host has named; what was pressed is in view. */
export function showTooltip({ locationService }: Telling, tip: Tooltip, named: boolean) {
  locationService.location(named ? tip.anchor : undefined, tip, -1, true);
}

export function leaveTooltips({ tooltipWare, lastLayer }: Telling) {
  // Before the first tooltip there is no last layer, and nothing to remove.
  if (lastLayer) tooltipWare.remove(lastLayer.getLayerId());
}
