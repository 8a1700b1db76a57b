import type { Address } from '../core/http/escaped';
import { RestHttp } from '../core/http/rest-http';
import { HttpInterface } from './http-interface';
import { TgPromise } from './tg-promise';

/** Sends JSON and asks for JSON, with a token of its own. */
export class AjaxHttp extends HttpInterface {
  token?: string;
  http: RestHttp;

  /** @param options `token`: the "Authorization" header, scheme included */
  constructor(options?: { token?: string }) {
    super();
    this.token = options?.token;
    this.http = new RestHttp({ token: this.token });
  }

  override delete(url: Address, body?: string) {
    return new TgPromise(this.http.delete(url, 'json', body, 'application/json'));
  }

  override get(url: Address, body?: string) {
    return new TgPromise(this.http.get(url, 'json', body, 'application/json'));
  }

  override post(url: Address, body?: string) {
    return new TgPromise(this.http.post(url, 'json', body, 'application/json'));
  }

  override put(url: Address, body?: string) {
    return new TgPromise(this.http.put(url, 'json', body, 'application/json'));
  }
}
