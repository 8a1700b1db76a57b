/*
 * Draws signs set into or beside a curve that smoothRoute builds from two or three points. A route
 * gives places as fractions of its length, and chord turns two of them into a frame: the first
 * coordinate runs from one place to the other, the second sideways with left positive. Where a
 * sign stands in a gap, the same fractions must go to before and after, or the curve would run
 * through the sign or stop away from it.
 */
import { smoothRoute } from '../control-points';
import { area, lines } from '../geometry/parts';
import { chord, circle, closed } from '../geometry/plane';
import { barredRoute, missileRoute } from '../geometry/signs';
import { plotSymbol } from '../plot-symbol';

export class AirMobileAlgorithm extends plotSymbol({
  $type: 'AirMobileAlgorithm',
  type: 'airmobile',
  points: [2, 3],
  from: smoothRoute,
  draw(route, scale) {
    // The frame starts and ends 0.05/13 of the length inside the gap from 6/13 to 7/13, so the
    // sign doesn't touch the curve. Without a width, sideways steps count in frame lengths too.
    const sign = chord(route.at(6.05 / 13), route.at(6.95 / 13));
    return [
      area(route.head(route.headWidth(scale))),
      lines(
        sign([0.2, 0], [0.2, 0.2], [0, 0], [0.2, 0], [0, -0.2], [0.2, 0], [0.2, -0.2]),
        sign([0.4, 0.3], [0.75, 0], [0.4, -0.3]),
        sign([0, 0], [1, 0]),
        route.before(6 / 13),
        route.after(7 / 13),
      ),
    ];
  },
}) {}

export class AirwayAlgorithm extends plotSymbol({
  $type: 'AirwayAlgorithm',
  type: 'airway',
  points: [2, 3],
  from: smoothRoute,
  draw(route, scale) {
    const width = route.headWidth(scale);
    // The frame is 0.7/11 of the length, so a seventh of it is 0.1/11: the bar is that thick.
    const sign = chord(route.at(5 / 11), route.at(5.7 / 11), width);
    return [
      area(route.head(width)),
      lines(
        closed(sign([0, 1], [0, -1], [1 / 7, -1], [1 / 7, 1])),
        sign([2 / 7, 2], [4 / 7, 0], [2 / 7, -2]),
        sign([1 / 7, 0], [6 / 7, 0]),
        route.before(5 / 11),
        route.after(5.7 / 11),
      ),
    ];
  },
}) {}

export class AntiAirCraftForceAlgorithm extends plotSymbol({
  $type: 'AntiaircraftForcesAlgorithm',
  type: 'antiaircraftforcespropety',
  points: [2, 3],
  from: smoothRoute,
  draw: missileRoute,
}) {}

/** Guns beside the curve: two strokes on its right, two on its left. */
export class ArtilleryAlgorithm extends plotSymbol({
  $type: 'ArtilleryAlgorithm',
  type: 'artillerypropety',
  points: [2, 3],
  fields: { p1: [], p2: [], p3: [] },
  from: smoothRoute,
  draw: (route, scale) => barredRoute(route, (route.length * scale) / 60, 0.7, 0.5),
}) {}

/** Two wheels roll along the right of the curve. */
export class MotorbikeTeamAlgorithm extends plotSymbol({
  $type: 'MotorbikeTeamAlgorithm',
  type: 'motorbike',
  points: [2, 3],
  from: smoothRoute,
  draw(route, scale) {
    const width = route.headWidth(scale);
    const radius = 0.7 * width;
    const wheels = [0.4, 0.6].map(fraction => {
      // The second place, 0.004 further on, only supplies the direction. One radius to the right
      // puts the center where the wheel just touches the curve.
      const [center] = chord(route.at(fraction), route.at(fraction + 0.004), radius)([0, -1]);
      return circle(center, radius);
    });
    return [area(route.head(width)), lines(route.points, ...wheels)];
  },
}) {}
