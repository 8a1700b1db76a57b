/*
 * Checks how the map's layers draw, select, order and give up their contents, mostly by the colour
 * of single pixels. Each test opens a fresh map and builds its layers inside the page. What a
 * later step needs is put on globalThis, where expressions passed to evaluate as strings find it.
 * Pixel x,y is map point x-100,100-y, so the places to probe follow from the coordinates of the
 * boxes.
 */
import { expect, expectColors, openMap, test } from './sdk';

const [red, blue, white] = ['#ff0000', '#0000ff', '#ffffff'];

test.beforeEach(({ page }) => openMap(page));

test('a vector layer draws bare geometries with its own symbols', async ({ page }) => {
  const found = await page.evaluate(() => {
    const { Color, SimpleFillSymbol } = orvo.sfs;
    const fill = (color: string) => new SimpleFillSymbol({ fillColor: Color.fromHex(color) });
    const layer = new orvo.lys.VectorLayer({ symbol: fill('#f00'), selectSymbol: fill('#00f') });
    map.addLayer(layer);
    // In pixels the boxes cover 40 to 80 and 120 to 160 across, and 80 to 120 down.
    const boxes = [-60, 20].map(
      minx => new orvo.geom.Envelope({ minx, miny: -20, maxx: minx + 40, maxy: 20 }),
    );
    for (const box of boxes) layer.add(box);
    // The geometry is changed in place and the layer told afterwards. The box now ends at pixel
    // 100 from the top, so 140,90 stays red and 140,110 turns white.
    boxes[1]!.miny = 0;
    layer.update(boxes[1]!);
    // Only what has been drawn can be hit, so the map is drawn before the hit test.
    map.getMapControl().renderSync();
    const hit = layer.hitTest(60, 100)!;
    // Selecting changes the symbol: the box that was hit turns blue while the other stays red.
    layer.select(hit);
    Object.assign(globalThis, { layer, hit });
    return [layer.getCount(), layer.get(1) === boxes[1], hit.contains(boxes[0]!)];
  });
  expect(found).toEqual([2, true, true]);
  await expectColors(page, { '60 100': blue, '140 90': red, '140 110': white });
  await page.evaluate('layer.unSelect(hit), layer.remove(layer.get(1))');
  await expectColors(page, { '60 100': red, '140 90': white });
});

