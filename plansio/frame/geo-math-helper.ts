import { CalculatePointToPointDistance, RotateCoordinates } from './math.ts';

const FULL_TURN = 2 * Math.PI;

/** Brings a longitude in radians into [-π, π]. */
function Adjust_Lon(x: number): number {
  if (Math.abs(x) <= Math.PI) return x;
  const turned = x % FULL_TURN;
  return Math.abs(turned) <= Math.PI ? turned : turned - FULL_TURN * Math.sign(turned);
}

/** Arc length of one degree on a circle of the given radius. */
function DpreM(radius: number): number {
  return (FULL_TURN * radius) / 360;
}

/** Degrees per unit of arc length on a circle of the given radius. */
function MpreD(radius: number): number {
  return 360 / (FULL_TURN * radius);
}

/**
 * Clips what is drawn to what is seen. `input` holds three rectangles as left, top, right, bottom
 * with y pointing up: A, B, and C, the picture of A. `output` receives the part of A to draw and
 * its place in C: the overlap with B when A is much larger than B, else all of A. False when A and
 * B don't overlap.
 */
function DSRectangleArrayByDVIRectangleArray(input: number[], output: number[]): boolean {
  const [leftA, topA, rightA, bottomA, leftB, topB, rightB, bottomB, leftC, topC, rightC, bottomC] =
    input;
  const left = Math.max(leftA, leftB);
  const top = Math.min(topA, topB);
  const right = Math.min(rightA, rightB);
  const bottom = Math.max(bottomA, bottomB);
  Object.assign(output, [left, top, right, bottom]);
  if (!(right - left > 0 && top - bottom > 0)) return false;
  const width = rightA - leftA;
  const height = topA - bottomA;
  if (width / (rightB - leftB) > 1.2 && height / (topB - bottomB) > 1.2) {
    const scaleX = (rightC - leftC) / width;
    const scaleY = (topC - bottomC) / height;
    output[4] = (leftB - leftA) * scaleX;
    output[5] = (topB - bottomA) * scaleY;
    output[6] = (rightB - leftA) * scaleX;
    output[7] = (bottomB - bottomA) * scaleY;
  } else {
    Object.assign(output, [leftA, topA, rightA, bottomA, leftC, topC, rightC, bottomC]);
  }
  return true;
}

/**
 * The x and y of the four control points of the cubic Bezier that follows an arc of an ellipse, at
 * most a quarter turn of it, from parameter angle `start` through `sweep`.
 */
function EllipticArcToBezier(
  cx: number,
  cy: number,
  rx: number,
  ry: number,
  start: number,
  sweep: number,
  rotation: number,
): number[] {
  const half = sweep / 2;
  const cos = Math.cos(half);
  const sin = Math.sin(half);
  const outwards = (4 * (1 - cos)) / 3;
  const aside = sin - (outwards * cos) / sin;
  const middle = start + half;
  const inOwnFrame = [
    [cos, -sin],
    [cos + outwards, -aside],
    [cos + outwards, aside],
    [cos, sin],
  ];
  return inOwnFrame.flatMap(([x, y]) => {
    const xy = [
      cx + rx * (x * Math.cos(middle) - y * Math.sin(middle)),
      cy + ry * (x * Math.sin(middle) + y * Math.cos(middle)),
    ];
    RotateCoordinates(cx, cy, rotation, xy);
    return xy;
  });
}

/** As `EllipticArcToBezier`, for an arc of a circle. */
export function CircularArcToBezier(
  cx: number,
  cy: number,
  radius: number,
  start: number,
  sweep: number,
): number[] {
  return EllipticArcToBezier(cx, cy, radius, radius, start, sweep, 0);
}

/** Math that the library offers to its users. */
export const GeoMathHelper = {
  Adjust_Lon,
  DpreM,
  MpreD,
  CalculatePointToPointDistance,
  DSRectangleArrayByDVIRectangleArray,
  EllipticArcToBezier,
};
