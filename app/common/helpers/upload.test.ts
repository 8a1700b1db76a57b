// @vitest-environment happy-dom
import { bridge } from 'platform';
import { beforeEach, expect, test, vi } from 'vitest';
import { objectStore } from './objectStore.ts';
import { upload_cloud } from './upload.ts';

// Stands in for the phone's bridge. The three display functions are mocks because they are the
// signs by which the tests see how an upload ended.
vi.mock('platform', () => ({
  bridge: {
    store: { get: () => 'demo' },
    push: { deviceId: async () => 'phone' },
    showProgress: vi.fn(),
    hideProgress: vi.fn(),
    showMessage: vi.fn(),
  },
}));

const send = vi.fn<typeof fetch>();
const success = vi.fn();

// The elements and the token must be there before `upload_cloud` runs: it gives up without a
// token, and attaches its handlers to elements it finds then.
beforeEach(async () => {
  vi.stubGlobal('fetch', send);
  vi.clearAllMocks();
  document.body.innerHTML = '<div id="uploadContainer"><button id="pickfiles"></button></div>';
  objectStore.cloudToken = async ({ userName, deviceId }) => `${userName}-${deviceId}`;
  await upload_cloud(success);
});

function drop(file: File) {
  // A plain event with `files` put on it is enough, as the handler reads just
  // `dataTransfer.files[0]`.
  const event = new Event('drop', { cancelable: true });
  Object.assign(event, { dataTransfer: { files: [file] } });
  document.getElementById('uploadContainer')?.dispatchEvent(event);
  // The handler doesn't hand out its promise, so this waits for a sign of the end: a refusal shows
  // a message, and an upload hides the progress after calling `success`.
  return vi.waitFor(() =>
    expect([
      ...vi.mocked(bridge.hideProgress).mock.calls,
      ...vi.mocked(bridge.showMessage).mock.calls,
    ]).not.toHaveLength(0),
  );
}

test('a stored picture gives its link', async () => {
  send.mockResolvedValue(Response.json({ hash: 'h', key: 'app/roof.png' }));
  const file = new File(['x'], 'roof.old.png');
  await drop(file);
  // The stem ends at the first point and the extension follows the last, so "roof.old.png" is
  // stored as "roof.png".
  expect(send.mock.calls[0][0]).toBe('/objectStore/app%2Froof.png');
  expect(success).toHaveBeenCalledExactlyOnceWith('/objectStore/app/roof.png', file);
});

test.each([
  ['notes.txt', 10],
  ['huge.png', 20 * 1024 * 1024 + 1],
])('%s is refused with a message', async (name, size) => {
  // Overrides the size, so no 20 MB need to be allocated.
  await drop(Object.defineProperty(new File([], name), 'size', { value: size }));
  expect(bridge.showMessage).toHaveBeenCalledOnce();
  expect(send).not.toHaveBeenCalled();
});

test('a lost connection is told', async () => {
  send.mockRejectedValue(new TypeError('offline'));
  await drop(new File(['x'], 'roof.png'));
  expect(bridge.showMessage).toHaveBeenCalledOnce();
  expect(success).not.toHaveBeenCalled();
});
