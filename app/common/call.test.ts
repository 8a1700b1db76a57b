import { expect, test, vi } from 'vitest';
import { endpoints } from '../services/index.ts';
import { call } from './call.ts';

/** A phone whose services never answer. */
const phone = vi.hoisted(() => ({
  progress: false,
  request() {},
  cancelRequests() {},
  hideToast() {},
  showProgress() {
    phone.progress = true;
  },
  hideProgress() {
    phone.progress = false;
  },
}));
vi.mock('platform', () => ({ bridge: phone }));

test('a question that a silent one replaces no longer holds up the installer', () => {
  const fields = { dealFlag: 0, pageNo: 1, pageSize: 10, unitId: '1002' } as const;
  call(endpoints.alarms, fields, { waiting: { title: '加载中...' }, newest: 'alarms' });
  expect(phone.progress).toBe(true);
  call(endpoints.alarms, fields, { waiting: 'nothing', newest: 'alarms' });
  expect(phone.progress).toBe(false);
});
