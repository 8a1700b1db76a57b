import type { Point } from '../geometry/point.ts';
import { DistancePointToPoint } from '../relations/segments.ts';

/** Measures along a curve. */
export interface Ruler {
  length: number;
  /** Curve parameter, from 0 to 1, at a distance from the start; -1 beyond the end. */
  parameterAt(distance: number): number;
}

/** Measures on the line through evenly spaced curve points; parameters are those of the points. */
export function rulerOf(samples: Point[]): Ruler {
  const reached = [0];
  for (let i = 1; i < samples.length; i++) {
    reached.push(reached[i - 1] + DistancePointToPoint(samples[i - 1], samples[i]));
  }
  return {
    length: reached[reached.length - 1],
    parameterAt(distance) {
      const next = reached.findIndex(
        (length, i) => i > 0 && (length > distance || Math.abs(length - distance) < 0.000001),
      );
      if (next < 0) return -1;
      const overshoot = reached[next] - distance;
      const isNearer = overshoot < 0.000001 || overshoot <= distance - reached[next - 1];
      return (isNearer ? next : next - 1) / (samples.length - 1);
    },
  };
}
