import type { Deserializer } from '../core/deserializer';
import type { Address } from '../core/http/escaped';
import type { IHttp } from '../core/http/i-http';
import { optional, record } from '../core/record';
import { addressOf } from './address';
import { ask } from './ask';
import { type Call, get, rebuilt } from './call';
import { IGeoService } from './i-geo-service';
import type { ServiceCapability } from './records';

/** Asks a GIS service and answers promises. */
export class RestGeoService extends record(IGeoService, {
  /** the service's short name, a step of its address */
  serviceFix: optional<string>(),
  /** the root of all services, without a slash at its end */
  url: optional<string>(),
  deserializer: optional<Deserializer>(),
  http: optional<IHttp>(),
}) {
  getCapability(name: string) {
    return this._ask(get('getCapability', { name }, rebuilt<ServiceCapability>));
  }

  getCapabilities() {
    return this._ask(get('getCapabilities', {}, rebuilt<ServiceCapability[]>));
  }

  _getRequestWithSerializer(url: Address) {
    return ask(this, url, { verb: 'get', read: rebuilt });
  }

  _getRequest(url: Address) {
    return ask(this, url, { verb: 'get' });
  }

  _postRequestWithSerializer(url: Address, body?: unknown) {
    return ask(this, url, { verb: 'post', body, read: rebuilt });
  }

  _postRequest(url: Address, body?: unknown) {
    return ask(this, url, { verb: 'post', body });
  }

  _deleteRequest(url: Address, body?: unknown) {
    return ask(this, url, { verb: 'delete', body });
  }

  async _ask<Answer>(call: Call<Answer>): Promise<Answer> {
    return ask(this, addressOf(this._root(), call.path, call.query), call);
  }

  _root(): string {
    return `${this.url}/${this.serviceFix}`;
  }
}
