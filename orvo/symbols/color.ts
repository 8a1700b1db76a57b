import { copyOf } from '../core/copy-of';
import { record } from '../core/record';

const twoDigits = (channel: number) => channel.toString(16).padStart(2, '0');

/** Red, green, blue and alpha, each from 0 to 255. */
export class Color extends record({ r: 0, g: 0, b: 0, a: 255, $type: 'Color' }) {
  /**
   * Reads `#rgb`, `#argb`, `#rrggbb` and `#aarrggbb`: alpha comes first. Any other text is opaque
   * black.
   */
  static fromHex(text?: string | null): Color {
    const digits = /^#(?:[\da-f]{3,4}|[\da-f]{6}|[\da-f]{8})$/i.test(text ?? '')
      ? text!.slice(1)
      : '000';
    const pairs = digits.match(digits.length < 6 ? /./g : /../g)!;
    const [b, g, r, a] = pairs.map(pair => Number.parseInt(pair.padStart(2, pair), 16)).reverse();
    return new Color({ r, g, b, a });
  }

  copy(): this {
    return copyOf(this);
  }

  /** As the map engine takes it, with alpha from 0 to 1. */
  toArray(): [r: number, g: number, b: number, alpha: number] {
    return [this.r, this.g, this.b, (this.a ?? -1) >= 0 ? this.a / 255 : 1];
  }

  /** `#aarrggbb`; a colour without alpha gives `#rrggbb`. */
  toHex(): string {
    const color = this.toHexExcludeAlpha();
    return this.a ? `#${twoDigits(this.a)}${color.slice(1)}` : color;
  }

  toHexExcludeAlpha(): string {
    return `#${[this.r, this.g, this.b].map(twoDigits).join('')}`;
  }
}

export const teal = () => new Color({ r: 19, g: 181, b: 177, a: 153 });
export const black = () => new Color();
export const white = () => new Color({ r: 255, g: 255, b: 255 });
