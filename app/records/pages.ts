import type { Room } from '../common/pages.ts';

export const records: Room = {};
