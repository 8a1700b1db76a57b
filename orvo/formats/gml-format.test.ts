// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import orvo from '..';

const { GmlFormat } = orvo.format;
const { Feature, FeatureSet, Field, Fields } = orvo.fea;
const { Circle, GeometryFactory, Point, Polygon } = orvo.geom;

/**
 * The fixture for the first and last tests: a set with one door whose values are a text and a
 * date.
 */
const fields = new Fields();
for (const name of ['name', 'built']) fields.add(new Field({ name }));
const door = new Feature(fields);
door.setValue('name', 'main door');
door.setValue('built', new Date('1955-01-02T00:00Z'));
door.geometry = new Point({ x: 1, y: 2 });
door.objectId = 'd1';
const doors = new FeatureSet(fields);
doors.add(door);

test('features survive the way through a file, and so do later changes', () => {
  const format = new GmlFormat({
    srsName: 'EPSG:3857',
    featureNS: 'urn:site',
    featureType: 'door',
  });
  const text = format.toGML(doors);
  expect(text).toContain('srsName="EPSG:3857"');

  const read = format.fromGML(text);
  const [feature] = read.getFeatures();
  expect([feature.objectId, feature.getValue('name')]).toEqual(['d1', 'main door']);
  // The date is written by `toJSON`, which adds seconds and milliseconds, and it comes back as
  // text, not as a `Date`.
  expect(feature.getValue('built')).toBe('1955-01-02T00:00:00.000Z');
  expect(feature.geometry).toEqual(door.geometry);
  // The set and its feature must share one `Fields` object, hence identity instead of equality.
  expect(read.fields).toBe(feature.fields);

  // A geometry replaced after reading must reach the next file, not the one first read. Parsing
  // the text beforehand also covers documents as input.
  feature.geometry = new Point({ x: 8, y: 9 });
  const again = format.fromGML(new DOMParser().parseFromString(format.toGML(read), 'text/xml'));
  expect(again.getFeature(0)!.geometry).toEqual(feature.geometry);
  // XML without features gives an empty set instead of an error.
  expect(format.fromGML('<nothing/>')).toEqual(new FeatureSet());
});

test('collections, circles and empty shapes are written for all to read', () => {
  // The nested collection makes both writing and reading recurse; the polygon's second ring is
  // empty and must vanish.
  const geometries = [
    'geometrycollection(linestring(0 0,1 1),geometrycollection(point(1 2)))',
    'polygon((0 0,9 0,9 9,0 0),())',
  ].map(text => GeometryFactory.createGeometryFromWkt(text)!);
  geometries.push(new Polygon(), new Circle({ center: new Point({ x: 5 }), radius: 2 }));
  const set = new FeatureSet(fields);
  for (const geometry of geometries) set.add(new Feature({ fields, values: [], geometry }));

  const format = new GmlFormat({
    srsName: 'EPSG:4326',
    featureNS: 'urn:site',
    featureType: 'door',
  });
  const read = format.fromGML(format.toGML(set)).getFeatures();
  // A polygon without rings stays a polygon instead of losing its geometry. The circle returns as
  // its outline, which has the same text as the circle's own `asWkt`.
  expect(read.map(({ geometry }) => geometry?.asWkt())).toEqual([
    'geometrycollection(linestring(0 0,1 1),geometrycollection(point(1 2)))',
    'polygon((0 0,9 0,9 9,0 0))',
    'polygon()',
    geometries[3]!.asWkt(),
  ]);
});

test('each format writes its own elements', () => {
  // Both formats exist before either writes, and the later one writes first, so a feature type
  // shared between them would show in the last check.
  const [first, second] = ['door', 'gate'].map(
    featureType => new GmlFormat({ featureNS: 'urn:site', featureType }),
  );
  expect(second.toGML(doors)).toContain('<gate ');
  expect(first.toGML(doors)).toContain('<door ');
});
