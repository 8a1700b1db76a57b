import { chord, type Spot } from './plane';
import type { Route } from './route';

/** A place in the frame of an emblem: across from its right side, 0, to its left, 1; and how deep. */
type EmblemSpot = [across: number, depth: number];

/**
 * Draws in a frame behind the start of a route, square to it. The unit is a 31st of the route.
 * @param width of the frame, in units
 */
export function emblemFrame(route: Route, width: number) {
  const front = chord(route.start, route.at(1 / 31));
  return (...spots: EmblemSpot[]) =>
    front(...spots.map(([across, depth]): Spot => [-depth, (across - 0.5) * width]));
}

export type EmblemFrame = ReturnType<typeof emblemFrame>;
