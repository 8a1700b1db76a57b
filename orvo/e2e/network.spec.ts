/*
 * Runs three network analysis tools in the page against a service that the tests answer
 * themselves. The function open makes a tool and clicks it; the tool hands its members to
 * showView, which leaves them in the global view, and the tests act on them as a panel would. A
 * request lands in sent and gets the global answer, or fails while that is unset, and messages to
 * the user gather in told. So answer has to be set before analysis is called. Results are read
 * from the number of elements on the layer, the boxes and the colours.
 */
import type { Page } from '@playwright/test';
import type { Element } from '../elements/element';
import type { Polyline } from '../geometry/lines/polyline';
import type { Point } from '../geometry/point';
import { hands } from './hand';
import { expect, expectColors, test } from './sdk';
import { openTools } from './tools';

type Tools = typeof orvo.analyst;
type ToolName = 'RouteTool' | 'ClosestFacilityTool' | 'ServiceAreaTool';
/** What a tool hands to its view is among its members. */
type MembersOf<Name extends ToolName> = Omit<InstanceType<Tools[Name]>, 'showResult'>;

declare global {
  /** What the tool has handed to the view last. */
  var view: MembersOf<'RouteTool'> &
    MembersOf<'ClosestFacilityTool'> &
    MembersOf<'ServiceAreaTool'> & {
      /**
       * The ways that were found, gathered by the incident they belong to.
       */
      groups: { incident: { name: string }; group: { route: Polyline }[] }[];
    };
  // Makes a line through the given xs at y = 0. It exists only in the test that sets it, the one
  // about the roads of a route.
  var line: (...xs: number[]) => Polyline;
  /** What the user has read. */
  var told: string[];
  /** What the service gets and answers. */
  var sent: object | undefined;
  var answer: object | undefined;
}

test.beforeEach(async ({ page }) => {
  await openTools(page);
  await page.evaluate(() => {
    // Presses follow one another faster here than a reader's.
    map.stopDbClick();
    globalThis.told = [];
    const tell = (text: string) => void told.push(text);
    const ask = async (_network: string, request: object) => {
      // The copy through JSON holds what would be sent, and later changes to the request don't
      // reach it.
      globalThis.sent = JSON.parse(JSON.stringify(request));
      // A test that has set no answer gets a failing analysis, and the one for closest facilities
      // relies on that.
      if (!answer) throw 503;
      return answer;
    };
    const ways = ['routeExpressions', 'closestFacilityExpressions', 'serviceAreaExpressions'];
    // Each kind of expression has its own name as its value, so a view shows by its expressions
    // which kind the tool has picked.
    const expressions = Object.fromEntries(ways.map(name => [name, name]));
    Object.assign(host, {
      promptbox: { error: tell, notify: tell },
      progress: new orvo.gdm.IProgress(),
      localize: { localization: (text: string) => text },
      WNASLayer: 'roads',
      WNASService: {
        getCapability: async () => ({ expressions }),
        ...{ route: ask, closestFacility: ask, serviceArea: ask },
      },
    });
  });
});

/** Makes a tool and runs it, once it knows what the network can do. */
const open = (page: Page, name: ToolName) =>
  page.evaluate(async name => {
    const { Element, SimpleFillSymbol, SimpleLineSymbol, SimpleMarkerSymbol } = orvo.sfs;
    const { Point, Polygon } = orvo.geom;
    // The tag tells later what a drawn element is for: barrierPoint, for one, is also what
    // clearBarrier is called with.
    const marker = (tag: string) =>
      new Element({ geometry: new Point(), symbol: new SimpleMarkerSymbol(), tag });
    const showView = Object.assign(new orvo.gdm.IShowView(), {
      // Each view that is shown replaces the one before, so functions taken from an earlier view
      // have to be kept by the test.
      activeView: (shown: typeof view) => Object.assign(globalThis, { view: shown }),
    });
    const area = { geometry: new Polygon(), symbol: new SimpleFillSymbol() };
    // One set of options serves the three tools, hence the cast.
    const tool = new orvo.analyst[name]({
      ...{ layer, drawLayer, showView, canContinue: true },
      ...{ stopPointElement: marker('stop'), incidentPointElement: marker('incident') },
      barrierPointElement: marker('barrierPoint'),
      barrierPolygonElement: new Element({ ...area, tag: 'barrierPolygon' }),
      ...{ routeSymbol: new SimpleLineSymbol(), routePointElement: marker('traveller') },
      roadElement: new Element({ id: 'road', symbol: new SimpleLineSymbol() }),
    } as object);
    use(tool);
    // Gives way once, so that the capability, which is answered without delay, can reach the tool
    // before the click.
    await Promise.resolve();
    tool.onClick();
  }, name);

