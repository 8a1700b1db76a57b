/*
 * Checks the lookups of a field list and the ranges of data-type codes. The two range tables
 * differ on purpose at their ends: creating a property includes the bounds, the type tests leave
 * them out.
 */
import { expect, test } from 'vitest';
import orvo from '..';

const { Entity, Field, Fields, PropertyCreator, GEntityPropertyTypes: Types } = orvo.sfs;

test('a field list finds its fields by name, id and key', () => {
  const fields = new Fields();
  const [unnamed, id, name] = [
    new Field(),
    new Field({ name: 'ID', dataType: 0 }),
    new Field({ name: 'Name', dataType: 12 }),
  ];
  for (const field of [unnamed, id, name]) fields.add(field);
  // An undefined name gives -1 although a field without a name stands at index 0.
  expect(['name', 'NAME', 'id', 'other', undefined].map(name => fields.findIndex(name!))).toEqual([
    2, 2, 1, -1, -1,
  ]);
  expect([fields.findOIDIndex(), fields.findOID(), fields.findPK()]).toEqual([1, id, null]);
  // The key is looked up at each call, so marking a field after it was added is enough.
  name.pk = true;
  expect(fields.findPK()).toBe(name);

  const upper = new Field({ name: 'NAME' });
  fields.add(upper);
  // An exact match wins, so 'NAME' finds index 3; 'name' matches neither exactly and falls back to
  // the first that differs only in case.
  expect(['name', 'Name', 'NAME'].map(name => fields.findIndex(name))).toEqual([2, 2, 3]);
  fields.remove(upper);

  fields.remove(new Field());
  expect(fields.getCount()).toBe(3);
  fields.remove(unnamed);
  expect(fields.getNames()).toBe('ID,Name');
  expect([fields.getField(0), fields.getField(2)]).toEqual([id, undefined]);
  expect(new Fields().getNames()).toBe('');
  expect([fields.findOID()?.isOID(), name.isOID()]).toEqual([true, false]);
});

test('a field of a kind that nobody knows hides no other', () => {
  const fields = new Fields();
  fields.fields.push(undefined as never, new Field({ name: 'Name', dataType: 1 }));
  expect([fields.findIndex('name'), fields.findOIDIndex(), fields.findPK()]).toEqual([1, -1, null]);
  // The gap joins as an empty text, which leaves the leading comma.
  expect(fields.getNames()).toBe(',Name');
  expect(new Entity({ fields }).getProperty('name')).not.toBeNull();
});

test.each([
  ['GeometryProperty', [100, 150, 200]],
  ['PrimitiveProperty', [-1, 0, 41]],
  ['ElementProperty', [400, 500]],
  [undefined, [201, 300, 330, 42, 99, 600, -2, undefined]],
])('a field of type %s makes the codes %j', (name, codes) => {
  for (const code of codes) {
    // Where no property is made, the optional chaining gives undefined, which is the expected name
    // in the last row.
    expect(PropertyCreator.createProperty(code)?.constructor.name, `${code}`).toBe(name);
  }
});

// Each row holds the outermost codes that still count, then the bounds that do not. So 99 passes
// as primitive here, although createProperty makes nothing of it.
test.each([
  ['isPrimitiveType', [0, 99], [-1, 100]],
  ['isGeometryType', [101, 199], [100, 200]],
  ['isModelType', [301, 399], [300, 400]],
  ['isElementType', [401, 499], [400, 500, undefined]],
] as const)('%s leaves its bounds out', (test, inside, outside) => {
  expect(inside.map(Types[test])).toEqual([true, true]);
  expect(outside.some(Types[test])).toBe(false);
});
