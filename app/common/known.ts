import { computed, shallowRef, watch } from 'vue';
import type { Endpoint } from '../services/index.ts';
import { call } from './call.ts';
import { type Feedback, silent } from './feedback.ts';

/** Something that must have arrived before what depends on it goes on. */
export interface Needed {
  isMissing(): boolean;
  /** Asks for it anew. Gives false when it can't be had; the installer has read why then. */
  ask(): Promise<boolean>;
}

/**
 * What a service has to say, for `useKnown`: null when it refused or had nothing in its answer, and nothing
 * when no answer came.
 */
export async function lookUp<Fields, Data>(
  endpoint: Endpoint<Fields, Data>,
  fields: Fields,
  feedback: Partial<Feedback>,
): Promise<Data | null | undefined> {
  const answer = await call(endpoint, fields, { ...feedback, noneWhen: 'refused' });
  return answer && (answer.data ?? null);
}

/** While nobody waits for the answer, nothing shows; a page can still tell what was refused. */
const inBackground: Partial<Feedback> = { ...silent, noAnswer: undefined };

/**
 * What a service knows of a subject, such as a device type: asked as soon as there is a subject, and
 * anew when there is another. The value is undefined while it isn't known. `take` gets it once, when it
 * arrives, and fills in what depends on it; "there is none" fills in nothing.
 *
 * `find` gives nothing when no answer came, and null for "there is none". A service that is out of order
 * says that, too: so it counts only when a tap asked, which then goes on whatever the service answers.
 *
 * `find` passes on the feedback unless it has texts of its own. It needs no `newest`: an answer that comes
 * too late is dropped here.
 */
export function useKnown<Value>(
  subject: () => string,
  find: (subject: string, feedback: Partial<Feedback>) => Promise<Value | undefined>,
  take?: (value: NonNullable<Value>) => void,
) {
  const known = shallowRef<{ subject: string; value: Value }>();
  const value = computed(() =>
    known.value?.subject === subject() ? known.value.value : undefined,
  );

  /** Of which subject the last question brought no value, and whether its answer got lost. */
  const gap = shallowRef<{ subject: string; isLost: boolean }>();
  const isGap = (isLost: boolean) =>
    (value.value ?? undefined) === undefined &&
    gap.value?.subject === subject() &&
    gap.value.isLost === isLost;

  async function ask(feedback: Partial<Feedback> = {}, isTap = true) {
    const asked = subject();
    known.value = undefined;
    gap.value = undefined;
    const found = await find(asked, feedback);
    // There is something else to ask about by now, or an impatient tap had asked the same.
    if (asked !== subject() || (value.value ?? undefined) !== undefined) return true;
    if (found === undefined || found === null) {
      gap.value = { subject: asked, isLost: found === undefined };
    }
    if (found === undefined || (found === null && !isTap)) return value.value === null;
    known.value = { subject: asked, value: found };
    if (found !== null) take?.(found as NonNullable<Value>);
    return true;
  }

  watch(subject, asked => void (asked && ask(inBackground, false)), {
    immediate: true,
    flush: 'sync',
  });

  return {
    get value() {
      return value.value;
    },
    /** No answer came. */
    get lost() {
      return isGap(true);
    },
    /** The service had none. */
    get none() {
      return isGap(false);
    },
    isMissing: () => Boolean(subject()) && value.value === undefined,
    ask: (feedback?: Partial<Feedback>) => ask(feedback),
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
