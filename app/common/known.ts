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

const isThere = <Value>(value: Value): value is NonNullable<Value> =>
  value !== undefined && value !== null;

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
  const last = shallowRef<{ subject: string; found: Value | undefined; isTap: boolean }>();
  /** The last answer about the subject. */
  const answer = computed(() => (last.value?.subject === subject() ? last.value : undefined));
  const value = computed(() => {
    const { found, isTap } = answer.value ?? {};
    return found === null && !isTap ? undefined : found;
  });

  async function ask(feedback: Partial<Feedback> = {}, isTap = true) {
    const asked = subject();
    last.value = undefined;
    const found = await find(asked, feedback);
    if (asked !== subject()) return true;
    // An impatient tap had asked the same: what it heard gives way only to more.
    const isMore = isThere(found) && !isThere(value.value);
    if (value.value !== undefined && !isMore) return true;
    last.value = { subject: asked, found, isTap };
    const isKnown = value.value !== undefined;
    // What it fills in may leave nothing to ask about.
    if (isThere(found)) take?.(found);
    return isKnown;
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
      return answer.value !== undefined && answer.value.found === undefined;
    },
    /** The service had none. */
    get none() {
      return answer.value?.found === null;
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
