import { expect, test } from 'vitest';
import { commandNamespaces } from './command-namespaces';
import { coreNamespaces } from './core-namespaces';
import { words } from './modules';
import { buildScripts, openPage } from './page';
import { serviceNamespaces } from './service-namespaces';

const scripts = await buildScripts();
const page = await openPage(scripts);
for (const name of ['gis', 'commands', 'services']) page.get(name);

test('every module resolves, and is made once', () => {
  for (const name of page.names) page.get(name);
  expect(page.made.toSorted()).toEqual(page.names.toSorted());
});

test('a module makes what it needs and nothing else', async () => {
  const { get, made, orvo } = await openPage(scripts, { mine: 1, geom: { Point: 2 } });
  get('element');
  expect(made).toEqual(['classUtil', 'guid', 'attributeset', 'elementbase', 'element']);
  expect(orvo).toMatchObject({ mine: 1, geom: { Point: null }, commu: { IHttp: null } });
});

test('the table knows every name', () => {
  const count = (names: Record<string, string[]>) => Object.values(names).flat().length;
  const counts = [coreNamespaces, commandNamespaces, serviceNamespaces].map(count);
  expect(counts).toEqual([337, 77, 71]);
});

// Hosts expect these names; there is nothing behind them.
const empty = words(`
  Vectorlayer CanvasContainer IVectorLayer IFeatureRenderLayer ICanvasLayer IUpdateElement`);

// What is still to be built: `npx vitest run orvo/older --reporter=verbose` lists it.
for (const [space, members] of Object.entries(page.orvo)) {
  const missing = Object.keys(members).filter(
    name => members[name] === null && !empty.includes(name),
  );
  if (missing.length) test.todo(`${space}: ${missing.join(' ')}`);
}

test('some names share a class, others only sound alike', () => {
  const { lys, maps, algm, geom, carto, fea } = page.orvo;
  expect(lys!.ElementLayer).toBe(lys!.EngineElementLayer);
  expect(maps!.Map).toBe(maps!.EngineMap);
  expect(algm!.Point).toBe(algm!.PointAlgorithm);
  expect(algm!.Point).not.toBe(geom!.Point);
  expect(carto!.Feature).not.toBe(fea!.Feature);
  expect(lys!.IVectorlayer).toBe(page.get('vectorlayer'));
});

test('answers of services are rebuilt in the classes of both namespaces', () => {
  const ClassTable = page.orvo.lang!.ClassTable as unknown as Record<string, unknown>;
  expect(ClassTable.PictureMarkerSymbol).toBe(page.orvo.syms!.Picturemarkersymbol);
  expect(ClassTable.Element).toBe(page.orvo.ele!.Element);
  expect(ClassTable['System.Object']).toBe(Object);
});
