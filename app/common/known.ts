import { computed, shallowRef, watch } from 'vue';
import { type Feedback, silent } from './feedback.ts';

/** Something that must have arrived before what depends on it goes on. */
export interface Needed {
  isMissing(): boolean;
  /** Asks for it anew. Gives false when it can't be had; the installer has read why then. */
  ask(): Promise<boolean>;
  /**
   * What it brought that must be seen before it is sent, as a message: a form that gets it only at the tap
   * says this, and stops for a look.
   */
  unseen?(): string | undefined;
}

/** While nobody waits for the answer, nothing shows; a page can still tell what was refused. */
const inBackground: Partial<Feedback> = { ...silent, noAnswer: undefined };

/**
 * What a service knows of a subject, such as a device type: asked as soon as there is a subject, and
 * anew when there is another. The value is undefined while it isn't known; "there is none" must be a
 * value of its own. `take` gets it once, when it arrives, and fills in what depends on it.
 *
 * `find` gives nothing when no answer came, and passes on the feedback unless it has texts of its own. It
 * needs no `newest`: an answer that comes too late is dropped here.
 */
export function useKnown<Value>(
  subject: () => string,
  find: (subject: string, feedback: Partial<Feedback>) => Promise<Value | undefined>,
  take?: (value: Value) => void,
) {
  const known = shallowRef<{ subject: string; value: Value }>();
  const value = computed(() =>
    known.value?.subject === subject() ? known.value.value : undefined,
  );

  async function ask(feedback: Partial<Feedback> = {}) {
    const asked = subject();
    known.value = undefined;
    const found = await find(asked, feedback);
    // There is something else to ask about by now, or an impatient tap had asked the same.
    if (asked !== subject() || value.value !== undefined) return true;
    if (found === undefined) return false;
    known.value = { subject: asked, value: found };
    take?.(found);
    return true;
  }

  watch(subject, asked => void (asked && ask(inBackground)), { immediate: true, flush: 'sync' });

  return {
    get value() {
      return value.value;
    },
    isMissing: () => Boolean(subject()) && value.value === undefined,
    ask,
  };
}

/**
 * Whether all of this is there. What is missing is asked again, so that a tap can go on as soon as the
 * reception allows.
 */
export async function arrived(...needs: Needed[]): Promise<boolean> {
  const missing = needs.find(need => need.isMissing());
  if (!missing) return true;
  return (await missing.ask()) && arrived(...needs);
}
