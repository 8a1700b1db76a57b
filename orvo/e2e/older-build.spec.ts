/*
 * Checks the build that the fixture calls older, from drawing and file formats to services,
 * layers, symbols and tools. The imports from the library are types only and leave nothing at run
 * time; the classes come from the global orvo in the page, some of them under names that two types
 * below describe. Servers are played by page.route, and several of their answers carry a $type
 * from which the deserializer makes objects. Results return to the test as plain data, so a
 * question about a class has to be asked inside the page.
 */
import type { ElementBase } from '../elements';
import type { ElementLayerExt } from '../layers/two-layers';
import type { PictureMarkerSymbol } from '../symbols/markers';
import type { BaseSymbol } from '../symbols/symbol';
import type { AjaxHttp } from '../web/ajax-http.older';
import type * as meetings from '../web/meetings';
import type { RoadInfo } from '../web/network';
import type { IdentifyService } from '../web/tiles/identify-service';
import { hands } from './hand';
import { expect, expectColors, openMap, test } from './sdk';

declare global {
  // The layer and its two entries are set by the test of the layer order. Its steps run in the
  // page one by one, and find them here.
  var layers: InstanceType<typeof ElementLayerExt>;
  var picture: ElementBase;
  var area: ElementBase;
}

// Chooses which build the pages of the tests below load.
test.use({ build: 'older' });

test('a page with a loader of named modules draws a plotted symbol', async ({ page }) => {
  await openMap(page);
  await page.evaluate(() => {
    const { lys, ele, syms, geom, algm } = orvo;
    const plot = new algm.Plot();
    const at = (x: number, y: number) => new geom.Point({ x, y });
    // The points span a square of 100 units around the middle, pixels 50 to 150 both ways, so the
    // two places checked below lie inside.
    plot.setControlPoints([at(-50, -50), at(50, -50), at(50, 50)]);
    const [geometry] = new algm.RectangleAlgorithm().createGeometries(plot)!;
    const symbol = new syms.SimpleFillsymbol({ fillColor: new syms.Color({ r: 255 }) });
    const layer = new lys.ElementLayer();
    map.addLayer(layer);
    layer.add(new ele.Element({ geometry, symbol }));
  });
  await expectColors(page, { '100 100': '#ff0000', '60 140': '#ff0000' });
});

test('features go through the page’s own engine to a file and back, each format in its own way', async ({
  page,
}) => {
  const read = await page.evaluate(() => {
    const { fea, geom, format } = orvo;
    const fields = new fea.Fields();
    fields.add(new fea.Field({ name: 'name' }));
    const features = new fea.FeatureSet(fields);
    const parts = ['((0 0,2 0,2 2,0 0))', '((5 5,6 5,6 6,5 5))'];
    const feature = features.createFeature();
    feature.setValue('name', 'main door');
    // An array in a template is joined with commas, which is what a multipolygon needs between its
    // parts.
    feature.geometry = geom.GeometryFormatter.fromWKT(`multipolygon(${parts})`);
    features.add(feature);

    // Both formats are made before either is used. If they kept the feature type in common, both
    // texts would name the same element.
    const formats = ['door', 'gate'].map(
      featureType =>
        new format.GmlFormat({ srsName: 'EPSG:3857', featureNS: 'urn:site', featureType }),
    );
    return formats.map(gml => {
      const text = gml.toGML(features);
      const [back] = gml.fromGML(text).getFeatures();
      // The value comes back in a holder, which has to be asked for its content.
      const holder = back!.getValue('name') as InstanceType<typeof fea.Value>;
      return [/<(door|gate)/.exec(text)?.[1], holder.getValue(), back!.geometry?.asWkt()];
    });
  });
  // The two parts return as two rings of one polygon, not as a multipolygon.
  const both = 'polygon((0 0,2 0,2 2,0 0),(5 5,6 5,6 6,5 5))';
  expect(read).toEqual([
    ['door', 'main door', both],
    ['gate', 'main door', both],
  ]);
});

