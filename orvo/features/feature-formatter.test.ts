/*
 * Checks how GeoJSON records are read: which names of a reference system are known, how properties
 * turn into columns, and what comes back for sparse or unsuitable records.
 */
import { expect, test } from 'vitest';
import orvo from '..';

const { FeatureFormatter } = orvo.sfs;
const { Point } = orvo.geom;

const feature = { type: 'Feature', geometry: { type: 'Point', coordinates: [1, 2] } };

// Names are matched letter for letter, so the lower-case 'epsg:4326' is as unknown as a code that
// is not listed. Neither stops the feature from being read.
test.each([
  ['EPSG:900913', 3857],
  ['http://www.opengis.net/gml/srs/epsg.xml#3857', 3857],
  ['urn:ogc:def:crs:OGC:1.3:CRS84', 4326],
  ['EPSG:4490', undefined],
  ['epsg:4326', undefined],
])('the name %s stands for %s', (name, spatialReference) => {
  const crs = { type: 'name', properties: { name } };
  const [read] = FeatureFormatter.fromJson({
    type: 'FeatureCollection',
    crs,
    features: [feature],
  })!;
  expect(read.geometry).toEqual(new Point({ x: 1, y: 2, spatialReference }));
});

test('properties become fields and values, whole numbers first', () => {
  // JavaScript lists whole-number keys first in rising order, whatever order they were written in,
  // hence 1, 2, name.
  const properties = { 2: 'two', name: 'door', 1: null };
  const [read] = FeatureFormatter.fromJson({ ...feature, id: 'f1', properties })!;
  expect(read.fields!.getNames()).toBe('1,2,name');
  expect(['1', '2', 'name'].map(name => read.getValue(name))).toEqual([null, 'two', 'door']);
  expect(read.objectId).toBe('f1');
});

test('what is missing is no fault', () => {
  const bare = { type: 'Feature', geometry: null, properties: null };
  expect(FeatureFormatter.fromJson({ type: 'FeatureCollection', features: null })).toEqual([]);
  expect(FeatureFormatter.fromJson({ ...bare, crs: {} })![0].fields!.getCount()).toBe(0);
  // A bare geometry is no feature, so it gives undefined, whereas a collection without features
  // gives an empty list.
  for (const record of [null, undefined, { type: 'Point' }]) {
    expect(FeatureFormatter.fromJson(record)).toBeUndefined();
  }
});
