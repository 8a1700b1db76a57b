/** Short animations of markers, lines and areas on an element layer. */

export { Animation } from './animation';
export { AnimationClip, AnimationState } from './animation-clip';
export { AnimationCreator } from './animation-creator';
export { Animator } from './animator';
export { AnimationEffects } from './effects';
export { FlashAnimation } from './flash-animation';
export * from './interfaces';
export * from './parameters';
export { MarkerRotateAnimation, PictureRotationAnimation } from './rotation-animations';
export { SlideAnimation } from './slide-animation';
export { SpreadAnimation } from './spread-animation';
export { Storage } from './storage';
