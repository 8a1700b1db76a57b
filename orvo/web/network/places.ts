import { SdkObject } from '../../core/sdk-object';
import type { Coordinates } from '../../geometry/coordinates';

const tolerance = 0.0001;

/** The service moves stops and facilities a little, onto the road. */
export const samePlace = (a: Coordinates, b: Coordinates) =>
  Math.abs(a.x - b.x) < tolerance && Math.abs(a.y - b.y) < tolerance;

/** Takes out of the list itself what equals an earlier member that stays. */
export function dropRepeats<T>(list: T[], same: (a: T, b: T) => boolean): T[] {
  const kept: T[] = [];
  for (const member of list) {
    if (!kept.some(earlier => same(earlier, member))) kept.push(member);
  }
  list.splice(0, list.length, ...kept);
  return list;
}

/** Tells hosts whether the network analysis takes two places for one. */
export class WithPlaces extends SdkObject {
  isEqual(a: Coordinates, b: Coordinates): boolean {
    return samePlace(a, b);
  }
}
