import type { Coordinates } from '../../geometry/coordinates';
import { distance } from '../../geometry/point-list';

/**
 * Plane geometry in map units, x to the east and y to the north. Angles are polar: in degrees,
 * counter-clockwise from the east. Two equal places have no direction; what lies beside or ahead of
 * them then lies on them.
 */

const degree = Math.PI / 180;

/** A place in a frame of its own: how far along it, and how far to its left. */
export type Spot = [along: number, left: number];

/** Finds the places of spots. */
export type Draw = (...spots: Spot[]) => Coordinates[];

/** A unit vector, or zero between equal places. */
export function direction(from: Coordinates, to: Coordinates): Coordinates {
  const length = distance(from, to) || 1;
  return { x: (to.x - from.x) / length, y: (to.y - from.y) / length };
}

/** The place at a part of the way from a to b; beyond b when the part exceeds 1. */
export function between(a: Coordinates, b: Coordinates, part = 0.5): Coordinates {
  return { x: a.x + (b.x - a.x) * part, y: a.y + (b.y - a.y) * part };
}

/**
 * Draws on the straight line from a to b: `chord(a, b)([0, 0.2], [1, 0])`. Spots count along it in
 * its own lengths, and to its left in units.
 */
export function chord(a: Coordinates, b: Coordinates, unit = distance(a, b)): Draw {
  const { x, y } = direction(a, b);
  return frame(a, { x: b.x - a.x, y: b.y - a.y }, { x: -y * unit, y: x * unit });
}

/** Draws from an origin in a direction; spots count in units both ways. */
export function axis(origin: Coordinates, { x, y }: Coordinates, unit = 1): Draw {
  return frame(origin, { x: x * unit, y: y * unit }, { x: -y * unit, y: x * unit });
}

function frame(origin: Coordinates, ahead: Coordinates, aside: Coordinates): Draw {
  return (...spots) =>
    spots.map(([along, left]) => ({
      x: origin.x + ahead.x * along + aside.x * left,
      y: origin.y + ahead.y * along + aside.y * left,
    }));
}

/** How far a place lies to the left of the line from a to b; negative on its right. */
export function leftOf(a: Coordinates, b: Coordinates, place: Coordinates): number {
  const { x, y } = direction(a, b);
  return x * (place.y - a.y) - y * (place.x - a.x);
}

/** The mirror image of a place in the line from a to b. */
export function mirrored(place: Coordinates, a: Coordinates, b: Coordinates): Coordinates {
  return axis(place, direction(a, b))([0, -2 * leftOf(a, b, place)])[0];
}

/** From 0 up to 360. */
export function polarAngle(center: Coordinates, place: Coordinates): number {
  const angle = Math.atan2(place.y - center.y, place.x - center.x) / degree;
  return angle < 0 ? angle + 360 : angle;
}

export function polarPlace(center: Coordinates, angle: number, radius: number): Coordinates {
  const [cos, sin] = [Math.cos(angle * degree), Math.sin(angle * degree)];
  return { x: center.x + radius * cos, y: center.y + radius * sin };
}

/** How far a ray from the centre turns counter-clockwise from one place to another. */
export function sweep(center: Coordinates, from: Coordinates, to: Coordinates): number {
  return (polarAngle(center, to) - polarAngle(center, from) + 360) % 360;
}

/**
 * Part of a circle, a place every whole degree from its start: it can fall short of its end.
 * @param degrees how far it turns; clockwise when negative
 */
export function arc(center: Coordinates, radius: number, start: number, degrees: number) {
  // Half a turn worked out from coordinates may lack the last bit.
  const steps = Math.floor(Math.abs(degrees) + 1e-9);
  return Array.from({ length: steps + 1 }, (_, step) =>
    polarPlace(center, start + step * Math.sign(degrees), radius),
  );
}

/**
 * The arc from a to b or from b to a, counter-clockwise, that passes through a third place; nothing
 * when they lie on one line.
 */
export function arcThrough(a: Coordinates, b: Coordinates, through: Coordinates): Coordinates[] {
  const center = circleCenter(a, b, through);
  if (!center) return [];
  const [from, to] = leftOf(a, b, through) > 0 ? [b, a] : [a, b];
  const turn = sweep(center, from, to);
  // From the centre of a line that is straight but for its last bits, both ends look the same.
  if (turn === 0) return [];
  return [from, ...arc(center, distance(center, b), polarAngle(center, from), turn), to];
}

/** The centre of the circle through three places; none when they lie on one line. */
function circleCenter(a: Coordinates, b: Coordinates, c: Coordinates): Coordinates | undefined {
  const [bx, by, cx, cy] = [b.x - a.x, b.y - a.y, c.x - a.x, c.y - a.y];
  const cross = 2 * (bx * cy - by * cx);
  if (cross === 0) return undefined;
  const [bb, cc] = [bx * bx + by * by, cx * cx + cy * cy];
  return { x: a.x + (cy * bb - by * cc) / cross, y: a.y + (bx * cc - cx * bb) / cross };
}

/** A circle of so many sides, counter-clockwise from the east; it ends on its first place. */
export function circle(center: Coordinates, radius: number, sides = 360): Coordinates[] {
  return unitCircle(sides).map(({ x, y }) => ({
    x: center.x + radius * x,
    y: center.y + radius * y,
  }));
}

/** A circle of so many sides, clockwise from the north; it ends on its first place. */
export function clockFace(center: Coordinates, radius: number, sides: number): Coordinates[] {
  return unitCircle(sides).map(({ x, y }) => ({
    x: center.x + radius * y,
    y: center.y + radius * x,
  }));
}

const unitCircles = new Map<number, Coordinates[]>();

function unitCircle(sides: number): Coordinates[] {
  let places = unitCircles.get(sides);
  if (!places) {
    places = Array.from({ length: sides + 1 }, (_, side) =>
      polarPlace({ x: 0, y: 0 }, ((side % sides) / sides) * 360, 1),
    );
    unitCircles.set(sides, places);
  }
  return places;
}

export const closed = (places: Coordinates[]): Coordinates[] => [...places, places[0]];
