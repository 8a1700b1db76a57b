import type { Room } from '../common/pages.ts';

export const pickers: Room = {};
