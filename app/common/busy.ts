import { type Ref, ref } from 'vue';

/**
 * One run at a time: while the action goes on, further calls do nothing. Gives whether it goes on, and
 * the guarded action.
 */
export function useBusy<Args extends unknown[]>(
  action: (...args: Args) => Promise<unknown>,
): [busy: Ref<boolean>, run: (...args: Args) => Promise<void>] {
  const busy = ref(false);
  const run = async (...args: Args) => {
    if (busy.value) return;
    busy.value = true;
    try {
      await action(...args);
    } finally {
      busy.value = false;
    }
  };
  return [busy, run];
}