test('what can’t be drawn harms nothing else', async ({ page }) => {
  const left = await page.evaluate(() => {
    const { Color, Element, LinearGradientFillSymbol, SimpleFillSymbol } = orvo.sfs;
    const { Stop, StopCollection } = orvo.sfs;
    const { Envelope, Point, Ring } = orvo.geom;
    const stops = new StopCollection();
    // A gradient of a single stop, which has to fill its area with that one colour.
    stops.addStop(new Stop({ step: 0, color: Color.fromHex('#00f') }));
    const gradient = new LinearGradientFillSymbol({ stops });
    const fill = new SimpleFillSymbol({ fillColor: Color.fromHex('#f00') });
    const unreadable = new SimpleFillSymbol({ fillColor: 'red' as never });
    const box = (minx: number) => new Envelope({ minx, maxx: minx + 40, miny: -90, maxy: -50 });
    // The cast lets null stand where the types forbid it, as data from elsewhere may hold it.
    const gap = null as never;

    const areas = new orvo.lys.VectorLayer({ symbol: fill });
    const ring = new Ring();
    // addPoint takes a list as well as a single point. The three corners are pixels 10,10, 50,10
    // and 50,50, and the first isn't repeated at the end.
    ring.addPoint([-90, -50].map(x => new Point({ x, y: 90 })));
    ring.addPoint(new Point({ x: -50, y: 50 }));
    const broken = new Ring();
    broken.points.push(gap);
    const bag = new orvo.geom.GeometryBag();
    // The broken ring comes before a sound box, which must be drawn all the same.
    bag.geometries.push(broken, box(-90));
    for (const geometry of [ring, bag, new Envelope(), new Point({ x: Number.NaN })]) {
      areas.add(geometry);
    }
    const elements = new orvo.lys.ElementLayer();
    const clusters = new orvo.lys.ClusterLayer();
    elements.addElements([
      gap,
      new Element({ geometry: new Envelope(), symbol: gradient }),
      new Element({ geometry: box(0), symbol: unreadable }),
      new Element({ geometry: box(0), symbol: {} as never }),
      new Element({ geometry: box(-20), symbol: fill }),
    ]);
    // Selecting has to cope with the same elements as drawing: those without extent or with an
    // unusable symbol.
    for (const element of elements.elements) elements.select(new orvo.lys.Graphic({ element }));
    clusters.addElements([gap, new Element({ geometry: box(50), symbol: gradient })]);
    // Both colours of the gradient are the same, so the spot is green whatever its strength.
    const heats = new orvo.lys.HeatMapLayer({ gradient: ['#0f0', '#0f0'], radius: 20, blur: 1 });
    heats.addHeats([gap, new orvo.lys.Heat({ geometry: new Point({ x: 60, y: 60 }), weight: 1 })]);
    const group = new orvo.lys.GroupLayer({ layers: [gap, heats] });
    const nowhere = new orvo.lys.ImageLayer({ imageType: 702, url: 'plan.png' });
    // The layers whose contents can be probed come after the picture, so trouble with it would
    // show in them.
    const layers = [nowhere, areas, elements, clusters, group];
    for (const layer of layers) map.addLayer(layer);
    Object.assign(globalThis, { layers });
    return [areas, elements, clusters, heats].map(layer => layer.getCount());
  });
  // Geometries that can't be drawn are kept and counted, all four of them. Null is left out: five
  // elements were given and four remain.
  expect(left).toEqual([4, 4, 1, 1]);
  const colors = {
    '45 15': red, // The ring
    '30 170': red, // The box beside a broken ring
    '100 170': red, // One element of a list
    '170 170': blue, // A gradient on a layer of clusters
    '160 40': '#00ff00', // A heat
  } as const;
  await expectColors(page, colors);
  await page.evaluate('for (const layer of layers) map.removeLayer(layer)');
  // The same places are probed again, now white: a layer takes all its drawings along when it
  // goes.
  await expectColors(page, Object.fromEntries(Object.keys(colors).map(place => [place, white])));
});

test('where a heat map can’t be drawn, the layers above it are', async ({ page }) => {
  await page.evaluate(async () => {
    // The original is kept, because the other layers still need their 2d contexts.
    const { getContext } = HTMLCanvasElement.prototype;
    // As on remote desktops.
    HTMLCanvasElement.prototype.getContext = function (this: HTMLCanvasElement, kind: string) {
      // includes also catches the variants webgl2 and experimental-webgl.
      return kind.includes('webgl') ? null : Reflect.apply(getContext, this, [kind]);
    } as typeof getContext;
    const { Color, Envelope, Point, SimpleFillSymbol } = orvo.sfs;
    const heats = new orvo.lys.HeatMapLayer();
    heats.add(new orvo.lys.Heat({ geometry: new Point(), weight: 1 }));
    const areas = new orvo.lys.VectorLayer({
      symbol: new SimpleFillSymbol({ fillColor: Color.fromHex('#f00') }),
    });
    areas.add(new Envelope({ minx: -40, maxx: 40, miny: -40, maxy: 40 }));
    for (const layer of [heats, areas]) map.addLayer(layer);
    // Pictures of the map wait for it.
    await new Promise(resolve => map.map.once('rendercomplete', resolve));
  });
  await expectColors(page, { '100 100': red });
});

test('zoom limits hold also when they came before the map', async ({ page }) => {
  const limits = await page.evaluate(() => {
    const layer = new orvo.lys.VectorLayer();
    // One limit is set before the layer has a map and the other after, and both must be told
    // alike.
    layer.setMinZoom(12);
    map.addLayer(layer);
    layer.setMaxZoom(15);
    // Six decimals leave room for rounding, should a limit have been converted on its way.
    return [layer.getMinZoom(), layer.getMaxZoom()].map(zoom => zoom!.toFixed(6));
  });
  expect(limits).toEqual(['12.000000', '15.000000']);
});

