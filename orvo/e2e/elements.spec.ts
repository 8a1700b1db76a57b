/*
 * Checks that a layer of elements shows, finds and reports what it holds after each kind of
 * change. The setup makes the layer and two overlapping discs but leaves them apart, so each test
 * decides when the layer joins the map and what it holds. Map 0,0 lies at page 100,100 with one
 * unit per pixel and y pointing up, which turns every checked pixel into a place on a shape.
 * Changes made directly to a geometry or symbol are followed by an update call, and hit tests made
 * in the same script need the map to be drawn first.
 */
import type { Element } from '../elements/element';
import { expect, expectColors, openMap, test } from './sdk';

declare global {
  var layer: InstanceType<typeof orvo.lys.ElementLayer>;
  /** Makes a disc 20 pixels wide on the horizontal axis of the map. */
  var disc: (x: number, color: string) => Element;
  var red: Element;
  var blue: Element;
}

const [r, g, b, cyan, white] = ['#ff0000', '#00ff00', '#0000ff', '#00ffff', '#ffffff'];

test.beforeEach(async ({ page }) => {
  await openMap(page);
  await page.evaluate(() => {
    const { Color, Element, SimpleMarkerSymbol } = orvo.sfs;
    // The id is the colour as given, so hit tests and listeners can tell the discs apart by it.
    globalThis.disc = (x, color) => {
      const fillColor = Color.fromHex(color);
      const symbol = new SimpleMarkerSymbol({ size: 10, fillColor, borderColor: fillColor });
      return new Element({ id: color, geometry: new orvo.geom.Point({ x }), symbol });
    };
    globalThis.layer = new orvo.lys.ElementLayer();
    // Red covers 90 to 110 across the page and blue 98 to 118. So 93 shows red alone, 114 blue
    // alone, and a pixel between 98 and 110 shows which one is on top.
    [globalThis.red, globalThis.blue] = [disc(0, '#f00'), disc(8, '#00f')];
  });
});

test('elements show what is done to them', async ({ page }) => {
  // Each step works on what the steps before it left, so the order of the rows matters. The three
  // colours are those at 93, 104 and 114. Red is given twice in the first row but stays below
  // blue, so the repetition does not bring it to the top. The last two rows show that a hidden
  // element comes back to its old place in the stack, here under red.
  const steps: [run: () => void, left: string, between: string, right: string][] = [
    [() => layer.addElements([red, blue, red], true), r, b, b],
    [() => layer.bringTop(red), r, r, b],
    [() => layer.sendBottom(red), r, b, b],
    [() => layer.select(layer.hitTest(94, 100)!), cyan, b, b],
    [() => layer.unSelect(layer.hitTest(94, 100)!), r, b, b],
    [() => layer.showElement(blue, false), r, r, white],
    [() => layer.showElement(blue, true), r, b, b],
    [() => layer.setVisible(false), white, white, white],
    [() => layer.setVisible(true), r, b, b],
    [() => layer.remove(red), white, b, b],
    [() => layer.add(red), r, b, b],
    [() => layer.clear(), white, white, white],
    [() => layer.addElements([blue]), white, b, b],
    [() => layer.add(red), r, r, b],
    [() => layer.showElement(blue, false), r, r, white],
    [() => layer.showElement(blue, true), r, r, b],
  ];
  await page.evaluate(() => map.addLayer(layer));
  for (const [run, left, between, right] of steps) {
    // The function itself is sent to the page, so a step may use only page globals such as layer,
    // red and blue. Its text is the message of the check, which names the step that failed.
    await page.evaluate(run);
    const colors = { '93 100': left, '104 100': between, '114 100': right };
    await expectColors(page, colors, String(run));
  }
});