/** What the older build publishes elsewhere, or alone. */
type Services = typeof orvo & {
  commu: { AjaxHttp: typeof AjaxHttp };
  cont: typeof meetings;
  lang: typeof orvo.core;
};

test('features of a service are found by an area', async ({ page }) => {
  const requests: unknown[] = [];
  await page.route('/gis/**', async route => {
    const request = route.request();
    const { authorization } = await request.allHeaders();
    requests.push([request.method(), request.url(), authorization, request.postDataJSON()]);
    // The name before the comma in $type tells the deserializer what to make of an object.
    const tagged = (name: string, members: object) => ({ $type: `${name},urn`, ...members });
    const fields = tagged('Fields', { fields: [tagged('Field', { name: 'NAME' })] });
    const values = [tagged('Value', { value: '楼' })];
    // System.Object stands for no class of the library here, and such a member comes out as a
    // plain object without its $type.
    const features = [tagged('Feature', { values, besides: tagged('System.Object', { a: 1 }) })];
    await route.fulfill({ json: tagged('FeatureSet', { fields, features }) });
  });
  const found = await page.evaluate(async () => {
    const { commu, gdb, geom, lang } = orvo as Services;
    const http = new commu.AjaxHttp({ token: 'Bearer a' });
    // A second client with another token is made and not used. The request must still carry the
    // token of the first, so clients can't share it.
    new commu.AjaxHttp({ token: 'Bearer b' });
    const options = { url: '/gis', http: http as never, deserializer: new lang.Deserializer() };
    const geometry = geom.GeometryFormatter.fromWKT('polygon((0 0,0 2,2 2,0 0))')!;
    const filter = new gdb.SpatialFilter({ geometry, spatialRel: 0 });
    // The service reports through two callbacks. Passing the second on as the rejection lets a
    // failed query end the test with its reason.
    const set = await new Promise<InstanceType<typeof orvo.fea.FeatureSet>>((found, failed) =>
      new gdb.RestFeatureClassService(options).query('a&b', filter, found, failed),
    );
    const feature = set.getFeature(0)!;
    // The field is NAME in the answer and is found as name, so case doesn't count. Reflect.get
    // reads a member that the type doesn't declare.
    return [feature.getValue('name'), Reflect.get(feature, 'besides')];
  });
  expect(found).toEqual([expect.objectContaining({ value: '楼' }), { a: 1 }]);
  // The table name has to be encoded, as a bare ampersand would begin another parameter.
  expect(requests).toEqual([
    [
      'POST',
      expect.stringMatching(/\/gis\/query\?tableName=a%26b$/),
      'Bearer a',
      expect.objectContaining({
        geometry: expect.objectContaining({ rings: [expect.anything()] }),
        spatialRel: 0,
      }),
    ],
  ]);
});

test('a meeting is joined over the hub of a server', async ({ page }) => {
  // One answer serves the different HTTP requests of the SignalR client: negotiating reads the
  // fields of the connection, and starting looks for Response.
  const json = {
    Url: '/signalr',
    ConnectionId: 'a',
    ConnectionToken: 'a',
    ProtocolVersion: '1.5',
    TryWebSockets: true,
    TransportConnectTimeout: 5,
    DisconnectTimeout: 30,
    Response: 'started',
  };
  await page.route('/signalr/**', route => route.fulfill({ json }));
  await page.routeWebSocket(/signalr/, socket => {
    const send = (message: object) => socket.send(JSON.stringify(message));
    socket.onMessage(text => {
      const { I, A } = JSON.parse(String(text));
      send({ I, R: A[0] });
    });
    // The client takes the connection as begun only after a message with S set, so this goes out
    // as soon as the socket opens.
    send({ C: 'a', S: 1, M: [] });
  });
  const joined = await page.evaluate(async () => {
    const { cont, lang } = orvo as Services;
    // Gives a function that does nothing for any name, so the service may report whatever it likes
    // to its callback and observer.
    const silent = new Proxy({} as never, { get: () => () => {} });
    const service = new cont.HubConsultService({
      url: '/signalr',
      callback: silent,
      observer: silent,
      deserializer: new lang.Deserializer(),
    });
    service.init();
    const meeting = new cont.Meeting({ id: 'm' });
    const answer = await new Promise((joined, failed) =>
      service.joinMeeting(meeting, joined, failed),
    );
    // The class is checked in the page, because an object loses it on the way back to the test.
    return [answer instanceof cont.Meeting, answer];
  });
  expect(joined).toEqual([true, expect.objectContaining({ id: 'm' })]);
});