test('layers are drawn in the order to which they were moved, and new ones above them', async ({
  page,
}) => {
  await page.evaluate(() => {
    const { Color, SimpleFillSymbol } = orvo.sfs;
    // One box is shared by all layers, so the pixel in the middle tells which layer lies on top.
    const box = new orvo.geom.Envelope({ minx: -50, miny: -50, maxx: 50, maxy: 50 });
    const show = (color: string) => {
      const symbol = new SimpleFillSymbol({ fillColor: Color.fromHex(color) });
      const layer = new orvo.lys.VectorLayer({ symbol });
      layer.add(box);
      map.addLayer(layer);
    };
    for (const color of ['#f00', '#00f']) show(color);
    Object.assign(globalThis, { show });
  });
  await expectColors(page, { '100 100': blue });
  // Blue goes to the bottom, which leaves red above it.
  await page.evaluate(() => map.moveLayer(map.layers[1]!, 0));
  await expectColors(page, { '100 100': red });
  await page.evaluate("show('#00f')");
  await expectColors(page, { '100 100': blue });
  await page.evaluate(() => {
    // The layers are now blue, red, blue, so index 1 is the red one. This holds only if map.layers
    // follows the move as well.
    const [, lower] = map.layers as InstanceType<typeof orvo.lys.VectorLayer>[];
    const box = lower!.get(0);
    map.removeLayer(lower);
    // The layer changes while it is on no map. Added again, it goes above the others and not back
    // to its old place.
    lower!.add(box);
    map.addLayer(lower);
  });
  await expectColors(page, { '100 100': red });
});

test('a layer leaves one map for another, alone or with its group', async ({ page }) => {
  const told = await page.evaluate(async () => {
    const { ElementLayer, GroupLayer } = orvo.lys;
    document.body.append(Object.assign(document.createElement('div'), { id: 'other' }));
    document.getElementById('other')!.style.height = '200px';
    const other = new orvo.maps.Map({ defaultExtent: { center: [0, 0], maxZoom: 24 } });
    other.init({ targetId: 'other' });
    const told: unknown[] = [];
    const [alone, member] = ['alone', 'member'].map(name => {
      // Both layers listen for clicks, but only one is added to a map by itself; the other comes
      // and goes with its group.
      const layer = new ElementLayer({ name });
      layer.on('click', () => told.push(name));
      return layer;
    });
    const group = new GroupLayer({ layers: [member!] });
    // Counts the click listeners of both maps: a layer that had left one behind would still answer
    // there.
    const listeners = () => [map, other].map(each => each.events.click!.length);
    for (const layer of [alone!, group]) map.addLayer(layer);
    told.push(listeners());
    for (const layer of [alone!, group]) map.removeLayer(layer);
    // Gives up the turn once, so that work queued as microtasks by the removal is done before the
    // count.
    await Promise.resolve();
    told.push(listeners());
    for (const layer of [alone!, group]) other.addLayer(layer);
    told.push(listeners());
    for (const layer of [alone!, member!]) {
      const symbol = new orvo.sfs.SimpleMarkerSymbol({ size: 20 });
      layer.add(new orvo.sfs.Element({ geometry: new orvo.geom.Point(), symbol }));
    }
    other.map.setSize([200, 200]);
    // The second map gets a size and is drawn at once; without that the click would find nothing
    // under it.
    other.map.renderSync();
    // The click is made by hand. In a map of 200 by 200 around the origin, pixel 100,100 is where
    // both markers lie.
    other.onMouseClick({ originalEvent: {}, pixel: [100, 100], coordinate: [0, 0] } as never);
    return told;
  });
  // Two listeners move from the first map to the second, with none left in between, and then both
  // layers hear the one click.
  expect(told).toEqual([[2, 0], [0, 0], [0, 2], 'alone', 'member']);
});

