import { bridge } from 'platform';
import { computed, nextTick, type Ref, reactive, ref } from 'vue';
import { useBusy } from '../busy.ts';
import { fail, UNKNOWN_ERROR } from '../feedback.ts';
import { arrived, type Needed } from '../known.ts';
import type { Rows } from '../lists/keptRows.ts';
import { type Check, complete, watchForm } from './checks.ts';

/** The steps of a form's button, in their order. Each of them says itself why it ends the submit. */
export interface SubmitSteps {
  /** The stored record that the form shows: nothing can be entered before it is there. */
  record?: Needed & { readonly lost?: boolean; readonly none?: boolean };
  /** What else must have arrived: what a type asks for, the photos of a stored record. */
  needs?: Needed[];
  checks: () => Check[];
  /** The point on the floor, by `usePoint`. */
  marking?: { opening: Ref<boolean>; maySend: () => Promise<boolean> };
  /** What is only checked once there is a point. */
  laterChecks?: () => Check[];
  /** How the checks speak, when not by failure toasts. */
  say?: (message: string) => unknown;
  /** Sends the form and leads on. When it runs, everything has arrived, was checked and was in sight. */
  send: () => Promise<unknown>;
  /**
   * What else is to be done once `send` gave something: the form was taken. From then on it stays as it
   * is, and a further tap does only this again.
   */
  followUp?: () => Promise<unknown>;
}

/** What a form's button does. While it runs the form stays as it is: what is sent is what was checked. */
export function useSubmit(steps: SubmitSteps) {
  const { record, needs = [], checks, marking, laterChecks, say, send, followUp } = steps;

  const taken = ref(false);
  /** That there is no such record is no record to change either. */
  const hasNoRecord = () => Boolean(record?.isMissing() || record?.none);

  const [running, run] = useBusy(async () => {
    try {
      if (!taken.value) {
        // A record that comes only now must be seen before it is sent.
        if (hasNoRecord()) return void (await record?.ask());
        const isUnchanged = watchForm(say);
        if (!(await arrived(...needs))) return;
        if (!complete(checks(), say)) return;
        if (marking && !(await marking.maySend())) return;
        if (laterChecks && !complete(laterChecks(), say)) return;
        // While the tap waited, the form may have gone on filling itself in, or have been left.
        await nextTick();
        if (bridge.closed || !isUnchanged()) return;
        taken.value = Boolean(await send()) && followUp !== undefined;
      }
      if (taken.value) await followUp?.();
    } catch (error) {
      fail(UNKNOWN_ERROR);
      throw error;
    }
  });

  /** The map is about to open over the form. */
  const opening = computed(() => marking?.opening.value ?? false);

  return reactive({
    busy: computed(() => running.value || opening.value),
    locked: computed(() => running.value || taken.value || hasNoRecord()),
    /** What stands in place of the fields when there is no record: that it got lost, or that there is none. */
    gap: computed((): Rows<never> => {
      if (record?.lost) return () => record.ask();
      return record?.none ? [] : undefined;
    }),
    submit() {
      if (!opening.value) run();
    },
  });
}

export type Submission = ReturnType<typeof useSubmit>;
