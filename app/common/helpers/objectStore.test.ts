/*
 * Runs `putObject` against a stubbed `fetch` and reads back the requests it made. The stub is
 * reset before each test, so neither queued answers nor counted calls pass from one test to the
 * next.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { HttpError, putObject } from './objectStore.ts';

const send = vi.fn<typeof fetch>();
beforeEach(() => void vi.stubGlobal('fetch', send.mockReset()));
afterEach(() => void vi.unstubAllGlobals());

test('a large file goes up in chunks; a chunk that fails is sent again', async () => {
  // Only the first call fails, so two chunks take three requests.
  send.mockRejectedValueOnce(new TypeError('offline'));
  send.mockImplementation(async () => Response.json({ hash: 'h', key: 'kept.png' }));
  const progress = vi.fn();
  // 5 MiB is 5242880 bytes: one full chunk of 4194304 and a rest of 1048576.
  const file = new File([new Uint8Array(5 * 1024 * 1024)], 'roof.png');
  expect(await putObject(file, 'app/roof.png', 'token', progress)).toBe('kept.png');
  const headers = send.mock.calls.map(([, request]) =>
    Object.fromEntries(request?.headers as Headers),
  );
  const authorization = 'UpToken token';
  expect(headers).toEqual([
    { authorization, 'content-range': 'bytes 0-4194303/5242880' },
    { authorization, 'content-range': 'bytes 0-4194303/5242880' },
    { authorization, 'content-range': 'bytes 4194304-5242879/5242880' },
  ]);
  // Progress counts stored chunks, not tries.
  expect(progress).toHaveBeenCalledTimes(2);
});

test('it gives up after three more tries', async () => {
  send.mockImplementation(async () => new Response('', { status: 503 }));
  await expect(putObject(new File(['x'], 'a'), 'a', 'token', () => {})).rejects.toThrow(HttpError);
  expect(send).toHaveBeenCalledTimes(4);
});
