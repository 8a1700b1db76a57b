import { optional, record } from '../../core/record';
import type { FeatureSet } from '../../features/feature-set';
import type { Failure } from '../ask';
import type { RestFeatureClassService } from '../features/table-clients';
import { Address, IAddressService, placeFilter, placeTable, readPlaces } from './addresses';

type Tables = Pick<RestFeatureClassService, 'query' | 'pageQuery'>;

type Listed = (addresses: Address[], total?: number) => void;

type Cache = { addresses: Address[]; waiting: { success?: Listed; failure?: Listed }[] };

/** What was loaded from each service of tables, for all who list its addresses. */
const caches = new WeakMap<Tables, Cache>();

/** Lists the addresses of places; they are loaded once. */
export class LocalAddressService extends record(IAddressService, {
  fcs: optional<Tables>(),
}) {
  list(success?: Listed, failure?: Listed) {
    const { addresses } = this.cache();
    if (addresses.length) success?.(addresses);
    else this.load(success, failure);
  }

  listPage(count: number, offset: number, success?: Listed, failure?: Listed) {
    this.loadPage(count, offset, success, failure);
  }

  /** Loads all addresses. Who asks while they are on their way waits for the same answer. */
  load(success?: Listed, failure?: Listed) {
    const cache = this.cache();
    cache.waiting.push({ success, failure });
    if (cache.waiting.length > 1) return;
    const settle = (outcome: 'success' | 'failure') => {
      for (const callbacks of cache.waiting.splice(0)) callbacks[outcome]?.(cache.addresses);
    };
    const read = (places?: FeatureSet) => {
      if (places) cache.addresses = addressesOf(places);
      settle(places ? 'success' : 'failure');
    };
    this.fcs!.query(placeTable, placeFilter(), read, () => settle('failure'));
  }

  /** Asks each time; `success` also gets the number of all addresses. */
  loadPage(count: number, offset: number, success?: Listed, failure?: Listed) {
    const fail: Failure = () => failure?.([]);
    this.fcs!.pageQuery(
      placeTable,
      placeFilter(),
      count,
      offset,
      page => {
        if (page?.featureSet) success?.(addressesOf(page.featureSet), page.count ?? undefined);
        else fail();
      },
      fail,
    );
  }

  private cache(): Cache {
    const cache = caches.get(this.fcs!) ?? { addresses: [], waiting: [] };
    caches.set(this.fcs!, cache);
    return cache;
  }
}

const addressesOf = (places: FeatureSet) => readPlaces(places).map(place => new Address(place));
