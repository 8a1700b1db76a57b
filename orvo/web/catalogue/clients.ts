/*
 * Reads the entries of the server's catalogue, each kind through a client of its own. The base
 * class holds what they share: findAll, and the root of the address, which depends on serviceFix.
 * The subclasses set serviceFix in their constructors and add their own lookups. Every operation
 * describes a get call and leaves the sending to the inherited _ask.
 */
import { interfaceOf } from '../../core/interface-of';
import { mix } from '../../core/mix';
import type { OptionsOf } from '../../core/sdk-object';
import { get, rebuilt } from '../call';
import { RestGeoService } from '../rest-geo-service';
import type { CatalogDescriptor, GEntityStyleDescriptor, RenderDescriptor } from './descriptors';

export class ICatalogDescriptorService extends interfaceOf('findAll') {}

export class IRenderDescriptorService extends interfaceOf(
  ICatalogDescriptorService,
  'findByName',
) {}

export class IStyleDescriptorService extends interfaceOf(
  ICatalogDescriptorService,
  'findEntityStyle',
  'findMapStyleNames',
) {}

/** Reads one kind of entries of the catalogue. */
export class RestCatalogDescriptorService extends mix(ICatalogDescriptorService, RestGeoService) {
  findAll() {
    return this._ask(get('findAll', {}, rebuilt<CatalogDescriptor[]>));
  }

  override _root(): string {
    return `${this.url}/wscs/${this.serviceFix}`;
  }
}

type Options = OptionsOf<typeof RestCatalogDescriptorService>;

/** Reads how the features of layers are drawn. */
export class RestRenderDescriptorService extends mix(
  IRenderDescriptorService,
  RestCatalogDescriptorService,
) {
  constructor(options?: Options) {
    // Written into the caller's own options object, where it replaces any serviceFix given. Use a
    // separate object for each client.
    super(Object.assign(options ?? {}, { serviceFix: 'render' }));
  }

  findByName(name: string) {
    return this._ask(get('findByName', { name }, rebuilt<RenderDescriptor>));
  }
}

/** Reads the styles of entities and maps. */
export class RestStyleDescriptorService extends mix(
  IStyleDescriptorService,
  RestCatalogDescriptorService,
) {
  constructor(options?: Options) {
    super(Object.assign(options ?? {}, { serviceFix: 'style' }));
  }

  findEntityStyle() {
    return this._ask(get('findEntityStyle', {}, rebuilt<GEntityStyleDescriptor[]>));
  }

  /** Plain records, as the service sends them. */
  findStyleSummaries() {
    // No read function is passed, so entries stay plain even if they carry a $type.
    return this._ask(get<{ styleName: string }[]>('findStyleSummaries'));
  }
}
