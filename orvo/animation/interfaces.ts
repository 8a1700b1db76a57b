/*
 * Builds a base class for each role in the animation module from the names of its methods.
 * Animations and clips share `steps`, so a name added there reaches both.
 */
import { interfaceOf } from '../core/interface-of';

const steps = ['start', 'pause', 'resume', 'stop', '_step'];

export class IAnimation extends interfaceOf(...steps) {}

export class IAnimationClip extends interfaceOf(...steps, 'state') {}

export class IAnimationCreator extends interfaceOf('newAnimation', 'remove') {}

export class IAnimationPlayer extends interfaceOf(
  ...['play', 'pause', 'resume', 'stop', 'on', 'un'],
) {}

export class IAnimator extends interfaceOf('enable', 'disable') {}
