/*
 * Layers are checked by the colours they leave on the map and by the order of their members. The
 * first test picks a cluster, the second runs one list of steps against two kinds of layer, and
 * the third moves single members of a group. Steps build on each other: each starts from the order
 * and visibility that the one before left behind.
 */
import type { ElementBase } from '../../elements';
import type { ElementLayerExt } from '../../layers/two-layers';
import type { BaseSymbol } from '../../symbols/symbol';
import { expect, expectColors, openMap, test } from '../sdk';

/**
 * Functions given to evaluate run in the page and cannot close over variables of the test, so the
 * steps below reach the layer and its two members as globals.
 */
declare global {
  var layers: InstanceType<typeof ElementLayerExt>;
  var picture: ElementBase;
  var area: ElementBase;
}

test.use({ build: 'older' });

test('a cluster stays one when it is picked', async ({ page }) => {
  await openMap(page);
  const picked = await page.evaluate(() => {
    const { lys, ele, syms, geom } = orvo;
    const symbol = new syms.SimpleMarkersymbol({ size: 10 });
    const at = (x: number) => new ele.Element({ geometry: new geom.Point({ x }), symbol });
    const clusters = new lys.ClusterLayer({ fillStrokeColor: [0, 0, 255, 1] });
    map.addLayer(clusters);
    clusters.addElements([-10, 10].map(at));
    // Drawing at once lets the hit test find the cluster without waiting for a frame. The second
    // call draws again after the pick, to show that picking has not split it.
    map.getMapControl().renderSync();
    const picked = clusters.hitTest(100, 92);
    map.getMapControl().renderSync();
    return [picked, clusters.hitTestList(100, 92).getCount()];
  });
  // A single hit test gives no element for a cluster, while the list holds both members, from x
  // -10 and 10.
  expect(picked).toEqual([null, 2]);
  await expectColors(page, { '100 88': '#0000ff' });
});

/**
 * Red is the picture, green the area, blue the box of the layer between, and white means that
 * nothing is drawn there.
 */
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
      const box = (minx: number, maxx: number) =>
        new geom.Envelope({ minx, maxx, miny: -20, maxy: 20 });
      const svg =
        '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="40"><rect width="40" height="40" fill="red"/></svg>';
      const marker = new syms.Picturemarkersymbol({
        source: `data:image/svg+xml,${encodeURIComponent(svg)}`,
        ...{ width: 40, height: 40, offsetX: 20, offsetY: 20 },
      });
      const add = (geometry: InstanceType<typeof geom.Geometry>, symbol: BaseSymbol) => {
        const element = new ele.Element({ geometry, symbol });
        // The canvas kind gets its element wrapped in a plot symbol, the other kind gets the
        // element itself. The wrapped one must have its member before reset is called.
        const plot = new ele.PlotElement();
        const entry = kind === 'CanvasLayerExt' ? plot : element;
        if (entry === plot) plot.add(element);
        entry.reset();
        layers.add(entry);
        return entry;
      };
      // The class is looked up by name, so one body serves both kinds. It is published as a global
      // before `add` uses it.
      globalThis.layers = Reflect.construct(Reflect.get(lys, kind), [{ map }]);
      const between = new lys.ElementLayer();
      map.addLayer(between);
      map.addLayer(layers);
      between.add(new ele.Element({ geometry: box(0, 20), symbol: fill('#00f') }));
      globalThis.picture = add(new geom.Point(), marker);
      globalThis.area = add(box(-20, 0), fill('#0f0'));
    }, kind);
    // The picture spans both checked points, the area only the left one and the blue box only the
    // right one. Sending the picture to the bottom therefore turns red, red into green, blue: the
    // area covers it on the left and the other layer on the right. Hiding and showing keep that
    // place, and showing the whole layer again does not bring back the hidden area.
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
    for (const [run, left, right] of steps) {
      await page.evaluate(run);
      await expectColors(page, { '90 100': left, '110 100': right }, String(run));
    }
    // The member at index 1 was the picture, although it had just been sent to the bottom. Only
    // the area is left.
    expect(await page.evaluate('[layers.getCount(), layers.findIndex(picture)]')).toEqual([1, -1]);

    const drawn = await page.evaluate(() => {
      const count = () => map.map.getLayers().getLength();
      map.removeLayer(layers);
      const left = count();
      map.addLayer(layers);
      return [left, count()];
    });
    // Without the layer just `between` remains. Adding it again raises the count by two, so one
    // such layer takes two places in the map.
    expect(drawn).toEqual([1, 3]);
  });
}

test('members that are listed one by one go up and down one by one', async ({ page }) => {
  await openMap(page);
  const orders = await page.evaluate(() => {
    const { ele, geom, lys, syms } = orvo;
    const symbol = new syms.SimpleMarkersymbol();
    globalThis.layers = Reflect.construct(Reflect.get(lys, 'ElementLayerExt'), [{ map }]);
    const group = new ele.CompositeElement();
    for (const id of ['a', 'b', 'c']) {
      group.add(new ele.Element({ id, geometry: new geom.Point(), symbol }));
    }
    group.reset();
    // The members are added singly, not as their group. The end of the list is the top: raising a
    // turns abc into bca, and lowering c then gives cba.
    for (const member of group.elements) layers.add(member);
    const order = () => layers.elements.map(entry => (entry as ElementBase).id).join('');
    layers.bringToTop(group.elements[0]!);
    const raised = order();
    layers.sendToBottom(group.elements[2]!);
    return [raised, order()];
  });
  expect(orders).toEqual(['bca', 'cba']);
});
