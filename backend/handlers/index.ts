/*
 * Merges the groups into one object. Its type asks for the full `Handlers`, so a required service
 * that no group offers fails type checking. If two groups share a name, the later spread wins.
 */
import { alarms } from './alarms.ts';
import { catalogue } from './catalogue.ts';
import { devices } from './devices.ts';
import { hardware } from './hardware.ts';
import { hosts } from './hosts.ts';
import { login } from './login.ts';
import { places } from './places.ts';
import { queries } from './queries.ts';
import { readings } from './readings.ts';
import { records } from './records.ts';
import { stock } from './stock.ts';
import { tags } from './tags.ts';
import type { Handlers } from './types.ts';
import { video } from './video.ts';

export const handlers: Handlers = {
  ...login,
  ...places,
  ...catalogue,
  ...devices,
  ...hardware,
  ...queries,
  ...readings,
  ...records,
  ...tags,
  ...video,
  ...hosts,
  ...alarms,
  ...stock,
};