test('a cluster stays one when it is picked', async ({ page }) => {
  await openMap(page);
  const picked = await page.evaluate(() => {
    const { lys, ele, syms, geom } = orvo;
    const symbol = new syms.SimpleMarkersymbol({ size: 10 });
    const at = (x: number) => new ele.Element({ geometry: new geom.Point({ x }), symbol });
    const clusters = new lys.ClusterLayer({ fillStrokeColor: [0, 0, 255, 1] });
    map.addLayer(clusters);
    // The elements are 20 units apart, at pixels 90 and 110, near enough to be drawn as one
    // cluster.
    clusters.addElements([-10, 10].map(at));
    map.getMapControl().renderSync();
    // A single hit on a cluster gives null, while the list of hits gives both members. Drawing
    // again in between would show a cluster that fell apart through the pick.
    const picked = clusters.hitTest(100, 92);
    map.getMapControl().renderSync();
    return [picked, clusters.hitTestList(100, 92).getCount()];
  });
  expect(picked).toEqual([null, 2]);
  // This is 12 pixels above the middle. The markers have a size of 10 and lie level with the
  // middle, so the colour here can only be the cluster's.
  await expectColors(page, { '100 88': '#0000ff' });
});

const [red, green, blue, white] = ['#ff0000', '#00ff00', '#0000ff', '#ffffff'];

for (const kind of ['ElementLayerExt', 'CanvasLayerExt']) {
  test(`pictures go below other layers: ${kind}`, async ({ page }) => {
    await openMap(page);
    await page.evaluate(kind => {
      const { geom, ele, syms, lys } = orvo;
      const fill = (hex: string) => {
        const color = syms.Color.fromHex(hex);
        return new syms.SimpleFillsymbol({ fillColor: color, borderColor: color });
      };
      // Boxes are 40 units high around the middle. The green one will cover pixels 80 to 100
      // across, the blue one 100 to 120 and the red picture 80 to 120. So pixel 90 sets the
      // picture against the green box, and pixel 110 sets it against the blue one.
      const box = (minx: number, maxx: number) =>
        new geom.Envelope({ minx, maxx, miny: -20, maxy: 20 });
      const svg =
        '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="40"><rect width="40" height="40" fill="red"/></svg>';
      // Offsets of half the size put the middle of the picture on its place.
      const marker = new syms.Picturemarkersymbol({
        source: `data:image/svg+xml,${encodeURIComponent(svg)}`,
        ...{ width: 40, height: 40, offsetX: 20, offsetY: 20 },
      });
      const add = (geometry: InstanceType<typeof geom.Geometry>, symbol: BaseSymbol) => {
        const element = new ele.Element({ geometry, symbol });
        // The canvas kind is given plot elements that hold the element, the other kind the element
        // itself. The globals picture and area therefore hold what was really added, not always
        // the element with the symbol.
        const plot = new ele.PlotElement();
        const entry = kind === 'CanvasLayerExt' ? plot : element;
        if (entry === plot) plot.add(element);
        entry.reset();
        layers.add(entry);
        return entry;
      };
      // The class is looked up by its name, as kind is only a string to the type checker.
      globalThis.layers = Reflect.construct(Reflect.get(lys, kind), [{ map }]);
      // This layer is added to the map first and so lies below the layers under test, until a
      // picture is sent to the bottom and goes beneath it.
      const between = new lys.ElementLayer();
      map.addLayer(between);
      map.addLayer(layers);
      between.add(new ele.Element({ geometry: box(0, 20), symbol: fill('#00f') }));
      globalThis.picture = add(new geom.Point(), marker);
      globalThis.area = add(box(-20, 0), fill('#0f0'));
    }, kind);
    // Each step goes on from what the last one left, so their order matters. Their functions reach
    // the page as text and can use globals only. Sent to the bottom, the area goes under the
    // picture, and both places are red. When the picture follows, it goes under the area and the
    // blue box too, which gives green and blue.
    const steps: [run: () => unknown, left: string, right: string][] = [
      [() => layers.getCount(), green, red],
      // Tools end an editing that may not have begun.
      [() => layers.unSelectEdit(new orvo.lys.Graphic({ element: undefined })), green, red],
      [() => layers.sendToBottom(area), red, red],
      [() => layers.sendToBottom(picture), green, blue],
      [() => layers.showElement(area, false), red, blue],
      [() => layers.showElement(picture, false), white, blue],
      [() => layers.showElement(picture, true), red, blue],
      [() => layers.setVisible(false), white, blue],
      [() => layers.setVisible(true), red, blue],
      // What a press finds: of a plot symbol, the member.
      [() => layers.bringToTop(layers.hitTest(90, 100)!.element as ElementBase), red, red],
      [() => layers.sendToBottom(picture), red, blue],
      [() => layers.remove(layers.get(1) as ElementBase), white, blue],
      [() => layers.showElement(area, true), green, blue],
    ];
    // The text of the step goes along with the check, so a wrong colour names the step that caused
    // it.
    for (const [run, left, right] of steps) {
      await page.evaluate(run);
      await expectColors(page, { '90 100': left, '110 100': right }, String(run));
    }
    // The entry that is left is the area. The picture stood at index 1 when it was removed, and
    // looking for it now gives -1.
    expect(await page.evaluate('[layers.getCount(), layers.findIndex(picture)]')).toEqual([1, -1]);
  });
}

