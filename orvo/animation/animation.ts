import { Element } from '../elements/element';
import type { Geometry } from '../geometry/geometry';
import type { ElementLayer } from '../layers/element-layer';
import type { BaseSymbol } from '../symbols/symbol';
import { IAnimation } from './interfaces';

export interface AnimationOptions {
  layer?: ElementLayer;
  gap?: number;
  count?: number;
  loop?: boolean | number;
}

/**
 * Counts the steps from 0 to `count`, `gap` milliseconds apart, and begins again unless `loop` is
 * false. What a step does is up to the kinds.
 */
export class Animation extends IAnimation {
  layer?: ElementLayer;
  running = false;
  /** Hosts know it by this spelling. */
  pasued = false;
  gap: number;
  count: number;
  loop?: boolean | number;
  done?: () => void;
  /** Whether it has ended. */
  canDelete = false;
  index = 0;
  gapCount = 0;

  constructor(options: AnimationOptions = {}) {
    super(options);
    this.layer = options.layer;
    this.gap = options.gap ?? 0;
    this.count = options.count ?? 0;
    this.loop = options.loop;
  }

  start(done?: () => void) {
    if (this.running) return;
    this.running = true;
    this.pasued = false;
    this.canDelete = false;
    this.reStart(done);
    this.doStart();
  }

  /** Begins again with what is drawn already. */
  reStart(done?: () => void) {
    if (!this.running) return;
    this.index = 0;
    this.gapCount = 0;
    this.done = done;
  }

  pause() {
    this.pasued = this.running;
  }

  resume() {
    this.pasued = false;
  }

  stop() {
    if (!this.running) return;
    // biome-ignore lint/suspicious/noDoubleEquals: false and the empty text count as 0, a missing value doesn't.
    if (this.loop != 0) return this.reStart(this.done);
    this.running = false;
    this.doStop();
    this.canDelete = true;
    this.done?.();
  }

  /** @param elapsed milliseconds since the last call */
  _step(elapsed: number) {
    if (!this.running || this.pasued) return;
    this.gapCount += elapsed;
    if (this.gapCount < this.gap) return;
    this.gapCount = 0;
    if (this.index > this.count) return this.stop();
    this.doUpdate(this.index, this.count);
    this.index++;
  }

  doStart() {}
  doUpdate(_index: number, _count: number) {}
  doStop() {}
}

/** Base of the kinds: each draws one element while it runs. Hosts don't see it. */
export class TrackAnimation extends Animation {
  trackElement?: Element;

  protected track(geometry?: Geometry, symbol?: BaseSymbol) {
    this.trackElement = new Element({ geometry, symbol });
    this.layer?.add(this.trackElement);
  }

  protected redraw(symbolOnly: boolean) {
    if (this.trackElement) this.layer?.update(this.trackElement, symbolOnly);
  }

  override doStop() {
    if (this.trackElement) this.layer?.remove(this.trackElement);
    this.trackElement = undefined;
  }
}