test('an area that is drawn on a circle is seen and pressed', async ({ page }) => {
  const pressed = await page.evaluate(() => {
    const { Circle, Envelope, Point } = orvo.geom;
    const { Color, Element, SimpleFillSymbol } = orvo.sfs;
    const box = { minx: -5, miny: -5, maxx: 5, maxy: 5 };
    map.addLayer(layer);
    const text = { text: '█', fontSize: 20, fontFamilyName: 'sans-serif', borderThickness: 0 };
    const textSymbol = new orvo.sfs.TextSymbol({ ...text, foreground: Color.fromHex('#f00') });
    const symbol = new orvo.sfs.CurrencySymbol({ textSymbol });
    // The circle ends 2 pixels from its centre at page 100,20. Red at 100,16 can therefore only be
    // the text reaching beyond it.
    const geometry = new Circle({ center: new Point({ y: 80 }), radius: 2 });
    layer.add(new Element({ geometry, symbol }));
    const changed = new Element({ geometry: geometry.copy(), symbol });
    layer.add(changed);
    // This element starts as the same circle and becomes a box covering 178 to 182 across and 18
    // to 22 down. White at 180,16 shows that its text is now cut off at the edge of the area.
    changed.geometry = new Envelope({ minx: 78, miny: 78, maxx: 82, maxy: 82 });
    layer.update(changed);
    // With a radius of 0.01 there is no inside to see, so the red at 100,180 comes from the border
    // of 5.
    const dot = new Circle({ center: new Point({ x: 0.25, y: -80.25 }), radius: 0.01 });
    const border = new SimpleFillSymbol({ borderColor: Color.fromHex('#f00'), borderThickness: 5 });
    layer.add(new Element({ geometry: dot, symbol: border }));
    // The areas are stacked from the largest to the smallest. Page 70 lies only in the big circle,
    // 120 also in the long box, 108 also in the small circle, and 100 in all four, where the last
    // one added wins.
    for (const [color, geometry] of [
      ['#f00', new Circle({ center: new Point(), radius: 40 })],
      ['#0f0', new Envelope({ ...box, maxx: 50 })],
      ['#00f', new Circle({ center: new Point(), radius: 10 })],
      ['#0ff', new Envelope(box)],
    ] as const) {
      const symbol = new SimpleFillSymbol({ fillColor: Color.fromHex(color) });
      layer.add(new Element({ id: color, geometry, symbol }));
    }
    // The hit tests run in this same script, so the map is drawn now rather than at the next
    // frame.
    map.getMapControl().renderSync();
    return [70, 120, 108, 100].map(x => (layer.hitTest(x, 100)!.element as Element).id);
  });
  expect(pressed).toEqual(['#f00', '#0f0', '#00f', '#0ff']);
  await expectColors(page, { '70 100': r, '120 100': g, '108 100': b, '100 100': cyan });
  await expectColors(page, { '100 16': r }, 'a text that is wider than its circle');
  await expectColors(page, { '180 16': white }, 'a text that is wider than another area');
  await expectColors(page, { '100 180': r }, 'a circle that is smaller than a pixel');
});

test('a changed element is drawn anew: its shape, or its look alone', async ({ page }) => {
  await page.evaluate(() => {
    map.addLayer(layer);
    layer.add(red);
    Object.assign(red.geometry!, { x: -40 });
    layer.update(red);
  });
  await expectColors(page, { '60 100': r, '100 100': white });
  await page.evaluate(() => {
    const { Color, LinearGradientFillSymbol, Stop, StopCollection } = orvo.sfs;
    const stops = new StopCollection();
    stops.addStop(new Stop({ step: 0, color: Color.fromHex('#0f0') }));
    red.symbol = new LinearGradientFillSymbol({ stops });
    red.geometry = new orvo.geom.Envelope({ minx: 0, miny: 0, maxx: 50, maxy: 50 });
    // The first call takes over the look alone and the second the new shape too. Afterwards the
    // old place at 60,100 is white, and the box, at 100 to 150 across and 50 to 100 down, is
    // green.
    layer.update(red, true);
    layer.update(red);
  });
  await expectColors(page, { '60 100': white, '125 75': g });
  await page.evaluate(() => {
    layer.clear();
    layer.add(red);
    layer.add(disc(30, '#00f'));
  });
  // What is drawn on a gradient is seen.
  await expectColors(page, { '130 95': b, '145 75': g });
  // The same two elements come in the other order, so the pixel at 130,95, which both cover,
  // changes from blue to green.
  await page.evaluate(() => {
    layer.clear();
    layer.addElements([disc(30, '#00f'), red]);
  });
  // Those that come together cover those before them, gradients too.
  await expectColors(page, { '130 95': g });
});