/**
 * The stray symbol stands directly in Symbols and not in a group, and is not loaded. The camera
 * has offsets of half its size and the sign has none, which decides where each lies around its
 * place.
 */
const library = `
  <Symbols>
    <LineSymbol Key="stray" Width="2"/>
    <LineSymbols><LineSymbol Key="route" Width="3"/></LineSymbols>
    <PictureMarkerSymbols>
      <PictureMarkerSymbol Key="camera" source="red.svg" width="20" height="20" offsetX="10" offsetY="10"/>
    </PictureMarkerSymbols>
    <VectorMarkerSymbols>
      <VectorMarkerSymbol Key="sign" source="red.svg" width="20" height="20"/>
    </VectorMarkerSymbols>
  </Symbols>`;
/**
 * The file is 30 pixels square while the library asks for 20, so the size on the map has to come
 * from the library.
 */
const redSquare =
  '<svg xmlns="http://www.w3.org/2000/svg" width="30" height="30"><rect width="30" height="30" fill="red"/></svg>';

test('markers of a library hold their pictures as bare texts, which the map and legends show', async ({
  page,
}) => {
  await page.route('/files/library.xml', route => route.fulfill({ body: library }));
  await page.route('/files/red.svg', route =>
    route.fulfill({ body: redSquare, contentType: 'image/svg+xml' }),
  );
  await openMap(page);
  // The handle keeps the table's own object of symbols, which is filled as the files arrive. A
  // copy taken now would not show what comes later.
  const symbols = await page.evaluateHandle(() => {
    const table = new orvo.syms.SymbolTable({ baseUrl: '/files/' });
    table.load('/files/library.xml');
    return table.symbols as Record<string, PictureMarkerSymbol>;
  });
  const sources = () =>
    symbols.evaluate(all => Object.entries(all).map(([key, { source }]) => [key, source]));
  // The symbols come in the order of the library. A line has no picture, hence undefined. The
  // camera and the sign name the same file, yet hold different texts, as each kind keeps its
  // picture in its own way.
  await expect.poll(sources).toEqual([
    ['route', undefined],
    ['camera', expect.stringMatching(/^iVBOR/)],
    ['sign', expect.stringMatching(/^PHN2Z/)],
  ]);
  await symbols.evaluate(({ camera, sign }) => {
    const layer = new orvo.lys.ElementLayer();
    map.addLayer(layer);
    for (const [x, symbol] of [
      [-50, camera],
      [50, sign],
    ] as const) {
      layer.add(new orvo.ele.Element({ geometry: new orvo.geom.Point({ x, y: 0 }), symbol }));
    }
    // What the types know as orvo.them is published under the name models here, so the cast has to
    // go through unknown.
    const { DefaultLegendBuilder } = (orvo as unknown as { models: typeof orvo.them }).models;
    // The legend's picture comes after the map in the body. The map is 200 pixels high, so the
    // place (15, 215) belongs to the legend.
    document.body.append(new DefaultLegendBuilder().createImg(camera!));
  });
  // The camera lies around its place, the sign stands on it.
  await expectColors(page, {
    '50 108': '#ff0000',
    '150 92': '#ff0000',
    '150 108': '#ffffff',
    '15 215': '#ff0000',
  });
});

