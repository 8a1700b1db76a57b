/*
 * Sends fields, features, sets and models through JSON and back, one table row per case. Each row
 * pairs an object with the member names expected in its text, in order. The fixtures are built
 * once and shared by the rows, so a case that changed one would disturb those after it.
 */
import { expect, test } from 'vitest';
import orvo from '..';

const { Point } = orvo.geom;
const {
  ElementProperty,
  Entity,
  EntityDef,
  ESAnalyzer,
  ESField,
  Feature,
  FeatureSet,
  Field,
  Fields,
  GeometryProperty,
  GFeature,
  GFeatureCollection,
  Model,
  PrimitiveProperty,
  Value,
} = orvo.sfs;

const fields = new Fields();
fields.add(new Field({ name: 'ID', dataType: 0 }));
fields.add(new Field({ name: 'shape', dataType: 104 }));
fields.add(new Field({ name: 'model', dataType: 310 }));

const geometry = new Point({ x: 1, y: 2, spatialReference: 4326 });
/**
 * One holder for each of the three fields, matched by position; each still holds null.
 */
const values = [new Value(), new Value(), new Value()];
const entity = new GFeature({ fields });
entity.setGeometry(geometry);
const set = new FeatureSet(fields);
set.add(new Feature({ values, fields, geometry, objectId: 7 }));

const flags = 'pk editable isShape nullable';

test.each([
  [new Field(), '$type oidType'],
  [new Field({ name: 'a' }), `$type oidType name ${flags}`],
  [new ESField({ analyzers: [new ESAnalyzer({ index: 1 })] }), `$type oidType ${flags} analyzers`],
  [new GeometryProperty({ geometry }), 'changed $type geometry'],
  [new PrimitiveProperty({ value: 1 }), 'changed value $type'],
  [new ElementProperty({ element: null }), 'changed $type element'],
  [new Entity(), '$type state'],
  [entity, '$type state fields properties'],
  [new GFeatureCollection({ fields, entities: [entity] }), '$type fields entities'],
  [new EntityDef({ fields, name: 'doors' }), '$type state fields name id'],
  [new Feature(fields), '$type state fields values'],
  [set.getFeature(0)!, '$type state fields properties values geometry objectId'],
  [new Feature({ values, geometry, objectId: 7 }), '$type state values geometry objectId'],
  [set, '$type features fields'],
  [new Model(fields), '$type fields values'],
  [new Model({ values, fields, position: geometry }), '$type values fields position'],
])('case %#: members travel in their order and come back as they were', (sent, members) => {
  const text = JSON.stringify(sent);
  // Parsing keeps the order of such string keys, so this compares order as well as presence.
  expect(Object.keys(JSON.parse(text))).toEqual(members.split(' '));
  const received = new orvo.core.Deserializer().createJsInstance(text);
  // `toEqual` overlooks classes, key order and undefined members; the next two checks catch a
  // wrong class and a changed text.
  expect(received).toEqual(sent);
  expect(received).toBeInstanceOf(sent.constructor);
  expect(JSON.stringify(received)).toBe(text);
});
