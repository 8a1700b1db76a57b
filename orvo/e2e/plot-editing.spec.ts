/*
 * Draws plot symbols and reshapes them afterwards, once in the current and once in the older
 * build. A page gets its editing tool and a plot service from openPlots, and the service's
 * requests are answered by a route that keeps the first body it is sent. One test passes a symbol
 * between two pages in this way, and the other follows an area through a drag by its pixels. Page
 * position 100 100 is 0 0 on the map, with y growing upwards.
 */
import type { Page } from '@playwright/test';
import type { PlotElement } from '../elements/plot-element';
import { hands } from './hand';
import type { OlderSdk } from './older/published';
import { expect, expectColors, openPage, test } from './sdk';
import { openTools } from './tools';

declare global {
  var service: InstanceType<typeof orvo.plot.RestPlotService>;
}

/** Opens a map on whose layer plot symbols can be edited, and the service that keeps them. */
async function openPlots(page: Page) {
  await openTools(page);
  await page.evaluate(() => {
    // Presses follow one another faster here than a reader's.
    map.doubleClickZoom.setActive(false);
    register(new orvo.cmds.PlotEditTool({ id: 'PlotEdit', layer }));
    // The builds keep these two classes in different namespaces, so each lookup falls back to the
    // second where the first is absent.
    const { commu, lang } = orvo as OlderSdk;
    const { AjaxHttp } = commu ?? orvo.ows;
    const { Deserializer } = orvo.core ?? lang;
    const options = { http: new AjaxHttp() as never, deserializer: new Deserializer() };
    // Kept as a global because later evaluations, which share no variables with this one, save and
    // load through it.
    globalThis.service = new orvo.plot.RestPlotService({ url: '/plots', ...options });
  });
}

/** The control points of what is on the map. */
const drawn = (page: Page) =>
  page.evaluate(() =>
    (layer.elements as PlotElement[]).map(({ plot }) =>
      plot.controlPoints.map(({ x, y }) => `${Math.round(x)} ${Math.round(y)}`).join(),
    ),
  );

for (const build of ['current', 'older'] as const) {
  test.describe(`${build} build`, () => {
    test.use({ build });

    test('a drawn symbol is saved, and reshaped by another page while the first goes on with it', async ({
      page,
      context,
    }) => {
      let stored: string | null = null;
      // The route belongs to the context and so serves both pages. The first posted body is kept
      // and returned for every later request, whichever id it asks for, so saving has to come
      // before loading.
      await context.route('/plots*', route => {
        stored ??= route.request().postData();
        return route.fulfill({ body: stored!, contentType: 'application/json' });
      });
      await openPlots(page);
      await page.evaluate(() => {
        const symbol = new orvo.syms.SimpleLinesymbol({ width: 5, color: new orvo.syms.Color() });
        const element = new orvo.ele.Element({ symbol });
        const algorithm = new orvo.algm.PolylineAlgorithm();
        const options = { algorithm, elements: [element], drawTemplate: element };
        use(new orvo.cmds.PlotTool({ name: 'Route', plotLayer: layer, ...options }));
      });
      const first = hands.mouse(page);
      // Pressing the last point twice ends the line, which therefore has two control points and
      // not three.
      await first.press([40, 100], [160, 100], [160, 100]);
      await expect.poll(() => drawn(page)).toEqual(['-60 0,60 0']);
      await page.evaluate(() => {
        const schema = new orvo.plot.PlotSchema({ name: 'drill' });
        schema.addElement(layer.elements[0] as PlotElement);
        // The evaluation waits for this promise, so the second page can't ask for the symbol
        // before it is stored; a failed save rejects and ends the test.
        return new Promise((saved, failed) => service.save(schema, saved, failed));
      });

      const other = await context.newPage();
      // A page made from the context by hand has to be opened with the build under test
      // explicitly.
      await openPage(other, build);
      await openPlots(other);
      await other.evaluate(() => {
        const show = ({ elements }: { elements: PlotElement[] }) => layer.addElements(elements);
        service.load('1', schema => show(schema as never));
        host.commandNotify!.activeCommand('PlotEdit');
      });
      await expect.poll(() => drawn(other)).toEqual(['-60 0,60 0']);
      const second = hands.mouse(other);
      // The press at 30 0 meets the line between its ends and selects it. Only then does the drag
      // take the control point 60 0 to 60 40.
      await second.press([130, 100]);
      await second.drag([160, 100], [160, 60]);
      await expect.poll(() => drawn(other)).toEqual(['-60 0,60 40']);

      // Browsers may hold back the frames of a page in the background, so the first one is brought
      // forward before it is used.
      await page.bringToFront();
      // Held between its points, the line moves as a whole by 20. Its right end comes to -20 and
      // not near 40, since the two pages hold separate copies.
      await first.drag([130, 100], [130, 120]);
      await expect.poll(() => drawn(page)).toEqual(['-60 -20,60 -20']);
    });

    test('an area without a border stays whole when one of its points is dragged', async ({
      page,
    }) => {
      await openPlots(page);
      await page.evaluate(() => {
        const { algm, cmds, ele, syms } = orvo;
        const fillColor = new syms.Color({ r: 255 });
        const symbol = new syms.SimpleFillsymbol({ fillColor, borderThickness: 0 });
        const elements = [new ele.Element({ symbol })];
        const algorithm = new algm.RectangleAlgorithm();
        use(new cmds.PlotTool({ algorithm, elements, plotLayer: layer }));
      });
      const { mouse } = page;
      // Two clicks set the lower side and the third the height, so the area covers 40 to 160 and
      // 80 to 140 on the page.
      await mouse.click(40, 140);
      await mouse.click(160, 140);
      await mouse.click(100, 80);
      await expectColors(page, { '44 84': '#ff0000', '44 54': '#ffffff' });
      await page.evaluate(() => {
        // This square covers 90 to 110 and 70 to 90, right over the control point at 100 80, and
        // the area is then sent beneath it.
        const geometry = new orvo.geom.Envelope({ minx: -10, miny: 10, maxx: 10, maxy: 30 });
        layer.add(new orvo.ele.Element({ geometry, symbol: new orvo.syms.SimpleFillsymbol() }));
        layer.sendBottom(layer.elements[0] as PlotElement);
      });
      // Selected, it has a handle at each of its points, above whatever covers them.
      await mouse.click(60, 120);
      // Draws the handles now, so that the press that follows can meet one.
      await page.evaluate(() => map.getMapControl().renderSync());
      await mouse.move(100, 80);
      await mouse.down();
      await mouse.move(100, 50, { steps: 4 });
      // The upper side moves from 80 to 50. The samples lie 4 pixels inside the new corners and at
      // the right edge, where a missing piece would show.
      const whole = { '44 54': '#ff0000', '156 54': '#ff0000', '156 120': '#ff0000' } as const;
      await expectColors(page, whole, 'while it is dragged');
      await mouse.up();
      await expectColors(page, whole, 'afterwards');
    });
  });
}
