import { addOperations } from '../core/add-operations';
import { lastBase, mix } from '../core/mix';
import type { Class, OptionsOf } from '../core/sdk-object';
import { typeTag } from '../core/type-tag';
import type { Call, Calls } from './call';
import { RestGeoService } from './rest-geo-service';

type Options = Omit<OptionsOf<typeof RestGeoService>, 'serviceFix'>;

type Asking<C> = {
  [Name in keyof C]: C[Name] extends (...args: infer Args) => Call<infer Answer>
    ? (...args: Args) => Promise<Answer>
    : never;
};

/**
 * The base of a client that answers promises:
 * `class RestWMTSService extends geoClient('wmts', IWMTSService) {}`.
 * @param serviceFix the service's short name, which also gives the client's tag
 * @param calls the client's operations, as the calls that they make
 */
/* @__NO_SIDE_EFFECTS__ */
export function geoClient<Interface extends Class, C extends Calls>(
  serviceFix: string,
  Interface: Interface,
  calls = {} as C,
) {
  const $type = typeTag(`Rest${serviceFix.toUpperCase()}Service`);
  class Client extends (mix(Interface, RestGeoService) as typeof RestGeoService) {
    static readonly [lastBase] = RestGeoService;
    $type: string;

    constructor(options?: Options) {
      // Hosts read the service's name from the options that they gave.
      super(Object.assign(options ?? {}, { serviceFix }));
      this.$type = $type;
    }
  }
  for (const [name, call] of Object.entries<(...args: never[]) => Call>(calls)) {
    addOperations(Client, {
      async [name](this: Client, ...args: never[]) {
        return this._ask(call(...args));
      },
    });
  }
  return Client as unknown as new (
    options?: Options,
  ) => InstanceType<Interface> & Client & Asking<C>;
}
