/*
 * Builds the library in memory and runs the resulting script in `node:vm` contexts that stand in
 * for a web page. The build happens once, before the tests, and they share its text through
 * `script`; each test makes its own page object.
 */
import { fileURLToPath } from 'node:url';
import { runInNewContext } from 'node:vm';
import { build, type Rolldown } from 'vite';
import { beforeAll, expect, test } from 'vitest';

let script = '';

beforeAll(async () => {
  const configFile = fileURLToPath(new URL('vite.config.ts', import.meta.url));
  const built = await build({ configFile, logLevel: 'error', build: { write: false } });
  [{ code: script }] = (built as Rolldown.RolldownOutput[])[0].output;
});

test('the script leaves its globals, fresh ones at each load', () => {
  const page: Record<string, unknown> = { Plansio: { Old: 1 } };
  runInNewContext(script, page);
  expect(Object.keys(page).sort()).toEqual(['DBService', 'Plansio']);
  expect(page.Plansio).not.toHaveProperty('Old');
  expect(runInNewContext('String(new Plansio.Qmap.Geometry.Point(1, 2))', page)).toBe('PT(1 2)');
  const first = page.Plansio;
  runInNewContext(script, page);
  expect(page.Plansio).not.toBe(first);
});

test('its page says where the indoor-map service is and how it is asked', () => {
  const asked: string[] = [];
  const fetch = async (url: string) => {
    asked.push(url);
    return { status: 200, text: async () => '{"code":"success"}' };
  };
  // A new context has only the language's own globals, so everything the client takes from the
  // platform is handed in here.
  const page = { fetch, AbortController, URLSearchParams, setTimeout, clearTimeout, console };
  runInNewContext(script, page);
  runInNewContext(
    `DBService.configureIndoorMap({ address: 'https://maps.test/in', key: 'K', adminCode: () => '07' });
    DBService.queryIndoorAreaExtent('F1', () => {});`,
    page,
  );
  // No waiting is needed, because `send` reaches its `fetch` call before it first yields.
  expect(asked).toEqual([
    expect.stringMatching(
      /^https:..maps.test.in.queryIndoorAreaExtent\?key=K&.*adminCode=07&floorId=F1/,
    ),
  ]);
});