test('a member of a plot symbol stands for the whole', async ({ page }) => {
  const counts = await page.evaluate(() => {
    const { Attribute, Element, PlotElement } = orvo.sfs;
    const plot = new PlotElement({ id: 'p', kind: 'march' });
    for (const id of ['a', 'b']) {
      plot.add(new Element({ id, geometry: new orvo.geom.Point() }));
    }
    // The second attribute points by dic to the entry with code 7; it and the third refer to the
    // first by name.
    for (const attribute of [
      { name: 'men', type: 'int32', value: 12, ref: '' },
      { name: 'strength', value: 7, dic: '7', ref: 'men' },
      { name: 'cars', type: 'double', ref: 'men' },
    ]) {
      plot.attributeSet.add(new Attribute(attribute));
    }
    plot.reset();
    const layer = new orvo.lys.CanvasLayer();
    map.addLayer(layer);
    layer.add(plot);
    // An element without geometry isn't kept: the count below is 1, for the plot symbol alone.
    layer.add(new Element());
    const features = () => layer.source.getFeatures().length;
    const [, b] = plot.elements;
    // The entry's code is the number 7 and the attribute's dic the text '7', yet they match. Code
    // 8 belongs to no attribute and is left out.
    const known = {
      dics: [{ code: 7, alias: 'strength' }, { code: 7 }, { code: 8 }],
      PlotType: [{ type: 'moves', dic: ['march'] }],
      dic: ['march'],
    };
    const lists = [
      layer.getAttributeList(known).map(({ alias }) => alias),
      layer.getPlotTypeList(known).map(({ type }) => type),
      layer.getPlotTypeDic(known).map(({ attributeSet }) => attributeSet.getItem(0)?.name),
    ];
    const [kind] = layer.getPlotTypeDic(known);
    // The attribute men is ticked before the sums are made; its value, 12, is what both tables
    // tell.
    Object.assign(kind!.attributeSet.getItem(0)!, { checkbox: '1' });
    const sums = [
      layer.attributeStatics({ code: 7, items: [{ alias: 'men', code: 7 }] }, 1 + 2),
      layer.typeStatics(known, [kind!], known.PlotType[0]!, 2),
    ].map(table => table!.rows.map(row => ('values' in row ? row.values : row.cells[0]!.value)));
    // Asked for its member b, the layer answers with the index of the whole symbol, 0.
    const before = [layer.getCount(), layer.findIndex(b!), features()];
    layer.showElement(b!, false);
    const hidden = features();
    // Hiding b took one of three features away; removing b takes the whole symbol, and nothing is
    // left.
    layer.remove(b!);
    return {
      lists,
      sums,
      counts: [...before, hidden, layer.getCount(), features()],
    };
  });
  expect(counts).toEqual({
    lists: [['strength'], ['moves'], ['men']],
    sums: [[['men', 12, 1]], [12]],
    counts: [1, 0, 3, 2, 0, 0],
  });
});

test('geometries and features get handles of their own', async ({ page }) => {
  await page.evaluate(() => {
    const layer = new orvo.lys.VectorLayer({ symbol: new orvo.sfs.SimpleLineSymbol() });
    map.addLayer(layer);
    const line = new orvo.geom.Polyline();
    const path = new orvo.geom.Path();
    // The points have no y and lie at 0, so the line runs from pixel 40,100 to 160,100.
    for (const x of [-60, 60]) path.addPoint(new orvo.geom.Point({ x }));
    line.addGeometry(path);
    layer.add(line);
    const handles = new orvo.carto.HighlightGeometry({ source: layer.source });
    // A handle belongs to the layer's feature, so the geometry is first looked up there.
    handles.highlight(layer.lookup(line)!);
    Object.assign(globalThis, { layer, line, handles });
  });
  // The outer places lie 3 pixels below the line's ends and meet the handles; the middle one, 6
  // pixels below the line, shows that there is none between them.
  await expectColors(page, { '42 103': blue, '158 103': blue, '100 106': white });
  // Hitting a handle gives the very point of the line, not a copy, so the comparison is made in
  // the page.
  const found = 'layer.hitTest(42, 103)?.geometry === line.getPoint(0)';
  expect(await page.evaluate(found)).toBe(true);
  await page.evaluate('handles.unHighlight(layer.lookup(line))');
  await expectColors(page, { '42 103': white, '158 103': white });
});
