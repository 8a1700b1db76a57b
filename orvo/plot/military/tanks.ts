/*
 * Draws tank signs set into gaps of a smoothed curve, by itself or with helpers that return
 * finished pieces. A draw method takes the places of its gaps first, builds frames on them, and
 * then returns filled heads as an area and strokes as lines. The pieces of curve are cut at the
 * same fractions as the signs, so a changed fraction has to change in both.
 */
import { distance } from '../../geometry/point-list';
import { smoothRoute } from '../control-points';
import { area, lines } from '../geometry/parts';
import { arc, axis, between, chord, circle, direction, polarAngle } from '../geometry/plane';
import { archedBox, diamond, diamondPair, musketry, stem, stemArrow } from '../geometry/signs';
import { plotSymbol } from '../plot-symbol';

/** Two diamonds with a bar on the left tip; the second is open at its end, where the curve leaves. */
export class MusketerByTankAlgorithm extends plotSymbol({
  $type: 'MusketerByTankAlgorithm',
  type: 'musketerbytankpropety',
  points: [2, 3],
  from: smoothRoute,
  draw(route, scale) {
    const unit = (route.length * scale) / 50;
    const [rearStart, rearEnd] = [route.at(0.4), route.at(7 / 15)];
    const [frontStart, frontEnd] = [route.at(8 / 15), route.at(0.6)];
    // The order matters: the left tip comes first because the bar and the outgoing curve both
    // start at second[0]. The path ends at the front without closing. At length 150 it runs 85 3,
    // 80 0, 85 -3, 90 0.
    const second = chord(frontStart, frontEnd, unit)([0.5, 1], [0, 0], [0.5, -1], [1, 0]);
    const [rearTip] = chord(rearStart, rearEnd, unit)([0.5, 1]);
    // The axis frame measures both ways in units. The bar goes from the tip to one end, back, and
    // on to the other, so a single path covers both halves.
    const rearBar = axis(rearTip, direction(rearStart, rearEnd), unit);
    const frontBar = axis(second[0], direction(frontStart, frontEnd), unit);
    return [
      area(route.head(unit)),
      lines(
        diamond(rearStart, rearEnd, unit),
        rearBar([0, 0], [-1, 0], [0, 0], [1, 0]),
        second,
        frontBar([0, 0], [1, 0], [0, 0], [-1, 0]),
        route.before(0.4),
        route.stretch(7 / 15, 8 / 15).slice(0, -1),
        [second[0], ...route.after(0.6).slice(1)],
      ),
    ];
  },
}) {}

/** A tank with a round front, and a diamond ahead of it. */
export class TankAndMusketerAlgorithm extends plotSymbol({
  $type: 'TankAndMusketerAlgorithm',
  type: 'tankandmusketerpropety',
  points: [2, 3],
  from: smoothRoute,
  draw(route, scale) {
    const width = route.headWidth(scale);
    const [rear, front] = [route.at(5 / 13), route.at(6 / 13)];
    const length = distance(rear, front);
    // With no unit given, coordinates in this frame are plain distances from the rear.
    const tank = axis(rear, direction(rear, front));
    // These lie one width short of the front, which leaves room for a nose of that radius to end
    // exactly at the front place.
    const [left, middle, right] = tank(
      [length - width, width],
      [length - width, 0],
      [length - width, -width],
    );
    // Adding 180 turns the angle from left to right into the one from middle to left. The sweep of
    // -180 then runs clockwise through the front to the right; the opposite sign would bend the
    // nose into the tank.
    const nose = arc(middle, width, polarAngle(left, right) + 180, -180);
    // At length 150 and scale 1 the tank starts at 57.692, is 11.538 long and the width is 2.857.
    // The center falls at 62.747, and a radius of 1.429 takes the circle to 64.176.
    const [hatch] = tank([length / 2 - width / 4, 0]);
    return [
      area(route.head(width)),
      lines(
        [...tank([0, 0], [0, width]), left, ...nose, right, ...tank([0, -width], [0, 0])],
        circle(hatch, width / 2),
        diamond(route.at(7 / 13), route.at(8 / 13), width),
        route.before(5 / 13),
        route.stretch(6 / 13, 7 / 13),
        route.after(8 / 13),
      ),
    ];
  },
}) {}

export class TankAttackAlgorithm extends plotSymbol({
  $type: 'TankAttackAlgorithm',
  type: 'tankattack',
  points: [2, 3],
  from: smoothRoute,
  draw(route, scale) {
    const unit = (route.length * scale * 4) / 150;
    const { shaft, head } = stemArrow(route, unit);
    const { diamonds, pieces } = diamondPair(route, unit);
    return [area(head), lines(...diamonds, ...pieces, shaft)];
  },
}) {}

export class TankMusColumnAlgorithm extends plotSymbol({
  $type: 'TankMusColumnAlgorithm',
  type: 'tankmuscolumnpropety',
  points: [2, 3],
  from: smoothRoute,
  draw(route, scale) {
    const unit = (route.length * scale * 4) / 150;
    // The box fills the gap between these two, and the circle sits halfway. The diamond has its
    // own gap, so the curve comes in three pieces.
    const [rear, front] = [route.at(0.4), route.at(6.5 / 15)];
    const [foot, top] = stem(route, unit);
    // The frame runs up the stem and counts sideways in stem lengths. For a stem of 20 the head is
    // 5 wide at height 16, its point is at 25, and its notch meets the stem's top at 20.
    const tip = chord(foot, top);
    return [
      area(tip([0.8, -1 / 8], [1.25, 0], [0.8, 1 / 8], [1, 0], [0.8, -1 / 8])),
      lines(
        archedBox(rear, front, unit),
        diamond(route.at(8.5 / 15), route.at(9.2 / 15), 1.5 * unit),
        circle(between(rear, front), unit / 2),
        [foot, top],
        route.before(0.4),
        route.stretch(6.5 / 15, 8.5 / 15),
        route.after(9.2 / 15),
      ),
    ];
  },
}) {}

export class MusketryAlgorithm extends plotSymbol({
  $type: 'MusketryAlgorithm',
  type: 'musketry3',
  points: [2, 3],
  from: smoothRoute,
  draw: musketry,
}) {}
