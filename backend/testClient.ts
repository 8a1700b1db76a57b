import type { APIRequestContext } from '@playwright/test';
import { type DataOf, type EndpointName, endpoints } from 'app/services';
import type { Answer, Received } from './session.ts';

/** A call of the endpoint table, or the end of any path of the back end. */
type Place<Name extends EndpointName> = Name | `/${string}`;

const pathOf = (place: string) =>
  place.startsWith('/') ? place : endpoints[place as EndpointName].path;

/** The back end as one browser test sees it: with data, orders and a log of its own. */
export class TestBackend {
  private constructor(private readonly request: APIRequestContext) {}

  /** Gives a browser context (by its `request`) a session of its own; call it before the first page. */
  static async open(request: APIRequestContext) {
    const backend = new TestBackend(request);
    await backend.post('session');
    return backend;
  }

  /** Orders how requests are answered from now on; orders for one place hold one after another. */
  async answer<Name extends EndpointName>(place: Place<Name>, answer: Answer<DataOf<Name>>) {
    await this.post('answer', { path: pathOf(place), answer });
  }

  /** Lets held answers go, also those that are asked for only now. */
  async release() {
    await this.post('release');
  }

  /** What arrived, in its order; all of it or what was for one place. */
  async received(place?: Place<EndpointName>): Promise<Received[]> {
    const all: Received[] = await (await this.request.get('/test/received')).json();
    return place ? all.filter(({ path }) => path.endsWith(pathOf(place))) : all;
  }

  /** Sends a push message to the phones of this session. */
  async push(summary: object) {
    await this.post('push', summary);
  }

  private async post(action: string, data?: object) {
    const response = await this.request.post(`/test/${action}`, { data });
    if (!response.ok()) throw new Error(`/test/${action}: ${response.status()}`);
  }
}
