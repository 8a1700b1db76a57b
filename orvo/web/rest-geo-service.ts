import type { Deserializer } from '../core/deserializer';
import type { Address } from '../core/http/escaped';
import type { IHttp } from '../core/http/i-http';
import { optional, record } from '../core/record';
import { addressOf } from './address';
import { ask, logged } from './ask';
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

  /** Every call takes one of the ways above, which hosts may have replaced. */
  async _ask<Answer>({ verb, path, query, body, read }: Call<Answer>): Promise<Answer> {
    const way = `_${verb}Request${read ? 'WithSerializer' : ''}` as '_postRequest';
    const answer = await this[way](addressOf(this._root(), path, query), body);
    return read ? logged(() => read(answer as never)) : (answer as Answer);
  }

  _root(): string {
    return `${this.url}/${this.serviceFix}`;
  }
}