/** What the older build publishes of its tools. */
type Tools = typeof orvo & {
  cmds: typeof orvo.basic & typeof orvo.analyst;
  models: typeof orvo.analyst;
  iden: { IdentifyService: typeof IdentifyService };
  lang: typeof orvo.core;
};

test('what lies under the pointer is told by the host’s views, services and tooltips', async ({
  page,
}) => {
  await openMap(page);
  // The feature has a name but no geometry, so it can be reported but has nothing to draw.
  await page.route(/wms\?/, route => {
    const features = [{ type: 'Feature', properties: { name: 'Hall' }, geometry: null }];
    return route.fulfill({ json: { type: 'FeatureCollection', features } });
  });
  const told = await page.evaluateHandle(() => {
    const { cmd, cmds, ext, ele, geom, lys, iden, syms } = orvo as Tools;
    // Presses follow one another faster here than a reader's.
    map.doubleClickZoom.setActive(false);
    const told: unknown[] = [];
    // The test puts nothing on this layer, so the one feature reported for it must be the one from
    // the service.
    const layer = new lys.ElementLayer({ id: 'plan' });
    map.addLayer(layer);
    const manager = new cmd.CommandManager();
    const tooltipWare = new ext.TooltipWare({ map });
    const geometry = new geom.Polyline({ spatialReference: 3857 });
    const symbol = new syms.SimpleLinesymbol();
    const templateElement = new ele.Element({ geometry, symbol });
    // This tool is given the id of its layer, whereas the measuring tool gets the layer itself.
    manager.add(new cmds.IdentifyElementTool({ id: 'Identify', layerId: 'plan' } as object));
    manager.add(new cmds.MeasureTool({ id: 'Measure', layer, drawLayer: layer, templateElement }));
    manager.add(new cmds.NoopTool({ id: 'NoopTool' }));
    const commandNotify = new cmd.CommandNotify({ manager });
    // The map, the services and the views reach the tools from here, so this comes before the
    // first command is run.
    manager.onCreate({
      ...{ map, commandNotify, tooltipWare, spatialRef: { srid: 3857 } },
      graphicSelectionSet: new lys.GraphicSelectionSet(),
      progress: { show() {}, close() {}, status: () => false },
      promptbox: { error: text => told.push(text), notify() {} },
      identifyService: new iden.IdentifyService({ url: '/wms', layer: 'city', srs: 'EPSG:3857' }),
      measureService: new ext.MeasureService({ projectService: new ext.ProjectService() }) as never,
      viewFacade: {
        activeView(panel, view, shown) {
          const { layer, featureSet } = shown as { layer: object; featureSet: object[] };
          // The values are pushed one after another, so a second report would make the list too
          // long. Errors from the promptbox land in the same list and would show as well.
          told.push(panel, view, 'id' in layer && layer.id, featureSet.length);
        },
        showView() {},
      },
    });
    // Lets the test start a command later, as commandNotify can't be seen outside this function.
    Object.assign(globalThis, { run: (name: string) => commandNotify.activeCommand(name) });
    commandNotify.activeCommand('Identify');
    return told;
  });
  const { press } = hands.mouse(page);
  await press([20, 30], [40, 40]);
  await expect.poll(() => told.jsonValue()).toEqual(['centerView', 'identifyView', 'plan', 1]);
  await page.evaluate('run("Measure")');
  // From pixel 20 to 120 are 100 units, hence 100 m. The second press on the last place ends the
  // line.
  await press([20, 20], [120, 20], [120, 20]);
  await expect(page.locator('.popup-content')).toHaveText('长度:100m');
});

