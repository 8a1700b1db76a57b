import type { Coordinates } from './coordinates';

const degree = Math.PI / 180;

/** A circle or ellipse as a polygon: a point every degree, counter-clockwise from the east. */
export function outline(center: Coordinates, radiusX: number, radiusY: number): Coordinates[] {
  return Array.from({ length: 361 }, (_, angle) => ({
    x: center.x + radiusX * Math.cos(degree * angle),
    y: center.y + radiusY * Math.sin(degree * angle),
  }));
}