// The same steps run for each kind of hand, so the outcome must not depend on how a press is made.
for (const [name, handOf] of Object.entries(hands)) {
  test(`a route leads through the stops that were drawn with a ${name}`, async ({ page }) => {
    const { press } = handOf(page);
    await open(page, 'RouteTool');
    expect(await page.evaluate('view.expressions')).toBe('routeExpressions');
    // Nothing is drawn until the view says what.
    await press([20, 180]);
    await page.evaluate(() => view.switchDraw('drawStopPoint'));
    await press([20, 20]);
    // Clearing drops the stop at pixel (20, 20) from the layer and the request, but the tool goes
    // on drawing stops: the next two presses need no new switchDraw.
    await page.evaluate(() => {
      register(new orvo.basic.ClearLayersCommand({ id: 'Clear' }));
      host.commandNotify!.activeCommand('Clear');
    });
    await press([50, 50], [150, 50]);
    await page.evaluate(() => view.switchDraw('drawBarrierPoint'));
    await press([100, 90], [100, 120]);
    await page.evaluate(() => view.switchDraw('drawBarrierPolygon'));
    await press([20, 100], [60, 100]);
    expect(await page.evaluate('view.onDrawing()')).toBe(true);
    // The second press on the same place ends the polygon. Two stops, two barrier points and the
    // polygon then make 5 elements.
    await press([60, 140], [60, 140]);
    expect(await page.evaluate('[view.onDrawing(), layer.getCount()]')).toEqual([false, 5]);
    // Takes away the two points and leaves the polygon, hence the single barrier in the request.
    await page.evaluate(() => view.clearBarrier('barrierPoint'));
    await page.evaluate(async () => {
      const route = new orvo.geom.Polyline();
      const line = new orvo.geom.Path();
      line.addPoint([-50, 50].map(x => new orvo.geom.Point({ x, y: 50 })));
      route.addGeometry(line);
      globalThis.answer = new orvo.ows.RouteOutput({ route });
      // Two analyses at once must still leave one route: with two stops and the polygon that makes
      // 4 elements.
      await Promise.all([view.analysis(), view.analysis()]);
    });
    const { stops, barriers, srid } = (await page.evaluate(() => sent)) as Record<string, Point[]>;
    expect([stops!.map(({ x, y }) => [x, y]), barriers!.length, srid]).toEqual([
      [
        [-50, 50],
        [50, 50],
      ],
      1,
      3857,
    ]);
    expect(await page.evaluate('[layer.getCount(), map.tool.id, told]')).toEqual([
      4,
      'NoopTool',
      [],
    ]);
    // Asked again, it shows one route. A new request then begins without anything to draw.
    await page.evaluate(async () => {
      // Without a tag the polygon goes too, so the two stops and the route remain, which makes 3.
      view.clearBarrier();
      await view.analysis();
      host.commandNotify!.activeCommand('tool');
    });
    await press([180, 20]);
    expect(await page.evaluate('[view.onDrawing(), layer.getCount()]')).toEqual([false, 3]);
  });
}

