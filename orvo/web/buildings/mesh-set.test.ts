/*
 * Checks that a MeshSet hands its fields to its meshes and reads their contents, and that a copied
 * Mesh can be changed without touching its source.
 */
import { expect, test } from 'vitest';
import { Field } from '../../features/field';
import { Fields } from '../../features/fields';
import { Point } from '../../geometry/point';
import { Mesh } from './mesh';
import { MeshSet } from './mesh-set';

const fields = new Fields();
fields.add(new Field({ name: 'Name' }));

const base64 = (text: string) => Buffer.from(text).toString('base64');

// Base64 of JSON gives a record, and other bytes give their buffer. Braces are not Base64 signs,
// so "{}" stays a text.
test.each([
  [base64('{"楼":1}'), { 楼: 1 }],
  [base64('glTF'), new TextEncoder().encode('glTF').buffer],
  ['{}', '{}'],
  [undefined, undefined],
])('content %o is read', (sent, content) => {
  const set = new MeshSet(fields);
  set.add(undefined as never); // Of a kind that nobody knows.
  set.add(new Mesh({ content: sent }));
  // Drops the undefined entry, so that the real mesh moves to index 0 and convert meets no gap.
  set.reset();
  set.convert();
  // A second run must change nothing.
  set.convert();
  expect(set.getMesh(0)).toMatchObject({ fields, content });
});

test('a copied mesh has values of its own', () => {
  const mesh = new MeshSet(fields).createMesh();
  mesh.position = new Point({ x: 1 });
  mesh.setValue('name', 'a');
  const copy = mesh.copy();
  copy.setValue('NAME', 'b');
  expect(copy).toBeInstanceOf(Mesh);
  expect([mesh.getValue('name')!.getValue(), copy.getValue('name')!.getValue()]).toEqual([
    'a',
    'b',
  ]);
  expect(copy.position).not.toBe(mesh.position);
  expect(mesh.getValue('height')).toBeNull();
});
