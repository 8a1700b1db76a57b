/*
 * Checks two things across kinds of layers: that operations given nothing neither throw nor leave
 * an entry behind, and that a geometry is found alike whether a `Feature` or a `GFeature` carries
 * it. Each test makes its own layers and none of them gets a map.
 */
import { expect, test } from 'vitest';
import type { Class } from '../core/sdk-object';
import { Feature, Field, Fields, GFeature } from '../features';
import { Point } from '../geometry/point';
import { CanvasLayer } from './canvas-layer';
import { ElementLayer } from './element-layer';
import { FeatureLayer } from './feature-layer';
import { Graphic } from './graphic';
import { GroupLayer } from './group-layer';
import type { ILayer } from './layer';
import { PatternLayer } from './pattern-layer';
import { VectorLayer } from './vector-layer';

const common = ['add', 'remove', 'update'];
const selection = ['select', 'unSelect', 'selectEdit', 'unSelectEdit'];
const sets = ['addFeatures', 'addFeatureCollection', 'addFeature', 'updateEntity'];

test.each<[Class<ILayer>, string[]]>([
  [ElementLayer, [...common, ...selection, 'addElements', 'addGElement', 'bringTop']],
  [CanvasLayer, [...common, ...selection, 'isExist', 'bringTop', 'sendBottom']],
  [FeatureLayer, [...common, ...selection, ...sets]],
  [VectorLayer, [...common, ...selection]],
  [PatternLayer, common],
  [GroupLayer, ['addLayer', 'removeLayer']],
])('%o passes over what a host has looked up in vain', (Kind, operations) => {
  const layer = new Kind() as ILayer & { getCount(): number };
  for (const name of operations) {
    // A name that the layer lacks fails here too, since `undefined` has no `call`; so the lists
    // above also fix which operations each kind must offer.
    for (const nothing of [undefined, null]) Reflect.get(layer, name).call(layer, nothing);
  }
  expect(layer.getCount()).toBe(0);
});

test('features have their shape, wherever they come from', () => {
  const geometry = new Point();
  const fields = new Fields();
  fields.add(new Field({ dataType: 101 }));
  const ofService = new GFeature({ fields });
  ofService.setGeometry(geometry);
  const layer = new FeatureLayer();
  // Both share one `Point`, so that `toBe` proves the graphic hands on the very geometry and no
  // copy. The second is added while the layer still holds the first.
  for (const feature of [new Feature({ geometry }), ofService] as object[]) {
    expect(new Graphic({ feature }).getGeometry()).toBe(geometry);
    layer.add(feature as Feature);
    layer.update(feature as Feature);
    expect(layer.lookup(feature)!.getGeometry()!.getType()).toBe('Point');
  }
});
