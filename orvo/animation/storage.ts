/*
 * Holds the clips of an `Animator` in a list, looked up by identifier.
 */
import { SdkObject } from '../core/sdk-object';
import type { AnimationClip } from './animation-clip';

/** The clips being played, in the order of addition. */
export class Storage extends SdkObject {
  clips: AnimationClip[] = [];

  add(clip: AnimationClip) {
    this.clips.push(clip);
  }

  remove(id: string) {
    const place = this.clips.findIndex(clip => clip.id === id);
    if (place >= 0) this.clips.splice(place, 1);
  }

  find(id: string): AnimationClip | undefined {
    return this.clips.find(clip => clip.id === id);
  }

  /**
   * Asks the animation, not the state of the clip: `canDelete` is set once its drawing has been
   * removed, and a new start clears it.
   */
  removeFinished() {
    this.clips = this.clips.filter(({ animation }) => !animation.canDelete);
  }

  forEach(run: (clip: AnimationClip) => void) {
    for (const clip of this.clips) run(clip);
  }
}
