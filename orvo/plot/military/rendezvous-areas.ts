/*
 * Draws closed areas through rendezvousArea, which hands each draw function a finished outline.
 * The symbols share one style and differ in their arrows: none, filled on the left, stroked on the
 * left, or filled on the right.
 */
import type { Coordinates } from '../../geometry/coordinates';
import { distance } from '../../geometry/point-list';
import { area, lines } from '../geometry/parts';
import { axis, direction } from '../geometry/plane';
import type { RendezvousStyle } from '../geometry/rendezvous';
import { Route } from '../geometry/route';
import { rendezvousArea } from '../rendezvous-area';

const style: RendezvousStyle = {
  guard: 1e-9,
  // Needs at least one placed point. A cursor that shares x or y with the last one comes back as a
  // new point with x moved by 1e-9; otherwise the cursor itself is returned.
  apart(cursor, placed) {
    const last = placed.at(-1)!;
    const isApart = cursor.x !== last.x && cursor.y !== last.y;
    return isApart ? cursor : { x: cursor.x + 1e-9, y: cursor.y };
  },
};

/** Four triangles that stand on the outline; to its left, or to its right when `side` is -1. */
function arrows(outline: Coordinates[], side = 1): Coordinates[][] {
  const route = new Route(outline);
  return [0.12, 0.35, 0.71, 0.5].map(middle => {
    // Multiplying by 4/3 makes 0.75 the end of the outline. A middle of 0.12 lands at 0.16 of the
    // length, with its base from about 0.147 to 0.173.
    const [start, foot, end] = [middle - 0.01, middle, middle + 0.01].map(part =>
      route.at((part * 4) / 3),
    );
    // The base's length is also the unit, so a triangle is as high as its base is wide.
    const [tip] = axis(foot, direction(start, end), distance(start, end))([0, side]);
    return [start, tip, end, start];
  });
}

export class RendezvousArea1Algorithm extends rendezvousArea(
  {
    $type: 'RendezvousArea1Algorithm',
    type: 'rendezvousarea1propety',
    draw: ({ outline }) => [lines(outline)],
  },
  style,
) {}

export class RendezvousArea2Algorithm extends rendezvousArea(
  {
    $type: 'RendezvousArea2Algorithm',
    type: 'rendezvousarea2propety',
    fields: { bzPoints: [] },
    answersLast: true,
    draw: ({ outline }) => [lines(outline), area(...arrows(outline))],
  },
  style,
) {}

export class RendezvousArea3Algorithm extends rendezvousArea(
  {
    $type: 'RendezvousArea3Algorithm',
    type: 'rendezvousarea3propety',
    fields: { bzPoints: [], drawLine: null },
    answersLast: true,
    linesIn: 'drawLine',
    draw: ({ outline }) => [lines(outline, ...arrows(outline))],
  },
  style,
) {}

export class RendezvousArea4Algorithm extends rendezvousArea(
  {
    $type: 'RendezvousArea4Algorithm',
    type: 'rendezvousarea4propety',
    fields: { bzPoints: [] },
    answersLast: true,
    draw: ({ outline }) => [lines(outline), area(...arrows(outline, -1))],
  },
  style,
) {}
