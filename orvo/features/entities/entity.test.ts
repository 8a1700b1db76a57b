/*
 * Checks entities, their kinds and the collections that carry them, through the public `orvo`
 * entry. `fieldsOf` names each field after its data type, so a name such as 'T104' tells both the
 * type and, by its place in the call, the slot. The tests go from single values, through identity
 * and copying, to a collection's way through JSON and back.
 */
import { expect, test, vi } from 'vitest';
import orvo from '../..';

const { Point } = orvo.geom;
const { Deserializer } = orvo.core;
const {
  Field,
  Fields,
  Entity,
  EntityDef,
  EntitySet,
  GElement,
  GFeature,
  GModel,
  Model,
  PrimitiveProperty,
  GEntityCollection,
  GElementCollection,
  GFeatureCollection,
  GModelCollection,
  DistanceDisplayCondition,
} = orvo.sfs;

/** A field list with a field for each data type, named after it. */
function fieldsOf(...types: number[]) {
  const fields = new Fields();
  for (const dataType of types) fields.add(new Field({ name: `T${dataType}`, dataType }));
  return fields;
}

test('an entity reads and writes its values by field name', () => {
  // Types 12 and 0 get plain slots and 104 a geometry slot. The model type 310 gets an empty one,
  // so a value set there is dropped. The field of type 0 serves as the object id.
  const entity = new Entity({ fields: fieldsOf(12, 104, 310, 0) });
  const point = new Point({ x: 1 });
  // The lower-case name must find the field 'T12'.
  entity.setValue('t12', 'door');
  entity.setValue('T104', point);
  entity.setValue('T310', 'a model has no slot');
  entity.setValue('T0', 7);
  entity.setValue('nobody', 1);
  expect(['T12', 'T104', 'T310', 'nobody'].map(name => entity.getValue(name))).toEqual([
    'door',
    point,
    null,
    null,
  ]);
  expect(entity.getObjectId()).toBe(7);
  expect([entity.getPropertyByIndex(2), entity.getPropertyByIndex(9)]).toEqual([null, null]);

  const other = new PrimitiveProperty({ value: 'gate' });
  // Only slot 0 takes the property: slot 2 is empty and 9 is past the end. `setProperty`, further
  // down, does fill the empty slot.
  for (const index of [0, 2, 9]) entity.setPropertyByIndex(index, other);
  expect(entity.properties).toHaveLength(4);
  expect(entity.properties![2]).toBeNull();
  expect(entity.getProperty('T12')).toBe(other);
  entity.setProperty('T310', other);
  expect(entity.getValue('T310')).toBe('gate');
});

test('nothing fails on an entity without fields', () => {
  // Without fields the constructor returns before it takes the properties, so the given one is
  // lost and the copy equals a bare feature.
  const entity = new GFeature({ properties: [new PrimitiveProperty()] });
  entity.setValue('a', 1);
  entity.setGeometry(new Point());
  expect([entity.getValue('a'), entity.getGeometry(), entity.getObjectId()]).toEqual([
    null,
    null,
    undefined,
  ]);
  expect([entity.getIdentityIndex(), entity.copy()]).toEqual([-1, new GFeature()]);
});

// The bounds of a range do not match: 400 is passed over for 401, and 300 leaves a model without
// identity. The general collection skips the plain 12 and the raster 201, then takes 310 at index
// 2, since it comes before 104.
test.each([
  { Kind: GFeature, Collection: GFeatureCollection, types: [12, 101, 104], index: 1 },
  { Kind: GElement, Collection: GElementCollection, types: [12, 400, 401], index: 2 },
  { Kind: GModel, Collection: GModelCollection, types: [104, 310], index: 1 },
  { Kind: GModel, Collection: GModelCollection, types: [104, 300], index: -1 },
  { Kind: Entity, Collection: GEntityCollection, types: [12, 201, 310, 104], index: 2 },
])('$Collection.name finds its identity among $types', ({ Kind, Collection, types, index }) => {
  const fields = fieldsOf(...types);
  expect(new Collection({ fields }).getIdentityIndex()).toBe(index);
  expect(new Collection().getIdentityIndex()).toBe(-1);
  const entity = new Kind({ fields });
  // A plain `Entity` has no identity, so in its row only the collection is asked.
  if (entity instanceof orvo.sfs.GEntity) expect(entity.getIdentityIndex()).toBe(index);
});

