import type { Geometry } from '../geometry/geometry';
import { type AnimationOptions, TrackAnimation } from './animation';

interface Options extends AnimationOptions {
  symbol?: { rotation: number };
  geometry?: Geometry;
  clockWise?: boolean;
}

/** Turns what it draws by `gap` degrees at each step. */
class Rotation extends TrackAnimation {
  symbol?: Options['symbol'];
  geometry?: Geometry;
  angle: number;

  constructor(options: Options = {}) {
    super(options);
    this.symbol = options.symbol;
    this.geometry = options.geometry;
    this.angle = options.symbol?.rotation ?? 0;
  }

  override doStart() {
    this.track(this.geometry?.copy(), this.symbol as never);
  }

  override doUpdate() {
    this.angle = (this.angle + this.gap) % 360;
    if (this.symbol) this.symbol.rotation = this.angle;
    this.redraw(true);
  }
}

/** A picture that turns on the spot: a whole turn in each pass. */
export class PictureRotationAnimation extends Rotation {
  constructor(options: Options = {}) {
    super(options);
    // Counter-clockwise no step has to wait.
    if (!options.clockWise) this.gap = -this.gap;
  }

  override doStart() {
    this.count = Math.abs(Math.ceil(360 / this.gap));
    super.doStart();
  }
}

/** A marker that turns on the spot. Here `clockWise` means the other sense. */
export class MarkerRotateAnimation extends Rotation {
  constructor(options: Options = {}) {
    super(options);
    if (options.clockWise) this.gap = -this.gap;
  }
}