test('a road of the route is pointed out, with where to turn at its end', async ({ page }) => {
  await open(page, 'RouteTool');
  const travel = await page.evaluateHandle(async () => {
    const line = (...xs: number[]) => {
      const path = new orvo.geom.Path();
      path.addPoint(xs.map(x => new orvo.geom.Point({ x, y: 0 })));
      const line = new orvo.geom.Polyline();
      line.addGeometry(path);
      return line;
    };
    Object.assign(globalThis, { line });
    // These are called without the view in front of them, so they must work without this.
    const { routeParamters, setAnimation, analysis } = view;
    // Stops added in this way enter the request without being drawn. The layer will hold the route
    // and the traveller only.
    for (const x of [-50, 50]) routeParamters.addStop(new orvo.geom.Point({ x }));
    setAnimation(true);
    globalThis.answer = new orvo.ows.RouteOutput({
      route: line(-50, 0, 25, 50),
      roadInfo: new orvo.ows.Road(),
    });
    await analysis();
    const moves: number[] = [];
    // The traveller starts at -50, and each move is an update of its element. The replacement only
    // notes the x of it. As the handle keeps the list in the page, it goes on growing after this
    // call has returned.
    layer.update = element => moves.push(((element as Element).geometry as Point).x);
    return { count: layer.getCount(), moves, analysis };
  });
  // The route, and the point that travels along it.
  expect(await travel.evaluate(({ count }) => count)).toBe(2);
  await expect.poll(() => page.evaluate('layer.getCount()')).toBe(1);
  expect(await travel.evaluate(({ moves }) => moves)).toEqual([0, 25, 50]);

  // The values lie on both sides of the limits. One degree is still straight on and 1.5 is a turn;
  // 178.9 is a turn and 179 means going back. A minus means left, and null gives no box. The count
  // stays 2 because a road takes the place of the one before.
  const turns = [0, -1, 1.5, -45.5, 178.9, 179, -179.5, null];
  const hints = await page.evaluate(turns => {
    const { displayRoad } = view;
    return turns.map(angle => {
      displayRoad(line(0, 50), angle, true);
      const texts = [...document.querySelectorAll('.popup-content')].map(box => box.textContent);
      return `${texts.join()} ${layer.getCount()}`;
    });
  }, turns);
  expect(hints).toEqual([
    '提示:前方直行 2',
    '提示:前方直行 2',
    '提示:前方右转1.50度 2',
    '提示:前方左转45.50度 2',
    '提示:前方右转178.90度 2',
    '提示:前方调头 2',
    '提示:前方调头 2',
    ' 2',
  ]);
  const uppermost = await page.evaluate(() => {
    const symbol = new orvo.sfs.SimpleLineSymbol({ width: 9 });
    // This line is added after the road and covers it, so showing the road again has to lift it to
    // the top. The hit test looks at the middle of the view, which is x = 25, halfway along both
    // lines.
    const foundSince = new orvo.sfs.Element({ geometry: line(0, 50), symbol });
    layer.add(foundSince);
    view.displayRoad(line(0, 50), 7, true);
    map.getMapControl().renderSync();
    const hit = layer.hitTest(100, 100);
    layer.remove(foundSince);
    return (hit!.element as Element).id;
  });
  expect(uppermost).toBe('road');
  expect(await page.evaluate('map.getCenter()')).toEqual([25, 0]);
  // Closing the box also takes the road from the layer and leaves the route.
  await page.locator('.div-header1 button').click();
  expect(await page.evaluate('layer.getCount()')).toBe(1);

  // An answer without a route must take away the old route, the road that was pointed out and its
  // box. The function called here is the one kept from the first view.
  const left = await travel.evaluate(async ({ analysis }) => {
    view.displayRoad(line(0, 50), 7, true);
    globalThis.answer = new orvo.ows.RouteOutput();
    await analysis();
    return [layer.getCount(), document.querySelectorAll('.popup-content').length];
  });
  expect(left, 'once there is no route any more').toEqual([0, 0]);
});

/** Three hydrants, the last of them where nothing leads to. */
const hydrants = (page: Page) =>
  page.evaluate(() => {
    const { Facility, FacilityProvider, FacilitySchema } = orvo.analyst;
    const schema = new FacilitySchema({ typeCode: 7, typeName: 'Hydrant' });
    for (const x of [-50, 50, 90]) schema.addFacility(new Facility({ name: `at ${x}`, x, y: 0 }));
    // A plain object is not a Facility and doesn't get onto the layer, as the count of 3 shows.
    schema.addFacility({ x: 1 } as never);
    const provider = new FacilityProvider();
    provider.add(schema);
    const { switchFacilities, zoomTo } = view;
    const found = provider.find('7')!;
    // Asked for twice, the facilities must still be on the layer only once.
    for (const _ of [1, 2]) switchFacilities(found);
    // An empty schema has no extent to go to and must do no harm. The filled one reaches from -50
    // to 90, so its middle is 20.
    zoomTo(new FacilitySchema());
    zoomTo(found);
    return [layer.getCount(), map.getCenter()];
  });

