/*
 * Checks the way from features to engine features and back, with real engine classes. The cases
 * centre on which property holds the geometry and whose geometry wins when both sides have one.
 */
import EngineFeature from 'ol/Feature';
import MultiPolygon from 'ol/geom/MultiPolygon';
import EnginePoint from 'ol/geom/Point';
import { expect, test } from 'vitest';
import orvo from '..';

const { FeatureConvertor, Feature, FeatureSet, Field, Fields, GFeature } = orvo.sfs;
const { Point } = orvo.geom;
const convertor = new FeatureConvertor();

test('a feature becomes one of the engine', () => {
  const fields = new Fields();
  for (const name of ['a', 'b']) fields.add(new Field({ name }));
  // The convertor has to skip this gap, as it has no name to read.
  fields.add(undefined as never); // Of a kind that nobody knows.
  const set = new FeatureSet(fields);
  const feature = set.createFeature();
  feature.setValue('a', 1);
  feature.objectId = 'f1';
  feature.geometry = new Point({ x: 1, y: 2 });
  set.add(feature);
  set.add(new Feature());

  const [made, empty] = convertor.toFeatures(set);
  // The engine lists the geometry among the properties, so it is split off before the plain values
  // are compared.
  const { geometry, ...properties } = made.getProperties();
  expect(properties).toEqual({ a: 1, b: null });
  expect([made.getId(), made.getGeometry()]).toEqual(['f1', geometry]);
  expect((geometry as EnginePoint).getCoordinates()).toEqual([1, 2]);
  expect(empty.getGeometry()).toBeUndefined();

  // Code 102 is a geometry type, so setGeometry stores the point under 'shape', and the engine's
  // geometry property takes that name instead of the default 'geometry'.
  fields.add(new Field({ name: 'shape', dataType: 102 }));
  const ofService = new GFeature({ fields });
  ofService.setGeometry(feature.geometry);
  const { shape, ...others } = convertor.toFeature(ofService).getProperties();
  expect([(shape as EnginePoint).getCoordinates(), others]).toEqual([[1, 2], { a: null, b: null }]);
});

test('a set of engine features has the fields of the last', () => {
  const first = new EngineFeature({ geometry: new EnginePoint([1, 2]), a: 1 });
  const last = new EngineFeature({ b: 'x' });
  last.setId(7);
  const set = convertor.fromFeatures([first, last]);
  // The geometry counts as a column because fromFeature builds the fields from all engine
  // properties.
  expect(set.getFeature(0)!.fields!.getNames()).toBe('geometry,a');
  expect(set.getFeature(0)!.geometry).toEqual(new Point({ x: 1, y: 2 }));
  expect(set.fields).toBe(set.getFeature(1)!.fields);
  expect([set.getFeature(1)!.objectId, set.getFeature(1)!.getValue('b')]).toEqual([7, 'x']);
  // With no features the loop never runs, so the set's fields stay undefined.
  expect(convertor.fromFeatures([])).toEqual(new FeatureSet());
});

test("an engine feature comes back with the engine's geometry until ours is changed", () => {
  const square = [
    [0, 0],
    [1, 0],
    [1, 1],
    [0, 0],
  ];
  const far = square.map(([x, y]) => [x + 5, y]);
  const shape = new MultiPolygon([[square], [far]]);
  // The label is a geometry too and comes first. Taking the first one found would be wrong;
  // comparing each with the feature's own geometry leads to 'shape'.
  const engineFeature = new EngineFeature({ label: new EnginePoint([0, 0]), shape });
  engineFeature.setGeometryName('shape');
  const feature = convertor.fromFeature(engineFeature);
  for (const same of [feature, feature.copy()]) {
    const copy = convertor.toFeature(same).getGeometry() as MultiPolygon;
    expect(copy.getCoordinates()).toEqual([[square], [far]]);
    // Shifts the result by 9. If toFeature handed out the held geometry itself, a feature sharing
    // it would fail in the next round.
    copy.translate(9, 9);
  }

  const moved = convertor.fromFeature(new EngineFeature({ shape: new EnginePoint([1, 2]) }));
  // The held point (1, 2) no longer matches (3, 4), so the new point is drawn and takes over the
  // name 'shape'; the old one must not turn up among the others.
  moved.geometry = new Point({ x: 3, y: 4 });
  const { shape: point, ...others } = convertor.toFeature(moved).getProperties();
  expect([(point as EnginePoint).getCoordinates(), others]).toEqual([[3, 4], {}]);
});
