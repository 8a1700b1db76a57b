/*
 * Exercises useKnown and arrived with a find function whose answers each test releases by hand, in
 * an order of its choosing. Setting the type asks at once, because the watcher runs synchronously,
 * so the answers stand in the order of the questions. Resolving one only queues the rest of its
 * ask, which runs at the next await; what is checked before that still sees the old state.
 */
import { expect, test, vi } from 'vitest';
import { ref } from 'vue';
import { arrived, useKnown } from './known.ts';

vi.mock('platform', () => ({ bridge: {} }));

/** A service that answers when the test says so. */
function open() {
  const type = ref('');
  const answers: ((text?: string | null) => void)[] = [];
  const taken: string[] = [];
  const known = useKnown(
    () => type.value,
    () => new Promise<string | null | undefined>(resolve => answers.push(resolve)),
    text => taken.push(text),
  );
  return { type, answers, taken, known };
}

test('"none" counts only when a tap asked, and gives way to what comes yet', async () => {
  const { type, answers, taken, known } = open();
  type.value = 'a';
  // Null for the background question leaves the value undefined; the tap below asks for itself, as
  // answers[1].
  answers[0](null);
  const tap = arrived(known);
  expect([known.isMissing(), known.lost]).toEqual([true, false]);
  const second = known.ask();
  answers[1](null);
  expect([await tap, known.value, taken]).toEqual([true, null, []]);
  answers[2]('late');
  expect([await second, known.value, taken]).toEqual([true, 'late', ['late']]);
});

test('without a subject nothing is missing; an empty answer is one', async () => {
  const { type, answers, known } = open();
  expect([answers.length, known.isMissing()]).toEqual([0, false]);
  type.value = 'a';
  expect(known.isMissing()).toBe(true);
  answers[0]('');
  await vi.waitUntil(() => !known.isMissing());
  expect(known.value).toBe('');
});

test('what comes late for an earlier type says nothing about this one', async () => {
  const { type, answers, taken, known } = open();
  type.value = 'a';
  type.value = 'b';
  answers[1]('of b');
  // The subject is b by now, so this answer is dropped before take could see it.
  answers[0]('of a');
  await vi.waitUntil(() => !known.isMissing());
  expect([known.value, taken]).toEqual(['of b', ['of b']]);
});

test('taps that ask while an answer is on its way all go on with the first that comes', async () => {
  const { type, answers, taken, known } = open();
  type.value = 'a';
  const taps = [arrived(known), arrived(known)];
  answers[0]('first');
  answers[1]('second');
  answers[2](undefined);
  expect(await Promise.all(taps)).toEqual([true, true]);
  expect([known.value, taken, answers.length]).toEqual(['first', ['first'], 3]);
});

test('what was lost is asked again, also when the type changes meanwhile', async () => {
  const { type, answers, known } = open();
  type.value = 'a';
  answers[0](undefined);
  const waiting = arrived(known);
  type.value = 'b';
  // For the old type, ask gives true without storing anything; arrived then looks again, finds b
  // missing and asks as answers[3]. The background question for b is answers[2], which stays open.
  answers[1]('of a');
  await vi.waitUntil(() => answers.length === 4);
  answers[3]('of b');
  expect([await waiting, known.value]).toEqual([true, 'of b']);

  type.value = 'c';
  const failing = arrived(known);
  answers[5](undefined);
  expect(await failing).toBe(false);
});
