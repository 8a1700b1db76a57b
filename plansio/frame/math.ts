/** Running minima start here, running maxima at its negative. */
export const LargestNumber = Number.MAX_VALUE;
export const NegativeLargestNumber = -Number.MAX_VALUE;

const FULL_TURN = 2 * Math.PI;
export const QUARTER_TURN = Math.PI / 2;

/** The same direction in [0, 2π). */
export function NormalizeAngle(angle: number): number {
  const turned = angle % FULL_TURN;
  if (turned >= 0) return turned + 0;
  // A tiny negative angle would round up to a full turn.
  return turned + FULL_TURN < FULL_TURN ? turned + FULL_TURN : 0;
}

/** Direction of (x1, y1) → (x2, y2), counter-clockwise from +x, in [0, 2π). */
export function CalculatePointToPointAngle(x1: number, y1: number, x2: number, y2: number): number {
  return NormalizeAngle(Math.atan2(y2 - y1, x2 - x1));
}

export function CalculatePointToPointDistance(
  x1: number,
  y1: number,
  x2: number,
  y2: number,
): number {
  const dx = x2 - x1;
  const dy = y2 - y1;
  return Math.sqrt(dx * dx + dy * dy);
}

/** Whether a direction lies on the sweep between two angles; both ends count. */
export function IsAngleInSweep(
  from: number,
  to: number,
  angle: number,
  counterClockwise: boolean,
): boolean {
  const turned = NormalizeAngle(counterClockwise ? angle - from : from - angle);
  if (turned <= (counterClockwise ? to - from : from - to)) return true;
  // Rounding may carry a direction that is an end of the sweep past it.
  const direction = NormalizeAngle(angle);
  return direction === NormalizeAngle(from) || direction === NormalizeAngle(to);
}

/** Turns the point `xy` about (cx, cy) in place, counter-clockwise with y pointing up. */
export function RotateCoordinates(cx: number, cy: number, angle: number, xy: number[]): void {
  const dx = xy[0] - cx;
  const dy = xy[1] - cy;
  const cos = Math.cos(angle);
  const sin = Math.sin(angle);
  xy[0] = cx + dx * cos - dy * sin;
  xy[1] = cy + dx * sin + dy * cos;
}

export type Sides = [left: number, top: number, right: number, bottom: number];

/** Whether the first box holds the second; sides may touch. */
export function BoxContainsBox(...boxes: [...Sides, ...Sides]): boolean {
  const [l1, t1, r1, b1, l2, t2, r2, b2] = boxes;
  return l1 <= l2 && r2 <= r1 && b1 <= b2 && t2 <= t1;
}

/** Whether two boxes share a point; touching sides do. */
export function BoxIntersectsBox(...boxes: [...Sides, ...Sides]): boolean {
  const [l1, t1, r1, b1, l2, t2, r2, b2] = boxes;
  return l1 <= r2 && l2 <= r1 && b1 <= t2 && b2 <= t1;
}

/** Whether two boxes share more than sides. */
export function BoxInteriorsMeet(...boxes: [...Sides, ...Sides]): boolean {
  const [l1, t1, r1, b1, l2, t2, r2, b2] = boxes;
  return l1 < r2 && l2 < r1 && b1 < t2 && b2 < t1;
}

/** Positive when p lies left of the directed line a→b (y up), negative right of it, 0 on it. */
export function PointSideOfLine(
  px: number,
  py: number,
  ax: number,
  ay: number,
  bx: number,
  by: number,
): number {
  return (ax - px) * (by - py) - (ay - py) * (bx - px);
}

/**
 * 0 when the four points of a cubic Bezier lie on one straight line, else twice the area of the
 * largest triangle among them. What the rounding of the coordinates can cause counts as 0.
 */
export function BezierFlatness(...coordinates: number[]): number {
  const [x1, y1, x2, y2, x3, y3, x4, y4] = coordinates;
  const flatness = Math.max(
    Math.abs(PointSideOfLine(x1, y1, x2, y2, x3, y3)),
    Math.abs(PointSideOfLine(x1, y1, x2, y2, x4, y4)),
    Math.abs(PointSideOfLine(x1, y1, x3, y3, x4, y4)),
    Math.abs(PointSideOfLine(x2, y2, x3, y3, x4, y4)),
  );
  const xs = [x1, x2, x3, x4];
  const ys = [y1, y2, y3, y4];
  const span = Math.max(Math.max(...xs) - Math.min(...xs), Math.max(...ys) - Math.min(...ys));
  const rounding = 4 * Number.EPSILON * Math.max(...coordinates.map(Math.abs)) * span;
  return flatness <= rounding ? 0 : flatness;
}
