/*
 * Feeds JSON texts to `readResolve` and compares the rows it gives, including names that a plain
 * object would reorder or lose, and texts that give no rows.
 */
import { expect, test } from 'vitest';
import { readResolve } from './resolve.ts';

test.each<[string, string | undefined, [string, unknown][]]>([
  [
    'names in the order of the text, whatever they look like',
    '{"水压":"0.3MPa","12":1, "3" : 0,"__proto__":null,"":false}',
    [
      ['水压', '0.3MPa'],
      ['12', 1],
      ['3', 0],
      ['__proto__', null],
      ['', false],
    ],
  ],
  [
    'values within values as their text',
    '{"通道":{"2":"开","1":["a:\\"b\\":"]},"引号\\"":"\\"x\\":1"}',
    [
      ['通道', '{"2":"开","1":["a:\\"b\\":"]}'],
      ['引号"', '"x":1'],
    ],
  ],
  ['a list', '[1,2]', []],
  ['a text', '"{}"', []],
  ['a text that was cut off', '{"水压":"0.3', []],
  ['no text', undefined, []],
])('%s', (_, resolve, rows) => {
  // Rows are arrays, so their order is compared too.
  expect(readResolve(resolve)).toEqual(rows);
});
