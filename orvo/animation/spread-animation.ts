import type { Geometry } from '../geometry/geometry';
import type { SimpleMarkerSymbol } from '../symbols/markers';
import { type AnimationOptions, TrackAnimation } from './animation';
import { effectOf } from './effects';

interface Options extends AnimationOptions {
  symbol?: SimpleMarkerSymbol;
  /** A point. */
  geometry?: Geometry;
  /** Milliseconds from the point to the whole ring. */
  life?: number;
  /** Of the whole ring, in pixels. */
  radius?: number;
  size?: number;
  effect?: string;
  /** Whether the inside fades as the ring does. */
  updateFill?: boolean;
}

/** A ring that grows out of a point and fades. */
export class SpreadAnimation extends TrackAnimation {
  symbol?: SimpleMarkerSymbol;
  point?: Geometry;
  life: number;
  radius: number;
  size?: number;
  effect: string;
  _updateFill?: boolean;

  constructor(options: Options = {}) {
    super(options);
    this.symbol = options.symbol;
    this.point = options.geometry;
    this.life = options.life as number;
    this.radius = options.radius as number;
    this.size = options.size;
    this.effect = options.effect ?? 'normal';
    this._updateFill = options.updateFill;
  }

  override doStart() {
    this.count = Math.floor(this.life / this.gap);
    this.track(this.point, this.symbol);
  }

  override doUpdate(index: number, count: number) {
    const symbol = this.symbol as SimpleMarkerSymbol;
    const grown = effectOf(this.effect)(index / count);
    const first = this.radius / count;
    symbol.size = first + (this.radius - first) * grown;
    symbol.borderColor.a = 255 * (1 - grown);
    if (this._updateFill) symbol.fillColor.a = symbol.borderColor.a;
    this.redraw(true);
  }
}
