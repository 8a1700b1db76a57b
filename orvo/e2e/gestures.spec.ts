import type { Page } from '@playwright/test';
import { fingers, hands } from './hand';
import { expect, test } from './sdk';
import { openTools } from './tools';

declare global {
  /** How often a service was asked. */
  var questions: number;
  /** How many the map's listeners heard. */
  var clicks: number;
  var elementOf: (kind: 'Envelope' | 'Point' | 'Polyline') => InstanceType<typeof orvo.sfs.Element>;
}

test.beforeEach(async ({ page }) => {
  await openTools(page);
  await page.evaluate(() => {
    globalThis.questions = 0;
    globalThis.clicks = 0;
    map.on('click', () => clicks++);
    const ask = () => {
      questions++;
      return new Promise<never>(() => {});
    };
    Object.assign(host, {
      progress: new orvo.gdm.IProgress(),
      WMSService: { getFeatureInfo: ask },
      WGCSService: { regeocoder: ask },
    });
    globalThis.elementOf = kind => new orvo.sfs.Element({ geometry: new orvo.geom[kind]() });
  });
});

/** A tool of each family. */
const tools: Record<string, () => void> = {
  point: () =>
    use(new orvo.draw.DraftTool({ layer, drawLayer, templateElement: elementOf('Point') })),
  line: () =>
    use(new orvo.draw.DraftTool({ layer, drawLayer, templateElement: elementOf('Polyline') })),
  measuring: () =>
    use(new orvo.basic.MeasureTool({ layer, drawLayer, templateElement: elementOf('Polyline') })),
  identifying: () => use(new orvo.basic.IdentifyBaseMapTool()),
  address: () => use(new orvo.advan.GeocoderTool()),
  selecting: () => {
    const geometry = new orvo.geom.Envelope({ minx: -999, maxx: 999, miny: -999, maxy: 999 });
    layer.add(new orvo.sfs.Element({ geometry, symbol: new orvo.sfs.SimpleFillSymbol() }));
    use(new orvo.interact.SelectElementTool());
  },
  box: () =>
    use(new orvo.interact.BoxSelectTool({ drawLayer, templateElement: elementOf('Envelope') })),
  feature: () => {
    const showView = new orvo.gdm.IShowView();
    const dataType = orvo.sfs.GEntityPropertyTypes.Polygon;
    use(new orvo.basic.AddFeatureTool({ drawLayer, showView }), { dataType });
  },
  network: () => {
    const tool = new orvo.analyst.NetworkTool({ layer, drawLayer });
    use(tool);
    tool.switch(elementOf('Point'));
  },
  plot: () => {
    const algorithm = new orvo.plot.PolylineAlgorithm();
    use(new orvo.plot.PlotTool({ algorithm, elements: [elementOf('Polyline')], plotLayer: layer }));
  },
};

/** What the tools have done so far. */
const done = (page: Page) =>
  page.evaluate(
    () => [layer, drawLayer, selection].map(held => held.getCount()).join() + questions,
  );

test('a finger that moves the map or zooms it presses nothing', async ({ page }) => {
  const [touch, hand] = [await fingers(page), hands.finger(page)];
  for (const [family, run] of Object.entries(tools)) {
    await page.evaluate(run);
    const before = await done(page);
    await hand.drag([100, 100], [100, 50]);
    await touch([90, 100]);
    await touch([90, 100], [110, 100]);
    await touch([60, 100], [140, 100]);
    await touch();
    expect(await done(page), family).toBe(before);
    // A press begins where it is, even if the finger wanders a little.
    await touch([100, 100]);
    await touch([103, 104]);
    await touch();
    expect(await done(page), family).not.toBe(before);
    await page.evaluate(() => {
      use(new orvo.cmds.NoopTool());
      layer.clear();
    });
  }
  const moved = await page.evaluate(() => [map.getCenter()![1]! < 0, map.getResolution()! < 1]);
  expect(moved).toEqual([true, true]);
  expect(await page.evaluate('clicks')).toBe(Object.keys(tools).length);
});
