/*
 * Cases for the measuring, identifying and routing tools and for the measure service, run on both
 * builds. `host` supplies a stand-alone context whose services write what the tools do into
 * `noted`, and most cases return that list. Since the order of the notes is part of the answer, a
 * tool that does the same things in another order gives a different result.
 */
import { type Case, toolsOf } from './case';

/** Without its markup. */
const textOf = (tooltip: { title?: string; content?: string }) =>
  [tooltip.title, ...tooltip.content!.matchAll(/(?<=>)[^<>]+/g)].join(' ');

/** A host with the services of both builds, which notes what its tools do. */
function host(noted: unknown[] = []) {
  // Makes a method that notes its name and arguments and returns nothing.
  // `note('run')('SelectMeasureLayer', ['plan'])` adds `['run', 'SelectMeasureLayer', ['plan']]`.
  const note =
    (name: string) =>
    (...args: unknown[]) =>
      void noted.push([name, ...args]);
  const layer = {
    getLayerId: () => 'plan',
    getOffset: () => [0, 0],
    add() {},
    remove() {},
    contains: () => true,
  };
  // The same sizes for whatever geometry is measured, so the tool cases test the wording and not
  // the calculation.
  const size = { length: 900, area: 50 };
  const context = {
    spatialRef: { srid: 3857 },
    map: { currentTool() {}, setCursor() {}, pan: note('pan'), setCenter: note('centre') },
    commandNotify: { activeCommand: note('run') },
    localize: { localization: (text: string) => text },
    tooltipWare: {
      // A tooltip from here is noted as a bare text, one from `locationService` as a list. The
      // answers thus tell which of the two services a build used.
      add: (tooltip: object) => noted.push(textOf(tooltip)),
      remove: note('remove'),
    },
    locationService: {
      // Only whether there is a centre is noted, followed by the further arguments as they came.
      location: (center: unknown, tooltip: object, ...how: unknown[]) =>
        noted.push([!!center, textOf(tooltip), ...how]),
    },
    graphicSelectionSet: { getCount: () => 0, clear() {}, add() {}, graphiclist: [] },
    measureService: {
      length: () => size.length,
      area: () => size.area,
      position: (geometry: unknown) => geometry,
    },
    WTMSService: { length2D: async () => size.length, area2D: async () => size },
    progress: { show() {}, close() {}, status: () => false },
    promptbox: { notify: note('notify'), error: note('error') },
  };
  return { noted, layer: layer as never, context };
}

