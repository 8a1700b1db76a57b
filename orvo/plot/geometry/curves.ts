import type { Coordinates } from '../../geometry/coordinates';
import { distance } from '../../geometry/point-list';
import { between } from './plane';

/** Marks stand at every tenth sample of some symbols, so that short lists get as many as long ones. */
const samples = 100;
const samplesPerSpan = 8;

/**
 * A smooth curve through all the points; straight where they lie on one line. A list that ends on
 * its first point gives a closed curve.
 */
export function smooth(points: Coordinates[]): Coordinates[] {
  const stops = points.filter((point, i) => i === 0 || distance(points[i - 1], point) > 0);
  if (stops.length === 0) return [];
  if (stops.length === 1) stops.push(stops[0]);
  const spans = stops.length - 1;
  const steps = Math.max(samplesPerSpan, Math.round(samples / spans));
  const isClosed = spans > 1 && distance(stops[0], stops[spans]) === 0;
  const before = isClosed ? stops[spans - 1] : between(stops[0], stops[1], -1);
  const after = isClosed ? stops[1] : between(stops[spans], stops[spans - 1], -1);
  const curve = [{ x: stops[0].x, y: stops[0].y }];
  for (let i = 0; i < spans; i++) {
    const [from, to] = [stops[i], stops[i + 1]];
    const [previous, next] = [stops[i - 1] ?? before, stops[i + 2] ?? after];
    const leaving = slope(previous, from, to, distance(from, to));
    const arriving = slope(from, to, next, distance(from, to));
    for (let step = 1; step < steps; step++) {
      curve.push(hermite(from, leaving, to, arriving, step / steps));
    }
    curve.push({ x: to.x, y: to.y });
  }
  return curve;
}

/**
 * How fast the curve passes the middle one of three points, for a span of the given length. Spans
 * take as long as the square root of their length: then no curve has loops or cusps of its own.
 */
function slope(a: Coordinates, b: Coordinates, c: Coordinates, span: number): Coordinates {
  const [ab, bc] = [Math.sqrt(distance(a, b)) || 1, Math.sqrt(distance(b, c)) || 1];
  const time = Math.sqrt(span);
  const along = (axis: 'x' | 'y') =>
    time * ((b[axis] - a[axis]) / ab - (c[axis] - a[axis]) / (ab + bc) + (c[axis] - b[axis]) / bc);
  return { x: along('x'), y: along('y') };
}

function hermite(
  from: Coordinates,
  leaving: Coordinates,
  to: Coordinates,
  arriving: Coordinates,
  t: number,
): Coordinates {
  const rest = 1 - t;
  const [way, out, into] = [t * t * (3 - 2 * t), t * rest * rest, -t * t * rest];
  // Counted from where it starts, so that a line due north keeps its x to the last bit.
  return {
    x: from.x + (way * (to.x - from.x) + out * leaving.x + into * arriving.x),
    y: from.y + (way * (to.y - from.y) + out * leaving.y + into * arriving.y),
  };
}

/** The Bézier curve of any number of control points; it stays exact for a hundred. */
export function bezier(controls: Coordinates[]): Coordinates[] {
  if (controls.length === 0) return [];
  const [xs, ys] = (['x', 'y'] as const).map(axis => controls.map(control => control[axis]));
  return Array.from({ length: samples + 1 }, (_, step) => ({
    x: bezierValue([...xs], step / samples),
    y: bezierValue([...ys], step / samples),
  }));
}

function bezierValue(values: number[], t: number): number {
  for (let last = values.length - 1; last > 0; last--) {
    for (let i = 0; i < last; i++) values[i] += (values[i + 1] - values[i]) * t;
  }
  return values[0];
}
