/*
 * Two tools run against a host made of plain objects. The command manager receives the map,
 * services and views in onCreate, then commandNotify activates one tool at a time by its id. What
 * the host is told gathers in one array in the page, which the test polls while it presses on the
 * map.
 */
import { hands } from '../hand';
import { expect, openMap, test } from '../sdk';
import type { OlderSdk } from './published';

test.use({ build: 'older' });

test('what lies under the pointer is told by the host’s views, services and tooltips', async ({
  page,
}) => {
  await openMap(page);
  // The service answers with a single feature without geometry, which is the 1 at the end of the
  // expected list.
  await page.route(/wms\?/, route => {
    const features = [{ type: 'Feature', properties: { name: 'Hall' }, geometry: null }];
    return route.fulfill({ json: { type: 'FeatureCollection', features } });
  });
  // A handle keeps pointing at the live array, so values pushed after this call returns are still
  // seen by jsonValue.
  const told = await page.evaluateHandle(() => {
    const { cmd, cmds, ext, ele, geom, lys, iden, syms } = orvo as OlderSdk;
    // Presses follow one another faster here than a reader's.
    map.doubleClickZoom.setActive(false);
    const told: unknown[] = [];
    const layer = new lys.ElementLayer({ id: 'plan' });
    map.addLayer(layer);
    const manager = new cmd.CommandManager();
    const tooltipWare = new ext.TooltipWare({ map });
    const geometry = new geom.Polyline();
    const symbol = new syms.SimpleLinesymbol();
    const templateElement = new ele.Element({ geometry, symbol });
    manager.add(new cmds.IdentifyElementTool({ id: 'Identify', layerId: 'plan' } as object));
    manager.add(new cmds.MeasureTool({ id: 'Measure', layer, drawLayer: layer, templateElement }));
    manager.add(new cmds.NoopTool({ id: 'NoopTool' }));
    const commandNotify = new cmd.CommandNotify({ manager });
    // Errors shown to the user land in the same array as the views, so one error would already
    // spoil the exact list expected below.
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
          told.push(panel, view, 'id' in layer && layer.id, featureSet.length);
        },
        showView() {},
      },
    });
    // The later switch to Measure comes from another evaluate call, which cannot reach
    // commandNotify except through a global.
    Object.assign(globalThis, { run: (name: string) => commandNotify.activeCommand(name) });
    commandNotify.activeCommand('Identify');
    return told;
  });
  const { press } = hands.mouse(page);
  await press([20, 30], [40, 40]);
  await expect.poll(() => told.jsonValue()).toEqual(['centerView', 'identifyView', 'plan', 1]);
  await page.evaluate('run("Measure")');
  // The tooltip opens with the button that closes it under the finger.
  await hands.finger(page).press([20, 56], [182, 56], [182, 56]);
  // The line runs from x 20 to x 182, and 182 - 20 = 162. The last point is pressed twice, which
  // adds no length.
  await expect(page.locator('.popup-content')).toHaveText('长度:162m');
});