test('features copy their properties, models share them', () => {
  const fields = fieldsOf(12, 310, 102);
  const feature = new GFeature({ fields });
  feature.setGeometry(new Point({ x: 1 }));
  const copy = feature.copy();
  expect(copy).toEqual(feature);
  // The copy has a property of its own, so emptying it must not reach the feature.
  copy.setGeometry(null);
  expect(feature.getGeometry()).toEqual(new Point({ x: 1 }));
  expect(copy.copy().getGeometry()).toBeNull();

  const model = new GModel({ fields });
  model.setValue('T102', new Point({ x: 2 }));
  expect(model.getPosition()).toEqual(new Point({ x: 2 }));
  // A model's copy is a plain entity with the very same slot array, so a value set through one
  // shows in the other.
  expect(model.copy()).toEqual(new Entity({ fields, properties: model.properties }));
  expect(model.copy().properties).toBe(model.properties);
});

test.each([GEntityCollection, EntitySet])('%o travels with one field list', Collection => {
  const fields = fieldsOf(12);
  const collection = new Collection({ fields });
  collection.addAll([new Entity({ fields }), new Entity({ fields })]);
  collection.addAll('no list' as never);
  // This entity was never added, and removing it must leave both others in place, though they have
  // the same fields.
  collection.remove(new Entity({ fields }));
  expect(collection.size()).toBe(2);
  collection.get(1)!.setValue('T12', 'door');

  // With their fields set to null, the entities write 'T12' just once, in the collection, but
  // cannot find a value by name until `reset`.
  collection.unReset();
  const text = JSON.stringify(collection);
  expect(text.match(/"T12"/g)).toHaveLength(1);
  expect(text.match(/"fields":null/g)).toHaveLength(2);
  expect(collection.get(1)!.getValue('T12')).toBeNull();

  vi.spyOn(console, 'log').mockReturnValueOnce();
  // A row of an unknown type is put first. It must be gone after `reset`, which drops gaps before
  // it hands out the fields, so index 1 is again the entity with 'door'.
  const withOddRow = text.replace('"entities":[', '"entities":[{"$type":"Nobody"},');
  const received = new Deserializer().create(withOddRow) as typeof collection;
  received.reset();
  expect(received.size()).toBe(2);
  expect(received.get(1)!.getFields()).toBe(received.fields);
  expect(received.get(1)!.getValue('T12')).toBe('door');
  received.clear();
  expect(received.get(0)).toBeUndefined();
});

test('a definition makes entities and has an id of its own', () => {
  const options = { name: 'doors', fields: fieldsOf(12, 104), id: 'mine' };
  const [first, second] = [new EntityDef(options), new EntityDef(options)];
  expect(first.createEntity().properties).toHaveLength(2);
  // The given 'mine' is passed over, as each definition draws a new Guid.
  expect(new Set([first.id, second.id, 'mine']).size).toBe(3);
});

test('a model hands out the holders of its values', () => {
  const model = new Model(fieldsOf(12));
  model.position = new Point({ x: 1 });
  model.setValue('t12', 'door');
  const copy = model.copy();
  expect(copy).toEqual(model);
  copy.setValue('T12', 'gate');
  // `getValue` of a model returns the property, hence the second `getValue` on it. 'gate' was set
  // on the copy alone.
  expect([model.getValue('T12')?.getValue(), model.getValue('nobody')]).toEqual(['door', null]);
});

test('a distance of 0 is no upper bound', () => {
  const condition = new DistanceDisplayCondition({ near: 5, far: 0 });
  expect(condition.clone()).toMatchObject({ near: 5, far: Number.MAX_VALUE });
});
