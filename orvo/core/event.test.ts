/*
 * Checks the listener list of `Event`: how scopes, order and repeated adding work, and what
 * becomes of changes made before or during a raise. The tests share no state, since each makes its
 * own event and records calls in a `heard` list.
 */
import { expect, test } from 'vitest';
import { Event } from './event';

test('listeners run on their scope, in order, once for each time they were added', () => {
  const event = new Event();
  const heard: unknown[] = [];
  function listen(this: unknown, word: string) {
    heard.push([this, word]);
  }
  const scope = {};
  event.addEventListener(listen, scope);
  event.addEventListener(listen);
  const remove = event.addEventListener(listen, scope);
  event.raiseEvent('a');
  expect(heard).toEqual([
    [scope, 'a'],
    [undefined, 'a'],
    [scope, 'a'],
  ]);
  // One call takes out one entry, the first that matches both listener and scope. The second call
  // therefore still finds the third entry, and the entry without a scope remains.
  expect([remove(), event.numberOfListeners, remove(), remove()]).toEqual([true, 2, true, false]);
  expect(event.numberOfListeners).toBe(1);
});

test.each([true, false])(
  'changes during a raise count from the next one on (raised before: %s)',
  raised => {
    const event = new Event();
    if (raised) event.raiseEvent();
    const heard: string[] = [];
    const removed = () => heard.push('removed');
    const added = () => heard.push('added');
    event.addEventListener(() => {
      event.removeEventListener(removed);
      event.removeEventListener(added);
      event.addEventListener(added);
      heard.push(`${event.numberOfListeners} left`);
    });
    event.addEventListener(removed);
    event.raiseEvent();
    // `removed` was emptied before its turn, and `added` stands past the count taken when the
    // raise began.
    expect(heard).toEqual(['2 left']);
    event.raiseEvent();
    expect(heard).toEqual(['2 left', '2 left']);
    expect(event.numberOfListeners).toBe(2);
  },
);

test('a removal before the first raise keeps the other places', () => {
  const event = new Event();
  const heard: number[] = [];
  const removers = [0, 1, 2].map(n => event.addEventListener(() => heard.push(n)));
  removers[0]!();
  removers[1]!();
  expect(event.numberOfListeners).toBe(1);
  event.raiseEvent();
  // The two emptied places go when the raise ends, so the list shrinks from three to one.
  expect([heard, event._listeners.length]).toEqual([[2], 1]);
});
