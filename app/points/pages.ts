import type { Room } from '../common/pages.ts';

export const points: Room = {};
