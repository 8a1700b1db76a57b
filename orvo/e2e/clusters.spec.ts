/*
 * Checks a layer that joins elements lying close together into one cluster disc. Before each test
 * three red devices are put at -70, 40 and 60, so at one unit per pixel the last two stand at page
 * 140 and 160 and share a cluster around 150, while the first stays alone at 30. The page globals
 * carry the layer and the device maker from one evaluate call to the next. Pixel checks come
 * between steps also because they wait for the drawing that later hits depend on.
 */
import type { Element } from '../elements/element';
import { expect, expectColors, openMap, test } from './sdk';

declare global {
  var clusters: InstanceType<typeof orvo.lys.ClusterLayer>;
  /** Makes a red disc 20 pixels wide on the horizontal axis of the map. */
  var device: (x: number) => Element;
}

const [red, green, blue, white] = ['#ff0000', '#00ff00', '#0000ff', '#ffffff'];

test.beforeEach(async ({ page }) => {
  await openMap(page);
  await page.evaluate(() => {
    const { Color, Element, SimpleMarkerSymbol } = orvo.sfs;
    const fillColor = Color.fromHex('#f00');
    const symbol = new SimpleMarkerSymbol({ size: 10, fillColor, borderColor: fillColor });
    // The id is the place as text, so the tests can name elements as '-70', '40' and '60'.
    globalThis.device = x =>
      new Element({ id: String(x), geometry: new orvo.geom.Point({ x }), symbol });
    globalThis.clusters = new orvo.lys.ClusterLayer({ fillStrokeColor: [0, 0, 255, 1] });
    map.addLayer(clusters);
    clusters.addElements([-70, 40, 60].map(device));
  });
});

/** The ring of a disc of 8 pixels in the middle between two devices. */
const together = { '150 88': blue, '138 100': blue, '30 100': red };

test('elements close together are drawn as one, until one comes near', async ({ page }) => {
  await expectColors(page, { ...together, '166 100': white });
  const answers = await page.evaluate(() => {
    // The place 150,92 is almost 13 pixels from either device's centre and their radius is 10, so
    // both ids can only come from the cluster.
    const list = clusters.hitTestList(150, 92);
    const ids = list.graphiclist.map(({ element }) => (element as Element).id);
    const alone = clusters.hitTest(30, 100)!.element as Element;
    return [...ids, alone.id, clusters.getCount()];
  });
  expect(answers).toEqual(['40', '60', '-70', 3]);
  // The cluster itself is no answer, but it scatters.
  expect(await page.evaluate(() => clusters.hitTest(150, 92))).toBeNull();
  await expectColors(page, { '140 100': red, '160 100': red, '150 88': white });
  // Nothing lies at 100,20, and a hit test that misses is what joins the scattered elements again.
  await page.evaluate(() => clusters.hitTest(100, 20));
  await expectColors(page, together);
  // At 0.45 units per pixel the two devices are about 44 pixels apart, too far to be joined. The
  // one at 40 moves to 100 + 40 / 0.45, about 189.
  await page.evaluate(() => map.setResolution(0.45));
  await expectColors(page, { '189 100': red, '150 100': white });
});

test('the look of clusters', async ({ page }) => {
  await page.evaluate(() => clusters.setLayerStyle(undefined, '#00ff00', '#00ff00', 12));
  await expectColors(page, { '150 88': green, '30 100': red });
  await page.evaluate(() => {
    const { Color, SimpleMarkerSymbol } = orvo.sfs;
    const told: unknown[] = [];
    // The function gets the usual radius, the number of elements in this cluster, the highest
    // number in a cluster, and the elements themselves: 8, 2, 2 and a list of two here.
    clusters.setStyleFunc((radius, count, most, elements) => {
      told.push([radius, count, most, elements.length]);
      const fillColor = Color.fromHex('#00f');
      // A marker's size works as its radius, as size 10 makes a disc 20 wide. So 16 reaches past
      // the pixel at 150,88, which is 12 from the centre.
      return new SimpleMarkerSymbol({ size: 2 * radius, fillColor, borderColor: fillColor });
    });
    // The layer is told to draw again, so that the new function is called.
    clusters.getLayer()!.changed();
    Object.assign(globalThis, { told });
  });
  await expectColors(page, { '150 100': blue, '150 88': blue, '30 100': red });
  expect(await page.evaluate('told[0]')).toEqual([8, 2, 2, 2]);
  // With 10 as the first argument the devices, 20 pixels apart, are no longer joined.
  await page.evaluate(() => clusters.setLayerStyle(10));
  await expectColors(page, { '140 100': red, '160 100': red });
});

