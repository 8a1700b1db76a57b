/*
 * Calls the text helpers by name from one table of arguments and expected results. The random ones
 * have no fixed result, so a separate test checks their signs and lengths.
 */
import { expect, test } from 'vitest';
import * as text from './text.ts';

const members = { ...text };

type Case = [member: keyof typeof text, given: unknown[], expected: unknown];

// The scores sit on the borders: 79.9 is still 20, 80 is 10 and 89.9 is already 30. "none" becomes
// NaN, which fails both comparisons and ends at 30.
test.each<Case>([
  ['transNullundefinedToline', [0], '-'],
  ['transNullundefinedToline', ['0'], '0'],
  ['transNullundefinedToline', [' '], ' '],
  ['transNullundefined', [0], 0],
  ['transNullundefined', [null], ''],
  ['transNullundefinedTolineZero', [undefined], '0'],
  ['trimmed', [' 1001 '], '1001'],
  ['trimmed', [undefined], undefined],
  ['wiringText', [{ laMake: '1', laPoint: '', twoCode: '' }], '1号主机-回路-点位'],
  [
    'wiringText',
    [{ laMake: '1', laLoop: '2', laPoint: '3', twoCode: '0' }],
    '1号主机2回路3点位0二次码',
  ],
  ['transMarkupIllegal', ['<b>undefined</b>Null nullable'], '<b></b>Null able'],
  ['getForMatFloorNum', [7], '007'],
  ['getForMatFloorNum', [12], '012'],
  ['getForMatFloorNum', [100], 100],
  ['getScore', [80], 10],
  ['getScore', ['79.9'], 20],
  ['getScore', [89.9], 30],
  ['getScore', ['none'], 30],
  ['isMobile', ['13812345678'], true],
  ['isMobile', ['138123456789'], false],
  ['isMobile', ['12812345678'], false],
  ['RegExp_userName', ['a'.repeat(29)], true],
  ['RegExp_userName', ['a'.repeat(30)], false],
  ['literal', ["1' OR '1'='1"], "'1'' OR ''1''=''1'"],
  ['escapeSelector', ['a\\b.c #1', true], 'a\\\\b\\.c\\#1'],
])('%s of %j is %j', (member, given, expected) => {
  // `toBe` doesn't convert, so the number 100 and the text "012" are told apart.
  expect((members[member] as (...given: unknown[]) => unknown)(...given)).toBe(expected);
});

test('random texts keep to their signs and lengths', () => {
  expect(text.createString(500)).toMatch(/^[A-Za-z0-9]{500}$/);
  expect(text.randomWord(false, 500)).toMatch(/^[a-z0-9]{500}$/);
  // One draw shows a single length, so it is repeated to reach both ends of the range.
  for (let i = 0; i < 50; i++) expect(text.randomWord(true, 3, 5)).toMatch(/^.{3,5}$/);
});
