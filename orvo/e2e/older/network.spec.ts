/*
 * A route tool is driven through a host that plays the user. Its click opens the input view, where
 * the host adds stops and starts the analysis. The faked service answers with a route and a road,
 * the tool opens the detail view, and the host has the road displayed. The test then checks the
 * order of views, the request, the tooltip and the drawn line.
 */
import type { RoadInfo } from '../../web/network';
import { expect, expectColors, openMap, test } from '../sdk';
import type { OlderSdk } from './published';

test.use({ build: 'older' });

test('a route is found, and its roads are shown', async ({ page }) => {
  // Objects on the wire carry their type in $type, written as name and namespace. `path(50, 0)`
  // becomes a Path with the points (50, 0) and (0, 0).
  const tagged = (name: string, members: object) => ({ $type: `${name},urn`, ...members });
  const path = (...xs: number[]) =>
    tagged('Path', { points: xs.map(x => tagged('Point', { x, y: 0 })) });
  const sent: object[] = [];
  await page.route('/network/route', route => {
    sent.push(route.request().postDataJSON());
    const json = tagged('RouteResult', {
      route: tagged('Polyline', { paths: [path(0, 50)] }),
      road: tagged('RoadInfo', { name: '大街', road: path(50, 0) }),
    });
    return route.fulfill({ json });
  });
  await openMap(page);
  const told = await page.evaluateHandle(() => {
    const { cmds, ele, geom, lang, lys, network, syms, commu, ext } = orvo as OlderSdk;
    const layer = new lys.ElementLayer({ id: 'plan' });
    map.addLayer(layer);
    const told: unknown[] = [];
    const color = new syms.Color({ r: 255 });
    const symbol = new syms.SimpleLinesymbol({ width: 9, color });
    // The element has a symbol but no geometry. The red checked at the end is this symbol's, as
    // green and blue are left out of its colour.
    const roadElement = new ele.Element({ symbol });
    const tool = new cmds.RouteTool({ layer, roadElement });
    const client = { url: '/network', http: new commu.AjaxHttp({}) as never };
    const deserializer = new lang.Deserializer();
    tool.onCreate({
      ...{ map, spatialRef: { srid: 3857 }, tooltipWare: new ext.TooltipWare({ map }) },
      progress: { show() {}, close() {}, status: () => false },
      networkAnalysis: new network.RestNetworkAnalysisService({ ...client, deserializer }),
      viewFacade: {
        showView: (name: string, shown: unknown) => told.push([name, shown]),
        // Both views arrive here. The first has no road yet, so stops at x 0 and 50 are added and
        // the analysis starts; the second brings the road and ends in displayRoad, whose 90 is the
        // angle in the tooltip.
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
  await expect
    .poll(() => told.jsonValue())
    .toEqual(['routeInputView', ['routeInputView', false], 'routeDetailView']);
  // Comparing the keys as an array checks their order too, with $type in front.
  expect(Object.keys(sent[0]!)).toEqual([
    ...['$type', 'barriers', 'impedanceAttribute', 'useHierarchy'],
    ...['stops', 'travelPlanning', 'ignoreInvalidLocations'],
  ]);
  await expect(page.locator('.popup-content')).toHaveText('提示:前方右转90度');
  // The road ends in the middle of the map, and runs to it from the left.
  await expectColors(page, { '75 98': '#ff0000', '125 98': '#ffffff' });
});
