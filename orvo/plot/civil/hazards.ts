import type { Coordinates } from '../../geometry/coordinates';
import type { Path } from '../../geometry/lines/path';
import { distance } from '../../geometry/point-list';
import { first } from '../control-points';
import { bezier, smooth } from '../geometry/curves';
import { area, lines, mark, type Part } from '../geometry/parts';
import { arc, axis, circle, clockFace, direction, polarAngle } from '../geometry/plane';
import { plotSymbol } from '../plot-symbol';

/** What hazards around a point have in common; the second point tells how far they reach. */
const around = {
  points: [1, 2] as [number, number],
  adjustable: true,
  wholeFromStart: true,
  fields: {},
  fieldsAhead: { newPoints: [] },
  from: first(2),
  keeps: (newPoints: Coordinates[]) => ({ newPoints }),
};

/** Two circles, the inner one filled, and what `drawother` adds. */
function burst([center, rim]: Coordinates[], scale: number, symbol: object): Part[] {
  const radius = distance(center, rim) * scale;
  const body = lines(clockFace(center, radius, 200));
  const other = (symbol as NucleusAirExplodeCircleAlgorithm).drawother(scale);
  if (other) body.insertGeometry(0, other);
  return [area(clockFace(center, radius / 4, 200)), body];
}

export class NucleusAirExplodeCircleAlgorithm extends plotSymbol({
  ...around,
  $type: 'UncleusAirExplodeCircleAlgorithm',
  draw: burst,
}) {
  declare newPoints: Coordinates[];

  /** A path more, for classes derived from this one. */
  drawother(_scale: number): Path | undefined {
    return undefined;
  }
}

/** The inner circle stands on the ground. */
export class NucleusGroundExplodeCircleAlgorithm extends plotSymbol(
  { ...around, $type: 'NucleusGroundExplodeCircleAlgorithm', draw: burst },
  NucleusAirExplodeCircleAlgorithm,
) {
  override drawother(scale: number): Path {
    const [center, rim] = this.newPoints;
    const radius = (distance(center, rim) * scale) / 4;
    const ground = axis(center, { x: 1, y: 0 }, radius)([1.2, -1], [-1.2, -1]);
    return lines(ground).first()!;
  }
}

/** A slice that opens towards the second point, in three zones with a mark each for a text. */
export class RadioactiveGroundInjuryAreaAlgorithm extends plotSymbol(
  {
    ...around,
    $type: 'RadioactiveGroundInjuryAreaAlgorithm',
    from: (controls, cursor) => ({ controls, ends: first(2)(controls, cursor) }),
    keeps: ({ controls }) => ({ newPoints: [...controls] }),
    draw({ controls, ends: [center, rim] }, scale) {
      const radius = distance(center, rim) * scale;
      const start = polarAngle(center, rim) - 30;
      const [outer, middle, inner] = [1, 0.75, 0.5].map(part =>
        arc(center, radius * part, start, 60),
      );
      const along = axis(center, direction(center, rim), radius);
      const [back, ...labels] = along([-0.5, 0], [0.25, 0], [0.6125, 0], [0.875, 0]);
      return [
        lines(
          outer,
          middle,
          inner,
          smooth([middle[0], back, middle.at(-1)!]),
          controls,
          [center, outer[0]],
          [center, outer.at(-1)!],
        ),
        ...labels.map(mark),
      ];
    },
  },
  NucleusAirExplodeCircleAlgorithm,
) {}

/** A curve that the points pull, without the cursor. */
export class PollutedAreaAlgorithm extends plotSymbol(
  {
    ...around,
    $type: 'PollutedAreaAlgorithm',
    points: [3, 100],
    from: controls => [...controls],
    draw: points => [lines(bezier(points))],
  },
  NucleusAirExplodeCircleAlgorithm,
) {}

/** A cloud that spreads from a small circle towards the second point. */
export class PoisonCloudHazardAlgorithm extends plotSymbol(
  {
    ...around,
    $type: 'PoisonCloudHazardAlgorithm',
    draw([center, rim]) {
      const reach = distance(center, rim);
      const front = arc(center, reach, polarAngle(center, rim) - 15, 30);
      const [left, right] = axis(center, direction(center, rim), reach / 8)([0, 1], [0, -1]);
      return [
        lines(
          circle(center, reach / 8, 200),
          [center, rim],
          [left, right],
          [left, front.at(-1)!],
          [right, front[0]],
          front,
        ),
      ];
    },
  },
  NucleusAirExplodeCircleAlgorithm,
) {}
