import type { Coordinate } from 'ol/coordinate';
import { getSharedCanvasContext2D } from 'ol/dom';
import type { Stop } from './stops';

/** The colours of the stops, all opaque, from one place of a drawing to another. */
export function gradient(stops: Stop[], [x, y]: Coordinate, [toX, toY]: Coordinate) {
  const colors = getSharedCanvasContext2D().createLinearGradient(x!, y!, toX!, toY!);
  for (const stop of stops) {
    const place = Math.min(Math.max(stop?.step || 0, 0), 1);
    if (stop?.color) colors.addColorStop(place, stop.color.toHexExcludeAlpha());
  }
  return colors;
}
