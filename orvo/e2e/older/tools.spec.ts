/*
 * Drives editing and buffer tools of the older build with a mouse and with fingers. Tools are
 * built inside the page on the globals that openTools prepares, then the hands press at page
 * positions, and the tests read back geometries as WKT. Page position 100 100 is 0 0 on the map,
 * where y grows upwards. An edited shape stays on the drawing layer until the editing ends, and
 * only then reaches the layer itself.
 */
import type { Page } from '@playwright/test';
import type { Element } from '../../elements/element';
import type { BufferTool } from '../../tools/features/buffer-tool.older';
import type { SelectBufferElementTool } from '../../tools/features/select-buffer-tools';
import { fingers, hands } from '../hand';
import { expect, test } from '../sdk';
import { openTools } from '../tools';

test.use({ build: 'older' });

test.beforeEach(({ page }) => openTools(page));

/** Begins to edit a triangle by a tool that a host derives. */
const reshape = (page: Page) =>
  page.evaluate(() => {
    const { cmds, ele, geom, syms } = orvo;
    const { extend2 } = modules.get('classUtil')!() as typeof orvo.core.ClassUtil;
    // A plain function stands in for a class here, so the base constructor is applied to the
    // object under construction. That works only while DrawEditTool can be called without new.
    function Reshape(this: object, options: object) {
      Reflect.apply(cmds.DrawEditTool, this, [options]);
    }
    extend2(Reshape, cmds.DrawEditTool);
    // Set after extend2, so that nothing it does to the prototype can replace this handler.
    Reshape.prototype.onEndDraw = (element?: InstanceType<typeof ele.Element>) => {
      layer.add(element);
    };
    const geometry = geom.GeometryFormatter.fromWKT('polygon((0 0,50 0,50 50,0 0))');
    const tool = Reflect.construct(Reshape, [{ drawLayer, layerId: 'plan' }]);
    // The tool is put to use first and given its element afterwards.
    use(tool);
    tool.switch(new ele.Element({ geometry, symbol: new syms.SimpleFillsymbol() }));
  });

test('an area is reshaped by a tool that a host derives', async ({ page }) => {
  await reshape(page);
  // The drag takes the corner 0 0 to -10 -20, and both ends of the ring must follow or the polygon
  // would no longer be closed. The press at 20 20 misses the shape, which ends the editing and
  // calls onEndDraw.
  const hand = hands.mouse(page);
  // The first corner is the last, too.
  await hand.drag([100, 100], [90, 120]);
  await hand.press([20, 20]);
  const shape = () =>
    page.evaluate(() => (layer.elements as Element[]).map(({ geometry }) => geometry!.asWkt()));
  await expect.poll(shape).toEqual(['polygon((-10 -20,50 0,50 50,-10 -20))']);
  expect(await page.evaluate('drawLayer.getCount()')).toBe(0);
});

test('fingers move and zoom the map while an area is reshaped', async ({ page }) => {
  await reshape(page);
  // The question mark lets an empty drawing layer give undefined instead of an error.
  const shape = () => page.evaluate('drawLayer.get(0)?.geometry.asWkt()');
  const triangle = await shape();
  const touch = await fingers(page);
  await hands.finger(page).drag([50, 150], [50, 50]);
  // The finger before this was dragged beside the triangle and may have moved the map, so the
  // centre is put back and drawn at once. Otherwise 150 100 would no longer be the corner 50 0.
  await page.evaluate(() => {
    map.setCenter({ x: 0, y: 0 });
    map.getMapControl().renderSync();
  });
  await touch([150, 100]);
  await touch([150, 130]);
  expect(await shape()).toBe('polygon((0 0,50 -30,50 50,0 0))');
  // The second finger joins while the first still holds the corner at 50 -30. From then on the two
  // belong to the map, and the corner has to return to where it was.
  await touch([150, 130], [50, 130]);
  await touch([170, 130], [30, 130]);
  await touch();
  expect(await shape()).toBe(triangle);
});

test('the host’s view looks around what is drawn, and then around what is pressed', async ({
  page,
}) => {
  const views = await page.evaluateHandle(() => {
    const { ele, geom, syms } = orvo;
    // The imported classes are types only and vanish at run time. The cast merely describes what
    // the page's own namespace holds.
    const cmds = orvo.cmds as unknown as {
      BufferTool: typeof BufferTool;
      SelectBufferElementTool: typeof SelectBufferElementTool;
    };
    // The array lives in the page and is returned as a handle, so each jsonValue reads the calls
    // made up to then.
    const views: string[] = [];
    host.viewFacade = {
      activeView(_panel, view, request) {
        const { spatialFilter } = request as InstanceType<typeof BufferTool>;
        views.push(`${view} ${spatialFilter.geometry!.asWkt()}`);
      },
      showView: (view, shown) => views.push(`${view} ${shown}`),
    };
    const layers = { inputlayer: layer, outputlayer: layer };
    register(new cmds.SelectBufferElementTool({ id: 'SelectBufferElement', ...layers }));
    const symbol = new syms.SimpleFillsymbol();
    const templateElement = new ele.Element({ geometry: new geom.Envelope(), symbol });
    use(new cmds.BufferTool({ drawLayer, templateElement, ...layers }));
    return views;
  });
  const hand = hands.mouse(page);
  // The two presses are opposite corners, -20 20 and 20 -20 on the map, which give the box
  // expected below.
  await hand.press([80, 80], [120, 120]);
  const [hidden, box] = [
    'bufferInputView false',
    'bufferInputView polygon((-20 -20,-20 20,20 20,20 -20,-20 -20))',
  ];
  await expect.poll(() => views.jsonValue()).toEqual([hidden, box]);
  expect(await page.evaluate('selection.getCount()')).toBe(1);
  // The first press lies inside the box and shows the view again; the second, at 80 -80, lies
  // outside and hides it.
  await hand.press([100, 100]);
  await hand.press([180, 180]);
  expect(await views.jsonValue()).toEqual([hidden, box, box, hidden]);
});
