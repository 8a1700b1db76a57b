/*
 * Gets an upload token and sends files to the store by PUT. `putObject` walks through the file
 * chunk by chunk, and `send` repeats a failing request before the error reaches the caller. The
 * chunks go one after another, and the key comes from the answer to the last.
 */
import { fileStore } from '../settings.ts';

export const objectStore = {
  ...fileStore,
  /** Asks for the right to upload; without it nothing can be picked. */
  async cloudToken({ userName = '', deviceId = '' }): Promise<string | undefined> {
    const query = new URLSearchParams({ userName, deviceId });
    const answer = await fetch(`${this.uploadUrl}token?${query}`).catch(() => undefined);
    return answer?.ok ? answer.text() : undefined;
  },
};

export class HttpError extends Error {}

const CHUNK = 4 * 1024 * 1024;
const RETRIES = 3;

/** Stores a file, larger ones in chunks; gives the key under which the store keeps it. */
export async function putObject(file: File, key: string, token: string, onProgress: () => void) {
  const url = objectStore.uploadUrl + encodeURIComponent(key);
  let answer: Response;
  let start = 0;
  // The body runs before the test, so an empty file is still sent once.
  do {
    const body = file.slice(start, start + CHUNK);
    const headers = new Headers({ authorization: `UpToken ${token}` });
    const end = start + body.size;
    // `end` is exclusive but the header's last byte is inclusive, hence the -1.
    if (file.size > CHUNK) headers.set('content-range', `bytes ${start}-${end - 1}/${file.size}`);
    answer = await send(url, { method: 'PUT', headers, body }, RETRIES);
    onProgress();
    start = end;
  } while (start < file.size);
  const stored: { hash: string; key: string } = await answer.json();
  return stored.key;
}

async function send(url: string, request: RequestInit, retries: number): Promise<Response> {
  try {
    const answer = await fetch(url, request);
    // Thrown inside the `try`, so a refusal is retried just like a lost connection.
    if (!answer.ok) throw new HttpError(answer.statusText);
    return answer;
  } catch (error) {
    if (!retries) throw error;
    return send(url, request, retries - 1);
  }
}
