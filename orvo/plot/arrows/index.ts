/** Arrows, and the single point. */

export * from './curved-arrows';
export * from './straight-arrows';
