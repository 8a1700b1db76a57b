/*
 * Draws symbols that follow a smoothed route: arrows with signs on or beside them, and a line with
 * a ring. smoothRoute turns the control points into a route, and the draw functions turn that
 * route into filled areas, stroked lines and marks. Places along the route are fractions of its
 * length, with the middle sign between 6/13 and 7/13. Sizes taken from the length let a sign grow
 * with its route.
 */
import { distance } from '../../geometry/point-list';
import { smoothRoute } from '../control-points';
import { area, lines, mark } from '../geometry/parts';
import { between, chord, circle, closed } from '../geometry/plane';
import { barredRoute, missileRoute } from '../geometry/signs';
import { plotSymbol } from '../plot-symbol';

export class MarchOnFootProperty extends plotSymbol({
  $type: 'MarchOnFootPropety',
  type: 'marchonfootpropety',
  points: [2, 3],
  from: smoothRoute,
  draw: (route, scale) => [area(route.head(route.headWidth(scale))), lines(route.points)],
}) {}

/** Two wheels roll beside the route. */
export class MarchOnMotorProperty extends plotSymbol({
  $type: 'MarchOnMotorPropety',
  type: 'marchonmotorpropety',
  points: [2, 3],
  from: smoothRoute,
  draw(route, scale) {
    // The centres lie one gap to the left and the radius is half a gap, so on a straight route
    // half a gap stays free between wheel and line.
    const gap = (route.length * scale) / 30;
    const wheels = chord(route.at(6 / 13), route.at(7 / 13), gap)([0, 1], [1, 1]);
    return [
      area(route.head(route.headWidth(scale))),
      lines(route.points, ...wheels.map(center => circle(center, gap / 2))),
    ];
  },
}) {}

/** Two bars on each side of the route. */
export class AirDefendMarchProperty extends plotSymbol({
  $type: 'AirDefendMarchPropety',
  type: 'airdefendmarchpropety',
  points: [2, 3],
  fields: { p1: [], p2: [], p3: [] },
  from: smoothRoute,
  draw: (route, scale) => barredRoute(route, (route.length * scale) / 50, 1, 1),
}) {}

/** A shell on its way. */
export class ArtilleryMarchProperty extends plotSymbol({
  $type: 'ArtilleryMarchPropetyAlgorithm',
  type: 'artillerymarchpropety',
  points: [2, 3],
  fields: { p1: [], p2: [], p3: [] },
  from: smoothRoute,
  draw(route, scale) {
    // The shell fills the stretch that the line leaves out, so both must use the same two
    // fractions. On a straight route of 1300 it reaches from 600 to 700, and its nose begins to
    // narrow at 675.
    const shell = chord(route.at(6 / 13), route.at(7 / 13), (route.length * scale) / 60);
    return [
      area(route.head((route.length * scale) / 50)),
      lines(
        closed(shell([0, -1], [0.75, -1], [1, 0], [0.75, 1], [0, 1])),
        route.before(6 / 13),
        route.after(7 / 13),
      ),
    ];
  },
}) {}

export class MissileProperty extends plotSymbol({
  $type: 'MissilePropetyAlgorithm',
  type: 'missilepropety',
  points: [2, 3],
  from: smoothRoute,
  draw: missileRoute,
}) {}

/** A box with a roof at the start of the route. Box and head stay in sight on short routes. */
export class ReceivingTeamProperty extends plotSymbol({
  $type: 'ReceivingTeamPropetyAlgorithm',
  type: 'receivingteampropety',
  points: [2, 10],
  fields: { p1: null, p2: null, bzPoints: [] },
  from: smoothRoute,
  // The points of the smoothed curve are kept here, not the control points.
  keeps: route => ({ bzPoints: route.points }),
  draw(route, scale) {
    // The lower limit is half the height of the box. A route of 90 would give 3 at scale 1, so 4
    // is used and the box runs from -4 to 4.
    const box = chord(route.start, route.at(2 / 13), Math.max(4, (route.length * scale) / 30));
    const head = chord(route.at(12.7 / 13), route.end, Math.max(2, route.headWidth(scale)));
    // A fraction of the box's length, about 0.25. At scale 1 and above the lower limit, the box is
    // 1/15 of the route high and 2/13 long, so each roof stroke leans 30 degrees from upright.
    const foot = 13 / 15 / Math.sqrt(3) / 2;
    return [
      area(head([1, 0], [0, -1], [2.5, 0], [0, 1], [1, 0])),
      lines(
        route.after(2 / 13).slice(1),
        closed(box([0, -1], [0, 1], [1, 1], [1, -1])),
        box([0.5, 1], [0.5 - foot, -1]),
        box([0.5, 1], [0.5 + foot, -1]),
      ),
    ];
  },
}) {}

/** A ring in the middle of a route without a head. */
export class DeliveryWayProperty extends plotSymbol({
  $type: 'DeliveryWayPropetyAlgorithm',
  type: 'deliverywaypropety',
  points: [2, 3],
  from: smoothRoute,
  draw(route) {
    // The ring's diameter is the straight distance between the two cuts, so the line ends on the
    // ring even where the route bends.
    const [rear, front] = [route.at(6 / 13), route.at(7 / 13)];
    const center = between(rear, front);
    return [
      lines(circle(center, distance(rear, front) / 2), route.before(6 / 13), route.after(7 / 13)),
      mark(center),
    ];
  },
}) {}
