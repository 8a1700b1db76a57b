/*
 * Checks the older scripts, built and read into a page with a small module loader, against the SDK
 * that is imported from its sources. The scripts are built once, and one filled page serves the
 * tests that look at published classes. Tests of what happens before publishing open a page of
 * their own from the same scripts.
 */
import { expect, test } from 'vitest';
import orvo from '..';
import * as differences from '../core/differences';
import * as olderDifferences from '../core/differences.older';
import type { Class } from '../core/sdk-object';
import type { Geometry } from '../geometry/geometry';
import type { Polyline } from '../geometry/lines/polyline';
import type { PlotAlgorithm } from '../plot/plot-algorithm';
import { classes, samples } from '../plot/samples';
import * as cases from './cases';
import type { Sdk } from './cases/case';
import { words } from './modules';
import { buildScripts, openPage } from './page';

const scripts = await buildScripts();
const page = await openPage(scripts);
// Until its last module is made, a script's namespaces hold only null, and the tests below read
// classes from them.
for (const name of ['gis', 'commands', 'services']) page.get(name);

const older = page.orvo as unknown as Sdk;

// `made` gets a name each time a module is made, so one made twice would stand there twice.
// Sorting is needed because a module's needs are made before it.
test('every module resolves, and is made once', () => {
  for (const name of page.names) page.get(name);
  expect(page.made.toSorted()).toEqual(page.names.toSorted());
});

// Reading the scripts replaces `geom`, so its 2 turns into null, while `mine` is none of their
// namespaces and stays. `ol` is not in `made`: an element doesn't need the engine.
test('a module makes what it needs and nothing else', async () => {
  const { get, made, orvo } = await openPage(scripts, { mine: 1, geom: { Point: 2 } });
  get('element');
  expect(made).toEqual(['classUtil', 'guid', 'attributeset', 'elementbase', 'element']);
  expect(orvo).toMatchObject({ mine: 1, geom: { Point: null }, commu: { IHttp: null } });
});

// 117 degrees is the central meridian of EPSG:4509, whose false easting is 500 000 m, so its point
// on the equator comes out at [500000, 0].
test('the engine knows all coordinate systems before there is a map', async () => {
  const { get } = await openPage(scripts);
  get('gis');
  const { proj } = get('ol') as { proj: typeof import('ol/proj') };
  const units = [2436, 4509, 4490].map(code => proj.get(`EPSG:${code}`)?.getUnits());
  expect(units).toEqual(['m', 'm', 'degrees']);
  expect(proj.transform([117, 0], 'EPSG:4490', 'EPSG:4509')).toEqual([500_000, 0]);
});

test('each value that differs stands in both lists', () => {
  expect(Object.keys(olderDifferences)).toEqual(Object.keys(differences));
});

// Hosts expect these names; there is nothing behind them.
const empty = words(`
  Vectorlayer CanvasContainer IVectorLayer IFeatureRenderLayer ICanvasLayer IUpdateElement`);

test('all other names have a class', () => {
  const members = Object.values(page.orvo).flatMap(space => Object.entries(space));
  const without = members.flatMap(([name, value]) => (value === null ? [name] : []));
  expect(without.toSorted()).toEqual(empty.toSorted());
});

// `toBe` can hold because `published` keeps one form of each class: `Map` and `EngineMap` both
// lead to the module `enginemap`.
test('some names share a class, others only sound alike', () => {
  const { lys, maps, algm, geom, carto, fea } = page.orvo;
  expect(lys!.ElementLayer).toBe(lys!.EngineElementLayer);
  expect(maps!.Map).toBe(maps!.EngineMap);
  expect(algm!.Point).toBe(algm!.PointAlgorithm);
  expect(algm!.Point).not.toBe(geom!.Point);
  expect(carto!.Feature).not.toBe(fea!.Feature);
  expect(lys!.IVectorlayer).toBe(page.get('vectorlayer'));
});

test('a renderer of vector tiles draws every feature alike', () => {
  const { SimpleVectorTileRenderer } = page.orvo.carto!;
  const symbols = {};
  const renderer = Reflect.construct(SimpleVectorTileRenderer!, [{ symbols }]);
  expect([renderer.canRender(), renderer.render({})]).toEqual([true, symbols]);
  expect(renderer).not.toHaveProperty('createLegend');
});

test('legends have colours in place of pictures', () => {
  const { ChartRenderer, DotDensityRenderer, UniqueValueRenderer } = older.carto;
  const symbol = new older.syms.SimpleFillsymbol({ fillColor: new older.syms.Color({ r: 255 }) });
  const named = new older.syms.CurrencySymbol({ fillSymbol: symbol });
  const chartTemplate = new older.carto.PieChart({ canvas: {} as HTMLElement });
  chartTemplate.legend = [{ name: 'open', color: 'red' }, 'done'];
  const legends = [
    new UniqueValueRenderer({ fieldName: 'use', symbol: named }),
    new DotDensityRenderer({ dotValue: 9, symbol }),
    new ChartRenderer({ chartTemplate }),
  ].map(renderer => renderer.createLegend().items.map(({ content, color }) => [content, color]));
  // A colour given only r: 255 comes out as #ff0000, so g and b count as 0. The plain string
  // 'done' names no colour and still gets one.
  expect(legends).toEqual([
    [['use', symbol.fillColor]],
    [['点值:9', '#ff0000']],
    [
      ['open', 'red'],
      ['done', '#2f4554'],
    ],
  ]);
});

test('answers of services are rebuilt in the classes of both namespaces', () => {
  const ClassTable = page.orvo.lang!.ClassTable as unknown as Record<string, unknown>;
  expect(ClassTable.PictureMarkerSymbol).toBe(page.orvo.syms!.Picturemarkersymbol);
  expect(ClassTable.Element).toBe(page.orvo.ele!.Element);
  expect(ClassTable.Geometry).toBe(page.orvo.geom!.Geometry);
  expect(ClassTable['System.Object']).toBe(Object);
});

// A case with three entries expects the same answer from both builds; a fourth is the older
// build's own answer. The length is tested, so that this may also be undefined.
test.each(Object.values(cases).flat())('%s', async (...[, run, answer, ...others]) => {
  expect(await run(orvo)).toEqual(answer);
  expect(await run(older)).toEqual(others.length ? others[0] : answer);
});

// Each build parses the sample points and draws with its own classes. Comparing WKT text leaves
// out which build's classes the parts have. A symbol without a sample of its name fails here.
test('plot symbols have the same coordinates in both builds', () => {
  const { Plot, PlotAlgorithm, ...symbols } = page.orvo.algm!;
  for (const Kind of Object.values(symbols)) {
    const [name, { points }] = samples.find(([name]) => name === Kind!.name)!;
    const draw = (sdk: Sdk, Kind: Class) => {
      const plot = new sdk.algm.Plot();
      const path = sdk.geom.GeometryFormatter.fromWKT(`linestring(${points})`) as Polyline;
      plot.setControlPoints(path.paths[0]!.points);
      const parts = (new Kind() as PlotAlgorithm).createGeometries(plot) as Geometry[];
      return parts.map(part => part.asWkt());
    };
    expect(draw(older, Kind!), name).toEqual(draw(orvo, classes[name]!));
  }
});
