import { alarms } from './alarms.ts';
import { catalogue } from './catalogue.ts';
import { devices } from './devices.ts';
import type { Endpoint } from './endpoint.ts';
import { hardware } from './hardware.ts';
import { hosts } from './hosts.ts';
import { login } from './login.ts';
import { places } from './places.ts';
import { queries } from './queries.ts';
import { readings } from './readings.ts';
import { records } from './records.ts';
import { stock } from './stock.ts';
import { tags } from './tags.ts';
import { video } from './video.ts';

export type * from './alarms.ts';
export type * from './catalogue.ts';
export type * from './devices.ts';
export type { Endpoint, Page, Rows } from './endpoint.ts';
export type * from './hardware.ts';
export type * from './hosts.ts';
export type * from './login.ts';
export type * from './places.ts';
export type * from './queries.ts';
export type * from './readings.ts';
export type * from './records.ts';
export type * from './stock.ts';
export type * from './tags.ts';
export type * from './video.ts';

/**
 * Every call of the back end, a file for each subject, with the records that it hands over. Fields
 * travel in the order in which the caller writes them.
 */
export const endpoints = {
  ...login,
  ...places,
  ...catalogue,
  ...video,
  ...devices,
  ...hardware,
  ...queries,
  ...readings,
  ...records,
  ...tags,
  ...hosts,
  ...alarms,
  ...stock,
};

export type EndpointName = keyof typeof endpoints;
export type FieldsOf<Name extends EndpointName> =
  (typeof endpoints)[Name] extends Endpoint<infer Fields, unknown> ? Fields : never;
export type DataOf<Name extends EndpointName> =
  (typeof endpoints)[Name] extends Endpoint<never, infer Data> ? Data : never;
