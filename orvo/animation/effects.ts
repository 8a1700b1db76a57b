/** How far an effect is at a progress from 0 to 1. */
export type Effect = (progress: number) => number;

export const AnimationEffects: Record<string, Effect> = {
  normal: t => t,
  easeIn: t => t ** 3,
  /** Runs backwards. */
  easeOut: t => 1 - t ** 3,
  inAndOut: t => t * t * (3 - 2 * t),
};

/** The effect of that name; an unknown name runs evenly. */
export const effectOf = (name?: string): Effect =>
  (name && AnimationEffects[name]) || (AnimationEffects.normal as Effect);