test('the ways from incidents to facilities are found', async ({ page }) => {
  await open(page, 'ClosestFacilityTool');
  expect(await hydrants(page)).toEqual([3, [20, 0]]);
  await page.evaluate(() => {
    // The hydrants have moved the view. This puts it back, so that the press at (100, 50) means
    // the place (0, 50).
    map.setCenter({ x: 0, y: 0 });
    map.setResolution(1);
    view.switchDraw('drawIncidentPoint');
  });
  await hands.mouse(page).press([100, 50]);
  await page.evaluate(() => view.analysis());
  // The splice empties the list, so the last check sees only messages that come later.
  expect(await page.evaluate('told.splice(0)')).toEqual([
    '在进行最近设施分析之前请设置事件点和设施点。',
  ]);
  const shown = await page.evaluate(async () => {
    const { analysis, closestFacilityParameters: request } = view;
    const { ClosestFacilityOutput, ClosestFacilityOutputItem } = orvo.ows;
    const [incident] = request.incidents;
    const items = [-50, 50].map(x => {
      const facility = new orvo.geom.Point({ x });
      request.addFacility(facility);
      return new ClosestFacilityOutputItem({ incident, facility, route: new orvo.geom.Polyline() });
    });
    // There is no answer yet, so this analysis fails and tells the user. The next one must work in
    // spite of it.
    await analysis();
    globalThis.answer = new ClosestFacilityOutput({ items });
    await analysis();
    const { groups, showRoute } = view;
    // Each call takes the place of the last, so of the two ways only one is pointed out in the
    // end.
    for (const { route } of groups[0]!.group) showRoute(route);
    const count = layer.getCount();
    await analysis();
    return [groups.map(({ incident }) => incident.name), count, layer.getCount()];
  });
  // Three hydrants, the incident, its best way and the one that is pointed out, until it is asked again.
  expect(shown).toEqual([['incident1'], 6, 5]);
  expect(await page.evaluate('told')).toEqual(['最近设施分析失败!']);
});

test('the areas around facilities lie above one another, the nearest of all on top', async ({
  page,
}) => {
  await page.evaluate(() => {
    const { Color, SimpleFillSymbol, SimpleMarkerSymbol, SymbolTable } = orvo.sfs;
    const symbols = new SymbolTable();
    symbols.append('Hydrant', new SimpleMarkerSymbol());
    // The number in the name is the rank of an area around its facility: red for the nearest,
    // green for the next.
    for (const [index, color] of ['#ff0000', '#00ff00'].entries()) {
      const fillColor = Color.fromHex(color);
      symbols.append(`ServiceArea${index + 1}`, new SimpleFillSymbol({ fillColor }));
    }
    host.symbolTable = symbols;
  });
  await open(page, 'ServiceAreaTool');
  await page.evaluate(async () => {
    view.serviceAreaParameters.addFacility(new orvo.geom.Point());
    globalThis.answer = new orvo.ows.ServiceAreaOutput();
    await view.analysis();
    const area = (x: number, size: number) => {
      const ring = new orvo.geom.Ring();
      const corners = [
        [-1, -1],
        [1, -1],
        [1, 1],
        [-1, 1],
        [-1, -1],
      ] as const;
      const { Point } = orvo.geom;
      ring.addPoint(corners.map(([i, j]) => new Point({ x: x + i * size, y: j * size })));
      const serviceArea = new orvo.geom.Polygon();
      serviceArea.addGeometry(ring);
      const facility = new orvo.geom.Point({ x });
      return new orvo.ows.ServiceAreaOutputItem({ facility, serviceArea });
    };
    // Items come facility by facility, the small square first. Drawn in that order, the large
    // square around 50, from -10 to 110, would hide the small one around 0. With the small ones on
    // top, x = 0 and x = 50 are red, while 25 lies outside both of them and is green.
    const items = [0, 50].flatMap(x => [20, 60].map(size => area(x, size)));
    globalThis.answer = new orvo.ows.ServiceAreaOutput({ items });
    await view.analysis();
  });
  expect(await page.evaluate('told')).toEqual(['无分析结果']);
  await expectColors(page, {
    '100 100': '#ff0000',
    '125 100': '#00ff00',
    '150 100': '#ff0000',
  });
});

test('a network that doesn’t answer is asked again at the next click', async ({ page }) => {
  const views = await page.evaluate(async () => {
    // The first request for the capability fails and the second succeeds. A third would find the
    // list empty.
    const capabilities = [Promise.reject('away'), Promise.resolve(new orvo.ows.WNASCapability())];
    host.WNASService!.getCapability = () => capabilities.shift()!;
    let views = 0;
    const showView = Object.assign(new orvo.gdm.IShowView(), { activeView: () => ++views });
    const tool = new orvo.analyst.RouteTool({ layer, drawLayer, showView });
    use(tool);
    // The timer fires after the promises that are already settled have been dealt with.
    await new Promise(resolve => setTimeout(resolve));
    const seen = [capabilities.length];
    for (const _ of [1, 2]) {
      tool.onClick();
      await new Promise(resolve => setTimeout(resolve));
      seen.push(capabilities.length, views);
    }
    return seen;
  });
  // The tool takes the first answer when it is put to use, which leaves 1. The first click asks
  // again but opens nothing yet; the second opens the view without asking.
  expect(views).toEqual([1, 0, 0, 0, 1]);
});
