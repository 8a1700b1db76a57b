import { build } from 'vite';
import { expect, test } from 'vitest';

test.each([
  ['Circle', 15_000],
  ['DistanceDisplayCondition', 2_000],
])('a page that wants %s alone gets at most %i characters', async (name, most) => {
  const page = {
    name: 'page',
    resolveId: (id: string) => (id.endsWith('only-page') ? 'only-page' : undefined),
    load: (id: string) =>
      id === 'only-page' ? `export { ${name} } from 'orvo/classes'` : undefined,
  };
  const built = await build({
    configFile: false,
    logLevel: 'silent',
    plugins: [page],
    build: { write: false, lib: { entry: 'only-page', formats: ['es'], fileName: 'page' } },
  });
  const [{ output }] = built as unknown as [{ output: { code: string }[] }];
  // More than this is the side effect of a module: something that happens when it loads.
  expect(output[0].code.length).toBeLessThan(most);
});
