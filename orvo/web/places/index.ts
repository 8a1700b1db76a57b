/** Clients of the address services, and tours from place to place. */

export { Address, IAddressService } from './addresses';
export * from './geocoding';
export { LocalAddressService } from './local-address-service';
export { RestAddressService } from './rest-address-service';
export { Route, RouteStop } from './tour';