test('a route is found, and its roads are shown', async ({ page }) => {
  const tagged = (name: string, members: object) => ({ $type: `${name},urn`, ...members });
  const path = (...xs: number[]) =>
    tagged('Path', { points: xs.map(x => tagged('Point', { x, y: 0 })) });
  const sent: object[] = [];
  await page.route('/network/route', route => {
    sent.push(route.request().postDataJSON());
    // The road's points run from 50 to 0, against the route, which leads from 0 to 50. For the
    // traveller the road therefore ends at x = 50.
    const json = tagged('RouteResult', {
      route: tagged('Polyline', { paths: [path(0, 50)] }),
      road: tagged('RoadInfo', { name: '大街', road: path(50, 0) }),
    });
    return route.fulfill({ json });
  });
  await openMap(page);
  const told = await page.evaluateHandle(() => {
    const { cmds, ele, geom, lang, lys, network, syms, commu, ext } = orvo as Tools & Services;
    const layer = new lys.ElementLayer({ id: 'plan' });
    map.addLayer(layer);
    const told: unknown[] = [];
    const color = new syms.Color({ r: 255 });
    const symbol = new syms.SimpleLinesymbol({ width: 9, color });
    const roadElement = new ele.Element({ symbol });
    // No showView is given here, and the views arrive at the viewFacade of the host.
    const tool = new cmds.RouteTool({ layer, roadElement });
    const client = { url: '/network', http: new commu.AjaxHttp({}) as never };
    const deserializer = new lang.Deserializer();
    tool.onCreate({
      ...{ map, spatialRef: { srid: 3857 }, tooltipWare: new ext.TooltipWare({ map }) },
      progress: { show() {}, close() {}, status: () => false },
      networkAnalysis: new network.RestNetworkAnalysisService({ ...client, deserializer }),
      viewFacade: {
        showView: (name: string, shown: unknown) => told.push([name, shown]),
        // Serves both panels. The first view has no road yet, so it is given two stops and asked
        // for an analysis. The answer brings a second view with a road, which is then shown with a
        // turn of 90 degrees.
        activeView(_panel: string, name: string, view: typeof tool & { road: RoadInfo }) {
          told.push(name);
          if (view.road) return view.displayRoad(view.road.road, 90, true);
          for (const x of [0, 50]) view.routeParamters.addStop(new geom.Point({ x }));
          view.analysis();
        },
      },
    } as never);
    tool.onClick();
    return told;
  });
  // The input view is put away, told by the false, before the view with the details opens.
  await expect
    .poll(() => told.jsonValue())
    .toEqual(['routeInputView', ['routeInputView', false], 'routeDetailView']);
  // The names are compared in the order they were sent, so one that is added, left out or moved
  // shows.
  expect(Object.keys(sent[0]!)).toEqual([
    ...['$type', 'barriers', 'impedanceAttribute', 'useHierarchy'],
    ...['stops', 'travelPlanning', 'ignoreInvalidLocations'],
  ]);
  await expect(page.locator('.popup-content')).toHaveText('提示:前方右转90度');
  // The road ends in the middle of the map, and runs to it from the left.
  await expectColors(page, { '75 100': '#ff0000', '125 100': '#ffffff' });
});
