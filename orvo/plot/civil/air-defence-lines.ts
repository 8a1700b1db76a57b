/*
 * Draws lines of dashes, some with cross strokes, whose pattern has a fixed size on the map.
 * `level` turns a small table into a plot symbol class, and the classes below only supply such
 * tables. For each segment, whole periods are laid out first; the remainder is then either filled
 * with a solid stretch or given the dashes that still fit, by `clipped`.
 */
import type { Coordinates } from '../../geometry/coordinates';
import { distance } from '../../geometry/point-list';
import { distinct } from '../control-points';
import { lines } from '../geometry/parts';
import { pattern, segments } from '../geometry/pattern';
import { type Draw, direction } from '../geometry/plane';
import { plotSymbol } from '../plot-symbol';

/** In map units, however long the line is. */
const unit = 100000;

/**
 * Both ends are counted in units from the start of a period.
 */
type Dash = [from: number, to: number];

/**
 * One period of a line's pattern, with the two names its symbol goes by.
 */
type Level = {
  $type: string;
  type: string;
  /** How long the pattern is, in units. */
  period: number;
  /**
   * Needs at least one entry: the first is drawn before the ticks, the others after them.
   */
  dashes: Dash[];
  /** Where strokes cross the line. A line with such strokes ends every segment in a solid stretch. */
  ticks?: number[];
};

/** A straight line of dashes. The pattern starts anew at every control point. */
const level = ({ $type, type, period, dashes, ticks = [] }: Level) =>
  plotSymbol({
    $type,
    type,
    points: [2, 10],
    fields: { newPoints: null, p1: null, p2: null },
    from: distinct,
    keeps: newPoints => ({ newPoints }),
    draw: points => [
      lines(
        ...segments(points).flatMap(([from, to]) => {
          // Whole periods only: 850000 with a period of 5 gives 1, and 350000 is left for the
          // rest. A segment shorter than a period gives 0 and consists of the rest alone.
          const times = Math.floor(distance(from, to) / (unit * period));
          const { repeats, rest } = pattern(from, direction(from, to), unit, period, times);
          const [first, ...others] = dashes;
          return [
            ...repeats.flatMap(draw => [
              dash(draw, first),
              ...ticks.map(at => draw([at, 1.5], [at, -1.5])),
              ...others.map(other => dash(draw, other)),
            ]),
            ...(ticks.length ? [[...rest([0, 0]), to]] : clipped(rest, dashes, to)),
          ];
        }),
      ),
    ],
  });

const dash = (draw: Draw, [from, to]: Dash) => draw([from, 0], [to, 0]);

/** The dashes as far as the segment goes; those beyond its end are empty. */
function clipped(rest: Draw, dashes: Dash[], end: Coordinates): Coordinates[][] {
  // Whole units left after the last full period, so 350000 gives 3.
  const room = Math.floor(distance(rest([0, 0])[0], end) / unit);
  return dashes.map(([from, to]) => {
    if (room < from) return [];
    // A dash that is cut short runs to the segment's true end, not to the last whole unit: with 3
    // units of room, the dash from 3 to 4 goes from 800000 to 850000.
    return room < to ? [...rest([from, 0]), end] : dash(rest, [from, to]);
  });
}

/**
 * The last dash stops one unit before the period ends, which keeps the repeats apart.
 */
export class AirDefenceLineCountryProperty extends level({
  $type: 'AirDefenseLineCountyPropetyAlgorithm',
  type: 'airdefenselinecountypropety',
  period: 5,
  dashes: [
    [0, 2],
    [3, 4],
  ],
}) {}

export class AirDefencelineRegionProperty extends level({
  $type: 'AirDefenseLineRegionPropetyAlgorithm',
  type: 'airdefenselineregionpropety',
  period: 7,
  dashes: [
    [0, 2],
    [3, 4],
    [5, 6],
  ],
}) {}

export class AirDefencelineDistrictProperty extends level({
  $type: 'AirDefenseLineDistrictPropetyAlgorithm',
  type: 'airdefenselinedistrictpropety',
  period: 9,
  dashes: [
    [0, 2],
    [3, 4],
    [5, 6],
    [7, 8],
  ],
}) {}

/**
 * The dash from 5 to 7 reaches the period's end and meets the next one's first dash, so repeats
 * join into a stretch of four units. The ticks stand in the gap between 2 and 5.
 */
export class AirDefencelineResidentProperty extends level({
  $type: 'AirDefenseLineResidentPropetyAlgorithm',
  type: 'airdefenselineresidentpropety',
  period: 7,
  dashes: [
    [0, 2],
    [5, 7],
  ],
  ticks: [3, 4],
}) {}

export class AirDefencelineStreetProperty extends level({
  $type: 'AirDefenseLineStreetPropetyAlgorithm',
  type: 'airdefenselinestreetpropety',
  period: 8,
  dashes: [
    [0, 2],
    [6, 8],
  ],
  ticks: [3, 4, 5],
}) {}
