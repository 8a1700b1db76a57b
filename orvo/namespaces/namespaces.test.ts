/*
 * Holds the published namespaces against the table of names and the exported classes, then sends
 * instances through JSON. The first two tests share `entries`, one for each name in a namespace,
 * with the class it resolves to through the aliases.
 */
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

test('every name has a class, and every class a name', () => {
  const nameless = Object.keys(classes).filter(name => !classNames.has(name));
  // Building the namespaces doesn't fail for such a name but leaves undefined under it, so only
  // this check tells.
  const empty = entries.filter(({ className }) => !(className in classes));
  expect([nameless, empty]).toEqual([[], []]);
});

test('a class is the same under all its names', () => {
  const published = new Map<string, unknown>();
  for (const { space, name, className } of entries) {
    const value = (orvo as Record<string, Record<string, unknown>>)[space]![name];
    // The first place where a class turns up sets the object that the others must match.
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
    // Every class in the table must therefore work without arguments.
    const sent = Reflect.construct(Class, []);
    const text = JSON.stringify(sent);
    const received = reader.createJsInstance(text);
    expect(received, name).toEqual(sent);
    // `toEqual` ignores the class of an object and properties that are undefined, so the prototype
    // and the text are compared as well.
    expect(Object.getPrototypeOf(received), name).toBe(Class.prototype);
    expect(JSON.stringify(received), name).toBe(text);
  }
});
