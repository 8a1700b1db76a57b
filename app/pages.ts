import type { Room } from './common/pages.ts';
import { shell } from './shell/pages.ts';

/** Every folder of screens with its page table. */
export const rooms: Record<string, Room> = { shell };
