/*
 * Paints the gradient on a canvas `size` pixels wide and one high, then reads one colour from each
 * pixel.
 */
import { createCanvasContext2D } from 'ol/dom';
import { list, optional, record } from '../core/record';
import { Color } from './color';
import { gradient } from './gradient';
import type { Stop } from './stops';

/** `size` colours that lead through the colours of the stops. */
export class ColorRampEx extends record({ stops: list<Stop>, size: optional<number>() }) {
  createRamp(): Color[] {
    const size = this.size ?? 0;
    // A canvas without width has no pixels, and `getImageData` would throw.
    if (size < 1) return [];
    const surface = createCanvasContext2D(size, 1);
    surface.fillStyle = gradient(this.stops, [0, 0], [size, 0]);
    surface.fillRect(0, 0, size, 1);
    const { data } = surface.getImageData(0, 0, size, 1);
    return Array.from({ length: size }, (_, x) => {
      // A pixel takes four bytes, so colour 2 starts at byte 8.
      const [r, g, b, a] = data.subarray(4 * x);
      return new Color({ r, g, b, a });
    });
  }
}
