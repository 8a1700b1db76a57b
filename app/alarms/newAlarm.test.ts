/*
 * Each row holds a push message and whether newAlarm should tell of it to unit 1001.
 */
import { expect, test } from 'vitest';
import { newAlarm } from './newAlarm.ts';

/**
 * Encodes the contents twice, since they are a JSON text within the JSON message; newAlarm parses
 * that inner text by itself.
 */
const message = (contentType: unknown, content: unknown) =>
  JSON.stringify({ contentType, content: JSON.stringify(content) });

test.each([
  ['a new alarm of the unit', message(0, { unitId: '1001', id: 'A1' }), true],
  ['another unit', message(0, { unitId: '1002' }), false],
  ['the unit as a number', message(0, { unitId: 1001 }), false],
  ['other contents', message(1, { unitId: '1001' }), false],
  ['a type that is a text', message('0', { unitId: '1001' }), false],
  ['no contents', message(0, null), false],
  ['contents that aren’t a text', '{"contentType":0,"content":{"unitId":"1001"}}', false],
  ['no JSON', '系统消息', false],
])('%s', (_, summary, told) => {
  // Parses the summary just for rows that tell, so the row without JSON doesn't throw here.
  expect(newAlarm(summary, '1001')).toBe(told ? JSON.parse(summary).content : undefined);
});
