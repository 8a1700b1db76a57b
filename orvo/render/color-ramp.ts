/*
 * Mixes red, green and blue separately, with fractions cut off, and gives hex texts; without a
 * size the list is empty.
 */
import { optional, record } from '../core/record';
import { Color } from '../symbols/color';

/** Colours between two others, evenly apart. They run from `toColor` to `fromColor`. */
export class ColorRamp extends record({
  fromColor: optional<string>(),
  toColor: optional<string>(),
  size: optional<number>(),
}) {
  createRamp(): string[] {
    const [start, end] = [Color.fromHex(this.toColor), Color.fromHex(this.fromColor)];
    // Three colours have two steps between them, so 0 to 255 gives 0, 127, 255; a lone colour
    // would divide by 0.
    const steps = Math.max((this.size ?? 0) - 1, 1);
    return Array.from({ length: this.size ?? 0 }, (_, place) => {
      const between = (channel: 'r' | 'g' | 'b') =>
        Math.trunc(start[channel] + (place * (end[channel] - start[channel])) / steps);
      return new Color({ r: between('r'), g: between('g'), b: between('b') }).toHex();
    });
  }
}
