/*
 * Checks the tools that turn something drawn or picked into input for another part: a view, a
 * download, an analysis, a symbol or a move of the map. The setup gives the page an empty list,
 * seen, and a panel that notes there whatever it is told; tests run a tool and then read the list.
 * Objects are compared inside the page, as evaluate returns copies. Pixel x,y is map point
 * x-100,100-y.
 */
import { hands } from './hand';
import { expect, test } from './sdk';
import { openTools } from './tools';

declare global {
  /** What the view beside the map was told; also what the tools of a test have found. */
  var seen: unknown[];
  // Both methods write to the same list: activeView leaves an object there, displayView a boolean.
  var panel: { activeView(shown: object): void; displayView(shown: boolean): void };
}

test.beforeEach(async ({ page }) => {
  await openTools(page);
  await page.evaluate(() => {
    globalThis.seen = [];
    globalThis.panel = {
      activeView: shown => void seen.push(shown),
      displayView: shown => void seen.push(shown),
    };
  });
});

test('a view looks around what was drawn, which stays selected until the next drawing', async ({
  page,
}) => {
  await page.evaluate(() => {
    const outputlayer = new orvo.lys.ElementLayer();
    const templateElement = new orvo.sfs.Element({ geometry: new orvo.geom.Point() });
    const layers = { inputlayer: layer, outputlayer, drawLayer };
    use(
      new orvo.analyst.BufferTool({
        ...layers,
        templateElement,
        showView: panel,
        canContinue: true,
      }),
    );
  });
  // entries() gives the index first, so times is 0 and then 1. Pixels 20 and 60 are map x -80 and
  // -40.
  for (const [times, place] of [20, 60].entries()) {
    await hands.finger(page).press([place, place]);
    const state = await page.evaluate(() => {
      const { geometry, bufferLayers } = seen.at(-1) as {
        geometry: InstanceType<typeof orvo.geom.Point>;
        bufferLayers: { inputlayer: unknown };
      };
      // One true per selected graphic: [true] means that one is selected and that it is the
      // geometry the view was told of last.
      const selected = selection.graphiclist.map(graphic => graphic.getGeometry() === geometry);
      return [geometry.x, bufferLayers.inputlayer === layer, selected, layer.getCount()];
    });
    // The layer keeps the earlier points, so its count grows to 1 and 2 while the selection stays
    // at one.
    expect(state).toEqual([place - 100, true, [true], times + 1]);
  }
  // Another tool takes the place of the first, which then has to hide the view and give up its
  // selection.
  await page.evaluate(() => use(new orvo.cmds.NoopTool()));
  expect(await page.evaluate('[seen.at(-1), selection.getCount()]')).toEqual([false, 0]);
});

test('drawn boxes are cut out: of a coverage as a file, of features by a view', async ({
  page,
}) => {
  // The wait begins before the drawing; a download that started earlier than the wait would be
  // missed.
  const saved = page.waitForEvent('download');
  await page.evaluate(() => {
    const service = { url: '/wcs', version: '1.0.0', crs: 'EPSG:3857', coverage: 'dem' };
    host.cutRasterLayerService = new orvo.ows.RestCutRasterLayerService(service);
    const templateElement = new orvo.sfs.Element({ geometry: new orvo.geom.Envelope() });
    const options = { cutInputLayer: layer, drawLayer, templateElement };
    use(new orvo.basic.CutRasterLayerTool(options));
  });
  const { press } = hands.mouse(page);
  // Drawn from the lower right to the upper left: the corners -40,40 and -80,80 must still give a
  // box with its minimum first.
  await press([60, 60], [20, 20]);
  expect(new URL((await saved).url()).searchParams.get('bbox')).toBe('-80,40,-40,80');

  await page.evaluate(() => {
    const templateElement = new orvo.sfs.Element({ geometry: new orvo.geom.Envelope() });
    const options = { cutInputLayer: layer, drawLayer, templateElement, showView: panel };
    use(new orvo.basic.CutVectorLayerTool(options));
  });
  await press([120, 120], [180, 180]);
  expect(await page.evaluate('seen[0].geometry.maxx')).toBe(80);
  // Two boxes, since the one cut from the coverage stays on the layer, selected, when the next
  // tool takes over.
  expect(await page.evaluate('[layer.getCount(), selection.getCount()]')).toEqual([2, 2]);
});

