import { openWindow } from '../../contracts/index.ts';
import type { Unit } from '../../services/index.ts';
import { fail } from '../feedback.ts';

/** What an electronic tag can be for, as the entries to its registration offer it. */
export const tagUses = [
  { value: 0, text: '请选择标签用途', none: true },
  { value: 1, text: '巡检巡查' },
  { value: 2, text: '设备标签' },
];

/** Goes on to the form for a tag of this use. */
export function addTag(use: number, unit: Unit) {
  if (use) openWindow(use === 1 ? 'bleEqm' : 'blePoll', unit);
  else fail('请先选择标签用途');
}