export const analyses: Case[] = [
  [
    'what is told of a measured point',
    async sdk => {
      const { noted, layer, context } = host();
      const tool = new (toolsOf(sdk).MeasureTool)({ layer });
      tool.onCreate(context as never);
      // The point has no y, which reads as zero. This build tells six decimals, the older one
      // four.
      tool.onEndDraw(new sdk.ele.Element({ geometry: new sdk.geom.Point({ x: 1.23456789 }) }));
      return noted;
    },
    ['坐标测量 X:1.234568 Y:0.000000', ['run', 'SelectMeasureLayer', ['plan']]],
    ['坐标测量 X:1.2346 Y:0.0000', ['run', 'SelectMeasuerLayer', ['plan']]],
  ],
  [
    'a host’s own words for a measured length',
    async sdk => {
      const { noted, layer, context } = host();
      class HostTool extends toolsOf(sdk).MeasureTool {
        /**
         * Both builds must ask this method for the text of a length: the 900 of the host becomes
         * `900 metres`.
         */
        override length(metres: number) {
          return `${metres} metres`;
        }
      }
      const tool = new HostTool({ layer });
      tool.onCreate(context as never);
      tool.onEndDraw(new sdk.ele.Element({ geometry: new sdk.geom.Polyline() }));
      // The length may come from an asynchronous service, so the tool gets a turn to go on before
      // the notes are handed over.
      await Promise.resolve();
      return noted;
    },
    [['run', 'SelectMeasureLayer', ['plan']], '长度测量 长度:900 metres'],
    ['长度测量 长度:900 metres', ['run', 'SelectMeasuerLayer', ['plan']]],
  ],
  [
    'the areas and outlines of polygons, and the length of lines',
    ({ sfs, ext, geom }) => {
      // The builds keep this class in different namespaces, and `sfs` may be missing altogether.
      const Service = sfs?.MeasureService ?? ext.MeasureService;
      const service = new Service({ projectService: new ext.ProjectService() });
      return [
        'polygon((0 0,9 0,9 9,0 9,0 0))',
        'polygon((0 0,9 0,9 9,0 9))',
        'multipolygon(((0 0,2 0,2 2,0 2,0 0)))',
        'linestring(0 0,9 0)',
        'multilinestring((0 0,9 0),(0 1,0 4))',
      ].map(text => {
        // The square of 9 by 9 has an area of 81 and an outline of 36, also where the text leaves
        // the ring open, so the closing side counts. Lines have no area, and the lengths of
        // several add up: 9 + 3 = 12.
        const geometry = geom.GeometryFactory.createGeometryFromWkt(text, 3857)!;
        // `map` also passes an index, which `Math.round` ignores. Rounding leaves room for small
        // errors of the calculation.
        return [service.area(geometry), service.length(geometry)].map(Math.round);
      });
    },
    [
      [81, 36],
      [81, 36],
      [4, 8],
      [0, 9],
      [0, 12],
    ],
  ],
  [
    'what is told of a feature',
    async sdk => {
      const { noted, layer, context } = host();
      const { geom, fea } = sdk;
      const fields = new fea.Fields();
      fields.add(new fea.Field({ name: 'code' }));
      const feature = new fea.Feature(fields);
      // This id comes back in the answer: this build removes the tooltip by 7, the older one by
      // the id of the layer.
      feature.objectId = 7;
      feature.setValue('code', 'H-12');
      // A polygon, so that both an outline and an area are told. The numbers are still those of
      // `host`.
      feature.geometry = geom.GeometryFormatter.fromWKT('polygon((0 0,0 2,2 2,0 0))', 3857);
      const tool = new (toolsOf(sdk).IdentifyFeatureTool)();
      tool.onCreate(context as never);
      // The layer from `host` has no `select`, so this case adds one before the click.
      Object.assign(layer, { select() {} });
      tool.onClick({ layer, feature });
      tool.onSelectFeature(layer, feature as never);
      await Promise.resolve();
      tool.onUnSelectGraphic();
      return noted;
    },
    [
      '要素识别 code: H-12 周长: 900m 面积: 50m²',
      ['remove', 7],
      '要素识别 code: H-12 周长: 900m 面积: 50m²',
    ],
    [
      [true, '要素识别 code: H-12 周长: 900m 面积: 50m²', -1, true],
      [false, '要素识别 code: H-12 周长: 900m 面积: 50m²', -1, true],
      ['remove', 'plan'],
    ],
  ],
  [
    'how the user is led along a route',
    sdk => {
      const { noted, layer, context } = host();
      const { ele, geom } = sdk;
      // The tool is given this element and puts the road on it, which the last part of the answer
      // reads.
      const roadElement = new ele.Element({ id: 'road' });
      const tool = new (toolsOf(sdk).RouteTool)({ layer, roadElement });
      // Added before `onCreate`, because the context of `host` has no routing service.
      Object.assign(context, { WNASService: { getCapability: async () => undefined } });
      tool.onCreate(context as never);
      const road = new geom.Path();
      road.addPoint([new geom.Point(), new geom.Point({ x: 5 })]);
      // The negative angle is told as a turn to the left, without its sign. This build rounds
      // 45.125 to 45.13, the older one leaves it as it is.
      tool.displayRoad(road, -45.125, true);
      // Of calls only the name is kept, so where the map moves to isn't compared, just that it is
      // panned or centred.
      return [
        noted.map(told => (Array.isArray(told) ? told[0] : told)),
        roadElement.geometry?.asWkt(),
      ];
    },
    [['道路指示 提示:前方左转45.13度', 'pan'], 'linestring(0 0,5 0)'],
    [[' 提示:前方左转45.125度', 'centre'], 'linestring(0 0,5 0)'],
  ],
];
