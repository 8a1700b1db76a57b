/*
 * Checks what call shows while questions wait, against a fake phone that records its toast and
 * progress. The phone keeps the callback of each request, so a test chooses when an answer comes.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { endpoints } from '../services/index.ts';
import { call } from './call.ts';
import { fail } from './feedback.ts';

/** A phone whose services answer when they are told to. */
const phone = vi.hoisted(() => ({
  answers: [] as ((answer: unknown) => void)[],
  progress: false,
  toast: '',
  request(_: object, callback: (answer: unknown) => void) {
    phone.answers.push(callback);
  },
  cancelRequests() {},
  showToast({ title }: { title: string }) {
    phone.toast = title;
  },
  hideToast() {
    phone.toast = '';
  },
  showProgress() {
    phone.progress = true;
  },
  hideProgress() {
    phone.progress = false;
  },
}));
// Vitest moves this above the imports, so the phone must be made by vi.hoisted to exist by then.
vi.mock('platform', () => ({ bridge: phone }));

const fields = { dealFlag: 0, pageNo: 1, pageSize: 10, unitId: '1002' } as const;

beforeEach(() => {
  // Clears the callbacks only; toast and progress carry over between tests.
  phone.answers = [];
});

test('a question that a silent one replaces no longer holds up the installer', () => {
  call(endpoints.alarms, fields, { waiting: { title: '加载中...' }, newest: 'alarms' });
  expect(phone.progress).toBe(true);
  // Giving up the first question runs its own clean-up, which hides the progress; the second shows
  // nothing itself.
  call(endpoints.alarms, fields, { waiting: 'nothing', newest: 'alarms' });
  expect(phone.progress).toBe(false);
});

test('that something loads shows until the last answer, and takes no message away', async () => {
  const questions = [1, 2, 3].map(() => call(endpoints.alarms, fields));
  // One that is asked anew counts once.
  call(endpoints.alarms, fields, { newest: 'alarms' });
  questions.push(call(endpoints.alarms, fields, { newest: 'alarms' }));
  // Removes the callback of the given-up question, so that answers and questions pair by index
  // again.
  phone.answers.splice(3, 1);
  const shown = [];
  for (const [index, answer] of phone.answers.entries()) {
    answer({ code: 'success' });
    await questions[index];
    shown.push(phone.toast);
  }
  expect(shown).toEqual(['加载中', '加载中', '加载中', '']);

  const last = call(endpoints.alarms, fields);
  // The message replaces the loading text, and the answer that comes later must leave it standing.
  fail('请选择楼栋');
  phone.answers.at(-1)?.({ code: 'success' });
  await last;
  expect(phone.toast).toBe('请选择楼栋');
});
