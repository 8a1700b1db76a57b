import type { Address } from '../core/http/escaped';
import { HttpInterface } from './http-interface';
import { TgPromise } from './tg-promise';

/**
 * Sends JSON, with a token of its own. Answers are read as what the service says they are; the reason
 * of a failure is the request itself, with `status` and `responseText`.
 */
export class AjaxHttp extends HttpInterface {
  /** For requests that belong to no client: that of the latest one, unless the host sets another */
  static token? = '';

  token?: string;

  /** @param options `token`: the "Authorization" header, scheme included */
  constructor(options?: { token?: string }) {
    super();
    this.token = options?.token;
    AjaxHttp.token = this.token;
  }

  /** @param dataType "json" or "text"; without it, the answer's content type tells */
  static ajax(
    type: string,
    url: Address,
    data?: string | null,
    dataType?: string,
    token = AjaxHttp.token,
  ): Reply {
    return new Reply((answered, failed) => {
      const address = String(url);
      const request = new XMLHttpRequest();
      // Hosts may have escaped the address themselves.
      request.open(type.toUpperCase(), address.includes('%') ? address : encodeURI(address));
      request.setRequestHeader('Content-Type', 'application/json');
      if (token) request.setRequestHeader('Authorization', token);
      request.onerror = () => failed(request);
      request.onload = () => {
        try {
          if (request.status >= 200 && request.status < 300) answered(read(request, dataType));
          else failed(request);
        } catch {
          failed(request);
        }
      };
      request.send(data);
    });
  }

  override delete(url: Address, data?: string) {
    return this.send('delete', url, data);
  }

  override get(url: Address, data?: string, dataType?: string) {
    return this.send('get', url, data, dataType);
  }

  override post(url: Address, data?: string, dataType?: string) {
    return this.send('post', url, data, dataType);
  }

  override put(url: Address, data?: string, dataType?: string) {
    return this.send('put', url, data, dataType);
  }

  private send(type: string, url: Address, data?: string, dataType?: string) {
    return new TgPromise(AjaxHttp.ajax(type, url, data, dataType, this.token ?? ''));
  }
}

/** A promise that also has the operations by which pages know their requests. */
class Reply extends Promise<unknown> {
  done(callback: (answer: unknown) => void): this {
    this.then(callback, () => {});
    return this;
  }

  fail(callback: (request: XMLHttpRequest) => void): this {
    this.catch(callback);
    return this;
  }
}

function read(request: XMLHttpRequest, dataType?: string): unknown {
  const { status, responseText } = request;
  if (status === 204) return undefined;
  const type = dataType ?? request.getResponseHeader('Content-Type') ?? '';
  if (!type.includes('json')) return responseText;
  return responseText ? JSON.parse(responseText) : null; // "Done" may come with an empty body.
}
