/*
 * Sends requests through `XMLHttpRequest` and turns their events into a promise. The four public
 * operations differ only in the method name that they pass to `send`. An answer that counts as a
 * success goes through `readAnswer`; other statuses reject with a `RequestErrorEvent` that carries
 * what could be read of the body.
 */
import { RuntimeError } from '../runtime-error';
import { type Address, escapedAddress } from './escaped';
import { type Body, IHttp } from './i-http';
import { RequestErrorEvent } from './request-error-event';

/** Sends the requests of the service clients, with the token as the "Authorization" header. */
export class RestHttp extends IHttp {
  /**
   * Goes into the header unchanged, so it has to include its scheme, as in `Bearer abc`.
   */
  _token?: string;

  constructor(options?: { token?: string }) {
    super(options);
    this._token = options?.token;
  }

  override delete(url: Address, responseType?: string, body?: Body, contentType?: string) {
    return this.send('DELETE', url, responseType, body, contentType);
  }

  override get(url: Address, responseType?: string, body?: Body, contentType?: string) {
    return this.send('GET', url, responseType, body, contentType);
  }

  override post(url: Address, responseType?: string, body?: Body, contentType?: string) {
    return this.send('POST', url, responseType, body, contentType);
  }

  override put(url: Address, responseType?: string, body?: Body, contentType?: string) {
    return this.send('PUT', url, responseType, body, contentType);
  }

  private send(
    method: string,
    url: Address,
    responseType?: string,
    body?: Body,
    contentType?: string,
  ): Promise<unknown> {
    return new Promise((resolve, reject) => {
      const address = escapedAddress(url);
      const request = new XMLHttpRequest();
      request.open(method, address, true);
      // JSON is parsed here: a browser would hand a broken answer over as null.
      if (responseType && responseType !== 'json') {
        request.responseType = responseType as XMLHttpRequestResponseType;
      }
      if (contentType) request.setRequestHeader('Content-Type', contentType);
      if (this._token) request.setRequestHeader('Authorization', this._token);
      request.onload = () => {
        const { status } = request;
        try {
          // Resolves before the body is looked at, so 204 gives undefined even where JSON was
          // asked for, whereas an empty 200 gives null.
          if (status === 204) resolve(undefined);
          else if ((status >= 200 && status < 300) || (status === 0 && isLocalFile(address))) {
            resolve(readAnswer(request, responseType));
          } else {
            const headers = request.getAllResponseHeaders();
            reject(new RequestErrorEvent(status, readFailure(request, responseType), headers));
          }
        } catch (error) {
          // Errors thrown in this handler come too late for the promise to catch by itself;
          // without this, a broken JSON answer would leave the caller waiting forever.
          reject(error);
        }
      };
      // No status is passed, which is how callers tell a missing answer from a refusal.
      request.onerror = () => reject(new RequestErrorEvent());
      request.send(body);
    });
  }
}

/**
 * Requests for files can end with status 0 although they succeeded. The page's own protocol counts
 * too, because a relative address doesn't show where it leads.
 */
function isLocalFile(address: string): boolean {
  return address.startsWith('file://') || globalThis.location?.protocol === 'file:';
}

function readAnswer({ response }: XMLHttpRequest, responseType?: string): unknown {
  if (responseType === 'json' && typeof response === 'string') {
    return response ? JSON.parse(response) : null; // Services also answer "done" with an empty body.
  }
  // Reached by types other than JSON text: null means that the browser could not deliver the body
  // in the type asked for.
  if (response === null) throw new RuntimeError('Invalid XMLHttpRequest response type.');
  return response;
}

/** Error pages are often not of the form that was asked for; they are still worth reading. */
function readFailure(request: XMLHttpRequest, responseType?: string): unknown {
  try {
    return readAnswer(request, responseType);
  } catch {
    // For JSON this is the unparsed text, such as `gone` from a 404 page.
    return request.response;
  }
}
