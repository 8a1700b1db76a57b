/*
 * Checks that `TgPromise` hands on the outcome of a native promise, a plain value and a request
 * object alike, and that a callback set later replaces the earlier one.
 */
import { expect, test, vi } from 'vitest';
import { TgPromise } from './tg-promise';

/** One that pages send by themselves; it is no promise. */
const request = (succeeds: boolean, outcome: number) => ({
  done(answered: (answer: number) => void) {
    if (succeeds) setTimeout(answered, 5, outcome);
  },
  fail(failed: (failure: number) => void) {
    if (!succeeds) setTimeout(failed, 5, outcome);
  },
});

/** The same, where `done` answers what knows of the failure. */
const chained = (succeeds: boolean, outcome: number) => {
  // The object answered here has no `fail` of its own, so a failure can be heard only through what
  // `done` returns.
  const { done, fail } = request(succeeds, outcome);
  return {
    done(answered: (answer: number) => void) {
      done(answered);
      return { fail };
    },
  };
};

// Each row holds a factory and the expected calls: `[[7]]` is one call with the argument 7, `[]`
// none. As factories, the rejected promises come into being only once their test runs.
test.each([
  [() => Promise.resolve(7), [[7]], []],
  [() => Promise.reject(8), [], [[8]]],
  [() => 7 as never, [[7]], []],
  [() => request(true, 7), [[7]], []],
  [() => request(false, 8), [], [[8]]],
  [() => chained(true, 7), [[7]], []],
  [() => chained(false, 8), [], [[8]]],
])('of several callbacks, the last one hears of the outcome', async (settle, answers, failures) => {
  const [first, success, failure] = [vi.fn(), vi.fn(), vi.fn()];
  new TgPromise(settle()).success(first).error(first).success(success).error(failure);
  await vi.waitFor(() => expect(success.mock.calls.length + failure.mock.calls.length).toBe(1));
  expect([success.mock.calls, failure.mock.calls]).toEqual([answers, failures]);
  expect(first).not.toHaveBeenCalled();
});
