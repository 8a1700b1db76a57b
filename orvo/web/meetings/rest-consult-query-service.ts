/*
 * Asks the server about meetings and hands the answers to callbacks: the plain lookups are
 * declared as requests for callbackClient, while query builds its own request and passes it to
 * tell.
 */
import { interfaceOf } from '../../core/interface-of';
import { type Failure, type Success, tell } from '../ask';
import { get, rebuilt } from '../call';
import { callbackClient } from '../callback-client';

export class IConsultQueryService extends interfaceOf(
  ...['query', 'queryOnLineMemeber', 'queryAllOnLineMemeber', 'download'],
) {}

type Told = [success?: Success, failure?: Failure];

/** Looks up past meetings, and who is in a meeting. */
export class RestConsultQueryService extends callbackClient(IConsultQueryService, {
  queryOnLineMemeber: (meetingId: string) =>
    get('QueryOnLineMemeber', { meetingId }, rebuilt<unknown>),
  queryAllOnLineMemeber: () => get('QueryAllOnLineMemeber', {}, rebuilt<unknown>),
  download: (meetingId: string) => get('Download', { meetingId }, rebuilt<unknown>),
}) {
  query(startTime: string, endTime: string, ...told: Told): void;
  query(keyWord: string, ...told: Told): void;
  query(first: string, ...rest: unknown[]) {
    const [endTime] = rest;
    // Undefined or a function in second place belongs to the callbacks: query('fire', undefined,
    // failed) sends { keyWord: 'fire' } and keeps both remaining values as success and failure.
    const isPeriod = endTime !== undefined && typeof endTime !== 'function';
    const query = isPeriod ? { startTime: first, endTime } : { keyWord: first };
    const told = (isPeriod ? rest.slice(1) : rest) as Told;
    tell(this, get('Query', query, rebuilt<unknown>), ...told);
  }
}
