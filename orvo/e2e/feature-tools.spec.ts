/*
 * Drives the tools that draw and reshape features with presses and drags at pixels, and reads the
 * outcome as corners in map coordinates. A tool is given a change made by changeOf and passes an
 * edit to displayView, which keeps it in shown. From there answer calls one of its callbacks, as
 * the buttons of a view would, and heard records which of them reached the host. Drawing and
 * reshaping are tested once for each entry of hands.
 */
import type { Page } from '@playwright/test';
import type { FeatureEdit } from '../tools/features/feature-edit';
import { hands } from './hand';
import { expect, test } from './sdk';
import { openTools } from './tools';

type Feature = FeatureEdit['entity'];

declare global {
  var features: FeatureEdit['layer'];
  /** The view beside the map: what it shows, and whether it is hidden. */
  var shown: Partial<FeatureEdit> | false;
  var showView: { activeView(): void; displayView(next: typeof shown): void };
  /** Makes a feature whose area has these corners. */
  var areaOf: (...corners: [x: number, y: number][]) => Feature;
  /** What a tool is run with to draw or reshape a feature. */
  var changeOf: (entity: Feature) => FeatureEdit;
  /** What the host heard. */
  var heard: string[];
}

test.beforeEach(async ({ page }) => {
  await openTools(page);
  await page.evaluate(() => {
    const { Field, Fields, GEntityPropertyTypes, GFeature, SimpleFillSymbol } = orvo.sfs;
    const { Point, Polygon, Ring } = orvo.geom;
    globalThis.features = new orvo.lys.FeatureLayer({ symbol: new SimpleFillSymbol() });
    map.addLayer(features);
    globalThis.showView = {
      activeView() {},
      displayView(next) {
        globalThis.shown = next;
      },
    };
    const dataType = GEntityPropertyTypes.Polygon;
    const fields = new Fields();
    fields.add(new Field({ name: 'shape', dataType }));
    // Without corners the ring stays empty, which gives a feature that is yet to be drawn. With
    // corners, close repeats the first at the end, so three corners are read back as four points.
    globalThis.areaOf = (...corners) => {
      const ring = new Ring();
      ring.addPoint(corners.map(([x, y]) => new Point({ x, y })));
      ring.close();
      const area = new Polygon();
      area.addGeometry(ring);
      const feature = new GFeature({ fields });
      feature.setGeometry(area);
      return feature;
    };
    globalThis.heard = [];
    globalThis.changeOf = entity => ({
      ...{ layer: features, entity, dataType },
      sureCallback: () => heard.push('sure'),
      cancelCallback: () => heard.push('cancel'),
    });
  });
});

/** The features on the layer, by their corners. */
const corners = (page: Page) =>
  page.evaluate(() =>
    features.features.map(feature => {
      const { shell } = (feature as Feature).getGeometry() as InstanceType<
        typeof orvo.geom.Polygon
      >;
      return shell!.points.map(({ x, y }) => `${Math.round(x)} ${Math.round(y)}`).join();
    }),
  );

const answer = (page: Page, name: 'sureCallback' | 'cancelCallback') =>
  page.evaluate(name => (shown as FeatureEdit)[name]!(), name);

