/*
 * Checks that the helpers are added to a `common` object set beforehand, which is why the module
 * is imported only after the stub.
 */
import { expect, test, vi } from 'vitest';

vi.mock('platform', () => ({ bridge: {} }));

test('the helpers join the object that a page already has', async () => {
  const own = { ownMember: 1 };
  vi.stubGlobal('common', own);
  const { common } = await import('./common.ts');
  expect(common).toBe(own);
  expect(common).toMatchObject({ ownMember: 1, uploader: '' });
  expect(common.transNullundefinedToline(0)).toBe('-');
  vi.unstubAllGlobals();
});
