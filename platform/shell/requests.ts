/*
 * Sends a page's HTTP requests and passes each answer to its callback. A request stays in pending
 * until it is answered or cancelled, and whichever takes it out first decides whether the callback
 * is called. Failure and timeout both turn the text into undefined, which then goes the same way
 * as an answer.
 */
import type { Bridge, HttpRequest } from '../bridge.ts';
import { wait } from './dom.ts';
import type { Page } from './page.ts';

const defaultTimeout = 60;
/** Longer answers are read in pieces of so many bytes, so that pages can be used meanwhile. */
const PIECE = 200_000;

export function requests(page: Page): Pick<Bridge, 'request' | 'cancelRequests'> {
  const pending = new Set<{ tag?: string; control: AbortController }>();
  return {
    request(request, callback) {
      const sent = { tag: request.tag, control: new AbortController() };
      pending.add(sent);
      const seconds = request.timeout ?? defaultTimeout;
      const timer = setTimeout(() => sent.control.abort(), seconds * 1000);
      const answered = send(request, sent.control.signal)
        .catch(() => undefined)
        .then(async text => {
          clearTimeout(timer);
          const answer = request.answer === 'text' ? text : page.read(text);
          if (text && text.length > PIECE) await wait(0);
          // Looked up only after the wait, so a cancel during it still counts.
          const cancelled = !pending.delete(sent);
          if (!cancelled) page.call(callback, answer);
        });
      page.hold(answered);
    },
    cancelRequests(tag) {
      for (const sent of pending) {
        // A call without a tag cancels the requests that were sent without one.
        if (sent.tag !== tag) continue;
        // Taken out before the abort, so that the rejection which follows doesn't reach the
        // callback.
        pending.delete(sent);
        sent.control.abort();
      }
    },
  };
}

/** Gives the answer's text whatever its status: services explain a refusal in its body. */
async function send(request: HttpRequest, signal: AbortSignal): Promise<string> {
  const { method, url, file } = request;
  const fields = Object.entries(request.fields ?? {})
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => [name, String(value)]);
  if (method === 'GET') {
    // Adds to a query that the address has already: a?b=1 with the field c=2 becomes a?b=1&c=2.
    const query = fields.length
      ? (url.includes('?') ? '&' : '?') + new URLSearchParams(fields)
      : '';
    return textOf(await fetch(url + query, { signal, cache: 'no-store' }));
  }
  const body = file === undefined ? new URLSearchParams(fields) : new FormData();
  if (body instanceof FormData) {
    for (const [name, value] of fields) body.append(name!, value!);
    body.append('file', await fileAt(file!, signal));
  }
  return textOf(await fetch(url, { method, body, signal }));
}

async function textOf(answer: Response): Promise<string> {
  const bytes = new Uint8Array(await answer.arrayBuffer());
  const decoder = new TextDecoder();
  let text = '';
  for (let start = 0; start < bytes.length; start += PIECE) {
    if (start) await wait(0);
    // A piece may end within a character of several bytes; stream keeps its first bytes for the
    // next piece, and the last decode gives out what is left.
    text += decoder.decode(bytes.subarray(start, start + PIECE), { stream: true });
  }
  return text + decoder.decode();
}

async function fileAt(address: string, signal: AbortSignal): Promise<File> {
  if (!address) return new File([], '');
  const content = await (await fetch(address, { signal })).blob();
  // image/jpeg gives jpg and image/png gives png; a type without a slash gives bin.
  const ending = content.type.split('/')[1]?.replace('jpeg', 'jpg') ?? 'bin';
  return new File([content], `${Date.now()}.${ending}`, { type: content.type });
}
