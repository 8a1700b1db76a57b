/*
 * Checks that SVG drawings in data URLs take a pixel size from their `viewBox`, the same in plain
 * text and in base64, and that a photo's address comes back as it was after its response body is
 * cancelled.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { sizedDrawing, sizedPicture } from './sized-drawing';

const type = 'data:image/svg+xml';

afterEach(() => void vi.unstubAllGlobals());

test.each([
  ['viewBox="0 0 24 24"', 'width="150" height="150"'],
  ["viewBox='0,0,20,5' stroke-width='2'", 'width="300" height="75"'],
  ['width="100%" height="100%" viewBox="0 0 5 10"', 'width="75" height="150"'],
  ['width="1em" viewBox="0 0 5 10"', undefined],
  ['width="2mm" height="100%" viewBox="0 0 5 10"', undefined],
  ['id="no-box"', undefined],
])('a drawing with %s gets %s', (attributes, size) => {
  const svg = `<?xml version="1.0"?><svg ${attributes}><title>消防栓</title><rect width="50%"/></svg>`;
  const bare = decodeURIComponent(sizedDrawing(`${type};utf8,${svg}`));
  const base64 = sizedDrawing(`${type};base64,${Buffer.from(svg).toString('base64')}`);
  expect(Buffer.from(base64.split(',')[1]!, 'base64').toString()).toBe(bare.split('utf8,')[1]);
  // For the box of 20 by 5 the scale is min(300 / 20, 150 / 5) = 15, so 300 by 75; where the tag
  // gets no pixel numbers, `exec` gives null and the row expects undefined.
  expect(/<svg (width="\d+" height="\d+") /.exec(bare)?.[1]).toBe(size);
  expect(bare).toContain('<title>消防栓</title><rect width="50%"/></svg>');
});

test('a photo that is left unread keeps no connection', async () => {
  const cancel = vi.fn();
  const headers = { 'content-type': 'image/jpeg' };
  vi.stubGlobal('fetch', async () => new Response(new ReadableStream({ cancel }), { headers }));
  expect(await sizedPicture('site.jpg')).toBe('site.jpg');
  expect(cancel).toHaveBeenCalled();
});
