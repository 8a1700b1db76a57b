// Rules of boxes, regions and polygons, told by their boundaries.
import type { Circle } from '../curves/circle.ts';
import type { Point } from '../geometry/point.ts';
import { distanceFromOutline } from './distances.ts';
import { type NodeList, NodesListCross, NodesListIntersect, NodesListTouch } from './node-lists.ts';
import type { Shape } from './shape.ts';
import { runsOn, Side, shareInside, sideOf } from './sides.ts';

/** Whether the test holds for a node list of one shape and one of the other. */
const somewhere =
  (test: (a: NodeList, b: NodeList) => boolean) =>
  (a: Shape, b: Shape): boolean =>
    a.outline.some(listA => b.outline.some(listB => test(listA, listB)));

export const outlinesMeet = somewhere(NodesListIntersect);
export const outlinesCross = somewhere(NodesListCross);
export const outlinesTouch = somewhere(NodesListTouch);

export const holdsPoint = (area: Shape, { geometry }: Shape<Point>) =>
  sideOf(area.outline, geometry) !== Side.outside;

export const holdsOnBoundary = (area: Shape, { geometry }: Shape<Point>) =>
  sideOf(area.outline, geometry) === Side.on;

const leaves = (line: NodeList, boundary: NodeList[]) => runsOn(Side.outside, line, boundary);

/** A line may dip into a hole, as long as it doesn't lie in there as a whole. */
export function holdsLine({ outline: [ring, ...holes] }: Shape, { outline: [line] }: Shape) {
  const liesIn = (hole: NodeList) =>
    !NodesListIntersect(hole, line) && sideOf([hole], line.start) === Side.inside;
  return !leaves(line, [ring]) && !holes.some(liesIn);
}

/** A straight segment may not even dip into a hole. */
export const holdsBeeline = (area: Shape, beeline: Shape) =>
  !leaves(beeline.outline[0], area.outline);

/** The other area may not reach into a hole, nor may its holes meet one. */
export function holdsArea({ outline: [ring, ...holes] }: Shape, { outline }: Shape): boolean {
  const [otherRing, ...otherHoles] = outline;
  return (
    !leaves(otherRing, [ring]) &&
    !holes.some(hole => otherHoles.some(other => NodesListIntersect(hole, other))) &&
    !holes.some(hole => shareInside([hole], outline))
  );
}

export function holdsCircle({ outline }: Shape, { geometry: circle }: Shape<Circle>): boolean {
  const center = circle.getCenterPoint()!;
  return (
    sideOf(outline, center) === Side.inside &&
    distanceFromOutline(outline, center) >= circle.getRadius()
  );
}

/** Lines and areas meet where their outlines do, or where one lies wholly in the other. */
export const meet = (a: Shape, b: Shape) => outlinesMeet(a, b) || beginsIn(a, b) || beginsIn(b, a);

const beginsIn = (a: Shape, b: Shape) =>
  b.isArea && sideOf(b.outline, a.outline[0].start) !== Side.outside;

/** Areas touch, and lines touch them, where nothing but boundaries meets. */
export const touch = (a: Shape, b: Shape) =>
  !outlinesCross(a, b) && outlinesTouch(a, b) && !shareInside(a.outline, b.outline);

export const touchesLine = (area: Shape, line: Shape) =>
  !outlinesCross(area, line) &&
  outlinesTouch(area, line) &&
  !runsOn(Side.inside, line.outline[0], area.outline);
