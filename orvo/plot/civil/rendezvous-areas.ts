/*
 * Defines three rendezvous areas that share one style and differ in what they draw inside the
 * outline. The outline and its guides arrive ready made from rendezvousArea. The mark and the
 * diamond both sit at the middle found by middleOf.
 */
import type { Coordinates } from '../../geometry/coordinates';
import { distance } from '../../geometry/point-list';
import { isSame } from '../control-points';
import { lines } from '../geometry/parts';
import { axis, closed } from '../geometry/plane';
import type { RendezvousStyle } from '../geometry/rendezvous';
import { rendezvousArea } from '../rendezvous-area';

const style: RendezvousStyle = {
  guard: 1,
  whole: true,
  // With a single point placed and the cursor still on it, the cursor moves 10 along x, so that
  // the two differ.
  apart(cursor, placed) {
    const isApart = placed.length > 1 || !isSame(cursor, placed[0]);
    return isApart ? cursor : { x: cursor.x + 10, y: cursor.y };
  },
};

/**
 * The centre of the bounding box, which need not be the centre of gravity.
 */
const middleOf = (outline: Coordinates[]) => lines(outline).envelope().center();

/** With a mark in the middle. */
export class ArmyRendezvousAreProperty extends rendezvousArea(
  {
    $type: 'ArmyRendezvousAreaPropety',
    type: 'armyrendezvousareapropety',
    draw: ({ outline }) => [lines(outline), middleOf(outline)],
  },
  style,
) {}

export class MyRendezvousAreProperty extends rendezvousArea(
  {
    $type: 'MyRendezvousArea1Propety',
    type: 'myrendezvousareapropety',
    draw: ({ outline }) => [lines(outline)],
  },
  style,
) {}

/** With a diamond in the middle that stays level. */
export class TankRendezvousAreProperty extends rendezvousArea(
  {
    $type: 'TankRendezvousAreaPropety',
    type: 'tankrendezvousareapropety',
    draw({ outline, guides }) {
      const middle = middleOf(outline);
      // The nearest guide sets the half width: distances of 300, 400 and 500 give a diamond 600
      // wide and 300 high.
      const size = Math.min(...guides.map(guide => distance(middle, guide)));
      const diamond = axis(middle, { x: 1, y: 0 }, size)([1, 0], [0, 0.5], [-1, 0], [0, -0.5]);
      return [lines(outline, closed(diamond))];
    },
  },
  style,
) {}