test('from a level on, each element is drawn alone', async ({ page }) => {
  // The limit lies slightly above the present level. Resolution 0.9 is about 0.15 levels further
  // in, which passes 0.1, while resolution 1 stays below it.
  await page.evaluate(() => clusters.setClusterLevel(map.getZoomLevel()! + 0.1));
  await expectColors(page, together);
  await page.evaluate(() => map.setResolution(0.9));
  await expectColors(page, { '144 100': red, '167 100': red });
  await page.evaluate(() => map.setResolution(1));
  await expectColors(page, together);
  await page.evaluate(() => map.setResolution(0.9));
  // Without a limit the same resolution gives a cluster again, around 100 + 50 / 0.9, about 155.
  // So it was the level, not the distance of 22 pixels, that kept the elements apart.
  await page.evaluate(() => clusters.setClusterLevel());
  await expectColors(page, { '155 88': blue });
});

test('listeners get all elements of a cluster', async ({ page }) => {
  await page.evaluate(() => {
    const told: unknown[] = [];
    const tell =
      (name: string) =>
      (...[, , , , elements]: [number, number, number, number, Element[]]) =>
        told.push([name, ...elements.map(({ id }) => id)]);
    for (const name of ['click', 'mouseout', 'mouseover']) clusters.on(name, tell(name));
    Object.assign(globalThis, { told });
  });
  await expectColors(page, together);
  // Moving from 148 to 152 stays within one cluster and tells nothing new. The click below moves
  // the pointer back from 30 first, which adds a mouseout and a mouseover before the click.
  for (const x of [100, 148, 152, 30]) await page.mouse.move(x, 92);
  await page.mouse.click(150, 92);
  await expect
    .poll(() => page.evaluate('told'))
    .toEqual([
      ['mouseover', '40', '60'],
      ['mouseout', '40', '60'],
      ['mouseover', '-70'],
      ['mouseout', '-70'],
      ['mouseover', '40', '60'],
      ['click', '40', '60'],
    ]);
});

test('lines and groups belong to clusters, and many elements go at once', async ({ page }) => {
  const counts = await page.evaluate(() => {
    const { Color, CompositeElement, Element, SimpleLineSymbol } = orvo.sfs;
    const symbol = new SimpleLineSymbol({ width: 6, color: Color.fromHex('#0f0') });
    const geometry = orvo.sfs.GeometryFormatter.fromWKT('LINESTRING(-20 60,20 60)');
    const group = new CompositeElement();
    group.add(device(-60));
    clusters.add(new Element({ geometry, symbol }));
    clusters.add(group);
    // Both elements are looked up before the call, so the indexes 1 and 2 still mean the devices
    // at 40 and 60. What stays is the device at -70, the line and the group, which counts as one.
    clusters.removeElements([clusters.get(1), clusters.get(2)] as Element[]);
    return [clusters.getCount(), clusters.contains('-70'), clusters.contains('40')];
  });
  expect(counts).toEqual([3, true, false]);
  await expectColors(page, { '85 40': green, '115 40': green, '35 88': blue, '150 88': white });
});

test('clusters are looked for when they are drawn or asked for, not at each change', async ({
  page,
}) => {
  await expectColors(page, together);
  const found = await page.evaluate(() => {
    const { source } = clusters;
    let searches = 0;
    const search = source.getFeaturesInExtent;
    // The search is wrapped on this one source to count its calls. apply keeps the source as
    // `this`, which the original method needs.
    source.getFeaturesInExtent = (...args) => {
      searches++;
      return search.apply(source, args);
    };
    const [, left, right] = clusters.elements as Element[];
    clusters.showElement(left!, false);
    Object.assign(right!.geometry!, { x: 0 });
    clusters.update(right!);
    // No new clusters have been looked for yet, so the old one still answers at 150,92, but
    // without the hidden element: one instead of two.
    const showing = clusters.hitTestList(150, 92).getCount();
    const early = searches;
    // Asking the cluster source brings the search about, so `early` has to be read before this
    // line. The two clusters are the devices at -70 and at 0.
    const asked = clusters.clusterSource.getFeatures().length;
    // Hit tests go by what was last drawn, so the moved device is found at its new place only
    // after this.
    map.getMapControl().renderSync();
    const moved = clusters.hitTestList(100, 100).getCount();
    clusters.showElement(right!, false);
    const gone = clusters.hitTestList(100, 100).getCount();
    clusters.showElement(right!, true);
    return [early, showing, asked, moved, gone];
  });
  expect(found).toEqual([0, 1, 2, 1, 0]);
  await expectColors(page, { '30 100': red, '100 100': red, '150 88': white });
});
