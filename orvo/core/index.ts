/** How classes are made, published, tagged and rebuilt; events and small tools. */

export { Base64Encode } from './base64-encode';
export { ClassTable } from './class-table';
export * from './deriving';
export { Deserializer } from './deserializer';
export { Event } from './event';
export { Guid } from './guid';
export { HashMap } from './hash-map';
export * from './http';
export { RuntimeError } from './runtime-error';
export { When } from './when';

/** Hosts expect the name; there is nothing in it. */
export const Format = {};
