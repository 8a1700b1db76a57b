import type { Coordinate } from 'ol/coordinate';
import { getSharedCanvasContext2D } from 'ol/dom';
import type { Stop } from './stops';

/** The colours of the stops, all opaque, from one place of a drawing to another. */
export function gradient(stops: Stop[], [x, y]: Coordinate, [toX, toY]: Coordinate) {
  const colors = getSharedCanvasContext2D().createLinearGradient(x!, y!, toX!, toY!);
  for (const { step, color } of stops) colors.addColorStop(step!, color!.toHexExcludeAlpha());
  return colors;
}
