import type { Geometry } from '../../geometry/geometry';
import type { Point } from '../../geometry/point';
import type { Tooltip } from '../../map/widgets/records';
import type { CommandContext } from '../host';

export const measuringService = (context: CommandContext) => context.WTMSService;

export type MeasuringService = ReturnType<typeof measuringService>;

// If a request fails, nothing is told: the service's client has written it to the console.
const ignore = () => {};

export function measureLine(
  line: Geometry,
  service: MeasuringService,
  tell: (metres: number) => void,
) {
  service.length2D(line).then(tell, ignore);
}

/** @param tell gets the perimeter in metres and the area in square metres */
export function measureArea(
  area: Geometry,
  service: MeasuringService,
  tell: (perimeter: number, area: number) => void,
) {
  service.area2D(area).then(({ length, area }) => tell(length!, area!), ignore);
}

/** The point whose coordinates the user reads. */
export const pointShown = (point: Point, _service: MeasuringService): Point => point;

interface Telling extends Pick<CommandContext, 'tooltipWare'> {
  lastTip?: Tooltip;
}

/** Shows what a tool tells of something. Earlier tooltips stay; what is pressed twice has one. */
export function showTooltip(tool: Telling, tip: Tooltip, _named: boolean) {
  const { lastTip, tooltipWare } = tool;
  if (lastTip && isSame(lastTip, tip)) tooltipWare.remove(lastTip.id);
  tool.lastTip = tip;
  tooltipWare.add(tip);
}

const isSame = (one: Tooltip, other: Tooltip) =>
  one.content === other.content &&
  one.anchor?.x === other.anchor?.x &&
  one.anchor?.y === other.anchor?.y;

/** A press has met nothing: all tooltips stay. */
export function leaveTooltips(_tool: object) {}