test('listeners are told which element the pointer meets', async ({ page }) => {
  await page.evaluate(() => {
    const told: unknown[][] = [];
    const tell =
      (name: string) =>
      (...[x, , mapX, , element]: [number, number, number, number, Element]) =>
        told.push([name, x, mapX, element.id]);
    for (const name of ['click', 'mouseout', 'mouseover']) layer.on(name, tell(name));
    // One function is kept for both calls, because `un` has to be given the same one as `on`. If
    // it were still listening, 'gone' would show up in the list.
    const gone = tell('gone');
    layer.on('click', gone);
    layer.on('mouseover', gone);
    layer.un('click', gone);
    layer.un('mouseover', gone);
    layer.addElements([red, blue], true);
    map.addLayer(layer);
    Object.assign(globalThis, { told });
  });
  await expectColors(page, { '93 100': r });
  // Moving from 93 to 94 stays on red and tells nothing. At 110 blue lies on top, so red is left
  // and blue entered at the same place. A mouseout carries the new position of the pointer
  // together with the element that was left.
  for (const x of [50, 93, 94, 110, 150]) await page.mouse.move(x, 100);
  // Nothing lies here, so this click leaves no entry. The next one first moves onto blue, which
  // adds a mouseover before its click.
  await page.mouse.click(150, 100);
  await page.mouse.click(112, 100);
  await expect
    .poll(() => page.evaluate('told'))
    .toEqual([
      ['mouseover', 93, -7, '#f00'],
      ['mouseout', 110, 10, '#f00'],
      ['mouseover', 110, 10, '#00f'],
      ['mouseout', 150, 50, '#00f'],
      ['mouseover', 112, 12, '#00f'],
      ['click', 112, 12, '#00f'],
    ]);
});

test('an element being edited has a handle at each vertex, which moves along', async ({ page }) => {
  await page.evaluate(() => {
    const { Color, Element, SimpleFillSymbol } = orvo.sfs;
    const { Point, Polygon, Ring } = orvo.geom;
    const ring = new Ring();
    for (const [x, y] of [
      [-50, -50],
      [50, -50],
      [50, 50],
    ]) {
      ring.addPoint(new Point({ x, y }));
    }
    // Closing repeats the first point at the end, so the triangle is a complete ring.
    ring.close();
    const geometry = new Polygon();
    geometry.addGeometry(ring);
    const fillColor = Color.fromHex('#f00');
    const symbol = new SimpleFillSymbol({ fillColor, borderColor: fillColor });
    globalThis.red = new Element({ geometry, symbol });
    map.addLayer(layer);
    layer.addElements([red], true);
    layer.selectEdit(new orvo.lys.Graphic({ element: red }));
  });
  await expectColors(page, { '150 150': b, '150 50': b, '146 100': r });
  await page.evaluate(() => {
    const [, , corner] = layer.lookup(red)!.HighLight!;
    // What a tool does with the handle that it finds under the pointer.
    const handle = layer.hitTest(150, 50)!;
    if (handle.element !== corner!.Element) throw new Error('The handle is not found');
    // Only the handle's own point is changed, yet the polygon follows once it is updated. The
    // corner goes from 50 50 to 0 50, which leaves 146,100 outside the triangle and 100,100 still
    // inside.
    Object.assign(handle.getGeometry()!, { x: 0 });
    layer.update(red);
  });
  await expectColors(page, { '150 50': white, '100 46': b, '146 100': white, '100 100': r });
  // A new Graphic around the same element is enough to end the editing, so the layer goes by the
  // element and not by the wrapper.
  await page.evaluate(() => layer.unSelectEdit(new orvo.lys.Graphic({ element: red })));
  await expectColors(page, { '100 46': white, '53 148': r });
});

