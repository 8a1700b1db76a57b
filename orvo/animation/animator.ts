/*
 * Drives the clips of one layer from a single frame loop and reports their progress to listeners.
 * `enable` starts the loop; each frame first drops the ended clips from the storage and then hands
 * the others the time gone by. `play` makes a clip and registers it, and the identifier it returns
 * leads `pause`, `resume` and `stop` back to that clip.
 */
import { mix } from '../core/mix';
import type { ElementLayer } from '../layers/element-layer';
import { AnimationCreator } from './animation-creator';
import { IAnimationPlayer, IAnimator } from './interfaces';
import type { AnimationParameter } from './parameters';
import { Storage } from './storage';

type Listener = (id: string) => unknown;

/** Plays animations on an element layer. They only move on while the clock runs: see `enable`. */
export class Animator extends mix(IAnimator, IAnimationPlayer) {
  running = false;
  layer?: ElementLayer;
  storage = new Storage();
  creator = new AnimationCreator();
  events: Record<string, Listener[]> = { onRunning: [], onPaused: [], onFinished: [] };
  private time = 0;
  private frame = 0;

  constructor(options: { layer?: ElementLayer } = {}) {
    super(options);
    this.layer = options.layer;
  }

  enable() {
    if (this.running) return;
    this.running = true;
    // Taken anew, so that the time the clock stood still doesn't count as elapsed in the first
    // frame.
    this.time = performance.now();
    this.frame = requestAnimationFrame(() => this.step());
  }

  private step() {
    const now = performance.now();
    this.storage.removeFinished();
    this.storage.forEach(clip => void clip._step(now - this.time));
    this.time = now;
    // A listener may have stopped the clock.
    if (this.running) this.frame = requestAnimationFrame(() => this.step());
  }

  /** Stops the clock and all animations; nobody is told of them. */
  disable() {
    if (!this.running) return;
    this.running = false;
    cancelAnimationFrame(this.frame);
    // Must happen before the storage is replaced: stopping is what takes the drawn elements off
    // the layer.
    this.storage.forEach(clip => void clip.stop());
    this.storage = new Storage();
  }

  /** @returns the identifier by which the animation can be stopped */
  play(parameter: AnimationParameter): string | undefined {
    const clip = this.creator.newAnimation(parameter);
    if (!clip) return undefined;
    // Needed before `start`, which adds the first element to the layer at once.
    clip.animation.layer = this.layer;
    clip.done = id => this._done(id);
    this.storage.add(clip);
    clip.start();
    this.tell('onRunning', clip.id);
    return clip.id;
  }

  pause(id: string) {
    const clip = this.storage.find(id);
    clip?.pause();
    if (clip) this.tell('onPaused', id);
  }

  resume(id: string) {
    const clip = this.storage.find(id);
    clip?.resume();
    if (clip) this.tell('onRunning', id);
  }

  stop(id: string) {
    const clip = this.storage.find(id);
    clip?.stop();
    // The clip counts as finished before its animation stops, so its own `done` stays silent and
    // the event is told from here.
    if (clip) this._done(id);
  }

  /** An animation is over. */
  _done(id: string) {
    this.tell('onFinished', id);
  }

  on(name: string, listener: Listener) {
    this.events[name]?.push(listener);
  }

  un(name: string, listener: Listener) {
    const listeners = this.events[name] ?? [];
    const place = listeners.indexOf(listener);
    if (place >= 0) listeners.splice(place, 1);
  }

  private tell(name: string, id: string) {
    // Goes through a copy of the list: a listener that removes itself with `un` would otherwise
    // make the loop skip the next one.
    for (const listener of [...(this.events[name] ?? [])]) listener(id);
  }
}