for (const [name, handOf] of Object.entries(hands)) {
  test(`a new feature is drawn with a ${name}`, async ({ page }) => {
    const hand = handOf(page);
    const add = () =>
      page.evaluate(() => {
        use(new orvo.basic.AddFeatureTool({ drawLayer, showView }), changeOf(areaOf()));
      });
    await add();
    // The press repeated at the same pixel ends the drawing and adds no corner. Pixel 150 90 is 50
    // 10 on the map: 150 - 100 and 100 - 90.
    await hand.press([50, 50], [150, 50], [150, 90], [150, 90]);
    const drawn = '-50 50,50 50,50 10,-50 50';
    await expect.poll(() => corners(page)).toEqual([drawn]);
    await answer(page, 'sureCallback');
    expect(await corners(page)).toEqual([drawn]);
    // Cancel takes the feature off again even after sure has kept it.
    await answer(page, 'cancelCallback');
    expect(await corners(page)).toEqual([]);

    await add();
    await hand.press([50, 50], [150, 50]);
    await answer(page, 'cancelCallback');
    // These presses would draw a whole area if the cancelled tool were still listening.
    await hand.press([50, 150], [150, 150], [150, 90], [150, 90]);
    expect(await corners(page)).toEqual([]);
    expect(await page.evaluate('[drawLayer.getCount(), ...heard]')).toEqual([
      ...[0, 'sure', 'cancel', 'cancel'],
    ]);
  });

  test(`a feature is reshaped with a ${name}`, async ({ page }) => {
    const hand = handOf(page);
    const edit = (place: number) =>
      page.evaluate(place => {
        host.commandNotify!.activeCommand('tool', changeOf(features.get(place) as Feature));
      }, place);
    await page.evaluate(() => {
      // They share a corner, which belongs to the one that is edited.
      features.addFeature(areaOf([-80, 80], [-20, 80], [20, -20]));
      features.addFeature(areaOf([20, -20], [80, -20], [80, -80]));
      use(new orvo.basic.EditFeatureTool({ drawLayer, showView }));
    });
    await edit(0);
    // Drags the shared corner from 20 -20 to -20 20. The other triangle must keep its own.
    await hand.drag([120, 120], [80, 80]);
    // The next feature ends the editing of the one before.
    await edit(0);
    // A feature is off the layer while it is edited. So the second edit(0) met the other triangle
    // at place 0, and for now only the moved one is listed.
    const [moved, other] = ['-80 80,-20 80,-20 20,-80 80', '20 -20,80 -20,80 -80,20 -20'];
    expect(await corners(page)).toEqual([moved]);
    // Moves 80 -20 to 80 -40, which cancel undoes. The same drag is kept further down, when sure
    // is answered.
    await hand.drag([180, 120], [180, 140]);
    await answer(page, 'cancelCallback');
    expect(await corners(page)).toEqual([moved, other]);

    await edit(1);
    await hand.drag([180, 120], [180, 140]);
    await answer(page, 'sureCallback');
    expect(await corners(page)).toEqual([moved, '20 -20,80 -40,80 -80,20 -20']);
    const isOnTop = await page.evaluate(() => {
      // The park lies wholly inside the moved triangle. Editing takes that triangle off and
      // NoopTool ends the editing, after which it must be back at its old place and not on top.
      // Pixel 70 35 is -30 65 on the map, within both areas.
      const park = areaOf([-40, 70], [-25, 70], [-25, 55]);
      features.addFeature(park);
      const { commandNotify } = host;
      commandNotify!.activeCommand('tool', changeOf(features.get(0) as Feature));
      commandNotify!.activeCommand('NoopTool');
      map.getMapControl().renderSync();
      return features.hitTest(70, 35)?.feature === park;
    });
    expect(isOnTop, 'what lies on a feature stays there').toBe(true);
    await page.evaluate(() => use(new orvo.cmds.NoopTool()));
    // Ending an edit by starting another or by leaving the tool calls neither callback, so only
    // the two answers are on record.
    expect(await page.evaluate('[shown, ...heard]')).toEqual([false, 'cancel', 'sure']);
  });
}

test('a feature of several parts is seen while it is reshaped', async ({ page }) => {
  const isSeen = await page.evaluate(() => {
    // One tool serves both kinds, so the second run also covers the change from one feature to the
    // next.
    const edit = new orvo.basic.EditFeatureTool({ drawLayer, showView });
    const parts = {
      MultiPolygon: new orvo.sfs.Polygon(),
      MultiLineString: new orvo.sfs.LineString(),
    };
    return Object.entries(parts).map(([kind, part]) => {
      const geometry = new orvo.sfs[kind as keyof typeof parts]();
      geometry.addGeometry(part as never);
      const feature = areaOf();
      feature.setGeometry(geometry);
      use(edit, changeOf(feature));
      return !!edit.currentElement!.symbol;
    });
  });
  expect(isSeen).toEqual([true, true]);
});