test('plot symbols have handles of their own, which go with them', async ({ page }) => {
  const left = await page.evaluate(() => {
    const { PlotElement } = orvo.sfs;
    const { Point } = orvo.geom;
    const plots = [-50, 50].map(x => {
      const plot = new PlotElement();
      plot.add(disc(x, '#0f0'));
      // The control points lie 30 above and below each disc, at page y 70 and 130, where the blue
      // handles are checked.
      for (const y of [-30, 30]) plot.plot.addControlPoint(new Point({ x, y }));
      plot.plot.update([(plot.getItem(0) as Element).geometry!]);
      plot.reset();
      return plot;
    });
    map.addLayer(layer);
    layer.addElements(plots);
    for (const element of plots) layer.selectEdit(new orvo.lys.Graphic({ element }));
    // The plots are kept for the later calls, which are written as strings because TypeScript
    // knows no global of that name.
    Object.assign(globalThis, { plots });
    return plots.map(plot => layer.lookup(plot)!.HighLight!.length);
  });
  expect(left).toEqual([4, 4]);
  await expectColors(page, { '50 130': b, '50 70': b, '50 100': r, '150 70': b });
  // Removing a plot has to take its handles along, while those of the other plot stay.
  await page.evaluate('layer.remove(plots[0])');
  await expectColors(page, { '50 130': white, '50 100': white, '150 70': b, '150 100': r });
  expect(await page.evaluate('layer.source.getFeatures().length')).toBe(6);
});

test('a group shows who joins it, and no longer who leaves', async ({ page }) => {
  const counts = await page.evaluate(() => {
    map.addLayer(layer);
    const group = new orvo.sfs.CompositeElement();
    const ground = disc(0, '#0f0');
    // The green disc is made larger than the others, so it lies behind both and shows at 92, where
    // red would be if it had not left the group.
    Object.assign(ground.symbol!, { size: 40 });
    group.add(ground);
    group.add(red);
    layer.addElements([group]);
    group.remove(red);
    group.add(blue);
    // The members changed after the group was put on the layer, and this update makes the layer
    // catch up. The group counts as one element, though the source holds three features for it.
    layer.update(group);
    Object.assign(globalThis, { group });
    return [layer.getCount(), layer.source.getFeatures().length];
  });
  expect(counts).toEqual([1, 3]);
  await expectColors(page, { '92 100': g, '108 100': b });
  // Blue leaves the group just before the group is removed, with no update in between, and still
  // must not stay behind on the map.
  await page.evaluate('group.remove(blue), layer.remove(group)');
  await expectColors(page, { '92 100': white, '108 100': white });
});

test('an entity is shown by its element, and goes with either', async ({ page }) => {
  const counts = await page.evaluate(() => {
    const { Field, Fields, GElement, GElementCollection } = orvo.sfs;
    const fields = new Fields();
    fields.add(new Field({ name: 'shape', dataType: 401 }));
    const entities = [red, blue].map(element => {
      const entity = new GElement({ fields });
      entity.setElement(element);
      return entity;
    });
    layer.addElementCollection(new GElementCollection({ fields, entities }), true);
    // The entity is already there with its collection, so adding it again must leave both counts
    // at 2.
    layer.addGElement(entities[0]);
    const counts = [layer.getCount(), layer.source.getFeatures().length];
    // One is removed by its entity and the other by its element. Either way the element and its
    // feature go, which brings both counts to 0.
    layer.remove(entities[0]!);
    layer.remove(blue);
    return [...counts, layer.getCount(), layer.source.getFeatures().length];
  });
  expect(counts).toEqual([2, 2, 0, 0]);
});
