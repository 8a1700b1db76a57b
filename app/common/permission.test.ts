/*
 * Checks `confirmPer` against a phone that keeps its granted permissions in a set: what it returns
 * and what the callback is given, both when nothing is missing and when the user has to be asked.
 */
import type { Permission } from 'platform';
import { beforeEach, expect, test, vi } from 'vitest';
import { confirmPer } from './permission.ts';

const phone = vi.hoisted(() => ({ granted: new Set<string>(), userAgrees: true }));
vi.mock('platform', () => ({
  bridge: {
    permissions: {
      has: (permission: Permission) => phone.granted.has(permission),
      request: async (permissions: Permission[]) => {
        if (phone.userAgrees) for (const permission of permissions) phone.granted.add(permission);
        return phone.userAgrees;
      },
    },
  },
}));

const callback = vi.fn();
beforeEach(() => {
  // `userAgrees` isn't reset here, so a test that leads to a question sets it itself.
  phone.granted = new Set(['camera']);
  callback.mockClear();
});

test('what is granted already is confirmed at once', () => {
  expect(confirmPer('camera', callback)).toBe(true);
  expect(callback).toHaveBeenCalledExactlyOnceWith({ status: true, perms: [] });
});

test.each([true, false])('the user is asked for the rest, and answers %s', async agrees => {
  phone.userAgrees = agrees;
  // Only photos is missing, so the answer is false at once; the callback follows when the
  // request's promise settles.
  expect(confirmPer('camera,photos', callback)).toBe(false);
  expect(callback).not.toHaveBeenCalled();
  await vi.waitFor(() => expect(callback).toHaveBeenCalledExactlyOnceWith({ status: agrees }));
  expect(phone.granted.has('photos')).toBe(agrees);
});
