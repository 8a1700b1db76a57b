// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { checkMobile, getBrowserAttr, getRootPath, getUrlParam, timestamp } from './address.ts';

test('parameters of the page address', () => {
  // `name` mixes UTF-8 escapes with a `%u` one. `raw` is a lone byte that is no valid UTF-8:
  // decodeURIComponent throws, and E9 is read as character code 233, "é".
  const href =
    'https://host:81/html/a.html?id=7&name=%E6%A5%BC%u680B%20a&raw=%E9&none=undefined&grid=3';
  vi.stubGlobal('location', new URL(href));
  expect(getRootPath()).toBe('https://host:81');
  expect(getUrlParam('id')).toBe('7');
  expect(getUrlParam('name')).toBe('楼栋 a');
  expect(getUrlParam('raw')).toBe('é');
  // The text "undefined" counts as no value, like a parameter that isn't there.
  expect(getUrlParam('none')).toBeNull();
  expect(getUrlParam('missing')).toBeNull();
  vi.unstubAllGlobals();
});

test('a time stamp joins the query', () => {
  vi.setSystemTime(1714957503000);
  expect(timestamp('/a.png')).toBe('/a.png?timestamp=1714957503000');
  expect(timestamp('/a.png?b=1')).toBe('/a.png?b=1&timestamp=1714957503000');
  vi.useRealTimers();
});

// Each row holds the agent, the system number and the browser text. The Chrome agent names Safari
// too, but Chrome stands earlier in the list, and Safari's pattern also asks for "version/".
test.each([
  [
    'Mozilla/5.0 (Linux; Android 14) AppleWebKit/537.36 Chrome/120.0 Safari/537.36',
    2,
    'Chrome: 120.0',
  ],
  [
    'Mozilla/5.0 (iPhone; CPU iPhone OS 17_0) AppleWebKit/605 Version/17.0 Safari/604',
    1,
    'Safari: 17.0',
  ],
  ['Mozilla/5.0 (Windows NT 10.0; rv:121.0) Gecko/20100101 Firefox/121.0', 0, 'Firefox: 121.0'],
  ['Something else', 0, undefined],
])('%s', (agent, system, browser) => {
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(agent);
  expect(checkMobile()).toBe(system);
  expect(getBrowserAttr()).toBe(browser);
});
