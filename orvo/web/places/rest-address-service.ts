import { optional, own, record } from '../../core/record';
import type { RestFeatureClassService } from '../features/table-clients';
import { IAddressService, placeFilter, placeTable, readPlaces } from './addresses';

type Addresses = Omit<ReturnType<typeof readPlaces>[number], 'spatialReference'>[];

/** Loads the addresses of places once, from a service that may come later. */
export class RestAddressService extends record(IAddressService, {
  container: optional<{ featureClassService?: Pick<RestFeatureClassService, 'query'> | null }>(),
  addresses: own<Addresses | undefined>(() => undefined),
}) {
  /** @param callback gets nothing while there is no service to ask */
  loadAddresses(callback?: (addresses?: Addresses) => void) {
    const tables = this.container?.featureClassService;
    if (this.addresses || !tables) {
      callback?.(this.addresses);
      return;
    }
    tables.query(placeTable, placeFilter(), places => {
      if (places) {
        this.addresses = readPlaces(places).map(({ spatialReference: _, ...address }) => address);
      }
      callback?.(this.addresses);
    });
  }
}
