import { expect, test } from 'vitest';
import orvo from '..';
import * as classes from '../classes';
import type { Class } from '../core/sdk-object';
import { names } from './names';
import { classNameOf } from './namespaces';

const entries = Object.entries(names).flatMap(([space, list]) =>
  list.map(name => ({ space, name, className: classNameOf(space, name) })),
);
const classNames = new Set(entries.map(entry => entry.className));

test('the table knows every name', () => {
  const uses = new Map<string, number>();
  for (const { className } of entries) uses.set(className, (uses.get(className) ?? 0) + 1);
  const shared = [...uses.values()].filter(count => count > 1);
  expect([Object.keys(names).length, entries.length, uses.size, shared.length]).toEqual([
    40, 1074, 716, 341,
  ]);
});

test('every class that is built has a name', () => {
  expect(Object.keys(classes).filter(name => !classNames.has(name))).toEqual([]);
});

// What is still to be built: `npx vitest run orvo/namespaces --reporter=verbose` lists it.
for (const space of Object.keys(names)) {
  const missing = entries.filter(entry => entry.space === space && !(entry.className in classes));
  if (missing.length) test.todo(`${space}: ${missing.map(({ name }) => name).join(' ')}`);
}

test('a class is the same under all its names', () => {
  const published = new Map<string, unknown>();
  for (const { space, name, className } of entries) {
    const value = (orvo as Record<string, Record<string, unknown>>)[space]![name];
    if (!published.has(className)) published.set(className, value);
    expect(value, `${space}.${name}`).toBe(published.get(className));
  }
  expect(orvo.lang.ClassTable).toBe(orvo.core.ClassTable);
  expect([orvo.geocoder, orvo.core.Format]).toEqual([{}, {}]);
});

test('every tagged class survives the way to a service and back', () => {
  const reader = new orvo.core.Deserializer();
  for (const [name, Class] of Object.entries(
    orvo.core.ClassTable as unknown as Record<string, Class>,
  )) {
    const sent = Reflect.construct(Class, []);
    const text = JSON.stringify(sent);
    const received = reader.createJsInstance(text);
    expect(received, name).toEqual(sent);
    expect(Object.getPrototypeOf(received), name).toBe(Class.prototype);
    expect(JSON.stringify(received), name).toBe(text);
  }
});
