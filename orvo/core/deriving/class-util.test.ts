/*
 * Checks how classes are derived and records are copied without the `class` syntax. Small function
 * classes, whose members just name their origin, show which definition wins; `Point` shows that a
 * real class survives the same treatment. The tests share no objects, so they can run in any
 * order.
 */
import { expect, test } from 'vitest';
import { Point } from '../../geometry';
import { ClassUtil } from './class-util';

type Table = Record<string, () => unknown> & { uber: object };

function makeClass(members: object): { prototype: Table } {
  function Made() {}
  Object.assign(Made.prototype, members);
  return Made as unknown as { prototype: Table };
}

test('a derived class gets the members of its bases, the later base and its own later ones winning', () => {
  const First = makeClass({ copy: () => 'first', first: () => 'first' });
  const Second = makeClass({ copy: () => 'second', second: () => 'second' });
  // Lost on purpose: `extend2` replaces members of the same name, so a class's own members must be
  // set after it, as `second` is below.
  const Derived = makeClass({ copy: () => 'too early' });
  ClassUtil.extend2(Derived, First);
  ClassUtil.extend2(Derived, Second);
  Derived.prototype.second = () => 'own';
  // `extend2` copies descriptors when it is called, so a later addition to the base does not reach
  // the derived class.
  First.prototype.late = () => 'late';

  const table = Derived.prototype;
  expect([table.copy(), table.first(), table.second()]).toEqual(['second', 'first', 'own']);
  expect(table.uber).toBe(Second.prototype);
  expect(table).not.toHaveProperty('late');
});

test('a class made from a member record runs its base, or its own initialize instead', () => {
  const Base = ClassUtil.extend(Point, { name: () => 'base' });
  const Derived = (Base as never as { extend: typeof makeClass }).extend({
    initialize(this: { text: string }, text: string) {
      this.text = text;
    },
    name: () => 'derived',
  }) as never as new (
    text: string,
  ) => object;

  // Without an `initialize` the base's constructor runs on the new object, which is why `y` gets
  // its default.
  const base = new Base({ x: 3 } as never);
  expect(base).toMatchObject({ x: 3, y: 0, $type: new Point().$type });
  expect((base as Point).asWkt()).toBe('point(3 0)');
  // Here `initialize` runs instead of any base constructor: `text` is the sole own field, and
  // `initialize` itself is kept off the prototype.
  const derived = new Derived('a') as { text: string; name(): string; initialize?: unknown };
  expect({ ...derived }).toEqual({ text: 'a' });
  expect([derived.name(), derived.initialize]).toEqual(['derived', undefined]);
});

test('deep copies share nothing but operations', () => {
  const source = { a: [1, { b: 2 }], c: null, d: undefined, e: () => 5 };
  const copy = ClassUtil.deepCopy(source) as typeof source;
  expect(copy).toEqual(source);
  expect(copy.a).not.toBe(source.a);
  expect(copy.a[1]).not.toBe(source.a[1]);

  const point = ClassUtil.deepCopy(new Point({ x: 1, y: 2, z: 3 })) as Point;
  expect(point).toMatchObject({ x: 1, y: 2, z: 3 });
  // The copy is a plain record that holds the operations as its own members, so it still moves: 1
  // + 1 and 2 + 1.
  point.move(1, 1, 1);
  expect(point.asWkt()).toBe('point(2 3)');
});

test('records are combined and delegated to', () => {
  expect(ClassUtil.extendMulti({ a: 1, b: 2 }, { b: 3 })).toEqual({ a: 1, b: 3 });
  const record = { a: 1 } as Record<string, number>;
  expect(ClassUtil.extendCopy(record)).toEqual({ a: 1, uber: record });
  const plus = ClassUtil.objectPlus(record, { b: 2 });
  record.later = 3;
  // `later` is found through the prototype, since the fallback is linked and not copied.
  expect([plus.a, plus.b, plus.later, plus.uber]).toEqual([1, 2, 3, record]);
  expect(Object.hasOwn(plus, 'a')).toBe(false);
});
