import { Guid } from '../core/guid';
import type { Animation } from './animation';
import { IAnimationClip } from './interfaces';

export const AnimationState = { RUNNING: 1, PAUSED: 2, FINISHED: 4 } as const;

const { RUNNING, PAUSED, FINISHED } = AnimationState;

/** An animation as its player sees it. */
export class AnimationClip extends IAnimationClip {
  animation: Animation;
  /** Gets the identifier when the animation has ended by itself. */
  done?: (id: string) => void;
  id = Guid.newGuid();
  _state: number = FINISHED;

  constructor(options: { animation?: Animation } = {}) {
    super(options);
    this.animation = options.animation as Animation;
  }

  start() {
    if (this._state !== FINISHED) return;
    this._state = RUNNING;
    this.animation.start(() => this._done());
  }

  reStart() {
    if (this._state === RUNNING) this.animation.reStart(() => this._done());
  }

  /** The animation has ended by itself. */
  _done() {
    this.stopCallback();
  }

  pause() {
    if (this._state !== RUNNING) return;
    this._state = PAUSED;
    this.animation.pause();
  }

  resume() {
    if (this._state !== PAUSED) return;
    this._state = RUNNING;
    this.animation.resume();
  }

  /** Ends the clip and tells its player. */
  stopCallback() {
    if (this._state === FINISHED) return;
    this._state = FINISHED;
    this.done?.(this.id);
  }

  /** Ends it quietly. */
  stop() {
    if (this._state === FINISHED) return;
    this._state = FINISHED;
    this.animation.loop = false;
    this.animation.stop();
  }

  state(): number {
    return this._state;
  }

  _step(elapsed: number) {
    if (this._state === RUNNING) this.animation._step(elapsed);
  }
}
