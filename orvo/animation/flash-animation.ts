import type { Geometry } from '../geometry/geometry';
import type { SimpleFillSymbol } from '../symbols/fills';
import type { PictureMarkerSymbol } from '../symbols/markers';
import { type AnimationOptions, TrackAnimation } from './animation';
import { effectOf } from './effects';

/** What flashes: a marker, a picture, a line or an area. */
type Kind = 1 | 2 | 3 | 4;
const PICTURE = 2;

interface Options extends AnimationOptions {
  /** A picture, or else any symbol with a `fillColor`. */
  symbol?: object;
  geometry?: Geometry;
  effect?: string;
  type?: Kind;
}

/** A shape whose colour comes and goes, or a picture that does; once less than `count` says. */
export class FlashAnimation extends TrackAnimation {
  symbol?: object;
  geometry?: Geometry;
  effect: string;
  _type?: Kind;

  constructor(options: Options = {}) {
    super(options);
    this.symbol = options.symbol;
    this.geometry = options.geometry;
    this.effect = options.effect ?? 'normal';
    this._type = options.type;
  }

  override doStart() {
    this.count = (this._type === PICTURE ? 2 : 4) * (this.count - 1);
    this.track(this.geometry?.copy(), this.symbol as SimpleFillSymbol);
  }

  override doUpdate(index: number, count: number) {
    if (this._type === PICTURE) {
      const picture = this.symbol as PictureMarkerSymbol;
      picture.opacity = picture.opacity === 255 ? 0 : 255;
    } else {
      if (index >= count) return;
      const { fillColor } = this.symbol as SimpleFillSymbol;
      fillColor.a = 255 * effectOf(this.effect)((index % 4) / 4);
    }
    this.redraw(true);
  }
}