test('an analysis begins once enough is picked', async ({ page }) => {
  await page.evaluate(() => {
    const { Element, Envelope, Field, Fields, GFeature, SimpleFillSymbol } = orvo.sfs;
    const symbol = new SimpleFillSymbol();
    const boxAt = (minx: number) => new Envelope({ minx, maxx: minx + 40, miny: -20, maxy: 20 });
    // The elements cover pixels 10 to 50 and 60 to 100; the feature below, from x 10, covers 110
    // to 150. The four presses meet first, second, feature, first.
    for (const minx of [-90, -40]) layer.add(new Element({ geometry: boxAt(minx), symbol }));
    const fields = new Fields();
    fields.add(new Field({ name: 'shape', dataType: orvo.sfs.GEntityPropertyTypes.Polygon }));
    const entity = new GFeature({ fields });
    entity.setGeometry(boxAt(10));
    const features = new orvo.lys.FeatureLayer({ symbol });
    map.addLayer(features);
    features.addFeature(entity);
    // Overriding topoAnalysis replaces the analysis by a note of what it would have got, each box
    // told by its minx. The class is made in the page because orvo exists only there.
    class Joining extends orvo.basic.TopoTool {
      override topoAnalysis(boxes: unknown[]) {
        seen.push((boxes as InstanceType<typeof Envelope>[]).map(({ minx }) => minx));
      }
    }
    use(new Joining({ layer: drawLayer, selectCount: 2 }));
  });
  await hands.mouse(page).press([30, 100], [80, 100], [130, 100], [30, 100]);
  // Each pair starts from nothing: the second analysis gets the feature and the first element,
  // without the two picked before. Elements and features count alike.
  expect(await page.evaluate('seen')).toEqual([
    [-90, -40],
    [10, -90],
  ]);
});

test('results are shown by symbols of their kinds', async ({ page }) => {
  const shown = await page.evaluate(() => {
    const { GeometryBag, MultiPoint, Point, Polygon, Polyline } = orvo.geom;
    // The table answers with the name it was asked for, so the symbol of a result is the name
    // itself.
    const symbolTable = { find: (name: string) => name };
    const tool = new orvo.basic.TopoTool({ layer: drawLayer });
    Object.assign(tool, { symbolTable });
    const points = new MultiPoint();
    points.addPoint(new Point());
    points.addPoint(new Point());
    const bag = new GeometryBag();
    for (const geometry of [points, new Polygon(), new Polyline()]) bag.addGeometry(geometry);
    const symbols: unknown[] = [];
    // Results are noted instead of drawn.
    drawLayer.add = element => symbols.push((element as { symbol?: unknown }).symbol);
    tool.render(bag, 'boundarytool');
    tool.render(new Polygon(), 'boundarytool');
    return symbols;
  });
  // The first four come from the bag: two points, a polygon and a polyline. The last is the
  // polygon rendered alone, which gets another symbol than in a bag.
  expect(shown).toEqual(['TopoSymbol', 'TopoSymbol', 'TopoPolygon1', 'CutLine2', 'TopoLine']);
});

test('pictures become texts; the map is led to a place', async ({ page }) => {
  // The Chinese text tries the encoding: btoa alone throws on such characters, so they have to
  // become UTF-8 bytes first.
  const svg =
    '<svg xmlns="http://www.w3.org/2000/svg" width="3" height="2"><text>消火栓</text></svg>';
  await page.route('**/two.svg', route =>
    route.fulfill({ contentType: 'image/svg+xml', body: `<g>${svg}${svg}</g>` }),
  );
  await page.route('**/one.svg', route =>
    route.fulfill({ contentType: 'image/svg+xml', body: svg }),
  );
  const [drawings, picture] = await page.evaluate(async () => {
    const converter = new orvo.basic.PictureConverter();
    const drawings: string[] = [];
    converter.convertSvgToBase64NoHeader('/two.svg', text => drawings.push(text));
    // This address has no drawing, and it must add no text to the list.
    converter.convertSvgToBase64NoHeader('/nowhere.svg', text => drawings.push(text));
    const picture = await new Promise<string>(resolve => {
      converter.convertPngToBase64NoHeader('/one.svg', resolve);
    });
    return [drawings, picture] as const;
  });
  // Two drawings in one file arrive as two texts.
  expect(drawings.map(text => Buffer.from(text, 'base64').toString())).toEqual([svg, svg]);
  // This method keeps the header, although its name says otherwise.
  expect(picture).toMatch(/^data:image\/png;base64,/);

  const places = await page.evaluate(() => {
    const toolTipWare = host.tooltipWare;
    const service = new orvo.basic.LocationService({ map, toolTipWare });
    // Read right after each call, so the map has to be there already and not still on its way.
    const place = () => [...map.getCenter()!, map.getZoomLevel()];
    map.zoomTo(5);
    // A zoom of -1 leaves the level at 5, as does a missing one below. Without a place only the
    // zoom changes: the centre stays at 6,8.
    service.location({ x: 7, y: 8 }, null, -1);
    const first = place();
    service.location({ x: 6, y: 8 });
    const second = place();
    service.location(null, new orvo.ext.Tooltip({ content: 'Here' }), 9, true);
    return [first, second, place()];
  });
  expect(places).toEqual([
    [7, 8, 5],
    [6, 8, 5],
    [6, 8, 9],
  ]);
});
