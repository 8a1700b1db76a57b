import type { Coordinates } from '../coordinates';

type Box = { minx: number; miny: number; maxx: number; maxy: number };

const degree = Math.PI / 180;

/** A circle or ellipse as a polygon: a point every degree, counter-clockwise from the east. */
export function outline(center: Coordinates, radiusX: number, radiusY: number): Coordinates[] {
  return Array.from({ length: 361 }, (_, i) => {
    const angle = degree * (i % 360); // The last point repeats the first exactly.
    return { x: center.x + radiusX * Math.cos(angle), y: center.y + radiusY * Math.sin(angle) };
  });
}

/** A box as a polygon, clockwise from its lower left corner. */
export function boxOutline({ minx, miny, maxx, maxy }: Box): Coordinates[] {
  return [
    { x: minx, y: miny },
    { x: minx, y: maxy },
    { x: maxx, y: maxy },
    { x: maxx, y: miny },
    { x: minx, y: miny },
  ];
}
