import type { Coordinates } from '../../geometry/coordinates';
import { distance } from '../../geometry/point-list';
import { straightRoute } from '../control-points';
import { area, lines, mark, type Part } from '../geometry/parts';
import { between, chord, circle, type Draw } from '../geometry/plane';
import { plotSymbol } from '../plot-symbol';

/** What stands in the middle of the line: a ring over a gap in it. */
type Ring = { center: Coordinates; radius: number; end: Coordinates };

type Cable = {
  $type: string;
  type: string;
  /** Strokes on the upper side of the ring, whichever way the line was drawn. */
  emblem?: (draw: Draw) => Coordinates[][];
  /** An arrow in the ring shows which way the line runs. */
  arrow?: boolean;
  /** What the symbol has besides its lines. */
  parts?: (lines: Part, ring: Ring) => Part[];
};

const cable = ({ $type, type, emblem, arrow, parts = line => [line] }: Cable) =>
  plotSymbol({
    $type,
    type,
    points: [2, 30],
    fields: { newPoints: [], p1: null, p2: null },
    from: straightRoute,
    keeps: route => ({ newPoints: route.points }),
    draw(route) {
      const [start, end] = [route.at(0.45), route.at(0.5)];
      const [center, radius] = [between(start, end), distance(start, end) / 2];
      const upper = chord(start, end, end.x < start.x ? -radius : radius);
      const inside = chord(start, end, radius);
      const line = lines(
        ...(emblem?.(upper) ?? []),
        circle(center, radius),
        route.before(0.45),
        route.after(0.5),
        ...(arrow ? [inside([0.6, 0.2], [0.8, 0], [0.6, -0.2]), inside([0.2, 0], [0.8, 0])] : []),
      );
      return parts(line, { center, radius, end });
    },
  });

const withCenter = (line: Part, { center }: Ring) => [line, mark(center)];

/** How high the ring is half a radius beside its middle, in radii. */
const shoulder = Math.sqrt(3) / 2;

/** Two strokes that stand on the ring. */
const aerial = (draw: Draw) => [
  draw([0.75, shoulder], [0.75, shoulder + 1]),
  draw([0.25, shoulder], [0.25, shoulder + 1]),
];

/** A tent over the ring. */
const underWater = (draw: Draw) => {
  const foot = -shoulder - 0.75;
  return [
    draw([-0.125, foot], [0.25, foot], [0.5, 1]),
    draw([0.5, 1], [0.75, foot], [1.125, foot]),
  ];
};

/** A bar along the ring. */
const underground = (draw: Draw) => [draw([0, 1], [1, 1])];

export class AerialCable extends cable({
  $type: 'AerialCableAlgorithm',
  type: 'aerialcable',
  emblem: aerial,
  parts: withCenter,
}) {}

export class AerialCable1 extends cable({
  $type: 'AerialCable1Algorithm',
  type: 'aerialcable1',
  emblem: aerial,
  arrow: true,
}) {}

/** With a dot in the ring. */
export class CoaxialCable extends cable({
  $type: 'CoaxialCableAlgorithm',
  type: 'coaxialcable',
  parts: (line, { center, radius }) => [area(circle(center, radius / 5)), line],
}) {}

export class TelecoCable extends cable({
  $type: 'TelecocableAlgorithm',
  type: 'telecocable',
  parts: withCenter,
}) {}

export class TelecoCable1 extends cable({
  $type: 'TelecoCable1',
  type: 'telecocable',
  arrow: true,
  parts: (line, { end }) => [line, mark(end)],
}) {}

export class UnderWaterCable extends cable({
  $type: 'UnderWatercableAlgorithm',
  type: 'underwatercable',
  emblem: underWater,
  parts: withCenter,
}) {}

export class UnderWaterCable1 extends cable({
  $type: 'Underwatercable1Algorithm',
  type: 'underwatercable1',
  emblem: underWater,
  arrow: true,
}) {}

export class UndergroundCable extends cable({
  $type: 'UnderGroundCableAlgorithm',
  type: 'undergroundcable',
  emblem: underground,
  parts: withCenter,
}) {}

export class UndergroundCable1 extends cable({
  $type: 'UnderGroundCable1',
  type: 'undergroundcable',
  emblem: underground,
  arrow: true,
}) {}
