import type { Coordinates } from '../../geometry/coordinates';
import { distance } from '../../geometry/point-list';
import { area, lines, type Part } from './parts';
import { segments } from './pattern';
import { arc, axis, between, chord, circle, direction, polarAngle } from './plane';
import type { Route } from './route';

/** Signs that several families of symbols put on a route. */

export function diamond(start: Coordinates, end: Coordinates, halfWidth: number): Coordinates[] {
  return chord(start, end, halfWidth)([0, 0], [0.5, 1], [1, 0], [0.5, -1], [0, 0]);
}

/** A box that is closed by a half circle on its left. */
export function archedBox(start: Coordinates, end: Coordinates, width: number): Coordinates[] {
  const box = chord(start, end, width);
  const [rear, front] = box([0, 1], [1, 1]);
  const arch = arc(
    between(rear, front),
    distance(rear, front) / 2,
    polarAngle(rear, front) + 180,
    -180,
  );
  return [...box([0, 0], [0, 1]), ...arch, ...box([1, 1], [1, 0], [1, -1.5], [0, -1.5], [0, 0])];
}

/** A line that stands on the left of the middle of a route, five units long. */
export function stem(route: Route, unit: number): [foot: Coordinates, top: Coordinates] {
  const foot = route.at(0.5);
  const [top] = axis(foot, direction(route.at(0.49), route.at(0.51)), unit)([0, 5]);
  return [foot, top];
}

/** The stem as an arrow: its shaft, and the ring of its head. */
export function stemArrow(route: Route, unit: number) {
  const draw = chord(...stem(route, unit));
  return {
    shaft: draw([0, 0], [0.75, 0]),
    head: draw([0.6, -0.1], [0.75, 0], [0.6, 0.1], [1, 0], [0.6, -0.1]),
  };
}

/** Two diamonds in gaps of a route, and what remains of the route. */
export function diamondPair(route: Route, unit: number) {
  return {
    diamonds: [
      diamond(route.at(5.8 / 15), route.at(6.5 / 15), 1.5 * unit),
      diamond(route.at(8.5 / 15), route.at(9.2 / 15), 1.5 * unit),
    ],
    pieces: [route.before(5.8 / 15), route.stretch(6.5 / 15, 8.5 / 15), route.after(9.2 / 15)],
  };
}

/**
 * Two bars on each side of a route with an arrow head.
 * @param width of the head to each side; the bars are measured by it
 * @param near how far the left bars are from the route at the ends that face each other
 */
export function barredRoute(route: Route, width: number, far: number, near: number): Part[] {
  const rear = chord(route.at(0.3), route.at(0.4), width);
  const front = chord(route.at(0.6), route.at(0.7), width);
  return [
    area(route.head(width)),
    lines(
      route.points,
      rear([0, -far], [1, -far]),
      front([0, -far], [1, -far]),
      rear([0, far], [1, near]),
      front([0, near], [1, far]),
    ),
  ];
}

/** Two arched boxes with a ring in each, and a stem between them. */
export function musketry(route: Route, scale: number): Part[] {
  const unit = (route.length * scale * 4) / 150;
  const boxes = [
    [0.4, 6.5 / 15],
    [8.5 / 15, 0.6],
  ].map(([start, end]) => [route.at(start), route.at(end)]);
  return [
    lines(
      ...boxes.map(([start, end]) => archedBox(start, end, unit)),
      ...boxes.map(([start, end]) => circle(between(start, end), unit / 2)),
      stem(route, unit),
      route.before(0.4),
      route.stretch(6.5 / 15, 8.5 / 15),
      route.after(0.6),
    ),
  ];
}

/** A missile in the middle of a route that ends in an arrow head. */
export function missileRoute(route: Route, scale: number): Part[] {
  const [tail, tip] = [route.at(6 / 13), route.at(7 / 13)];
  const missile = chord(tail, tip, distance(tail, tip) / 10);
  return [
    area(
      missile([0.85, 0.5], [0.93, 0], [0.85, -0.5], [0.99, 0], [0.85, 0.5]),
      route.head(route.headWidth(scale)),
    ),
    lines(
      missile([0.1, 0], [0.93, 0]),
      missile([0.3, 1], [0.4, 0], [0.3, -1]),
      missile([0.1, -1], [0.1, 1]),
      missile([0.4, 1], [0.8, 1]),
      missile([0.4, -1], [0.8, -1]),
      route.before(6 / 13).slice(0, -1), // The missile's tail has some air behind it.
      route.after(7 / 13),
    ),
  ];
}

/** A zigzag of some 80 strokes along a route. */
export function zigzag(route: Route, scale: number): [from: Coordinates, to: Coordinates][] {
  const step = (route.length * scale) / 80;
  const count = Math.floor(route.length / step) || 0;
  const stops = Array.from({ length: count }, (_, i) => route.at(i / count));
  const corners = segments([...stops, route.end]).map(
    ([from, to], i) => chord(from, to, step / 2)([0, i % 2 ? -1 : 1])[0],
  );
  return segments(corners);
}
