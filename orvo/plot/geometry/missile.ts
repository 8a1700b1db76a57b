import { distance } from '../../geometry/point-list';
import { area, lines, type Part } from './parts';
import { chord } from './plane';
import type { Route } from './route';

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
