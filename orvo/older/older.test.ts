import { expect, test } from 'vitest';
import orvo from '..';
import type { Class } from '../core/sdk-object';
import type { Geometry } from '../geometry/geometry';
import type { Polyline } from '../geometry/lines/polyline';
import type { PlotAlgorithm } from '../plot/plot-algorithm';
import { classes, samples } from '../plot/samples';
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

test('a renderer of vector tiles draws every feature alike', () => {
  const { SimpleVectorTileRenderer } = page.orvo.carto!;
  const symbols = {};
  const renderer = Reflect.construct(SimpleVectorTileRenderer!, [{ symbols }]);
  expect([renderer.canRender(), renderer.render({})]).toEqual([true, symbols]);
  expect(renderer).not.toHaveProperty('createLegend');
});

test('answers of services are rebuilt in the classes of both namespaces', () => {
  const ClassTable = page.orvo.lang!.ClassTable as unknown as Record<string, unknown>;
  expect(ClassTable.PictureMarkerSymbol).toBe(page.orvo.syms!.Picturemarkersymbol);
  expect(ClassTable.Element).toBe(page.orvo.ele!.Element);
  expect(ClassTable['System.Object']).toBe(Object);
});

const box = { minx: 0, maxx: 4, miny: 0, maxy: 2, spatialReference: 4326 };
const square = '((0 0,2 0,2 2,0 2,0 0))';

type Sdk = typeof orvo;
type Case = [what: string, run: (sdk: Sdk) => unknown, answer: unknown, olderAnswer?: unknown];

// The older build gives the last answer where it gives another one.
const cases: Case[] = [
  [
    'a collection is read as it was written',
    ({ geom }) =>
      geom.GeometryFactory.createGeometryFromWkt(
        'geometrycollection(point(1e-7 -2),point(3 4))',
      )?.asWkt(),
    'geometrycollection(point(1e-7 -2),point(3 4))',
  ],
  [
    'the kind that the factory reads a line as',
    ({ geom }) =>
      geom.GeometryFactory.createGeometryFromWkt('LINESTRING(0 0,1 1)')?.getGeometryType(),
    28,
    13,
  ],
  [
    'the formatter puts polygons together',
    ({ geom }) => {
      const coordinates = [[[[0, 0]]], [[[1, 1]]]];
      return geom.GeometryFormatter.fromJson({ type: 'MultiPolygon', coordinates })?.asWkt();
    },
    'polygon((0 0),(1 1))',
  ],
  [
    'several polygons',
    ({ geom }) => geom.GeometryFormatter.fromWKT(`multipolygon(${square},${square})`)?.asWkt(),
    `multipolygon(${square},${square})`,
  ],
  [
    'a union',
    ({ geom }) => {
      const first = new geom.Envelope(box);
      const union = first.union(new geom.Envelope({ ...box, maxx: 9 }));
      return [union.width(), first.width(), union.spatialReference];
    },
    [9, 9, 4326],
    [9, 4, undefined],
  ],
  [
    'an unknown box takes the other',
    ({ geom }) => new geom.Envelope({}).union(new geom.Envelope(box)).asWkt(),
    'polygon((0 0,0 2,4 2,4 0,0 0))',
  ],
  [
    'the envelope of parts',
    ({ geom }) => {
      const polygon = geom.GeometryFormatter.fromWKT(`polygon${square}`, 4326);
      const envelope = polygon?.envelope();
      return [envelope?.asWkt(), envelope?.spatialReference];
    },
    ['polygon((0 0,0 2,2 2,2 0,0 0))', 4326],
    ['polygon((0 0,0 2,2 2,2 0,0 0))', undefined],
  ],
  [
    'rounded coordinates',
    ({ geom }) => new geom.Point({ x: 0.125, y: 1 }).asGeoJson(2).coordinates,
    [0.13, 1],
    ['0.13', '1.00'],
  ],
  [
    'the copy of a path',
    ({ geom }) => new geom.Path({ spatialReference: 4326 }).copy().spatialReference,
    4326,
    undefined,
  ],
  [
    'what geometries send',
    ({ geom }) =>
      [new geom.Polygon(), new geom.MultiPolygon(), new geom.MultiPoint(), new geom.Line()].map(
        geometry =>
          Object.keys(JSON.parse(JSON.stringify(geometry)))
            .slice(1)
            .join(' '),
      ),
    ['shell holes', 'geometries', 'geometries', 'points'],
    ['rings', 'polygons', 'points', 'geometryType'],
  ],
  [
    'the value of a feature',
    ({ fea }) => {
      const fields = new fea.Fields();
      fields.add(new fea.Field({ name: 'floor' }));
      const feature = new fea.Feature(fields);
      feature.setValue('FLOOR', 3);
      const value = feature.getValue('floor');
      return value instanceof fea.Value ? [value.getValue()] : value;
    },
    3,
    [3],
  ],
];

const older = page.orvo as unknown as Sdk;

test.each(cases)('%s', (...[, run, answer, ...others]) => {
  expect(run(orvo)).toEqual(answer);
  expect(run(older)).toEqual(others.length ? others[0] : answer);
});

test('plot symbols have the same coordinates in both builds', () => {
  const { Plot, ...symbols } = page.orvo.algm!;
  const drawn = new Set<string>();
  for (const Kind of Object.values(symbols)) {
    const sample = samples.find(([name]) => name === Kind!.name);
    if (!sample) continue;
    const [name, { points }] = sample;
    const draw = (sdk: Sdk, Kind: Class) => {
      const plot = new sdk.algm.Plot();
      const path = sdk.geom.GeometryFormatter.fromWKT(`linestring(${points})`) as Polyline;
      plot.setControlPoints(path.paths[0]!.points);
      const parts = (new Kind() as PlotAlgorithm).createGeometries(plot) as Geometry[];
      return parts.map(part => part.asWkt());
    };
    expect(draw(older, Kind!), name).toEqual(draw(orvo, classes[name]!));
    drawn.add(name);
  }
  expect(drawn.size).toBe(152);
});
