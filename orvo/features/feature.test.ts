/*
 * Checks features and their sets: values found by name, what a copy shares, and how a set hands
 * out its fields.
 */
import { expect, test } from 'vitest';
import orvo from '..';

const { Point } = orvo.geom;
const { Feature, FeatureSet, Field, Fields } = orvo.fea;

/**
 * The tests share this list and compare against it by identity, so none of them may change it.
 */
const fields = new Fields();
for (const name of ['a', 'b']) fields.add(new Field({ name }));

test('a feature made from fields has an empty value for each', () => {
  const feature = new Feature(fields);
  // Setting an unknown name does nothing, and reading it gives null; 'B' reaches field b because
  // letter case is ignored.
  feature.setValue('nobody', 1);
  feature.setValue('B', 2);
  expect(['a', 'b', 'nobody'].map(name => feature.getValue(name))).toEqual([null, 2, null]);
  expect(feature.getFields()).toBe(fields);
  expect(new Feature().getValue('a')).toBeNull();
});

test('a copy shares the fields and nothing else', () => {
  const feature = new Feature(fields);
  feature.geometry = new Point({ x: 1 });
  feature.objectId = 'f1';
  const copy = feature.copy();
  copy.setValue('a', 1);
  // Moves the copy's point from 1 to 2; the original must still be at 1.
  copy.geometry!.offset({ x: 1 });
  expect(copy.fields).toBe(fields);
  expect([copy.objectId, feature.getValue('a')]).toEqual(['f1', null]);
  expect(feature.geometry).toEqual(new Point({ x: 1 }));
  expect(new Feature().copy()).toEqual(new Feature());
});

test('a set makes features and hands them its fields', () => {
  const set = new FeatureSet(fields);
  const [first, second] = [set.createFeature(), new Feature()];
  expect([first.values!.length, set.getCount()]).toEqual([2, 0]);
  set.add(first);
  set.add(second);
  // This feature is not in the set, so nothing is removed.
  set.remove(new Feature());
  // The list is now first, gap, second. The reset has to drop the gap before it assigns fields,
  // since assigning to undefined would throw.
  set.features.splice(1, 0, undefined as never); // Of a kind that nobody knows.
  set.reset();
  expect(second.fields).toBe(fields);
  set.remove(first);
  expect(set.getFeatures()).toEqual([second]);
  expect([set.getFeature(0), set.getFeature(1)]).toEqual([second, undefined]);
  expect(new FeatureSet().createFeature()).toEqual(new Feature());
});
