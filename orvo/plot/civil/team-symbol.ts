import type { Coordinates } from '../../geometry/coordinates';
import { smoothRoute } from '../control-points';
import { type EmblemFrame, emblemFrame } from '../geometry/emblem';
import { area, lines, mark } from '../geometry/parts';
import { plotSymbol } from '../plot-symbol';

type Team = {
  $type: string;
  emblem?: (box: EmblemFrame) => Coordinates[][];
  /** The emblem is mirrored where the curve starts to the left, so that it reads the same. */
  mirrors?: boolean;
  /** A mark for a text: in the middle of the frame, or beside the start of the curve. */
  label?: 'inside' | 'beside';
};

const width = 1.5;

/** The maker of teams with a frame of their own: a curve with an arrow head that starts in it. */
export const teamsIn =
  (outline: (box: EmblemFrame) => Coordinates[]) =>
  ({ $type, emblem = () => [], mirrors, label }: Team) =>
    plotSymbol({
      $type,
      type: 'arsenal',
      points: [3, 3],
      from: smoothRoute,
      draw(route, scale) {
        const [first, second] = route.points;
        const side = first.x <= second.x ? 1 : -1;
        const box = emblemFrame(route, width);
        const sided = emblemFrame(route, side * width);
        const parts = [
          area(route.head(route.headWidth(scale))),
          lines(route.points, outline(box), ...emblem(mirrors ? sided : box)),
        ];
        if (!label) return parts;
        const [place] = label === 'inside' ? box([0.5, 1.5]) : sided([-0.5, -1]);
        return [...parts, mark(place)];
      },
    });

/** Emblems that professional and reserve teams share. */

export const rescue = (box: EmblemFrame) => [
  box([0.25, 0.9], [0.25, 2.1]),
  box([0.75, 2.1], [0.75, 0.9]),
  box([0.25, 1.5], [0.75, 1.5]),
];

export const medical = (box: EmblemFrame) => [
  box([0.82, 1.5], [0.18, 1.5]),
  box([0.5, 2.1], [0.5, 0.9]),
];

export const disguise = (box: EmblemFrame) => [
  box([0.7, 2.1], [0.3, 1.8], [0.7, 1.5], [0.3, 1.2], [0.7, 0.9]),
];

export const prevention = (box: EmblemFrame) => [
  box([0.7, 0.9], [0.7, 1.11], [0.2, 2.01]),
  box([0.2, 0.99], [0.7, 1.89], [0.7, 2.1]),
];

/** @param reach how far the bars reach from the middle of the frame */
export const blockade = (reach: number) => (box: EmblemFrame) => [
  box([0.65, 1.5 + reach], [0.65, 1.5 - reach]),
  box([0.35, 1.5 + reach], [0.35, 1.5 - reach]),
  box([0.65, 1.5], [0.8, 1.5]),
  box([0.35, 1.5], [0.2, 1.5]),
];

/** @param side where the strokes end on the left; on the right they mirror it */
export const firefighting = (side: number) => (box: EmblemFrame) => [
  box([side, 2.1], [side, 1.8], [1 - side, 1.2], [1 - side, 0.9]),
  box([1 - side, 2.1], [1 - side, 1.8], [side, 1.2], [side, 0.9]),
];
