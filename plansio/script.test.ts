import { fileURLToPath } from 'node:url';
import { runInNewContext } from 'node:vm';
import { build, type Rolldown } from 'vite';
import { expect, test } from 'vitest';

test('the script leaves its globals, fresh ones at each load', async () => {
  const configFile = fileURLToPath(new URL('vite.config.ts', import.meta.url));
  const built = await build({ configFile, logLevel: 'error', build: { write: false } });
  const [{ output }] = built as Rolldown.RolldownOutput[];
  const page: Record<string, unknown> = { Plansio: { Old: 1 } };
  runInNewContext(output[0].code, page);
  expect(Object.keys(page).sort()).toEqual(['DBService', 'Plansio']);
  expect(page.Plansio).not.toHaveProperty('Old');
  expect(runInNewContext('String(new Plansio.Qmap.Geometry.Point(1, 2))', page)).toBe('PT(1 2)');
  const first = page.Plansio;
  runInNewContext(output[0].code, page);
  expect(page.Plansio).not.toBe(first);
});
