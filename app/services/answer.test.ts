/*
 * Pins down how `readAnswer` tidies an answer, one rule to a case: which numbers turn into text,
 * where nulls go, and how long ids keep their digits.
 */
import { expect, test } from 'vitest';
import { readAnswer } from './answer.ts';

test.each([
  [
    'codes and names of digits',
    '[{"id":0,"name":360,"choice":[{"code":0}]}]',
    [{ id: '0', name: '360', choice: [{ code: '0' }] }],
  ],
  ['numbers by nature', '{"total":40,"longitude":1e3}', { total: 40, longitude: 1000 }],
  ['a number alone', '{"code":"success","data":1}', { code: 'success', data: 1 }],
  ['0 for a missing name', '{"deviceName":0,"laMake":0}', { deviceName: '', laMake: '0' }],
  ['null in a record', '{"brand":null,"videoDeviceInfo":null}', {}],
  ['null among records', '[null,{"id":"1"}]', [{ id: '1' }]],
  ['null among texts', '["A",null,7]', ['A', null, '7']],
  [
    'more digits than a number holds, but not inside a text',
    '{"id":1234567890123456789,"resolve":"{\\"id\\":1234567890123456789}","mapx":0.1234567890123456}',
    {
      id: '1234567890123456789',
      resolve: '{"id":1234567890123456789}',
      mapx: 0.1234567890123456,
    },
  ],
])('%s', (_, text, read) => {
  // `toStrictEqual` also fails on a key left as undefined, so a null in a record has to be
  // deleted, not just emptied.
  expect(readAnswer(text)).toStrictEqual(read);
});
