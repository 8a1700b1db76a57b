import type { Room } from './common/pages.ts';
import { iot } from './iot/pages.ts';
import { pickers } from './pickers/pages.ts';
import { points } from './points/pages.ts';
import { records } from './records/pages.ts';
import { shell } from './shell/pages.ts';

/** Every folder of screens with its page table. */
export const rooms: Record<string, Room> = { shell, iot, pickers, points, records };
