// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { RestHttp } from '../core/http/rest-http';
import { addressOf } from './address';
import { testService } from './test-service';

/**
 * Each test expects the list of recorded requests to start out empty.
 */
const service = testService();

test.each(['a&b', 'a#b', 'a+b', '100%', 'a%26b', 'a/b?c=d', 'a b', '楼层', "a'b$&"])(
  'a service reads %s as it was written',
  async value => {
    // The same value goes out as a path step and as a query value; the undefined one must leave no
    // trace.
    const address = addressOf(service.url, ['layers', value], { name: value, none: undefined });
    await new RestHttp().get(address);
    const { pathname, searchParams } = new URL(service.requests[0]!.slice(4), service.url);
    // Splitting comes before decoding, so that the escaped slash of "a/b?c=d" stays inside its
    // step.
    expect(pathname.split('/').map(decodeURIComponent)).toEqual(['', 'layers', value]);
    expect([...searchParams]).toEqual([['name', value]]);
  },
);

test('plain values stay readable', () => {
  // The path already holds a question mark, so the values follow with "&". Zero is kept: only
  // undefined and null are left out.
  expect(addressOf('http://a/gis', 'find?', { name: '楼层 1', box: '1,2', zero: 0 })).toBe(
    'http://a/gis/find?&name=楼层 1&box=1,2&zero=0',
  );
});
